/*
 * Plays the part of the friends and the partner a player would otherwise wait for, by means of
 * delayed callbacks set with `appoint`. A followed link raises the day's newcomers or the number
 * of helpers, and helpers turn into draws that the shared hunt routine makes by way of `helpHunt`.
 * A partner is won by asking or by being asked, and his recharges then feed the task counters
 * until the two part or the full sum is reached. The delayed partner callbacks check the state in
 * `bond` and the player's attributes again when they run, since either may have changed meanwhile.
 */
import { ActFn } from '#s/m/activy/ids';
import {
  BindOp,
  DAILY_SHARE,
  INVITATIONS_KIND,
  INVITE_TASKS,
  InviteAct,
  InviteCounter,
  YQActType,
} from '#s/m/newAct/yqyl/kinds';
import { offlineTimeOf } from '#sandbox/features/sect/roster';
import {
  activity,
  appoint,
  attrs,
  CAST,
  count,
  daily,
  dayOf,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  pay,
  person,
  setAttrs,
  slice,
  TAG,
  tables,
  taskList,
} from '#sandbox/services';
import { Cfg_Activity, Cfg_DayShareActTask, HELP_PRIZES, KNOT, PARTNER_TAG } from '#table/invitations';
import { ProtoId } from '#types/proto';
import type { Hunt } from './huntDraws';

const { newcomers, dailyShare, help, partner } = InviteAct;
const ALWAYS = { functionId: ActFn.activities };
const COMES_AFTER = 1.5;
const ANSWERS_AFTER = 2;
const RECHARGES_EVERY = 15;
const HELPERS_PER_SHARE = 2;
const RECHARGE = 50;

/**
 * `round` rises by one at each bind and unbind and is never set back: it is the period of the
 * partner tasks, and it tells a leftover recharge callback that its bond is over. `drawn` only
 * grows too, as `earned` subtracts it from a helper total that is never reduced. `suitor` is 0
 * while nobody asks.
 */
const bond = slice(() => ({ yuan: 0, round: 0, drawn: 0, bigPrizesWon: 0, asked: new Set<number>(), suitor: 0 }));
const today = daily(() => ({ draws: 0 }));
const helpers = slice(() => ({ came: 0 }));

const goalsOf = (actId: number) => Cfg_DayShareActTask.filter(({ ActId }) => ActId === actId);
const list = (actId: number, period: (player: Player) => number) =>
  taskList({
    type: INVITE_TASKS,
    name: Cfg_Activity.find(({ Id }) => Id === actId)?.Name,
    rows: (player) => (isRunning(player, actId) ? goalsOf(actId) : []),
    period,
  });

/** The shared link has been followed: the platform tells which activity it was for. */
function followed(player: Player, actId: number): void {
  if (actId === newcomers) {
    const { YQYL_TodayNewPlayerNum } = attrs(player);
    // At the limit neither the attribute nor the task counter moves, so a link followed later that
    // day counts for nothing.
    if (YQYL_TodayNewPlayerNum >= tables.Cfg_ActCfg.YqylTodayShareLimitNum) return;
    setAttrs(player, { YQYL_TodayNewPlayerNum: YQYL_TodayNewPlayerNum + 1 });
    count(player, InviteCounter.newcomers);
  }
  if (actId === help) {
    helpers(player).came += HELPERS_PER_SHARE;
    count(player, InviteCounter.helpers, HELPERS_PER_SHARE);
    tellHelp(player, help);
  }
}

// Friends' help

const earned = (player: Player) =>
  Math.floor(helpers(player).came / tables.Cfg_ActCfg.HelpXunBaoNeedHelpNum) - bond(player).drawn;

/**
 * `TotalTimes` is what is left to draw, not what was drawn. If a draw needed 5 helpers, 12 helpers
 * and 1 draw made would leave floor(12 / 5) - 1 = 1.
 */
function tellHelp(player: Player, ActId: number): void {
  player.send(ProtoId.S2CGetHelpXunBaoData_ID, {
    Tag: ActId === help && isRunning(player, help) ? TAG.done : TAG.over,
    ActId,
    TotalTimes: earned(player),
    TodayDrawTimes: today(player).draws,
    BigPrizeNum: 10 - bond(player).bigPrizesWon,
  });
}

const helpHunt: Hunt = {
  prizes: HELP_PRIZES,
  // Takes the place of `charge` in the draw handler, so the hunt's free draws and the pay mode
  // play no part. Ten draws at once must fit into both the day's limit and the earned draws, or
  // none is made.
  spend(player, draws) {
    if (!isRunning(player, help)) return TAG.over;
    const isFull = today(player).draws + draws > tables.Cfg_ActCfg.HelpXunBaoDayMaxDrawNum;
    if (isFull || earned(player) < draws) return TAG.noTimes;
    const Tag = pay(player, { IId: KNOT, N: draws * (tables.Cfg_ActXunBao[help]?.GoodsPrice ?? 1) });
    // Counted only once the payment has gone through, so a player short of knots loses neither
    // earned draws nor room for the day.
    if (!Tag) {
      bond(player).drawn += draws;
      today(player).draws += draws;
    }
    return Tag;
  },
  // Runs once for each prize drawn, so ten draws can count several big ones. The prize passes
  // through unchanged; the call is there to count the item of the first row.
  outcome(player, prize) {
    if (prize.ItemId === HELP_PRIZES[0].ItemId) bond(player).bigPrizesWon++;
    return prize;
  },
};

// The partner

/** By their id: most agree, some refuse, and a few block whoever asks. */
const answerOf = (userId: number) =>
  [BindOp.agree, BindOp.agree, BindOp.refuse, BindOp.agree, BindOp.block][userId % 5];
const isKnown = (player: Player, userId: number) =>
  userId !== attrs(player).UserId && CAST.some((who) => who.UserId === userId);

/**
 * Starts the sum from zero and clears a question still standing. The round is raised before it is
 * captured for `recharge`, so callbacks of an earlier bond hold a smaller number.
 */
function bind(player: Player, userId: number): void {
  Object.assign(bond(player), { yuan: 0, round: bond(player).round + 1, suitor: 0 });
  setAttrs(player, { FYTZ_BindUserId: userId });
  const { round } = bond(player);
  // Appoints itself again while the sum is below 20 * 50 = 1000: the first run makes it 50, the
  // twentieth 1000, and there the chain ends. Without the comparison of rounds, parting and
  // binding again before a callback is due would leave two chains feeding one bond.
  const recharge = () => {
    if (bond(player).round !== round || !attrs(player).FYTZ_BindUserId) return;
    bond(player).yuan += RECHARGE;
    count(player, InviteCounter.partnerRecharge, RECHARGE);
    if (bond(player).yuan < 20 * RECHARGE) appoint(player, RECHARGES_EVERY, recharge);
  };
  appoint(player, RECHARGES_EVERY, recharge);
}

function tellPartner(player: Player): void {
  const { FYTZ_BindUserId } = attrs(player);
  if (!FYTZ_BindUserId) {
    player.send(ProtoId.S2CFYTZGetBindUserInfo_ID, { Tag: TAG.failed });
    return;
  }
  const { Nick, Level } = person(FYTZ_BindUserId);
  const OfflineTime = offlineTimeOf(player, FYTZ_BindUserId);
  player.send(ProtoId.S2CFYTZGetBindUserInfo_ID, { Nick, Level, OfflineTime });
}

/** Whoever was turned down is soon asked by somebody else. */
function court(player: Player): void {
  // By `answerOf`, ids with a remainder of 0, 1 or 3 agree, so 12 (remainder 2) is never picked.
  // The first in cast order whom the player hasn't refused asks; once all are refused, nobody
  // does.
  const suitor = CAST.find(({ UserId }) => answerOf(UserId) === BindOp.agree && !bond(player).asked.has(UserId));
  if (!suitor || attrs(player).FYTZ_BindUserId) return;
  bond(player).suitor = suitor.UserId;
  tellSuitor(player);
}

function tellSuitor(player: Player): void {
  const { suitor } = bond(player);
  if (!suitor || attrs(player).FYTZ_BindUserId) return;
  player.send(ProtoId.S2CFYTZRequestBindO_ID, { RequestUserId: suitor, RequestUserNick: person(suitor).Nick });
}

/** Invitations: friends follow what is shared, and a partner's recharges pay. */
export default feature({
  client: 's/m/newAct/yqyl',
  visits: [
    { title: 'Invitations: in the mini game, where they have their entrance', query: { veteran: 1, shell: 'wechat' } },
  ],
  activities: [
    activity({ ActId: InviteAct.window, Type: INVITATIONS_KIND, Name: '邀请有礼', container: GROUP.more, ...ALWAYS }),
    ...[
      { ActId: newcomers, Type: YQActType.YQYL, Name: '邀请有礼' },
      { ActId: dailyShare, Type: YQActType.MRFX, Name: '每日分享' },
      { ActId: help, Type: YQActType.HYZL, Name: '好友助力' },
      { ActId: partner, Type: YQActType.FYTZ, Name: '风雨同舟' },
    ].map((plan, at) => activity({ ...plan, Order: at + 1, container: InviteAct.window, ...ALWAYS })),
  ],
  tasks: [
    list(newcomers, () => 1),
    list(dailyShare, dayOf),
    list(help, () => 1),
    list(partner, (player) => bond(player).round),
  ],
  web: {
    '/kit/shared'(player, { fields }) {
      appoint(player, COMES_AFTER, () => followed(player, Number(fields.act_id)));
      return { noted: true };
    },
  },
  // The page may have been closed while the question stood.
  onEnter: tellSuitor,
  onNewDay(player) {
    // This count is a player attribute and not in a `daily` store, so it is set back by hand.
    setAttrs(player, { YQYL_TodayNewPlayerNum: 0 });
    tellHelp(player, help);
  },
  onVeteran: (player) => grant(player, { IId: KNOT, N: 10 }),
  hunts: { [help]: helpHunt },
  answers: {
    C2SWeiXinShareSuccess(player, { Typ }) {
      if (Typ === DAILY_SHARE) count(player, InviteCounter.shares);
    },
    C2SGetShowUserInfo(player, { UserId }, respond) {
      if (!isKnown(player, UserId)) {
        const Tag = UserId === attrs(player).UserId ? PARTNER_TAG.self : PARTNER_TAG.unknown;
        return respond({ Tag });
      }
      const who = person(UserId);
      respond({
        ShowUserInfo: {
          UserId,
          ShowHead: who.Show_Head,
          ShowHeadFrame: who.Show_HeadFrame,
          World: who.WorldName,
          Nick: who.Nick,
          Fv: who.FightValue,
          FamilyId: who.FamilyName,
          VipInfo: { VIP: who.VipLevel, HideVIP: who.PingBi_SelfVipLevel },
        },
      });
    },
    C2SFYTZRequestBind(player, { BindTargetUserId }, respond) {
      const isFree = !attrs(player).FYTZ_BindUserId && isKnown(player, BindTargetUserId);
      const Tag = isFree && isRunning(player, partner) ? TAG.done : TAG.failed;
      respond({ Tag });
      if (Tag) return;
      appoint(player, ANSWERS_AFTER, () => {
        const Op = answerOf(BindTargetUserId);
        // The player may have been bound to another while this answer was on its way; it is then
        // dropped without a message.
        if (attrs(player).FYTZ_BindUserId) return;
        if (Op === BindOp.agree) bind(player, BindTargetUserId);
        player.send(ProtoId.S2CFYTZResponseBindO_ID, { Op, BindTargetUserId });
        if (Op !== BindOp.agree) appoint(player, ANSWERS_AFTER, () => court(player));
      });
    },
    C2SFYTZResponseBind(player, { RequestUserId, Op }, respond) {
      const { suitor, asked } = bond(player);
      const Tag = suitor === RequestUserId && !attrs(player).FYTZ_BindUserId ? TAG.done : TAG.failed;
      if (!Tag && Op === BindOp.agree) bind(player, RequestUserId);
      if (Op === BindOp.refuse) asked.add(RequestUserId);
      // An answer uses the question up, so `tellSuitor` doesn't repeat it at the next entry.
      bond(player).suitor = 0;
      respond({ Tag, Op, RequestUserId });
    },
    C2SFYTZGetBindUserInfo: tellPartner,
    C2SFYTZUnBind(player, { BindUserId }, respond) {
      // The id must not be 0: that is the attribute's value after parting, and the two would
      // match.
      const Tag = BindUserId && attrs(player).FYTZ_BindUserId === BindUserId ? TAG.done : TAG.failed;
      if (!Tag) {
        // The new round stops the pending recharge and gives the partner tasks a new period.
        Object.assign(bond(player), { yuan: 0, round: bond(player).round + 1 });
        setAttrs(player, { FYTZ_BindUserId: 0 });
      }
      respond({ Tag });
    },
    C2SGetHelpXunBaoData: (player, { ActId }) => tellHelp(player, ActId),
  },
});
