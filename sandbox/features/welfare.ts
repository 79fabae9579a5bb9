import { type Row, rowsOf } from '#m/cfg/Config';
import { MINUTE } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { SignedToday, SignState, WelfareKind } from '#s/m/newAct/welfre/ids';
import {
  activity,
  actPrizes,
  attrs,
  daily,
  dayOf,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  pay,
  secondsOf,
  setAttrs,
  slice,
  startOfDay,
  TAG,
  tables,
} from '#sandbox/services';
import { TRANSFER_PRIZE } from '#table/accountCare';
import { ITEM } from '#table/items';
import { MAKE_UP_COST, SIGN_GROUP, WEEK_PRIZES, WELFARE, WELFARE_TAG } from '#table/welfare';
import { ProtoId } from '#types/proto';
import { transferCodeOf } from './accountCare';

const ONLINE_SECONDS = 119_400;
const DAYS_WITH_A_LOGIN = 119_401;
const REWARDED_DAYS = [1, 2, 3, 5, 7, 14, 30];
const IN_WINDOW = { container: WELFARE.window, functionId: ActFn.activities };
/** An empty prize is a code that has run out. */
const CODES = new Map([
  ['VAELOR666', `${ITEM.jade}:66|${ITEM.peach}:6`],
  ['XIANYUAN', `${ITEM.ingot}:888|${ITEM.goldChest}:1`],
  ['SPRING2020', ''],
]);

const newCycle = (from: number) => ({
  from,
  signed: new Map<number, number>(),
  charged: new Set<number>(),
});
const cycles = slice((player) => ({ all: [newCycle(dayOf(player))], toldVip: 0 }));
const presence = slice(() => ({ since: 0, days: new Set<number>(), codes: new Set<string>() }));
const today = daily(() => ({ seconds: 0, told: 0 }));

const signDays = () => rowsOf(tables.Cfg_DailySign[SIGN_GROUP]);
const totals = () => rowsOf(tables.Cfg_TotalSignPrize[SIGN_GROUP]);

/** It begins with the first day after the one before. */
function cycleOf(player: Player) {
  const { all } = cycles(player);
  const today = dayOf(player);
  const known = all.findLast(({ from }) => from <= today && today < from + signDays().length);
  if (!known) all.push(newCycle(today));
  return known ?? all[all.length - 1];
}

const signDay = (player: Player) => dayOf(player) - cycleOf(player).from + 1;
const signedToday = (player: Player) => cycleOf(player).signed.get(signDay(player)) ?? SignedToday.NoSign;

function dayState(player: Player, day: number): SignState {
  const { signed, charged } = cycleOf(player);
  const now = signDay(player);
  if (!signed.has(day)) return day < now ? SignState.Retroactive : day === now ? SignState.CanSign : SignState.NoSign;
  const mayRepeat =
    day === now && signed.get(day) === SignedToday.Signed && (attrs(player).VipLevel > 0 || charged.has(day));
  return mayRepeat ? SignState.CanSignAgain : SignState.Received;
}

const totalPrizes = actPrizes(WELFARE.signIn, {
  name: '累计签到',
  period: (player) => cycleOf(player).from,
  reached: (player) => totals().filter(({ SignTimes }) => SignTimes <= cycleOf(player).signed.size),
  goods: (_, { Prize }) => Prize,
});

function totalState(player: Player, { Id, SignTimes }: Row<'Cfg_TotalSignPrize'>): SignState {
  if (totalPrizes.taken(player).includes(Id)) return SignState.Received;
  return cycleOf(player).signed.size >= SignTimes ? SignState.CanSign : SignState.NoSign;
}

function tellSigns(player: Player): void {
  const { charged } = cycleOf(player);
  cycles(player).toldVip = attrs(player).VipLevel;
  setAttrs(player, { SignGroup: SIGN_GROUP, SignDay: signDay(player), HaveSign: signedToday(player) });
  player.send(ProtoId.S2CSignData_ID, {
    items: signDays().map(({ Id }) => ({ Id, State: dayState(player, Id), IsReCharge: Number(charged.has(Id)) })),
    totalItems: totals().map((row) => ({ Id: row.Id, State: totalState(player, row) })),
  });
}

function sign(player: Player, day: number, ...states: SignState[]): number {
  const { signed, charged } = cycleOf(player);
  const row = tables.Cfg_DailySign[SIGN_GROUP]?.[day];
  if (!row || !isRunning(player, WELFARE.signIn)) return TAG.over;
  if (!states.includes(dayState(player, day))) return TAG.taken;
  if (day < signDay(player)) {
    const refusal = signedToday(player) ? !charged.has(day) && pay(player, MAKE_UP_COST) : WELFARE_TAG.signFirst;
    if (refusal) return refusal;
  }
  signed.set(day, (signed.get(day) ?? 0) + 1);
  grant(player, row.Prize);
  tellSigns(player);
  return TAG.done;
}

/** How long the player has been online today, over all sessions. */
function exactOnlineSeconds(player: Player): number {
  const { since } = presence(player);
  const session = since ? Math.max(secondsOf(player) - Math.max(since, startOfDay(dayOf(player))), 0) : 0;
  return today(player).seconds + session;
}

/** To the second, for the client counts on from it; anew with each minute, so that it is not pushed with every request. */
function onlineSeconds(player: Player): number {
  const seconds = exactOnlineSeconds(player);
  const record = today(player);
  if (Math.floor(seconds / MINUTE) !== Math.floor(record.told / MINUTE)) record.told = seconds;
  return record.told;
}

function countDay(player: Player): void {
  const { days, since } = presence(player);
  if (since) setAttrs(player, { LastDay: days.add(dayOf(player)).size });
  tellSigns(player);
}

function redeem(player: Player, code: string): number {
  const prize = code === transferCodeOf(player) ? TRANSFER_PRIZE : CODES.get(code);
  if (!prize) return prize === undefined ? WELFARE_TAG.badCode : WELFARE_TAG.lateCode;
  if (presence(player).codes.has(code)) return WELFARE_TAG.usedCode;
  presence(player).codes.add(code);
  grant(player, prize);
  return TAG.done;
}

export const loginDaysSince = (player: Player, day: number) =>
  [...presence(player).days].filter((other) => other >= day && other <= dayOf(player)).length;

/** The welfare window (sign-in, online rewards, gift codes) and the rewards for days with a login. */
export default feature({
  client: 's/m/newAct/welfre',
  visits: [
    { title: `Welfare: a missed sign-in day; the codes ${[...CODES.keys()].join(', ')}`, query: { veteran: 1 } },
  ],
  activities: [
    activity({ ActId: WELFARE.window, Type: WelfareKind.window, Name: '福利', area: 2, functionId: ActFn.activities }),
    activity({
      ActId: WELFARE.signIn,
      Type: WelfareKind.signIn,
      Name: '每日签到',
      ...IN_WINDOW,
      lit: (player) => dayState(player, signDay(player)) !== SignState.Received,
      claims: [totalPrizes],
    }),
    activity({
      ActId: WELFARE.online,
      Type: WelfareKind.online,
      Name: '在线奖励',
      ...IN_WINDOW,
      daily: true,
      tasks: [5, 10, 20, 30, 60, 120].map((minutes, at) => ({
        Id: 119_400 + at,
        Name: '今日在线{0}分钟',
        CounterType: ONLINE_SECONDS,
        Target: minutes * MINUTE,
        Prize: `${WEEK_PRIZES[at]}|${ITEM.silver}:${500 * minutes}`,
      })),
    }),
    activity({ ActId: WELFARE.giftCode, Type: WelfareKind.giftCode, Name: '激活码', ...IN_WINDOW }),
    activity({
      ActId: WELFARE.loginDays,
      Type: WelfareKind.loginDays,
      Name: '累计登录',
      container: GROUP.opening,
      functionId: ActFn.activities,
      when: (player) => presence(player).days.size <= Math.max(...REWARDED_DAYS),
      tasks: REWARDED_DAYS.map((Target, at) => ({
        Id: 119_410 + at,
        Name: `累计登录${Target}天`,
        CounterType: DAYS_WITH_A_LOGIN,
        Target,
        Prize: `${ITEM.jade}:${10 * Target}|${WEEK_PRIZES[at]}|${ITEM.silver}:${5000 * Target}`,
      })),
    }),
  ],
  gauges: { [ONLINE_SECONDS]: onlineSeconds, [DAYS_WITH_A_LOGIN]: (player) => presence(player).days.size },
  onVeteran(player) {
    const cycle = newCycle(dayOf(player) - 3);
    for (const day of [1, 2]) cycle.signed.set(day, SignedToday.Signed);
    cycles(player).all = [cycle];
    today(player).seconds = 6 * MINUTE;
  },
  onLogin(player) {
    presence(player).since ||= secondsOf(player);
    today(player).told = exactOnlineSeconds(player);
    countDay(player);
  },
  onLeave(player) {
    today(player).seconds = exactOnlineSeconds(player);
    presence(player).since = 0;
  },
  onNewDay: countDay,
  onCharged(player) {
    cycleOf(player).charged.add(signDay(player));
    tellSigns(player);
  },
  afterChange(player) {
    if (!presence(player).since || !isRunning(player, WELFARE.online)) return;
    if (cycles(player).toldVip !== attrs(player).VipLevel) tellSigns(player);
    const DayOnlineSecond = onlineSeconds(player);
    if (DayOnlineSecond !== attrs(player).DayOnlineSecond) setAttrs(player, { DayOnlineSecond });
  },
  answers: {
    C2SSign: (player, _, respond) => respond({ Tag: sign(player, signDay(player), SignState.CanSign) }),
    C2SSignSecond: (player, _, respond) => respond({ Tag: sign(player, signDay(player), SignState.CanSignAgain) }),
    C2SMakeUpSign: (player, { Id }, respond) => respond({ Tag: sign(player, Id, SignState.Retroactive) }),
    C2STotalSignPrize(player, { Id }, respond) {
      const Tag = totalPrizes.claim(player, Id);
      if (!Tag) tellSigns(player);
      respond({ Tag });
    },
    C2SRedeemCode: (player, { Code }, respond) =>
      respond({
        Tag: isRunning(player, WELFARE.giftCode) ? redeem(player, Code.trim()) : TAG.over,
      }),
  },
});
