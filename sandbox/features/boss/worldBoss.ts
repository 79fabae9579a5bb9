/*
 * Stages a daily boss event on a timetable, with one boss kept in the round's state. Phase changes
 * and scene changes both lead to the same step, which adds the boss, raises or follows its shield,
 * or removes it. Fights count towards goal prizes, and a broken shield opens a game of dice. The
 * kill sets a closing time, which hides the boss from then on and lets a repeated check put the
 * player out. Nearly all parts read that round state, so it must be changed in place.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { DAY } from '#m/uts/timeUnits';
import { BAutoFType, BossCounter, BossFn, GoalState, ShieldState, WORLD_BOSS_ACT } from '#s/m/boss/ids';
import { Outcome } from '#s/m/result/kinds';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { perStay, type Scene } from '#sandbox/scene/Scene';
import {
  appoint,
  attrs,
  between,
  count,
  feature,
  grant,
  grantOrMail,
  healthOf,
  isFighting,
  levelOf,
  luck,
  type Player,
  prizes,
  renewed,
  reportPrize,
  rowsOf,
  sceneOf,
  secondsOf,
  setAttrs,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { type Boss, lairs, matchedTo, newBoss, rollPrize } from './bosses';
import { recordDrops } from './bossRecords';
import { bossScene, damageList, ownerOf } from './bossScene';

const MONSTER = 2114;
const ENEMY_KIND = 34;
const LASTS_FIGHTS = 24;
/** Shares of the boss's health: below which the shield rises, and how much it keeps off. */
const SHIELD = { below: 0.6, strength: 0.06 };
/**
 * How long the dice stay open, how long their result is shown, and how long the scene stays open
 * after the kill.
 */
const SECONDS = { dice: 40, result: 8, closing: 60 };
const RETRY_MS = 1000;

const schedule = timetable({
  title: 'World boss',
  phases: { before: '18:15', open: '18:20', shielded: '18:35', gone: '18:50', closed: '18:51' },
  query: { veteran: 1, map: MapID.WBos },
  // The times and goals are sent wherever the player is, but the boss is moved along only if he
  // stands in its scene. Someone who enters later catches up through the scene's onChange.
  onPhase(player) {
    const scene = sceneIn(player);
    tellTimes(player);
    tellGoals(player);
    if (scene) follow(scene);
  },
});

/**
 * Keyed by the timetable's round, so the boss, the fights, the closing time and the dice belong
 * together and start anew together.
 */
const round = renewed(
  (player) => schedule.at(player).round,
  () => ({
    boss: undefined as Boss | undefined,
    /** When the scene closes, once the boss is slain. */
    closesAt: 0,
    fights: 0,
    dice: { State: ShieldState.none, EndTime: 0, MyPoints: 0, MaxPoints: 0, MaxNick: '' },
  }),
);

const settings = () => tables.Cfg_Boss_CfgCfg_Data;
const goals = () => rowsOf(tables.Cfg_Act_WorldBoss_RGPrize_Data);
const goodsOf = (groupId: number) => tables.Cfg_RewardGroup[groupId]?.[0].ShowItems ?? '';
const sceneIn = (player: Player) => (sceneOf(player)?.mapId === MapID.WBos ? sceneOf(player) : undefined);

/** 0 while the boss is still to come, or to be fought. */
function closingTime(player: Player): number {
  const { starts } = schedule.at(player);
  // A kill decides first: its own time counts even if it is earlier than the timetable's. Without
  // a kill the scene closes at 18:51, and this becomes known at 18:50, when the boss goes.
  return round(player).closesAt || (secondsOf(player) >= starts.gone ? starts.closed : 0);
}

function timesOf(player: Player) {
  const { phase, starts } = schedule.at(player);
  // Once the event has closed, the times shown are those of the next day.
  const ahead = phase === 'closed' ? DAY : 0;
  return { Start: starts.before + ahead, End: starts.gone + ahead, arrival: starts.open + ahead };
}

function tellTimes(player: Player): void {
  const { arrival, ...times } = timesOf(player);
  player.send(ProtoId.S2CActIcon_ID, { Time: { AId: WORLD_BOSS_ACT, ...times } });
  // The level is rounded up to a full ten: 93 is sent as 100, and 90 stays 90.
  player.send(ProtoId.S2CWorldBossLevel_ID, { Level: Math.ceil(levelOf(player) / 10) * 10, MonsterId: MONSTER });
  player.send(ProtoId.S2CBossRefreshTime_ID, { Time: arrival });
  if (closingTime(player)) player.send(ProtoId.S2CWorldBossEnd_ID, { Time: closingTime(player) });
}

const goalPrizes = prizes({
  name: '世界首领达标',
  period: (player) => schedule.at(player).round,
  // Claims end when the boss goes or, after a kill, when the scene closes, whichever is earlier.
  // While closesAt is 0, Infinity takes its place, so that the 0 does not win the minimum.
  isOpen: (player) => secondsOf(player) < Math.min(schedule.at(player).starts.gone, round(player).closesAt || Infinity),
  reached: (player) => goals().filter(({ FightTimes }) => FightTimes <= round(player).fights),
  goods: (_, { Prize }) => goodsOf(Prize),
  onTaken: tellGoals,
});

function stateOf(player: Player, { Id, FightTimes }: { Id: number; FightTimes: number }): GoalState {
  // Claimed is tested first, because a claimed goal still has its fights and would otherwise show
  // as reached again.
  if (goalPrizes.taken(player).includes(Id)) return GoalState.claimed;
  return round(player).fights >= FightTimes ? GoalState.reached : GoalState.open;
}

function tellGoals(player: Player): void {
  const Items = goals().map((goal) => ({ Id: goal.Id, State: stateOf(player, goal) }));
  player.send(ProtoId.S2CWorldBossReachGoalPrize_ID, { FightTimes: round(player).fights, Items });
}

function tellDice(player: Player): void {
  player.send(ProtoId.S2CWorldBossBreakShieldInfo_ID, round(player).dice);
}

const throwDie = (player: Player) => between(luck(player, 'world boss dice'), 1, 100);

/** The shield rises once: at its hour, or when the boss is hurt enough. Breaking it opens the dice. */
function followShield(scene: Scene, boss: Boss): void {
  const { player } = scene;
  const { dice } = round(player);
  const isDue = schedule.at(player).phase === 'shielded' || healthOf(boss) < boss.fighter.hp * SHIELD.below;
  // With 10000 health the shield comes below 6000, or at 18:35 if that is earlier, and holds 600.
  // The state `none` lets it rise once per round, and the last test keeps it off a boss that is
  // already dead.
  if (dice.State === ShieldState.none && isDue && healthOf(boss)) {
    const full = Math.ceil(boss.fighter.hp * SHIELD.strength);
    boss.shield = { left: full, full };
    dice.State = ShieldState.standing;
    scene.update(boss);
  } else if (dice.State === ShieldState.standing && !boss.shield?.left) {
    const MaxNick = scene.members.at(-1)?.who?.Nick ?? '';
    const EndTime = secondsOf(player) + SECONDS.dice;
    dice.State = ShieldState.dice;
    dice.EndTime = EndTime;
    dice.MaxPoints = throwDie(player);
    dice.MaxNick = MaxNick;
    // The callback holds on to this round's dice object, so it settles these dice whatever the
    // round is by then. Equal points win, because a throw that reaches the maximum takes it over.
    // A player who has not thrown still has 0 points.
    appoint(player, SECONDS.dice, () => {
      dice.State = ShieldState.settled;
      dice.EndTime = secondsOf(player) + SECONDS.result;
      if (dice.MyPoints === dice.MaxPoints) grant(player, settings().WorldDicePrize);
      if (sceneIn(player)) tellDice(player);
    });
  } else return;
  tellDice(player);
}

function roll(player: Player): void {
  const { dice } = round(player);
  // Points other than 0 mark the throw as made, so a second request fails and is answered with the
  // points already thrown.
  const Tag = sceneIn(player) && dice.State === ShieldState.dice && !dice.MyPoints ? TAG.done : TAG.failed;
  if (!Tag) dice.MyPoints = throwDie(player);
  if (!Tag && dice.MyPoints >= dice.MaxPoints) {
    dice.MaxPoints = dice.MyPoints;
    dice.MaxNick = attrs(player).Nick;
  }
  player.send(ProtoId.S2CWorldBossStakePoints_ID, { Tag, Points: dice.MyPoints });
  if (!Tag) tellDice(player);
}

function bossOf(player: Player): Boss | undefined {
  // Nothing before the opening, and nothing once a closing time is known, which covers both a kill
  // and the end of the hour.
  if (schedule.at(player).phase === 'before' || closingTime(player)) return undefined;
  const state = round(player);
  // The boss is made on first need and then kept, so leaving and coming back finds the same one
  // with its wounds.
  state.boss ??= newBoss({ id: 1, fighter: matchedTo(player, MONSTER, LASTS_FIGHTS), cell: lairs(MapID.WBos, 1)[0] });
  return state.boss;
}

/** Brings the scene in line with the clock: the boss comes, is shielded, and goes. */
function follow(scene: Scene): void {
  const { player } = scene;
  const boss = bossOf(player);
  if (boss && !scene.foes.includes(boss)) scene.add(boss);
  else if (boss) followShield(scene, boss);
  else if (scene.foes[0] && healthOf(scene.foes[0])) scene.remove(scene.foes[0]);
}

/** A fight is played to its end first. */
function closeWhenDue(scene: Scene): void {
  // Looks again every second, because a kill can bring the closing time forward. The chain ends by
  // itself once the player has left this scene, so an old chain cannot close a later visit.
  const { player } = scene;
  if (sceneIn(player) !== scene) return;
  if (!closingTime(player) || closingTime(player) > secondsOf(player) || isFighting(player)) {
    player.after(RETRY_MS, () => closeWhenDue(scene));
    return;
  }
  leaveScene(player);
  player.send(ProtoId.S2CWorldBossCloseScene_ID, { Tag: TAG.done });
}

const stay = perStay(() => ({ hasBegun: false }));

const scene = bossScene({
  maps: [MapID.WBos],
  fights: BATTLE_TYPE.worldBoss_PVE,
  duels: BATTLE_TYPE.worldBoss_PVP,
  enemyKind: ENEMY_KIND,
  rivals: 5,
  othersDeal: 0.03,
  // Gives a list of one boss or an empty one, as the missing boss becomes [] and is flattened
  // away.
  bosses: (player) => [bossOf(player) ?? []].flat(),
  onFought({ player, role }, boss, { damage, Idx }) {
    const gains = rollPrize(player, settings().WorldDropPrize, boss.ownerId === role.id);
    // A role that is not in the damage list has index -1 and so gets rank 0.
    const rank = damageList(player, boss).findIndex(({ UserId }) => UserId === role.id) + 1;
    const Data = [damage, rank, boss.hurt.get(role.id) ?? 0];
    // The count must rise before the goals are sent, or a goal reached by this very fight would
    // still show as open.
    round(player).fights++;
    count(player, BossCounter.world);
    tellGoals(player);
    reportPrize(player, { Type: Outcome.win, FBType: BATTLE_TYPE.worldBoss_PVE, Idx, Data }, gains);
  },
  onSlain({ player, role }, killer, boss) {
    const { WorldOwnerPrize, WorldLuckyPrize } = settings();
    // The owner's prize and the killer's prize are separate, and a player who is both gets the two
    // together.
    const owned = boss.ownerId === role.id ? rollPrize(player, WorldOwnerPrize, true) : [];
    const gains = [...owned, ...(killer === role ? rollPrize(player, WorldLuckyPrize) : [])];
    recordDrops(player, MONSTER, gains);
    if (gains.length) grantOrMail(player, gains);
    // A kill at 18:30:00 closes the scene at 18:31:00. From here on bossOf gives nothing, so no
    // new boss is made in this round.
    round(player).closesAt = secondsOf(player) + SECONDS.closing;
    player.send(ProtoId.S2CWorldBossEnd_ID, { Time: round(player).closesAt });
  },
  onChange(current) {
    const { player } = current;
    // Runs once per stay. Without the mark each change in the scene would start another chain of
    // closing checks.
    if (!stay(current).hasBegun) {
      stay(current).hasBegun = true;
      tellGoals(player);
      tellDice(player);
      player.after(RETRY_MS, () => closeWhenDue(current));
    }
    // Comes before the messages because it may create the boss, whose owner and ranking are sent
    // next.
    follow(current);
    const { boss } = round(player);
    player.send(ProtoId.S2CWorldBossOwner_ID, { Owner: boss && ownerOf(current, boss) });
    player.send(ProtoId.S2CWorldBossRank_ID, { Items: boss ? damageList(player, boss) : [] });
  },
});

/** The world boss: one for all, every evening. `?bossAuto=1` switches its automatic challenge on. */
export default feature({
  client: 's/m/boss',
  claims: [goalPrizes],
  timetables: [schedule],
  hostedFrom: { [BossFn.world]: (player) => timesOf(player).Start },
  scenes: [scene],
  visits: [{ title: 'World boss: entered by itself', query: { veteran: 1, bossAuto: 1, now: '2025-06-02T18:14:50' } }],
  onVisit(player, { bossAuto }) {
    if (bossAuto) setAttrs(player, { MultiBoss_Cfg: JSON.stringify({ [BAutoFType.WorldBoss]: 1 }) });
  },
  onLogin(player) {
    tellTimes(player);
    if (round(player).fights) tellGoals(player);
  },
  timedActivities: {
    [WORLD_BOSS_ACT]: {
      functionId: BossFn.world,
      round(player) {
        const { starts } = schedule.at(player);
        // Moves on to the next day as soon as the boss goes, a little before timesOf does: at
        // 18:50:30 this already gives tomorrow, and timesOf still today.
        const ahead = secondsOf(player) < starts.gone ? 0 : DAY;
        return { Start: starts.before + ahead, End: starts.gone + ahead };
      },
      join(player) {
        // A known closing time bars the way in even though the scene is still open for those
        // inside. Before the boss comes there is no such time, so one can enter early and wait.
        if (closingTime(player)) return TAG.over;
        if (isFighting(player)) return TAG.fighting;
        enterScene(player, MapID.WBos);
        return TAG.done;
      },
      leave(player) {
        if (!sceneIn(player) || isFighting(player)) return TAG.failed;
        leaveScene(player);
        return TAG.done;
      },
    },
  },
  answers: {
    C2SWorldBossReachGoalGetPrize: (player, { Id }, respond) => respond({ Id, Tag: goalPrizes.claim(player, Id) }),
    C2SWorldBossStakePoints: roll,
  },
});
