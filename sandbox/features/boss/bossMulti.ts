import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { BossCounter, BossFn, MultiState } from '#s/m/boss/ids';
import { Outcome } from '#s/m/result/kinds';
import { payWithFirstBlow } from '#sandbox/features/fight';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import {
  type Amount,
  appoint,
  attrs,
  count,
  daily,
  feature,
  grantOrMail,
  healthOf,
  isFighting,
  isInGame,
  isOpen,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  postMail,
  reportPrize,
  sceneOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { Cfg_Boss_Multi, LAIR_TAG } from '#table/bossLairs';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { type Boss, lairs, matchedTo, newBoss, rollPrize } from './bosses';
import { recordDrops } from './bossRecords';
import { bossScene, damageList } from './bossScene';
import { leaveFrom } from './stamina';

const ENEMY_KIND = 50;
const KINDS = { fights: BATTLE_TYPE.Boss_Multi, duels: BATTLE_TYPE.Boss_Multi_PVP };
const LASTS_FIGHTS = 4;
const RIVALS = 4;
const FULL_STOCK = 3;
const SECONDS = { contest: 600, away: 300, recovery: 1800, putOut: 10 };
const PRICE = { first: 50, step: 25 };
const RETRY_MS = 1000;
const MAPS = Cfg_Boss_Multi.map(({ MapId }) => MapId);

/** `until` ends a contest or an absence. `hasJoined`: the role is in this contest. It pays with its first blow. */
const lairsOf = slice(() =>
  Cfg_Boss_Multi.map((row, index) => {
    const { Nick: LastNick, UserId: LastUserId } = NEIGHBOURS[index];
    const last = { LastNick, LastUserId };
    return {
      row,
      last,
      State: MultiState.free,
      until: 0,
      hasJoined: false,
      hasPaid: false,
      boss: undefined as Boss | undefined,
      spoils: [] as Amount[],
    };
  }),
);
const stock = slice(() => ({ isBegun: false }));
const today = daily(() => ({ bought: 0 }));

type Lair = ReturnType<typeof lairsOf>[number];

const lairOn = (player: Player, mapId = 0) => lairsOf(player).find(({ row }) => row.MapId === mapId);
const isInside = (player: Player, { row }: Lair) => sceneOf(player)?.mapId === row.MapId;
const rankIn = (player: Player, boss: Boss) =>
  damageList(player, boss).findIndex(({ UserId }) => UserId === attrs(player).UserId) + 1;

function tellBosses(player: Player, told = lairsOf(player)): void {
  const Items = told.map(({ row, last, State, until, boss, hasJoined }) => ({
    Id: row.Id,
    State,
    ...last,
    CurrHp: boss && healthOf(boss),
    MaxHP: boss?.fighter.hp,
    ...(State === MultiState.contested && { RunAwayTimestamp: until, Num: RIVALS + Number(hasJoined) }),
    ...(State === MultiState.gone && { ReliveTimestamp: until }),
  }));
  player.send(ProtoId.S2CMultiBossInfo_ID, { Items });
}

function damageOf(player: Player, Id: number) {
  const boss = lairsOf(player)[Id - 1]?.boss;
  const list = boss ? damageList(player, boss) : [];
  return { Id, Items: list.map((entry) => ({ ...entry, Head: entry.ShowHead, HeadFrame: entry.ShowHeadFrame })) };
}

/** A contest that runs out ends in an absence, and that in a free boss. */
function become(player: Player, lair: Lair, State: MultiState, since = secondsOf(player)): void {
  const seconds = [0, SECONDS.contest, SECONDS.away][State];
  const until = seconds && since + seconds;
  lair.State = State;
  lair.until = until;
  if (State === MultiState.gone) endContest(player, lair);
  const next = State === MultiState.contested ? MultiState.gone : MultiState.free;
  /** Whoever is striking the boss when its time is up fights to the end. */
  const turn = () => {
    if (lair.until !== until) return;
    if (State === MultiState.contested && isInside(player, lair) && isFighting(player)) appoint(player, 1, turn);
    else become(player, lair, next, until);
  };
  if (until) appoint(player, until - secondsOf(player), turn);
  if (isInGame(player)) tellBosses(player, [lair]);
}

/** The prizes of the role's place once the boss has fallen. */
function placePrizes(player: Player, lair: Lair, boss: Boss): Amount[] {
  const { row } = lair;
  const [{ Nick: LastNick, UserId: LastUserId }] = damageList(player, boss);
  const rank = rankIn(player, boss);
  const byRank = [
    row.Order1PrizeShow,
    row.Order2PrizeShow,
    row.Order3PrizeShow,
    row.Order4PrizeShow,
    row.Order5PrizeShow,
  ];
  const gains = [byRank[rank - 1], rank === 1 && row.ShowPrize1].flatMap((text) =>
    text ? rollPrize(player, text) : [],
  );
  recordDrops(player, row.BossId, gains);
  lair.last = { LastNick, LastUserId };
  return gains;
}

/**
 * Whoever has fought and left keeps his place while the others bring the boss down. The automatic challenge always leaves
 * after its fight.
 */
function othersGoOn(player: Player, lair: Lair): void {
  const { boss } = lair;
  if (!boss?.hurt.has(attrs(player).UserId) || !healthOf(boss)) return;
  const random = luck(player, 'multi boss');
  const parts = NEIGHBOURS.slice(0, RIVALS).map(({ UserId }) => ({ UserId, part: 0.5 + random() }));
  const whole = parts.reduce((sum, { part }) => sum + part, 0);
  for (const { UserId, part } of parts) {
    const damage = Math.round((healthOf(boss) * part) / whole);
    boss.hurt.set(UserId, (boss.hurt.get(UserId) ?? 0) + damage);
  }
  const goods = placePrizes(player, lair, boss);
  const text = `${boss.fighter.name}在你离开后被击败，你的伤害位列第${rankIn(player, boss)}名，请查收奖励。`;
  if (goods.length) postMail(player, { title: '多人首领排名奖励', text, goods });
}

function endContest(player: Player, lair: Lair): void {
  const scene = sceneOf(player);
  const { boss, row } = lair;
  const putOut = () => {
    if (sceneOf(player) !== scene) return;
    if (isFighting(player)) {
      player.after(RETRY_MS, putOut);
      return;
    }
    leaveScene(player);
    player.send(ProtoId.S2CMultiBossLeaveScene_ID, { Id: row.Id });
  };
  if (!isInside(player, lair)) othersGoOn(player, lair);
  lair.boss = undefined;
  lair.hasJoined = lair.hasPaid = false;
  if (!isInside(player, lair)) return;
  if (boss && healthOf(boss)) scene?.remove(boss);
  player.after(SECONDS.putOut * 1000, putOut);
}

/** What has ended while the player was away has ended without him, also when he comes back to its map. */
function endMissed(player: Player): void {
  for (const lair of lairsOf(player)) {
    const isOver = lair.State === MultiState.contested && lair.until <= secondsOf(player);
    if (isOver) become(player, lair, MultiState.gone, lair.until);
  }
}

function contest(player: Player, lair: Lair): Boss {
  const { BossId, MapId } = lair.row;
  lair.boss ??= newBoss({ id: 1, fighter: matchedTo(player, BossId, LASTS_FIGHTS), cell: lairs(MapId, 1)[0] });
  if (lair.State === MultiState.free) become(player, lair, MultiState.contested);
  return lair.boss;
}

/**
 * While challenges are missing, one comes back after a while, up to a number of times a day. Of an absence each of them
 * counts: the next is due that long after the last, not after the login that brings it.
 */
function planRecovery(player: Player, since = secondsOf(player)): void {
  const { MultiBoss_Times, MultiBoss_Add_Times, MultiBoss_NextTime } = attrs(player);
  const recovers = MultiBoss_Times < FULL_STOCK && MultiBoss_Add_Times < tables.Cfg_Boss_CfgCfg_Data.MultiBossAddTimes;
  // What is on its way comes all the same when the stock is filled by a purchase.
  if (!recovers || MultiBoss_NextTime > 0) return;
  const due = since + SECONDS.recovery;
  setAttrs(player, { MultiBoss_NextTime: due });
  appoint(player, due - secondsOf(player), () => {
    if (attrs(player).MultiBoss_NextTime !== due) return;
    setAttrs(player, { MultiBoss_Add_Times: attrs(player).MultiBoss_Add_Times + 1, MultiBoss_NextTime: 0 });
    addTimes(player, 1, due);
  });
}

function addTimes(player: Player, times: number, since?: number): void {
  setAttrs(player, { MultiBoss_Times: attrs(player).MultiBoss_Times + times });
  planRecovery(player, since);
}

function termsOf(player: Player) {
  const TotalTimes = 1 + Math.ceil(attrs(player).VipLevel / 2);
  const { bought } = today(player);
  return { TotalTimes, LeftTimes: Math.max(0, TotalTimes - bought), Coin: PRICE.first + bought * PRICE.step };
}

function buy(player: Player, times: number): number {
  const { LeftTimes, Coin } = termsOf(player);
  if (times !== 1 || !stock(player).isBegun) return TAG.failed;
  const Tag = LeftTimes ? pay(player, { IId: ITEM.ingot, N: Coin }) : TAG.noTimes;
  if (Tag) return Tag;
  today(player).bought++;
  addTimes(player, 1);
  // Ahead of the reply, after which the player may buy again.
  player.send(ProtoId.S2CMultiBossGetBuyInfo_ID, termsOf(player));
  return TAG.done;
}

/** With those that may still come back today: one that does so during a fight must not hide that the fight has used one. */
function challengesToCome(player: Player): number {
  const { MultiBoss_Times, MultiBoss_Add_Times } = attrs(player);
  const toRecover = tables.Cfg_Boss_CfgCfg_Data.MultiBossAddTimes - MultiBoss_Add_Times;
  return MultiBoss_Times > 0 ? MultiBoss_Times + Math.max(0, toRecover) : 0;
}

const openLairs = (player: Player) => lairsOf(player).filter(({ row }) => row.NeedLevel <= attrs(player).Reborn);

/** Hosting goes on with the contest that the role is in, or takes the hardest boss that is free. */
function hostedRuns(player: Player): number[][] {
  const own = openLairs(player);
  const lair = own.find(({ hasJoined }) => hasJoined) ?? own.findLast(({ State }) => State === MultiState.free);
  return Array(challengesToCome(player)).fill([(lair ?? own[0])?.row.Id]);
}

/** When the role may fight a boss again: a young one has a single boss, which is away after each fall. */
function freeFrom(player: Player): number {
  const own = openLairs(player);
  if (attrs(player).MultiBoss_Times < 1 || own.some(({ hasJoined }) => hasJoined)) return 0;
  return Math.min(...own.map(({ State, until }) => until + (State === MultiState.contested ? SECONDS.away : 0)));
}

function useChallenge(player: Player, lair: Lair): number {
  lair.hasPaid = true;
  addTimes(player, -1);
  count(player, BossCounter.multi);
  return TAG.done;
}

function join(player: Player, Id: number): number {
  const lair = lairsOf(player)[Id - 1];
  if (!lair || !isOpen(player, BossFn.multi)) return TAG.closed;
  if (lair.State === MultiState.gone) return LAIR_TAG.bossGone;
  if (attrs(player).Reborn < lair.row.NeedLevel) return LAIR_TAG.lowRebirth;
  if (isFighting(player)) return TAG.fighting;
  if (lairsOf(player).some((other) => other.hasJoined && other !== lair)) return TAG.failed;
  if (!lair.hasPaid && attrs(player).MultiBoss_Times < 1) return TAG.noTimes;
  lair.hasJoined = true;
  contest(player, lair);
  enterScene(player, lair.row.MapId);
  if (!lair.hasPaid) payWithFirstBlow(player, lair.row.MapId, Object.values(KINDS), () => useChallenge(player, lair));
  return TAG.done;
}

function begin(player: Player): void {
  if (!isOpen(player, BossFn.multi)) return;
  if (!stock(player).isBegun) addTimes(player, FULL_STOCK);
  stock(player).isBegun = true;
  tellBosses(player);
}

const scene = bossScene({
  maps: MAPS,
  ...KINDS,
  enemyKind: ENEMY_KIND,
  ownership: 'damage',
  rivals: RIVALS,
  rivalsFrom: NEIGHBOURS,
  reviveAfter: undefined,
  othersDeal: 0.02,
  bosses(player, mapId) {
    const lair = lairOn(player, mapId);
    return lair && lair.State !== MultiState.gone ? [contest(player, lair)] : [];
  },
  onFought({ player, role, mapId }, boss, { damage, Idx }) {
    const lair = lairOn(player, mapId);
    const gains = [...rollPrize(player, lair?.row.ShowPrize2 ?? ''), ...(lair?.spoils.splice(0) ?? [])];
    const Data = [damage, rankIn(player, boss), boss.hurt.get(role.id) ?? 0];
    reportPrize(player, { Type: Outcome.win, FBType: BATTLE_TYPE.Boss_Multi, Idx, Data }, gains);
  },
  onSlain({ player, role, mapId }, killer, boss) {
    const lair = lairOn(player, mapId)!;
    const gains = placePrizes(player, lair, boss);
    // The result of the last blow shows them.
    if (killer === role) lair.spoils = gains;
    else if (gains.length) grantOrMail(player, gains);
    become(player, lair, MultiState.gone);
  },
  onChange({ player, mapId }) {
    const lair = lairOn(player, mapId);
    if (!lair?.boss) return;
    const { Id } = lair.row;
    tellBosses(player, [lair]);
    player.send(ProtoId.S2CMultiBossGetMyDamage_ID, damageOf(player, Id));
    player.send(ProtoId.S2CMultiBossPlayerInBoss_ID, { BossId: Id, DamageOrder: rankIn(player, lair.boss) });
  },
});

/** Multi-person bosses. With `?multiBoss=1` others contest the second, and the third is gone. */
export default feature({
  client: 's/m/boss',
  scenes: [scene],
  hostedRuns: { [BossFn.multi]: hostedRuns },
  hostedFrom: { [BossFn.multi]: freeFrom },
  visits: [{ title: 'Multi-person bosses: free, contested and gone', query: { veteran: 1, multiBoss: 1 } }],
  onVisit(player, { multiBoss }) {
    if (!multiBoss) return;
    const [, contested, gone] = lairsOf(player);
    player.quietly(() => {
      const boss = contest(player, contested);
      for (const [place, { UserId }] of NEIGHBOURS.slice(0, RIVALS).entries()) {
        boss.hurt.set(UserId, Math.ceil(boss.fighter.hp / (8 + 4 * place)));
      }
      boss.wounds = [...boss.hurt.values()].reduce((sum, damage) => sum + damage);
      become(player, gone, MultiState.gone);
    });
  },
  onLogin(player) {
    endMissed(player);
    begin(player);
    const here = lairOn(player, whereIs(player).mapId);
    if (here?.State === MultiState.gone) player.after(RETRY_MS, () => endContest(player, here));
    const own = here ?? lairsOf(player).find(({ hasJoined }) => hasJoined);
    if (own) player.send(ProtoId.S2CMultiBossJoinScene_ID, { Id: own.row.Id });
  },
  onOpened: (player, functionId) => functionId === BossFn.multi && begin(player),
  onNewDay(player) {
    if (!stock(player).isBegun) return;
    setAttrs(player, { MultiBoss_Add_Times: 0 });
    planRecovery(player);
  },
  answers: {
    C2SMultiBossInfo: (player) => tellBosses(player),
    C2SMultiBossJoinScene: (player, { Id }, respond) => respond({ Id, Tag: join(player, Id) }),
    C2SMultiBossLeaveScene: (player, { Id }, respond) => respond({ Id, Tag: leaveFrom(player, MAPS) }),
    C2SMultiBossGetBuyInfo: (player, _, respond) => respond(termsOf(player)),
    C2SMultiBossBuyTimes: (player, { Times }, respond) => respond({ Tag: buy(player, Times) }),
    C2SMultiBossGetMyDamage: (player, { Id }, respond) => respond(damageOf(player, Id)),
    C2SMultiBossGetDamageLog: (player, { Id }, respond) => respond(damageOf(player, Id)),
  },
});
