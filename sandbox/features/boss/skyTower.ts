/*
 * Runs an evening contest in three timed stages, each with its own bosses and its own way of
 * scoring. The clock's phase gives the stage, and the bosses of a stage are made when first asked
 * for and kept in the round's state. The boss scene reports blows, deaths and finished fights to
 * the hooks below, which keep the scores that ranks and prizes rest on. Whenever the phase
 * changes, the role logs in or the last stage is won, `follow` settles past bosses, swaps those in
 * the scene, or closes the tower.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { DAY } from '#m/uts/timeUnits';
import { BossFn } from '#s/m/boss/ids';
import { SKY_ACT, SKY_STAGES, SkyStage } from '#s/m/boss/ttBoss/ids';
import { PMH_TYPE } from '#s/m/newAct/aunHse/ids';
import { putUpLots } from '#sandbox/features/auction';
import { afterFight } from '#sandbox/features/contests/shared';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { alliesIn, disband, invitePlayer } from '#sandbox/features/team/teams';
import { isFoe, type Scene } from '#sandbox/scene/Scene';
import {
  appoint,
  attrs,
  feature,
  grantOrMail,
  healthOf,
  isFighting,
  isOpen,
  type Player,
  pay,
  postMail,
  renewed,
  rowsOf,
  sceneOf,
  secondsOf,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { BOSS_ROUNDS, type Boss, lairs, matchedTo, newBoss } from './bosses';
import { bossScene } from './bossScene';
import { leaderFor, sceneTeam } from './sceneTeams';
import { leaveFrom } from './stamina';

/**
 * Stages are used less one as indexes into the two lists below, so the running ones count from 1.
 * The closed stage must be falsy, since `follow` and others test for it that way.
 */
const STAGE_OF = { first: SkyStage.damage, second: SkyStage.hits, third: SkyStage.best, ended: SkyStage.closed };
const KINDS = [BATTLE_TYPE.Boss_TT1, BATTLE_TYPE.Boss_TT2, BATTLE_TYPE.Boss_TT3];
/** By stage: how many of the role's fights alone a boss stands. */
const LASTS_FIGHTS = [6, 1000, 30];
/**
 * Also the divisor in `scoreOf`, which undoes this reduction in the last stage. Both must use the
 * same number.
 */
const OTHERS_DEAL = 0.05;
const LOCK = { below: 0.5, seconds: 10 };
const MAP_STANDS_MS = 1000;
const STAYS_AFTER_WIN = 8;

const schedule = timetable({
  title: 'Sky tower',
  phases: { first: '20:00', second: '20:10', third: '20:20', ended: '20:30' },
  onPhase: follow,
});

/**
 * `scores` is apart from the inherited `hurt`, which holds plain damage: ranks, prizes and the
 * leader shown to the client come from `scores`.
 */
interface SkyBoss extends Boss {
  stage: SkyStage;
  bossId: number;
  /** By the user id of a member of the scene: the measure of the stage. */
  scores: Map<number, number>;
  /**
   * In seconds, 0 if it was never locked. A lock that has run out keeps its old time, and so the
   * boss is not locked a second time.
   */
  lockedUntil: number;
}

const newRound = () => ({
  bosses: [] as SkyBoss[],
  settled: new Set<SkyBoss>(),
  buff: 0,
  /** The role's measure in its last fight. */
  lastScore: 0,
  isWon: false,
  isOver: false,
  /** The role has been in the tower, and has not been told of the end. */
  awaitsNotice: false,
});

const round = renewed((player) => schedule.at(player).round, newRound);

const sceneIn = (player: Player) => (sceneOf(player)?.mapId === MapID.TTBoss ? sceneOf(player) : undefined);
/**
 * A win closes the tower ahead of the clock: with `isOver` set at 20:25, the stage is closed
 * though the third phase lasts until 20:30.
 */
const stageOf = (player: Player) => (round(player).isOver ? SkyStage.closed : STAGE_OF[schedule.at(player).phase]);
const goodsOf = (groupId = 0) => tables.Cfg_RewardGroup[groupId]?.[0].ShowItems ?? '';
const rowOf = ({ id }: Boss) => tables.Cfg_TTBoss[id];
/**
 * Highest first, in a copy. Among equal scores, whoever got onto the list first stays ahead, as
 * the sort is stable and a Map keeps its order of insertion.
 */
const standings = ({ scores }: SkyBoss) => [...scores].sort(([, a], [, b]) => b - a);

/**
 * Rank 0 means that the role has no score yet: `findIndex` gives -1, and 1 is added.
 */
function ownPlace(player: Player, boss: SkyBoss) {
  const { UserId } = attrs(player);
  return { rank: standings(boss).findIndex(([id]) => id === UserId) + 1, score: boss.scores.get(UserId) ?? 0 };
}

/**
 * Makes a stage's bosses at the first call and hands out the same records afterwards, so that
 * wounds and scores last. Bosses of earlier stages stay in the round, where `settle` and the rank
 * list still need them.
 */
function bossesNow(player: Player): SkyBoss[] {
  const stage = stageOf(player);
  const { bosses } = round(player);
  const rows = rowsOf(tables.Cfg_TTBoss).filter(({ StageId }) => StageId === stage);
  if (rows.length && !bosses.some((boss) => boss.stage === stage)) {
    const cells = lairs(MapID.TTBoss, rows.length);
    for (const [at, { Id: id, BossId: bossId, MonsterId }] of rows.entries()) {
      const boss = newBoss({ id, fighter: matchedTo(player, MonsterId, LASTS_FIGHTS[stage - 1]), cell: cells[at] });
      bosses.push({ ...boss, stage, bossId, scores: new Map(), lockedUntil: 0 });
    }
  }
  return bosses.filter((boss) => boss.stage === stage);
}

function tellStage(player: Player): void {
  const { until } = schedule.at(player);
  player.send(ProtoId.S2CTtBossActInfo_ID, { StageId: stageOf(player), EndTimestamp: until, Buff: round(player).buff });
}

function tellBosses(player: Player): void {
  const Items = bossesNow(player).map((boss) => {
    // With no scores yet, the default pair gives leader 0, and no owner is sent.
    const [[leaderId, OwnerDamage] = [0, 0]] = standings(boss);
    const OwnerLeader = leaderId ? leaderFor(player, BossFn.skyTower, leaderId) : undefined;
    return {
      StageId: boss.stage,
      BossId: boss.bossId,
      CurrHp: healthOf(boss),
      MaxHP: boss.fighter.hp,
      State: Number(healthOf(boss) > 0),
      BossLockBloodTime: boss.lockedUntil > secondsOf(player) ? boss.lockedUntil : 0,
      BossOwner: { OwnerLeader, OwnerDamage, MyDamage: ownPlace(player, boss).score },
    };
  });
  player.send(ProtoId.S2CTtBossInfo_ID, { Items });
}

/** Once for each boss: when it falls, or when its stage ends. */
function settle(player: Player, boss: SkyBoss): void {
  const { settled } = round(player);
  const { rank } = ownPlace(player, boss);
  // Without a score nothing is mailed, and the boss is not marked as settled either.
  if (settled.has(boss) || !rank) return;
  settled.add(boss);
  // The first fitting row wins, so this relies on rows of a stage rising by LastRank: with rows up
  // to 1 and up to 3, rank 2 takes the second.
  const prize = rowsOf(tables.Cfg_TTBoss_Rank).find((row) => row.StageId === boss.stage && rank <= row.LastRank);
  // The first in rank also gets the owner's goods, but only from a fallen boss. The hits stage is
  // excepted, because blows there leave no wounds.
  const owns = rank === 1 && (!healthOf(boss) || boss.stage === SkyStage.hits);
  postMail(player, {
    title: '通天首领排名奖励',
    text: `你的队伍在${SKY_STAGES[boss.stage]?.name}挑战${boss.fighter.name}，位列第${rank}名，请查收奖励。`,
    goods: [goodsOf(prize?.RewardId), owns ? goodsOf(rowOf(boss)?.BeDropId) : ''].filter(Boolean),
  });
}

/** Brings the scene in line with the clock. */
function follow(player: Player): void {
  const state = round(player);
  const scene = sceneIn(player);
  if (!isOpen(player, BossFn.skyTower)) return;
  const stage = stageOf(player);
  // Must come before the notice of the end below; bosses that fell earlier are already in
  // `settled` and get no second mail.
  for (const boss of state.bosses) if (boss.stage !== stage) settle(player, boss);
  tellStage(player);
  if (scene && stage) {
    const present = bossesNow(player);
    // `filter` makes a new list first, so removing foes does not disturb the loop.
    for (const foe of scene.foes.filter((boss) => !present.includes(boss as SkyBoss))) scene.remove(foe);
    for (const boss of present.filter((foe) => !scene.foes.includes(foe))) scene.add(boss);
  } else if (scene) {
    leaveScene(player);
    player.quietly(() => disband(player, BossFn.skyTower));
    player.send(ProtoId.S2CTtBossCloseScene_ID, {});
  }
  // The notice goes out once, and only to a role that was in the tower while a stage ran.
  if (stage || !state.awaitsNotice) return;
  state.awaitsNotice = false;
  if (state.isWon) putUpLots(player, PMH_TYPE.ONE);
  player.send(ProtoId.S2CTtBossActEnd_ID, { AuctionOpen: Number(state.isWon) });
}

/** What one fight adds to a team's measure. The computer-played deal only a share of what they would. */
function scoreOf({ player, role }: Scene, attackerId: number, { stage }: SkyBoss, damage: number): number {
  const isRole = attackerId === role.id;
  // The role's fight counts as all rounds of all allies: with 3 allies, 4 * 3 = 12. Another
  // member's counts as 1.
  if (stage === SkyStage.hits) return isRole ? BOSS_ROUNDS * alliesIn(player, BossFn.skyTower).length : 1;
  // In the last stage the damage of others is scaled back up, so 50 counts as 50 / 0.05 = 1000. In
  // the first it counts as dealt.
  return stage === SkyStage.best && !isRole ? Math.round(damage / OTHERS_DEAL) : damage;
}

/**
 * `bossScene` wraps these hooks: it has already updated `hurt` and the owner when `onHit` runs
 * here, and has set `isSlain` before `onSlain`.
 */
const scene = bossScene({
  maps: [MapID.TTBoss],
  fights: BATTLE_TYPE.Boss_TT1,
  kindOfFight: (foe) => KINDS[(foe as SkyBoss).stage - 1],
  ownership: 'damage',
  rivals: 5,
  othersDeal: OTHERS_DEAL,
  bosses: bossesNow,
  expectsMore: (player) => stageOf(player) < SkyStage.best,
  // Replaces the usual inspired team. The buff is a percentage: 20 multiplies each ally's attack
  // by 1.2.
  team: (player) =>
    alliesIn(player, BossFn.skyTower).map((ally) => ({ ...ally, atk: ally.atk * (1 + round(player).buff / 100) })),
  // Only foes may be fought, not other members. The last score is cleared so that a fight without
  // a blow by the role does not report the one before.
  admits({ player }, target) {
    if (!isFoe(target)) return false;
    round(player).lastScore = 0;
    player.send(ProtoId.S2CTtBossFightBoss_ID, { BossId: (target as SkyBoss).bossId });
    return true;
  },
  onHit(current, attacker, foe, damage) {
    const { player, role } = current;
    const boss = foe as SkyBoss;
    const score = scoreOf(current, attacker.id, boss, damage);
    const before = boss.scores.get(attacker.id) ?? 0;
    // The last stage keeps the best single fight, the others add up: 300 after 500 leaves 500
    // there, but makes 800 elsewhere.
    boss.scores.set(attacker.id, boss.stage === SkyStage.best ? Math.max(before, score) : before + score);
    if (attacker === role) round(player).lastScore = score;
    // The blow has scored, but its damage is taken back out of the wounds: throughout the hits
    // stage, and in the first while the lock lasts.
    if (boss.stage === SkyStage.hits || boss.lockedUntil > secondsOf(player)) {
      boss.wounds = (boss.wounds ?? 0) - damage;
    } else if (boss.stage === SkyStage.damage && !boss.lockedUntil && healthOf(boss) < boss.fighter.hp * LOCK.below) {
      boss.lockedUntil = secondsOf(player) + LOCK.seconds;
    }
  },
  onSlain({ player, role }, killer, foe) {
    const boss = foe as SkyBoss;
    const state = round(player);
    if (killer === role) grantOrMail(player, goodsOf(rowOf(boss)?.KillDropId));
    settle(player, boss);
    // Only a kill in the last stage wins the tower. `isWon` is set at once, but `isOver` waits for
    // `end`, so the stage stays open until then.
    if (boss.stage !== SkyStage.best) return;
    state.isWon = true;
    const end = () => {
      state.isOver = true;
      follow(player);
    };
    appoint(player, STAYS_AFTER_WIN, () => afterFight(player, end));
  },
  onFought({ player }, foe) {
    const boss = foe as SkyBoss;
    const { rank: MyRank, score: MyTotalNum } = ownPlace(player, boss);
    const figures = { MyNum: round(player).lastScore, FirstTotalNum: standings(boss)[0]?.[1], MyTotalNum, MyRank };
    player.send(ProtoId.S2CTtBossFightEndReport_ID, { Stage: boss.stage, ...figures });
  },
  onChange({ player }) {
    // Only while a stage runs; otherwise a change after the end could call for the notice again.
    if (stageOf(player)) round(player).awaitsNotice = true;
    tellBosses(player);
  },
});

function inspire(player: Player): number {
  const { InspireCost, InspireStep, InspireMost } = tables.Cfg_TTBoss_Config;
  const current = sceneIn(player);
  if (!current) return TAG.closed;
  if (current.isWon) return TAG.tooLate;
  // A falsy tag means that the payment went through. The limit is tested first, so a refusal at
  // the top costs nothing.
  const Tag = round(player).buff >= InspireMost ? TAG.atTop : pay(player, InspireCost);
  if (!Tag) round(player).buff += InspireStep;
  return Tag;
}

/**
 * Fifteen seconds before the last phase ends, so that the closing can be watched.
 */
const AT_THE_END = { veteran: 1, now: '2025-06-02T20:29:45', map: MapID.TTBoss };

/** The sky tower, every evening. `?skyWon=1`: its last boss has fallen. */
export default feature({
  client: 's/m/boss/ttBoss',
  timetables: [schedule],
  scenes: [scene],
  visits: [
    { title: 'Sky tower: it ends, the last boss stands', query: AT_THE_END },
    { title: 'Sky tower: it ends, the last boss has fallen', query: { ...AT_THE_END, skyWon: 1 } },
  ],
  commands: { skyInvite: (player) => invitePlayer(player, BossFn.skyTower, { Key1: 1, Key2: 1 }) },
  // Sets by hand what a kill would leave behind: full wounds, and the win that opens the auction
  // in the closing notice.
  onVisit(player, { skyWon }) {
    if (!skyWon) return;
    round(player).isWon = true;
    for (const boss of bossesNow(player)) boss.wounds = boss.fighter.hp;
  },
  // A role that comes back after the end is led out once its map stands.
  onLogin: (player) => player.after(MAP_STANDS_MS, () => follow(player)),
  teams: { [BossFn.skyTower]: sceneTeam(BossFn.skyTower, (player) => Boolean(sceneIn(player))) },
  timedActivities: {
    [SKY_ACT]: {
      functionId: BossFn.skyTower,
      round(player) {
        const { starts } = schedule.at(player);
        // Once closed, the times shown move on by a day, also when an early win has closed it.
        const ahead = stageOf(player) ? 0 : DAY;
        return { Start: starts.first + ahead, End: starts.ended + ahead };
      },
      join(player) {
        if (isFighting(player)) return TAG.fighting;
        enterScene(player, MapID.TTBoss);
        return TAG.done;
      },
      leave(player) {
        const Tag = leaveFrom(player, [MapID.TTBoss]);
        // The team is disbanded only if leaving succeeded, which a falsy tag tells.
        if (!Tag) disband(player, BossFn.skyTower);
        return Tag;
      },
    },
  },
  answers: {
    C2STtBossActInfo: tellStage,
    C2STtBossTeamDataRank(player, { StageId, BossId }, respond) {
      // Looks through the whole round, so lists of past stages can still be asked for. An unknown
      // boss gets an empty list and no place.
      const boss = round(player).bosses.find(({ stage, bossId }) => stage === StageId && bossId === BossId);
      const Items = (boss ? standings(boss) : []).map(([id, TeamData]) => ({
        Leader: leaderFor(player, BossFn.skyTower, id),
        TeamData,
      }));
      const own = boss && ownPlace(player, boss);
      const place = { MyRank: own?.rank, MyTeamData: own?.score };
      respond({ StageId, BossId, Items, ...place });
    },
    C2STtBossInspire(player, _, respond) {
      const Tag = inspire(player);
      respond({ Tag, Buff: round(player).buff });
    },
  },
});
