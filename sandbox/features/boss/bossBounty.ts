/*
 * Runs the bounty: the player refreshes its quality, accepts it, enters its map and must kill one
 * boss within 15 minutes. The hunt holds the boss, its deadline, the day it counts for and the
 * allies called, and exists from accepting until a kill, a lapse, giving up or leaving. Ending it
 * resets the quality to 1, so whatever depends on the quality must be read first. Kills, purchases
 * and score are counted by day, while the refresh clock runs across days.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { str2Array } from '#m/uts/itemTexts';
import { MINUTE } from '#m/uts/timeUnits';
import { BossFn } from '#s/m/boss/ids';
import { Purchase, Refresh } from '#s/m/boss/pstBos/ids';
import { Outcome } from '#s/m/result/kinds';
import { hostedNow } from '#sandbox/features/hosting';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { familyOf } from '#sandbox/features/sect/roster';
import { sideBySide } from '#sandbox/features/team/teams';
import {
  appoint,
  attrs,
  daily,
  dayOf,
  draw,
  feature,
  grant,
  healthOf,
  isFighting,
  isOpen,
  levelOf,
  luck,
  matchesFor,
  NEIGHBOURS,
  type Person,
  type Player,
  pay,
  prizes,
  reportPrize,
  rowsOf,
  sceneOf,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { BOUNTY_BONUS, BOUNTY_ITEM } from '#table/bossContests';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { type Boss, lairs, matchedTo, newBoss, rollPrize } from './bosses';
import { bossScene } from './bossScene';

const SECONDS = { limit: 15 * MINUTE, refresh: 30 * MINUTE };
const PRICE = { IId: ITEM.ingot, N: 100 };
const ALLIES = 2;
const ARRIVAL_MS = 1500;
const BITE = 0.03;

const settings = () => tables.Cfg_Boss_XuanShangCfg;
const qualities = () => rowsOf(tables.Cfg_Boss_XuanShangList);

/**
 * Kills left are the free ones plus added minus kills. Only purchases with ingots count as bought,
 * while added counts those made with an item too.
 */
const today = daily(() => ({ kills: 0, added: 0, bought: 0, score: 0 }));
const scoreRewards = prizes({
  name: '悬赏积分',
  period: dayOf,
  reached: (player) =>
    rowsOf(tables.Cfg_Boss_XuanShangScore).filter(({ NeedScore }) => NeedScore <= today(player).score),
  goods: (_, { Reward }) => Reward,
});
const bounty = slice(() => ({
  quality: 1,
  /** The time at which all free refreshes are back. */
  refreshedAt: 0,
  /** Its kill is one of the day on which it was accepted. */
  hunt: undefined as { boss: Boss; until: number; day: ReturnType<typeof today>; allies?: Person[] } | undefined,
}));

/**
 * Quality starts at 1 and is used as a place in the list, so the rows must be in order of quality
 * without gaps.
 */
const rowOf = (player: Player) => qualities()[bounty(player).quality - 1];
const killsLeft = (player: Player) => settings().MaxFreeFightTimes + today(player).added - today(player).kills;
/**
 * Derived from one time instead of a counter: with refreshedAt 2000 seconds ahead, 2000 / 1800
 * rounds up to 2 refreshes out. A time in the past gives 0.
 */
const refreshesOut = (player: Player) =>
  Math.max(0, Math.ceil((bounty(player).refreshedAt - secondsOf(player)) / SECONDS.refresh));
const sceneIn = (player: Player) =>
  qualities().some(({ MapID }) => MapID === sceneOf(player)?.mapId) ? sceneOf(player) : undefined;
/**
 * Members without a person behind them drop out, and outside a bounty map the list is empty.
 */
const alliesOf = (player: Player) => sceneIn(player)?.members.flatMap(({ who }) => who ?? []) ?? [];
const isKin = (player: Player, userId: number) =>
  Boolean(familyOf(player)) && familyOf(player, userId) === familyOf(player);

function buysLeft(player: Player): number {
  // Takes the last entry whose VIP level is reached, so the entries must rise by level. With 0:1,
  // 3:2 and 6:4, VIP 5 may buy 2.
  const most = str2Array(settings().VipBuyTimes).findLast(({ a }) => a <= attrs(player).VipLevel)?.b ?? 0;
  return most - today(player).bought;
}

function tell(player: Player): void {
  if (!isOpen(player, BossFn.bounty)) return;
  const { quality, hunt, refreshedAt } = bounty(player);
  const out = refreshesOut(player);
  player.send(ProtoId.S2CXuanShangBossInfo_ID, {
    Status: Number(Boolean(hunt)),
    XuanShangID: quality,
    XuanShangLimitTimeStamp: hunt?.until,
    BossID: hunt?.boss.id,
    LeftFreeRefreshTimes: settings().MaxFreeRefreshTimes - out,
    NextFreeRefreshTimesTimeStamp: out && refreshedAt - (out - 1) * SECONDS.refresh,
    LeftKillTimes: killsLeft(player),
    LeftBuyKillTimes: buysLeft(player),
    BuyKillTimesItemID: PRICE.IId,
    BuyKillTimesItemNum: PRICE.N,
    CurScore: today(player).score,
    ScoreRewardGet: [...scoreRewards.taken(player)],
  });
}

/** The state goes before the reply, which the board reads it on. */
function told(player: Player, Tag: number): { Tag: number } {
  // A zero tag means success; after a refusal nothing has changed, so nothing is told.
  if (!Tag) tell(player);
  return { Tag };
}

function endHunt(player: Player): void {
  Object.assign(bounty(player), { quality: 1, hunt: undefined });
  tell(player);
}

/** A fight that has begun in time is played to its end. */
function expire(player: Player, boss: Boss): void {
  // Each hunt has its own boss object, so the timer of a hunt that has ended cannot end a later
  // one.
  if (bounty(player).hunt?.boss !== boss) return;
  if (sceneIn(player) && isFighting(player)) {
    // Looks again each second until the fight is over. If that fight killed the boss, the hunt is
    // gone and the test above stops the chain.
    player.after(1000, () => expire(player, boss));
    return;
  }
  endHunt(player);
  // The lost result is sent only to a player who is still in the map; elsewhere the new state
  // alone is told.
  if (sceneIn(player)) player.send(ProtoId.S2CXuanShangResult_ID, { Win: 0 });
}

/** For a clock that was set forward, past the timer. */
function lapse(player: Player): void {
  const { hunt } = bounty(player);
  if (hunt && hunt.until <= secondsOf(player)) expire(player, hunt.boss);
}

function accept(player: Player): number {
  const { Quality, MonsterID, MapID } = rowOf(player);
  if (!isOpen(player, BossFn.bounty)) return TAG.closed;
  if (bounty(player).hunt) return TAG.failed;
  if (killsLeft(player) <= 0) return TAG.noTimes;
  const boss = newBoss({
    id: Quality,
    fighter: matchedTo(player, MonsterID, 0.7 * Quality, BITE),
    cell: lairs(MapID, 1)[0],
  });
  // Holds the day's own record, so a kill after midnight still uses up an attempt of the day of
  // accepting.
  bounty(player).hunt = { boss, until: secondsOf(player) + SECONDS.limit, day: today(player) };
  player.after(SECONDS.limit * 1000, () => expire(player, boss));
  return TAG.done;
}

function refresh(player: Player, type: Refresh): number {
  const state = bounty(player);
  const top = qualities().length;
  // The quality is fixed while a hunt runs, because the map and the reward are looked up by it.
  if (state.hunt || !isOpen(player, BossFn.bounty)) return TAG.failed;
  if (state.quality >= top) return TAG.atTop;
  if (type !== Refresh.free) {
    const Tag = pay(player, type === Refresh.toTop ? settings().QualityMaxCost : settings().QualityUpCost);
    // Changes only after the payment has gone through.
    if (!Tag) state.quality = type === Refresh.toTop ? top : state.quality + 1;
    return Tag;
  }
  if (refreshesOut(player) >= settings().MaxFreeRefreshTimes) return TAG.noTimes;
  // Refreshes return one after another, so each use adds 30 minutes to what is still running: 10
  // minutes left become 40. With none out it counts from now, not from a time long past.
  state.refreshedAt = Math.max(state.refreshedAt, secondsOf(player)) + SECONDS.refresh;
  // Draws from the present quality upwards, so it may stay but never falls. The weight is the
  // squared distance from the top: with 5 qualities and the present one at 3, the weights are 9, 4
  // and 1, so it stays at 3 in 9 of 14 draws.
  state.quality = draw(
    luck(player, 'bounty'),
    qualities().slice(state.quality - 1),
    ({ Quality }) => (top + 1 - Quality) ** 2,
  ).Quality;
  // Tells the state again when all refreshes are back.
  appoint(player, state.refreshedAt - secondsOf(player), () => tell(player));
  return TAG.done;
}

function buy(player: Player, type: Purchase): number {
  const isPaid = type !== Purchase.withItem;
  // The daily limit holds for purchases with ingots only; the exchange item is limited by how many
  // the player has.
  if (isPaid && buysLeft(player) <= 0) return TAG.noTimes;
  const Tag = pay(player, isPaid ? PRICE : { IId: settings().ExchangeItemID, N: 1 });
  if (Tag) return Tag;
  today(player).added++;
  if (isPaid) today(player).bought++;
  return TAG.done;
}

/** Hosting spreads the free refreshes over the bounties that are left. They never lower the quality. */
function useFreeRefreshes(player: Player): void {
  const free = () => settings().MaxFreeRefreshTimes - refreshesOut(player);
  // With 3 free and 2 kills left it refreshes twice and stops at 1, which is kept for the later
  // bounty. A refusal, such as at the top quality, ends the loop as well.
  while (free() >= killsLeft(player) && !refresh(player, Refresh.free));
}

function join(player: Player): number {
  // A hosted run goes straight to joining, so the bounty is refreshed and accepted here on its
  // behalf.
  if (hostedNow(player) === BossFn.bounty && !bounty(player).hunt && killsLeft(player) > 0) {
    useFreeRefreshes(player);
    accept(player);
  }
  const { hunt } = bounty(player);
  if (!hunt) return TAG.failed;
  if (isFighting(player)) return TAG.fighting;
  // Help is called anew for each entry: without this, allies from an earlier visit would stand
  // there at once and callHelp would refuse.
  hunt.allies = undefined;
  enterScene(player, rowOf(player).MapID);
  return TAG.done;
}

function leave(player: Player): number {
  if (!sceneIn(player)) return TAG.failed;
  if (isFighting(player)) return TAG.fighting;
  // Leaving gives up the hunt, and the attempt is not counted as a kill.
  endHunt(player);
  leaveScene(player);
  return TAG.done;
}

function callHelp(player: Player, asksFamily: boolean): number {
  const scene = sceneIn(player);
  const { hunt } = bounty(player);
  // A list that is already set, even an empty one, means that help was called, so it works once
  // for each entry.
  if (!scene || !hunt || hunt.allies || !rowOf(player).AllowHelp) return TAG.failed;
  const kin = asksFamily ? NEIGHBOURS.filter(({ UserId }) => isKin(player, UserId)) : [];
  // Family members come first and matches fill up the rest. The set removes a person found both
  // ways before the list is cut to 2.
  hunt.allies = [...new Set([...kin, ...matchesFor(attrs(player).FightValue, ALLIES)])].slice(0, ALLIES);
  hunt.allies.forEach((who, at) => {
    // The allies arrive after 1.5 and 3 seconds. The scene is compared so that nobody is sent into
    // one the player has left by then.
    player.after(ARRIVAL_MS * (at + 1), () => sceneIn(player) === scene && scene.invite(who));
  });
  return TAG.done;
}

const scene = bossScene({
  maps: qualities().map(({ MapID }) => MapID),
  fights: BATTLE_TYPE.Boss_XuanShang,
  rounds: 15,
  reviveAfter: undefined,
  people: (player) => bounty(player).hunt?.allies ?? [],
  // Allies count only in the leader's fights.
  othersDeal: 0,
  // Gives a list with the hunt's boss, or an empty one when there is no hunt.
  bosses: (player) => [bounty(player).hunt?.boss ?? []].flat(),
  team(player) {
    const allies = alliesOf(player);
    const kin = allies.filter(({ UserId }) => isKin(player, UserId)).length;
    // The bonus for a full team needs both allies, and each of them from the family adds its own
    // share.
    const percent = (allies.length === ALLIES ? BOUNTY_BONUS.fullTeam : 0) + kin * BOUNTY_BONUS.perKin;
    // The percentage raises the attack of everyone in the line, the player included: 20 makes 100
    // into 120.
    return sideBySide(player, allies).map((member) => ({ ...member, atk: member.atk * (1 + percent / 100) }));
  },
  admits({ player, role }) {
    if (bounty(player).hunt) player.send(ProtoId.S2CTeamFightStateChange_ID, { UserId: role.id, State: 1 });
    // Without a hunt there is nothing to fight for, so attacks are refused once it has ended, even
    // if the player still stands in the map.
    return Boolean(bounty(player).hunt);
  },
  onFought({ player, role }, boss, { Idx }) {
    // Read before endHunt puts the quality back to 1, after which this would give another row.
    const { Quality, RewardScore } = rowOf(player);
    const report = { FBType: BATTLE_TYPE.Boss_XuanShang, Idx };
    player.send(ProtoId.S2CTeamFightStateChange_ID, { UserId: role.id, State: 0 });
    // The boss survived: the loss is reported, but the hunt stays open with the boss as wounded as
    // it is, and the player may attack again before the deadline.
    if (healthOf(boss)) {
      reportPrize(player, { ...report, Type: Outcome.loss });
      return;
    }
    // Drops depend on the role's rebirths; a count without a row of its own uses row 0.
    const drops = tables.Cfg_Boss_XuanShangDrop[attrs(player).Reborn] ?? tables.Cfg_Boss_XuanShangDrop[0];
    const Items = rollPrize(player, drops?.[Quality]?.RewardDisplay ?? '');
    // The kill goes to the day of accepting, while the score below goes to the present day.
    (bounty(player).hunt?.day ?? today(player)).kills++;
    today(player).score += RewardScore;
    // Comes after the counting, because it also tells the client the new totals.
    endHunt(player);
    player.send(ProtoId.S2CXuanShangResult_ID, { Win: 1, Score: RewardScore, Items });
    reportPrize(player, { ...report, Type: Outcome.win }, Items);
  },
  onChange({ player, role, foes: [boss] }) {
    player.send(ProtoId.S2CXuanShangMonsterData_ID, {
      MonsterID: boss?.fighter.templateId,
      MonsterLevel: levelOf(player),
      LeaderUserID: role.id,
      CurHp: boss && healthOf(boss),
      MaxHP: boss?.fighter.hp,
    });
  },
});

/** The bounty. `?bounty=3` starts with one of that quality accepted. */
export default feature({
  client: 's/m/boss',
  claims: [scoreRewards],
  hostedRuns: { [BossFn.bounty]: (player, params) => Array(Math.max(0, killsLeft(player))).fill(params) },
  scenes: [scene],
  visits: [{ title: 'Bounty: before a boss that allows help', query: { veteran: 1, bounty: 4, map: 2354 } }],
  onVeteran: (player) => grant(player, `${BOUNTY_ITEM.warrant}:1|${BOUNTY_ITEM.seal}:10`),
  onVisit(player, query) {
    if (!query.bounty) return;
    bounty(player).quality = Number(query.bounty);
    today(player).score = 80;
    // Quality must be set before this, since the boss and the map are chosen by it.
    accept(player);
  },
  step: 'last',
  afterChange: lapse,
  onLogin: tell,
  onEnter(player) {
    // The hunt ended while the line was cut.
    if (sceneIn(player) && !bounty(player).hunt) leave(player);
  },
  onNewDay: tell,
  onVip: tell,
  onOpened: (player, functionId) => void (functionId === BossFn.bounty && tell(player)),
  answers: {
    C2SXuanShangBossInfo: tell,
    C2SXuanShangBossAccept: (player, _, respond) => respond(told(player, accept(player))),
    C2SXuanShangBossRefresh: (player, { Type }, respond) =>
      respond({ ...told(player, refresh(player, Type)), RefreshType: Type }),
    C2SXuanShangBossBuyTimes: (player, { Type }, respond) => respond(told(player, buy(player, Type))),
    C2SXuanShangBossJoinScene: (player, _, respond) => respond(told(player, join(player))),
    C2SXuanShangBossLeaveScene: (player, _, respond) => respond({ Tag: leave(player) }),
    C2SXuanShangBossCallHelp: (player, { Type }, respond) => respond({ Tag: callHelp(player, Type > 0) }),
    C2SXuanShangBossScoreReward: (player, _, respond) => respond(told(player, scoreRewards.claim(player))),
    C2SXuanShangBossGiveUp(player, _, respond) {
      // Refused only during a fight in the bounty map; a fight elsewhere does not hold the hunt.
      const Tag = bounty(player).hunt && !(sceneIn(player) && isFighting(player)) ? TAG.done : TAG.failed;
      if (!Tag) endHunt(player);
      respond({ Tag });
    },
  },
});
