/*
 * Ties recharges and spent jade to gifts in two ways. The activities are task lists over counters,
 * built by small helpers that pair targets with prizes. The gifts for the total are kept by hand:
 * `follow` notes the day on which a stage was reached, works out the state of each row and mirrors
 * the result as text into the player's attributes. It runs on login, on a new day and after
 * changes, and once more when a gift is handed out, so the attributes keep step with the `total`
 * slice.
 */
import { dateFormat2 } from '#m/uts/calendar';
import { ActFn } from '#s/m/activy/ids';
import { ChargeFn } from '#s/m/exChag/ids';
import { FirstPayState } from '#s/m/fstPay/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { FUNCTION } from '#s/m/main/functionIds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import { RechargeAct, RechargeCounter, RechargeKind } from '#s/m/newAct/smlRcg/kinds';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { CounterType, TaskState } from '#s/m/task/TaskType';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  attrs,
  dayOf,
  feature,
  GROUP,
  grant,
  type Player,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { OpeningCounter, prizeAt, SINGLE_RECHARGES, steps } from '#table/openingActs';
import { DAY_FIRST, DAY_TIER_GIFTS, DAY_TIERS, REBATES } from '#table/openingActsGifts';

const always = { functionId: ActFn.activities };
/**
 * This is spread first, so an activity can override parts of the window. The two last recharge
 * rebates do so: one ends on day 18 at 23:59:59 and the other starts on day 19 at 00:00, so they
 * follow each other without overlapping.
 */
const rebate = { ...TIMED.rebates, ...always, container: REBATES, Type: OpeningKind.rebatePart };
/**
 * `single` is the first of a run of counters, one for each amount in `SINGLE_RECHARGES`: the
 * amount at place 2 uses `single + 2`. Each of those tasks has a target of 1, a single recharge of
 * its size.
 */
const { recharged, single } = OpeningCounter;

/** By stage: the day on which the total was reached, and the days claimed. */
const total = slice(() => new Map<number, { from: number; claimed: number[] }>());

/**
 * Both the daily first recharge and the gifts for the total wait until the first recharge's gifts
 * are all claimed.
 */
const takesPart = (player: Player) => attrs(player).FirstRechargeGiftStateNew === FirstPayState.allClaimed;

function stateOf(player: Player, stage: number, day: number): TaskState {
  const own = total(player).get(stage);
  // A stage without an entry has not been reached, or `follow` has not yet noted it.
  if (!own) return TaskState.Running;
  if (own.claimed.includes(day)) return TaskState.Claimed;
  // Day 1 falls on the day of reaching the stage itself: with `from` 5, the gift of day 1 is due
  // on day 5 and that of day 3 on day 7. A missed gift stays due, as there is no upper limit.
  return dayOf(player) >= own.from + day - 1 ? TaskState.Done : TaskState.Running;
}

/**
 * Brings the slice and the attributes up to date. Stages passed before the player takes part are
 * noted on the first run after that, so their days count from then and not from the recharge.
 */
function follow(player: Player): void {
  if (!takesPart(player)) return;
  const rows = tables.Cfg_TotalRecharge;
  // The table has a row for each stage and day, so a stage comes up repeatedly. The check with
  // `has` keeps later rows and later runs from resetting its first day and its claims.
  for (const { Stage, Recharge } of rows)
    if (attrs(player).Recharge >= Recharge && !total(player).has(Stage))
      total(player).set(Stage, { from: dayOf(player), claimed: [] });
  const states = rows.map(({ Stage, Day }) => [Stage, Day, stateOf(player, Stage, Day)]);
  // The text joins rows with a bar and their parts with colons, as in `1:2:` followed by the state
  // for stage 1, day 2.
  const TotalRechargeState = states.map((entry) => entry.join(':')).join('|');
  const TotalRechargeComplete = Number(states.every(([, , state]) => state === TaskState.Claimed));
  // `follow` also runs after changes, so writing just when the text differs lets a repeated run
  // end without another write. The complete flag comes from the same states, so comparing the text
  // covers it too.
  if (TotalRechargeState !== attrs(player).TotalRechargeState)
    setAttrs(player, { TotalRechargeState, TotalRechargeComplete });
}

/**
 * Prizes are matched by place, so the targets should be given in rising order; `worth` is handed
 * to `prizeAt` for each of them.
 */
const yuanSteps = (actId: number, name: string, yuan: number[], worth: number) =>
  steps(
    actId,
    recharged,
    name,
    yuan.map((target, at) => [target, prizeAt(at, worth)]),
    ChargeFn.recharge,
  );
const jadeSteps = (actId: number, jade: number[]) =>
  steps(
    actId,
    CounterType.JadeSpent,
    '累计消耗{0}仙玉',
    jade.map((target, at) => [target, prizeAt(at, 30)]),
    FUNCTION.shop,
  );

/** The day's recharges, the total's, and the window of the rebates. */
export default feature({
  client: 's/m/newAct/schl',
  visits: [
    { title: "Gifts for the total of recharges: the first recharge's are taken", query: { veteran: 1, firstTaken: 1 } },
  ],
  onVisit(player, { firstTaken }) {
    // Marks the first recharge's gifts as claimed, the state that `takesPart` asks for, and dates
    // that recharge today.
    if (firstTaken)
      setAttrs(player, {
        FirstRechargeGiftStateNew: FirstPayState.allClaimed,
        FirstRechargeDate: dateFormat2(player.now(), 'Y-m-d'),
      });
  },
  activities: [
    activity({
      ActId: DAY_FIRST,
      Type: OpeningKind.dayFirst,
      Name: '每日首充',
      container: GROUP.more,
      ...always,
      daily: true,
      when: takesPart,
      tasks: steps(DAY_FIRST, RechargeCounter.today, '今日充值任意金额', [
        [1, `${ITEM.jade}:60|${ITEM.goldChest}:1|${ITEM.pearl}:2|${ITEM.silver}:50000`],
      ]),
    }),
    activity({
      ...TIMED.rebates,
      ActId: DAY_TIERS,
      Type: OpeningKind.dayTiers,
      Name: '每日累充',
      ...always,
      daily: true,
      container: GROUP.rebates,
      tasks: steps(
        DAY_TIERS,
        RechargeCounter.today,
        '今日充值{0}元',
        DAY_TIER_GIFTS.map(({ yuan, items }) => [yuan, items]),
      ).map((task, at) => ({
        ...task,
        AnimId: `${DAY_TIER_GIFTS[at].pet}:${FuncType.Pet}:0.9:0|${at > 1 ? 'red' : 'amber'}`,
      })),
    }),
    activity({
      ActId: RechargeAct.spendGifts,
      Type: RechargeKind.spendGifts,
      Name: '消费赠礼',
      ...always,
      container: RechargeAct.turntable,
      repeats: 7,
      until: '7 23:59:59',
      tasks: jadeSteps(RechargeAct.spendGifts, [50, 200, 500, 1000, 3000, 8000]),
    }),
    activity({
      ...TIMED.rebates,
      ActId: REBATES,
      Type: OpeningKind.rebates,
      Name: '返利盛宴',
      ...always,
      container: GROUP.more,
    }),
    activity({
      ...rebate,
      ActId: RebateActId.Rebate1,
      Name: '累充返利',
      tasks: yuanSteps(RebateActId.Rebate1, '累计充值{0}元', [6, 30, 68, 128, 198, 328], 60),
    }),
    activity({
      ...rebate,
      ActId: RebateActId.Rebate2,
      Name: '单笔返利',
      tasks: SINGLE_RECHARGES.map((yuan, at) => ({
        ...steps(RebateActId.Rebate2, single + at, `单笔充值${yuan}元`, [[1, prizeAt(at, 90)]], ChargeFn.recharge)[0],
        Id: 10 * RebateActId.Rebate2 + at,
      })),
    }),
    activity({
      ...rebate,
      ActId: RebateActId.Rebate3,
      Name: '今日返利',
      daily: true,
      tasks: yuanSteps(RebateActId.Rebate3, '今日充值{0}元', [6, 30, 98, 198], 40),
    }),
    activity({
      ...rebate,
      ActId: RebateActId.RebateBig,
      Name: '超级返利',
      tasks: yuanSteps(RebateActId.RebateBig, '累计充值{0}元', [328, 648, 1000, 2000, 3000, 5000], 200),
    }),
    activity({
      ...rebate,
      until: '18 23:59:59',
      ActId: RebateActId.RebateSup,
      Name: '至尊回馈',
      tasks: yuanSteps(RebateActId.RebateSup, '累计充值{0}元', [98, 198, 328, 648, 1296], 120),
    }),
    activity({
      ...rebate,
      from: '19 00:00',
      ActId: RebateActId.RebateSup2,
      Name: '至尊回馈',
      tasks: yuanSteps(RebateActId.RebateSup2, '累计充值{0}元', [198, 328, 648, 1296, 2592], 150),
    }),
    activity({
      ...rebate,
      ActId: RebateActId.RebateGifg,
      Name: '消费赠礼',
      tasks: jadeSteps(RebateActId.RebateGifg, [100, 300, 800, 2000, 5000, 10_000]),
    }),
  ],
  onLogin: follow,
  onNewDay: follow,
  afterChange: follow,
  answers: {
    C2SReceiveTotalRechargeGift(player, { Stage, Day }, respond) {
      // The row must exist for this very pair: `stateOf` works from the day's number alone and
      // would accept a day that the table lacks.
      const gift = tables.Cfg_TotalRecharge.find((row) => row.Stage === Stage && row.Day === Day);
      const isDue = gift && stateOf(player, Stage, Day) === TaskState.Done;
      if (isDue) {
        // The claim is recorded before the grant, so any later request for this gift finds it
        // `Claimed` and fails.
        total(player).get(Stage)?.claimed.push(Day);
        grant(player, gift.ItemStr);
        // `follow` reads the claims, so it has to come after the push for the attributes to show
        // this gift as taken.
        follow(player);
      }
      respond({ Tag: isDue ? TAG.done : TAG.failed, Stage, Day });
    },
  },
});
