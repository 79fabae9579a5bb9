/*
 * Gives players whose OldAreaBackDays attribute is above zero a window of timed activities with
 * recharge rebates in it, and a greeting gift that stands outside it. A visit's query sets that
 * attribute and the quiet flag, and the conditions of the activities read them. Rebates and
 * greeting both pair a rule for what the player has reached with the goods to hand out, and their
 * claim calls back the answers. Rebate data is pushed on request, after a successful claim, and
 * after a charge while the rebate activity runs.
 */
import { ActFn } from '#s/m/activy/ids';
import { Area, CONTAINER_KIND, HOMECOMING_KIND } from '#s/m/activy/kinds';
import { greetingFor } from '#s/m/newAct/playerBack/greetingFor';
import { BackKind } from '#s/m/newAct/playerBack/ids';
import { runningEntry } from '#sandbox/activity/activity';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  amountsOf,
  attrs,
  feature,
  isRunning,
  type Player,
  rowsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { BACK, REBATE_ITEMS } from '#table/returning';
import { ProtoId } from '#types/proto';

export const hasReturned = (player: Player) => attrs(player).OldAreaBackDays > 0;
/**
 * Spread first into each activity below, so a later key wins; the greeting uses that to replace
 * `when` with a stricter test.
 */
const DAYS = { ...TIMED.homecoming, functionId: ActFn.activities, when: hasReturned, query: { veteran: 1, away: 30 } };
const greeting = actPrizes(BACK.meetGift, {
  reached(player) {
    const { OldAreaBackDays: days, Level: level } = attrs(player);
    const gift = greetingFor(tables.Cfg_BackMeetGift, { actId: BACK.meetGift, days, level });
    // The Id is fixed at 1, so there is a single gift to claim whatever the days and level; with
    // no matching row nothing is reached.
    return gift ? [{ Id: 1, gift }] : [];
  },
  goods: (_, { gift }) => gift.Items,
});
/** Nothing pops up by itself in such a visit. */
const visited = slice(() => ({ isQuiet: false }));

const rebatesOf = () => rowsOf(tables.Cfg_BackRebate[BACK.rebate] ?? {});

const rebates = actPrizes(BACK.rebate, {
  reached(player) {
    const { Recharge, Level } = attrs(player);
    // Goods are matched to rows by position, so the map has to come before the filter: if rows 0
    // and 2 pass, row 2 still gets REBATE_ITEMS[2].
    return rebatesOf()
      .map((row, at) => ({ ...row, items: REBATE_ITEMS[at] }))
      .filter((row) => Recharge >= row.Recharge && Level >= row.Level);
  },
  goods: (_, { items }) => items,
});

/**
 * Without a running entry both times are 0 and the tag is closed; the tag is also closed when the
 * ActId belongs to an activity of another kind.
 */
function timesOf(player: Player, ActId: number, kind: number) {
  const record = runningEntry(player, ActId)?.recordFor(player);
  const { StartTime = 0, EndTime = 0 } = record ?? {};
  return { Tag: record?.Type === kind ? TAG.done : TAG.closed, ActId, StartTime, EndTime };
}

function tellRebates(player: Player, actId: number): void {
  const Rebate = rebatesOf().map(({ Id, Recharge }, at) => ({
    Id,
    Amount: Recharge,
    Items: amountsOf(REBATE_ITEMS[at]).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N })),
  }));
  player.send(ProtoId.S2CGetBackRebatePlayerData_ID, {
    ...timesOf(player, actId, BackKind.rebate),
    Rebate,
    HadReceive: [...rebates.taken(player)],
  });
}

/** Those who come back after a while: a greeting with a gift, and a window of activities of their own. */
export default feature({
  client: 's/m/newAct/playerBack',
  visits: [
    { title: 'Returning player: greeted after a week', query: { veteran: 1, day: 78, away: 7 } },
    { title: 'Returning player: greeted after a month', query: { veteran: 1, day: 78, away: 30 } },
  ],
  activities: [
    activity({ ...DAYS, ActId: BACK.window, Type: CONTAINER_KIND, Name: '故人归来', area: Area.top }),
    activity({
      ...DAYS,
      ActId: BACK.rebate,
      Type: BackKind.rebate,
      Name: '回归返利',
      container: BACK.window,
      Order: 1,
      claims: [rebates],
    }),
    activity({
      ...DAYS,
      ActId: BACK.idle,
      Type: HOMECOMING_KIND,
      Name: '挂机加成',
      container: BACK.window,
      Order: 2,
    }),
    activity({
      ...DAYS,
      ActId: BACK.meetGift,
      Type: BackKind.meetGift,
      Name: '久别重逢',
      when: (player) => hasReturned(player) && !visited(player).isQuiet && !greeting.taken(player).length,
      claims: [greeting],
    }),
  ],
  onVisit(player, { away, heralds }) {
    visited(player).isQuiet = heralds === '0';
    // An absent `away` leaves the attribute alone; '7' becomes 7, and text that is no number
    // becomes 0, which hasReturned reads as not returned.
    if (away) setAttrs(player, { OldAreaBackDays: Number(away) || 0 });
  },
  // The page changes on nothing else.
  onCharged: (player) => isRunning(player, BACK.rebate) && tellRebates(player, BACK.rebate),
  answers: {
    C2SGetBackRebatePlayerData: (player, { ActId }) => tellRebates(player, ActId),
    C2SGetBackRebateReward(player, { ActId, RebateId }, respond) {
      const Tag = ActId === BACK.rebate ? rebates.claim(player, RebateId) : TAG.closed;
      respond({ Tag });
      // A zero tag means the claim went through, so HadReceive has changed and the client needs
      // the list again.
      if (!Tag) tellRebates(player, ActId);
    },
    C2SGetBackAFKPlayerData: (player, { ActId }, respond) => respond(timesOf(player, ActId, HOMECOMING_KIND)),
    C2SGetBackActMeetGift: (player, { ActId }, respond) =>
      respond({
        Tag: ActId === BACK.meetGift ? greeting.claim(player) : TAG.closed,
      }),
  },
});
