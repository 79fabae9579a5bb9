/*
 * Runs a boss event made of one page, which owns the tries, and a ranked activity for each period
 * of the day. The best damage is kept by period id, and both the ranking and the battle report
 * read it from there. A challenge is checked for page, time and tries; only once the fight has
 * started does it use up a try, raise the best damage and push the new state to the client. Tries
 * that aren't used in one period can be spent in a later one.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MINUTE } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { Enum_ActivityType, PageKind } from '#s/m/activy/kinds';
import { SSBOSS_KIND } from '#s/m/newAct/ssBoss/ids';
import { finalPlaces } from '#sandbox/activity/rankMail';
import { buyAttempt, monster, termsOf } from '#sandbox/features/dungeon/shared';
import {
  activity,
  amountsOf,
  type Contest,
  feature,
  GROUP,
  isRunning,
  type Player,
  perRound,
  reportPrize,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { BEAST, Cfg_ActRewardGroup, Cfg_ZhuShen_SSBoss } from '#table/ssBoss';
import { ProtoId } from '#types/proto';
import { claimedRewards } from './activityRewards';

const [{ LimitId = 0, RefreshId = 0, NoFightTimes = 0 }] = Cfg_ZhuShen_SSBoss;
const DAILY = { functionId: ActFn.activities, repeats: 1, until: '23:59:59' };
/**
 * Borders rather than starts: period `at` runs from entry `at` to the next, so the last goes from
 * 18:00 to 23:59:59. A further period would need a further border.
 */
const HOURS = ['00:00', '06:00', '12:00', '18:00', DAILY.until];
const NAME = '噬神兽';
const ROUNDS = 5;
/** The beast's health. Nobody fells it: the damage is what counts. */
const HEALTH = 1e9;
/** What a person deals, by their fight value. */
const DAMAGE_SHARE = 0.2;
const WON = 1;

const tries = perRound(() => ({ used: 0, bought: 0 }));
/** The best damage of one challenge, by period. */
const best = slice(() => new Map<number, number>());

const contestOf = (player: Player, period: number): Contest => ({
  own: best(player).get(period) ?? 0,
  // Rivals have no fights of their own; a fight value of 12345 stands for 2469 damage.
  others: ({ FightValue }) => Math.round(FightValue * DAMAGE_SHARE),
});

const periods = BEAST.periods.map((ActId, at) =>
  activity({
    ...DAILY,
    ActId,
    Type: Enum_ActivityType.XiangFuMoShou,
    Name: `${NAME}第${at + 1}轮`,
    container: BEAST.page,
    from: HOURS[at],
    until: HOURS[at + 1],
    contest: (player) => contestOf(player, ActId),
    onPhase(player, _now, before) {
      // Period ids come back every day, so the best is dropped when the running phase is over.
      // Otherwise the next round would start with an old result.
      if (before.phase === 'running') best(player).delete(ActId);
    },
  }),
);

/**
 * The first period that has a record for the player, or undefined if none has.
 */
const periodOf = (player: Player) => periods.map(({ recordFor }) => recordFor(player)).find(Boolean);

function tell(player: Player, ActId: number): void {
  const own = tries(player, ActId);
  const { left, buysLeft } = termsOf(player, LimitId, own);
  player.send(ProtoId.S2CGetSSBossData_ID, {
    Tag: isRunning(player, ActId) ? TAG.done : TAG.over,
    ActId,
    LeftTimes: left,
    UseTimes: own.used,
    BuyTimes: own.bought,
    BuyMaxTimes: own.bought + buysLeft,
    Rewards: [...claimedRewards(player, ActId)],
    MaxDamage: best(player).get(periodOf(player)?.ActId ?? 0),
  });
}

/** Before the end of each period the beast flees. */
const isThere = (player: Player) => secondsOf(player) < (periodOf(player)?.EndTime ?? 0) - NoFightTimes * MINUTE;
const triesLeft = (player: Player) => termsOf(player, LimitId, tries(player, BEAST.page)).left;

/** It has fled for the last time today, when tries end. */
const hasFled = (player: Player) => !isThere(player) && periodOf(player)?.ActId === BEAST.periods.at(-1);

function fight(player: Player, actId: number): number {
  // Fixed before the fight, so the damage counts for the period in which the challenge began, even
  // if the result is shown later.
  const { ActId: period = 0 } = periodOf(player) ?? {};
  // Without a current period `isThere` compares with an end of 0 and is false, so the default id
  // of 0 never gets past this line.
  if (actId !== BEAST.page || !isThere(player)) return TAG.closed;
  if (triesLeft(player) <= 0) return TAG.noTimes;
  // Copies the monster and replaces only its health.
  const beast = { ...monster(Number(tables.Cfg_Refresh_Data[RefreshId]?.MonsterIds), 2), hp: HEALTH };
  const outcome = startFight(player, {
    kind: BATTLE_TYPE.SSBOSS,
    enemies: [beast],
    mostRounds: ROUNDS,
    onEnd({ damage, report }) {
      // Place and best damage include this fight only if this callback runs after the lines below
      // have stored its damage.
      const { place } = finalPlaces(player, period, contestOf(player, period));
      const Data = [Math.round(damage), place, best(player).get(period) ?? 0];
      const result = { Type: WON, FBType: BATTLE_TYPE.SSBOSS, Idx: report.Idx, Data };
      reportPrize(player, result, amountsOf(Cfg_ActRewardGroup[0].Items ?? ''));
    },
  });
  // A fight that didn't start costs no try.
  if (!outcome) return TAG.failed;
  tries(player, actId).used++;
  // A weaker challenge changes nothing: after 900, a result of 750 leaves 900.
  best(player).set(period, Math.max(best(player).get(period) ?? 0, Math.round(outcome.damage)));
  tell(player, actId);
  return TAG.done;
}

/** The beast boss: four periods a day, each with its ranking by the best damage of one challenge. */
export default feature({
  client: 's/m/newAct/ssBoss',
  activities: [
    activity({
      ...DAILY,
      ActId: BEAST.page,
      Type: SSBOSS_KIND,
      Name: NAME,
      container: GROUP.more,
      score: (player) => tries(player, BEAST.page).used,
      // Lit only if a challenge would get past both checks in `fight`, the time and the tries.
      lit: (player) => isThere(player) && triesLeft(player) > 0,
    }),
    ...periods,
    // It has no entrance: the beast's page leads to it.
    activity({ ...DAILY, ActId: BEAST.shop, Type: PageKind.shop, Name: '噬神商店' }),
  ],
  visits: [
    { title: 'Beast boss: it has fled', query: { veteran: 1, now: '2025-06-11T17:50' } },
    { title: 'Beast boss: fled in the last period', query: { veteran: 1, now: '2025-06-11T23:40' } },
  ],
  answers: {
    C2SGetSSBossData: (player, { ActId }) => tell(player, ActId),
    C2SSSBossFight: (player, { ActId }, respond) => respond({ Tag: fight(player, ActId) }),
    C2SSSBossBuyTimes(player, { ActId }, respond) {
      // Buying stays open while the beast is away between periods, since the tries still serve for
      // the next one. It closes once the beast has fled in the last period.
      const isOn = ActId === BEAST.page && isRunning(player, ActId) && !hasFled(player);
      const Tag = isOn ? buyAttempt(player, LimitId, tries(player, ActId)) : TAG.closed;
      respond({ Tag });
    },
  },
});
