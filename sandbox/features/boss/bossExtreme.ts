import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { String2Items } from '#m/uts/itemTexts';
import { DAY, HOUR, MINUTE } from '#m/uts/timeUnits';
import { EXTREME_ACT, HurtRank, Para } from '#s/m/boss/exmChl/ids';
import { clearedOf, factorOf, multiplied } from '#s/m/boss/exmChl/rules';
import { BossFn } from '#s/m/boss/ids';
import { Outcome } from '#s/m/result/kinds';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { isMember, masterOf, membersOf, ownSect, refusalOf, sects } from '#sandbox/features/sect/roster';
import {
  type Amount,
  attrs,
  feature,
  grant,
  healthOf,
  isFighting,
  isOpen,
  NEIGHBOURS,
  type Player,
  pay,
  person,
  postMail,
  randomFor,
  renewed,
  reportPrize,
  rowsOf,
  sceneOf,
  secondsOf,
  slice,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { whoIs } from '#sandbox/services/people';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { type Boss, lairs, matchedTo, newBoss } from './bosses';
import { bossScene } from './bossScene';

const CHALLENGES = { most: 5, recoverSeconds: 30 * MINUTE, buys: 5, price: { IId: ITEM.ingot, N: 60 } };
const FELLOWS = 3;
/** What the fellows deal together in an hour, in fights of the role, and how little that is of a blow in the scene. */
const FELLOWS_DEAL = { anHour: 1, ofABlow: 0.0007 };
const NEXT_BOSS_MS = 2500;
const MAP_STANDS_MS = 1000;
const FIGHT_PRIZE = [{ IId: ITEM.silver, N: 3000 }];
const LISTED = 10;

const layers = () => rowsOf(tables.Cfg_LimitFightMoster);
const milestones = () => rowsOf(tables.Cfg_LimitSpeedReward);

const schedule = timetable({
  title: 'Extreme challenge',
  phases: { running: '10:00', before: '22:00' },
  onPhase(player, { phase }): void {
    if (phase === 'before') close(player);
    tell(player);
  },
});

const clears = slice(() => ({ count: 0 }));
const run = renewed(
  (player) => schedule.at(player).round,
  (player) => ({
    Layers: 1,
    IsPass: 0,
    PlayerLayers: 0,
    SpeedRewardLayers: [] as number[],
    boss: undefined as Boss | undefined,
    /** Up to when the fellows' work is done. */
    workedUntil: secondsOf(player),
    /** What each person has dealt over all layers, by user id. */
    hurt: new Map<number, number>(),
    /** The time at which all free challenges are back, and how many were bought besides. */
    restedAt: 0,
    spare: 0,
    bought: 0,
  }),
);

const isRunning = (player: Player) => schedule.at(player).phase === 'running';
const progressOf = (player: Player) => ({ ...run(player), PassCount: clears(player).count });
const sceneIn = (player: Player) => (sceneOf(player)?.mapId === MapID.ExmChl ? sceneOf(player) : undefined);
const resting = (player: Player) =>
  Math.max(0, Math.ceil((run(player).restedAt - secondsOf(player)) / CHALLENGES.recoverSeconds));
const countOf = (player: Player) => CHALLENGES.most - resting(player) + run(player).spare;

function roundOf(player: Player) {
  const { starts } = schedule.at(player);
  const ahead = isRunning(player) ? 0 : DAY;
  return { Start: starts.running + ahead, End: starts.before + ahead };
}

/** How many fights of the role the boss of a layer lasts. */
const fightsFor = (layer: number) => 0.5 + 0.2 * layer;

function bossOf(player: Player): Boss | undefined {
  const state = run(player);
  if (state.IsPass || !isRunning(player)) return undefined;
  const { Id, BossId } = layers()[state.Layers - 1];
  state.boss ??= newBoss({
    id: Id,
    fighter: matchedTo(player, BossId, fightsFor(Id)),
    cell: lairs(MapID.ExmChl, 1)[0],
  });
  woundBoss(player, state.boss);
  return state.boss;
}

function passLayer(player: Player): void {
  const state = run(player);
  state.boss = undefined;
  if (state.Layers < layers().length) state.Layers++;
  else [state.IsPass, clears(player).count] = [1, clears(player).count + 1];
}

/**
 * The sect fights on wherever the role is. Only the bosses that fall are reckoned here, for the present one may not have
 * been made yet.
 */
function letFellowsWork(player: Player, now = secondsOf(player)): void {
  const state = run(player);
  // In the scene they are there to be seen.
  if (sceneIn(player) || refusalOf(player, BossFn.extreme)) {
    state.workedUntil = now;
    return;
  }
  while (!state.IsPass) {
    const { boss, Layers, workedUntil } = state;
    const health = boss ? healthOf(boss) / boss.fighter.hp : 1;
    const fallsAt = workedUntil + (health * fightsFor(Layers) * HOUR) / FELLOWS_DEAL.anHour;
    if (fallsAt > now) return;
    state.workedUntil = fallsAt;
    passLayer(player);
  }
}

function woundBoss(player: Player, boss: Boss): void {
  const state = run(player);
  const now = secondsOf(player);
  const fights = (Math.max(0, now - state.workedUntil) / HOUR) * FELLOWS_DEAL.anHour;
  const wounds = Math.floor((boss.fighter.hp * fights) / fightsFor(boss.id));
  if (!sceneIn(player)) boss.wounds = (boss.wounds ?? 0) + Math.min(wounds, healthOf(boss) - 1);
  state.workedUntil = now;
}

/** A run that nobody has touched is told only when the client asks, since its boss would have to be made. */
function tell(player: Player, isAsked = false): void {
  if (!isOpen(player, BossFn.extreme)) return;
  const { Start, End } = roundOf(player);
  const MaxCount = CHALLENGES.most;
  const PassCount = clears(player).count;
  if (!isRunning(player)) {
    player.send(ProtoId.S2CGetLimitFightData_ID, {
      ActEndTimes: Start,
      Layers: 1,
      PassCount,
      Count: MaxCount,
      MaxCount,
    });
    return;
  }
  const { Layers, IsPass, PlayerLayers, SpeedRewardLayers, restedAt } = run(player);
  const boss = isAsked ? bossOf(player) : run(player).boss;
  player.send(ProtoId.S2CGetLimitFightData_ID, {
    IsStart: 1,
    ActEndTimes: End,
    Layers,
    IsPass,
    PassCount,
    PlayerLayers,
    SpeedRewardLayers,
    Count: countOf(player),
    MaxCount,
    BossHp: boss && healthOf(boss),
    BossMaxHP: boss?.fighter.hp,
    RecoveryTimes: resting(player) && restedAt - (resting(player) - 1) * CHALLENGES.recoverSeconds,
    FightValue: IsPass ? 0 : Math.round(attrs(player).FightValue * (0.5 + 0.1 * Layers)),
  });
}

function hurtRank(player: Player, RankType: HurtRank) {
  const { round } = schedule.at(player);
  const yardstick = attrs(player).FightValue;
  const elsewhere = RankType === HurtRank.server ? NEIGHBOURS : [];
  const totals = new Map(
    elsewhere.map(({ UserId, might }) => [
      UserId,
      Math.ceil(yardstick * might * (1 + randomFor(`${round}/${UserId}`)())),
    ]),
  );
  for (const [userId, damage] of run(player).hurt) totals.set(userId, (totals.get(userId) ?? 0) + damage);
  const rows = [...totals]
    .sort(([, a], [, b]) => b - a)
    .map(([UserId, Value], at) => {
      const { Nick, WorldName: World, Show_Head: Head, Show_HeadFrame: HeadFrame } = whoIs(player, UserId);
      return { UserId, Nick, World, Head, HeadFrame, Value, Sort: at + 1 };
    });
  const own = rows.find(({ UserId }) => UserId === attrs(player).UserId);
  return { RankType, RankData: rows.slice(0, LISTED), PlayerValue: own?.Value, PlayerSort: own?.Sort };
}

/** The sects, ranked by the layers that each has cleared. */
function sectRank(player: Player) {
  const { round } = schedule.at(player);
  const clearedBy = (id: number) =>
    id === ownSect(player).Id
      ? clearedOf(progressOf(player))
      : Math.ceil((layers().length - 1) * randomFor(`${round}/sect ${id}`)());
  const rows = sects(player)
    .toSorted((a, b) => clearedBy(b.Id) - clearedBy(a.Id))
    .map((sect, at) => ({
      Sort: at + 1,
      Value: clearedBy(sect.Id),
      SectName: sect.Name,
      SectWorld: sect.World,
      World: sect.World,
      SectLeaderName: masterOf(sect) ? whoIs(player, masterOf(sect)).Nick : '',
      ShowAreaId: sect.Id,
    }));
  const own = isMember(player) ? rows.find(({ ShowAreaId }) => ShowAreaId === ownSect(player).Id) : undefined;
  return { RankData: rows, Sort: own?.Sort, Value: own?.Value };
}

function prizeOf(player: Player, items: string, index: Para): Amount[] {
  return String2Items(multiplied(tables, items, factorOf(tables, progressOf(player), index))).map(({ id, num }) => ({
    IId: id,
    N: Math.floor(num),
  }));
}

function takeLayers(player: Player): Amount[] {
  const due = layers().slice(run(player).PlayerLayers, clearedOf(progressOf(player)));
  run(player).PlayerLayers += due.length;
  return due.flatMap(({ Prize }) => prizeOf(player, Prize, Para.layer));
}

function takeMilestone(player: Player, layer: number): Amount[] {
  const row = milestones().find(({ Layer }) => Layer === layer);
  const claimed = run(player).SpeedRewardLayers;
  if (!row || layer > clearedOf(progressOf(player)) || claimed.includes(layer)) return [];
  claimed.push(layer);
  return prizeOf(player, row.ItemStr, Para.milestone);
}

function granted(player: Player, goods: Amount[]): number {
  if (!goods.length) return TAG.failed;
  grant(player, goods);
  tell(player);
  return TAG.done;
}

function close(player: Player): void {
  letFellowsWork(player, schedule.at(player).from);
  const unclaimed = [...takeLayers(player), ...milestones().flatMap(({ Layer }) => takeMilestone(player, Layer))];
  if (unclaimed.length)
    postMail(player, { title: '极限挑战奖励', text: '这是你尚未领取的通关奖励，请查收。', goods: unclaimed });
  if (run(player).hurt.has(attrs(player).UserId)) {
    const own = hurtRank(player, HurtRank.server).PlayerSort ?? 0;
    const sect = sectRank(player).Sort ?? 0;
    const goods = [
      tables.Cfg_LimitIntegralRank[own]?.ShowItemStr ?? '',
      (sect && rowsOf(tables.Cfg_LimitSectRank).find(({ Sort }) => Sort >= sect)?.ItemStr) || '',
    ];
    postMail(player, {
      title: '极限挑战排名奖励',
      text: `你在本服位列第${own}名${sect ? `，仙宗位列第${sect}名` : ''}。`,
      goods,
    });
  }
  sendOut(player);
}

function sendOut(player: Player): void {
  if (sceneIn(player)) player.send(ProtoId.S2CLeaveLimitFight_ID, { Tag: leave(player) });
}

function leave(player: Player): number {
  if (!sceneIn(player) || isFighting(player)) return TAG.failed;
  leaveScene(player);
  return TAG.done;
}

function join(player: Player): number {
  const Tag = refusalNow(player);
  if (Tag || isFighting(player)) return Tag || TAG.fighting;
  tell(player);
  enterScene(player, MapID.ExmChl);
  return TAG.done;
}

function challenge(player: Player): number {
  const scene = sceneIn(player);
  const boss = bossOf(player);
  if (!scene || !boss) return TAG.failed;
  if (countOf(player) <= 0) return TAG.noTimes;
  if (isFighting(player)) return TAG.fighting;
  // Who doesn't wait for the next one has it at once.
  if (!scene.foes.includes(boss)) scene.add(boss);
  scene.attack(scene.role, boss);
  return isFighting(player) ? TAG.done : TAG.failed;
}

/** Challenges are a sect's: nobody else can use one. */
const refusalNow = (player: Player) => refusalOf(player, BossFn.extreme) || (bossOf(player) ? TAG.done : TAG.closed);

function buy(player: Player): number {
  if (run(player).bought >= CHALLENGES.buys) return TAG.noTimes;
  const Tag = refusalNow(player) || pay(player, CHALLENGES.price);
  if (Tag) return Tag;
  run(player).bought++;
  run(player).spare++;
  tell(player);
  return TAG.done;
}

/** The members of the sect who are nearest to the role in strength. */
function fellowsOf(player: Player) {
  const { UserId, FightValue } = attrs(player);
  const gap = (who: { FightValue: number }) => Math.abs(who.FightValue - FightValue);
  const others = membersOf(player).filter((who) => who.UserId !== UserId);
  return others
    .sort((a, b) => gap(a) - gap(b))
    .slice(0, FELLOWS)
    .map((who) => person(who.UserId));
}

const scene = bossScene({
  maps: [MapID.ExmChl],
  fights: BATTLE_TYPE.Boss_Limit,
  reviveAfter: undefined,
  othersDeal: FELLOWS_DEAL.ofABlow,
  people: fellowsOf,
  bosses: (player) => [bossOf(player) ?? []].flat(),
  // Whoever was cut off at the end comes back to an empty ground, and is led out once it stands.
  onStart: ({ player }) => player.after(MAP_STANDS_MS, () => isRunning(player) || sendOut(player)),
  admits({ player }) {
    const state = run(player);
    if (countOf(player) <= 0 || !isRunning(player)) return false;
    if (state.spare) state.spare--;
    else state.restedAt = Math.max(state.restedAt, secondsOf(player)) + CHALLENGES.recoverSeconds;
    return true;
  },
  onHit({ player }, { id }, _boss, damage) {
    run(player).hurt.set(id, (run(player).hurt.get(id) ?? 0) + damage);
  },
  onSlain(current) {
    const { player } = current;
    passLayer(player);
    const next = bossOf(player);
    const isAwaited = () => next && sceneIn(player) === current && !current.foes.includes(next);
    if (next) player.after(NEXT_BOSS_MS, () => isAwaited() && current.add(next));
  },
  onFought: ({ player }, _boss, { Idx, damage }) =>
    reportPrize(player, { Type: Outcome.win, FBType: BATTLE_TYPE.Boss_Limit, Idx, Data: [damage] }, FIGHT_PRIZE),
  onChange({ player }) {
    run(player).workedUntil = secondsOf(player);
    player.send(ProtoId.S2CLimitFightRank_ID, hurtRank(player, HurtRank.scene));
    tell(player);
  },
});

/** The extreme challenge. `?extreme=5` starts at that layer, 11 after the last; `?clears=1` makes it a second run. */
export default feature({
  client: 's/m/boss/exmChl',
  timetables: [schedule],
  scenes: [scene],
  visits: [
    { title: 'Extreme challenge: the last layer', query: { veteran: 1, extreme: 10, now: '2025-06-02T12:00' } },
    { title: 'Extreme challenge: passed', query: { veteran: 1, extreme: 11, now: '2025-06-02T12:00' } },
    { title: 'Extreme challenge: a second run', query: { veteran: 1, extreme: 5, clears: 1, now: '2025-06-02T12:00' } },
  ],
  onVisit(player, query) {
    if (!query.extreme) return;
    const IsPass = Number(Number(query.extreme) > layers().length);
    Object.assign(run(player), { Layers: Math.min(Number(query.extreme), layers().length), IsPass });
    clears(player).count = Number(query.clears ?? 0) + IsPass;
  },
  beforeRequest: (player) => isRunning(player) && letFellowsWork(player),
  onLogin: (player) => tell(player),
  timedActivities: { [EXTREME_ACT]: { round: roundOf } },
  answers: {
    C2SGetLimitFightData: (player) => tell(player, true),
    C2SLimitFightRank: (player, { RankType }, respond) => respond(hurtRank(player, RankType)),
    C2SLimitFightSectRank: (player, _, respond) => respond(sectRank(player)),
    C2SRecLimitFightReward: (player, _, respond) => respond({ Tag: granted(player, takeLayers(player)) }),
    C2SRecLimitFightSpeedReward(player, { Layer }, respond) {
      const Tag = granted(player, takeMilestone(player, Layer));
      respond({ Tag, Layers: run(player).SpeedRewardLayers });
    },
    C2SLimitFightBuyInfo(player, _, respond) {
      const { price, buys } = CHALLENGES;
      respond({
        Tag: refusalNow(player),
        Currency: price.IId,
        Price: price.N,
        Left: buys - run(player).bought,
        Most: buys,
      });
    },
    C2SLimitFightBuy: (player, _, respond) => respond({ Tag: buy(player) }),
    C2SJoinLimitFight: (player, _, respond) => respond({ Tag: join(player) }),
    C2SLeaveLimitFight: (player, _, respond) => respond({ Tag: leave(player) }),
    C2SChallengeLimitFight: (player, _, respond) => respond({ Tag: challenge(player) }),
  },
});
