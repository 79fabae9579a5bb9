/*
 * Builds up idle income in whole ticks and pays it out on request. The sums and their starting
 * time are attributes, while a separate count says how many ticks since that start are already in
 * the sums; the two must change together, or time is credited twice or lost. Catching up happens
 * on entering, after each tick, and when the client asks for the terms. Quick gains go past this
 * store: they are bought in limited numbers and paid at once.
 */
import { CounterType } from '#s/m/task/TaskType';
import { idlePercent } from '#sandbox/features/swordSoul/souls';
import {
  attrs,
  count,
  daily,
  feature,
  grant,
  isRunning,
  type Player,
  pay,
  secondsOf,
  setAttrs,
  slice,
  TAG,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { BACK } from '#table/returning';
import { HOMECOMING_PERCENT, IDLE, QUICK_GAINS, QUICK_GAINS_SOLD } from '#table/stage';
import { IDLE_GAIN } from '#table/swordSoul';
import { GUARD_PERCENT, PIXIU_PERCENT } from '#table/treasure';
import { ProtoId } from '#types/proto';
import { incomeOf } from './stages';

type Income = ReturnType<typeof incomeOf>;

/**
 * In seconds, like the player's clock; the timer below turns it into milliseconds.
 */
const TICK = IDLE.AFKPrizeTimeInternal;
const NOTHING: Income = { AFKCoin: 0, AFKExp: 0, AFKLQ: 0 };

/** The ticks counted since `AFKBeginTime`. */
const idle = slice(() => ({ ticks: 0 }));
const today = daily(() => ({ quickGains: 0 }));

const isBack = (player: Player) => isRunning(player, BACK.idle);

/**
 * Returns new sums and stores nothing. The rate is that of the current stage, even for ticks that
 * passed earlier.
 */
function added(
  to: Income,
  player: Player,
  ticks: number,
  isGuarded = attrs(player).Guard >= secondsOf(player),
): Income {
  const { AFKCoin, AFKExp, AFKLQ } = incomeOf(attrs(player).CurrStage);
  const { ZhaoCaiPiXiuOpen } = attrs(player);
  const more = isBack(player) ? HOMECOMING_PERCENT : 0;
  // Percentages are added up, and the result is rounded down per tick. An amount of 33 with 50
  // percent more is 49, so ten ticks give 490, not 495.
  const raised = (amount: number, percent: number) => Math.floor(amount * (1 + (percent + more) / 100)) * ticks;
  return {
    AFKCoin:
      to.AFKCoin + raised(AFKCoin, (ZhaoCaiPiXiuOpen ? PIXIU_PERCENT : 0) + idlePercent(player, IDLE_GAIN.silver)),
    AFKExp: to.AFKExp + raised(AFKExp, (isGuarded ? GUARD_PERCENT : 0) + idlePercent(player, IDLE_GAIN.experience)),
    AFKLQ: to.AFKLQ + AFKLQ * ticks,
  };
}

function payOut(player: Player, { AFKCoin, AFKExp, AFKLQ }: Income): void {
  grant(player, [
    { IId: ITEM.silver, N: AFKCoin },
    { IId: ITEM.experience, N: AFKExp },
    { IId: ITEM.essence, N: AFKLQ },
  ]);
}

/** Counts by the player's clock, so time away counts like time in the game. A guard that has left since helped until then. */
function catchUp(player: Player): void {
  const now = secondsOf(player);
  if (!attrs(player).AFKBeginTime) setAttrs(player, { AFKBeginTime: now });
  const { AFKBeginTime, Guard } = attrs(player);
  const { ticks } = idle(player);
  // If a tick were 60 seconds, 200 seconds since the start with 2 ticks counted would leave 1 due.
  // A full store leaves none.
  const due = Math.floor(Math.min(now - AFKBeginTime, IDLE.AFKMaxTime) / TICK) - ticks;
  if (due <= 0) return;
  idle(player).ticks += due;
  // `ticks` is still the count from before the line above. With 2 counted, 5 due and a guard that
  // lasts 4 ticks from the start, 2 are guarded and 3 are not.
  const guarded = Math.min(Math.max(0, Math.floor((Guard - AFKBeginTime) / TICK) - ticks), due);
  setAttrs(player, added(added(attrs(player), player, guarded, true), player, due - guarded, false));
}

function keepTicking(player: Player): void {
  catchUp(player);
  player.after(TICK * 1000, () => keepTicking(player));
}

function termsOf(player: Player) {
  const sold = QUICK_GAINS_SOLD[Math.min(attrs(player).VipLevel, QUICK_GAINS_SOLD.length - 1)];
  // Negative while free gains remain. With 2 free ones, the third gain makes it 0 and costs Coin,
  // and each later one costs Coin_Add more. A returning player has one more free.
  const bought = today(player).quickGains - QUICK_GAINS.MaxTimes - Number(isBack(player));
  // The first VIP level that allows more than the player's own, or -1 at the highest allowance,
  // which becomes 0 in both notices.
  const better = QUICK_GAINS_SOLD.findIndex((times) => times > sold);
  return {
    Coin: bought < 0 ? 0 : QUICK_GAINS.Coin + bought * QUICK_GAINS.Coin_Add,
    LeftTimes: sold - bought,
    NoticeVip: Math.max(better, 0),
    NoticeTimes: better < 0 ? 0 : QUICK_GAINS_SOLD[better] - sold,
  };
}

function sendTerms(player: Player): void {
  player.send(ProtoId.S2CAFKGetBuyInfo_ID, termsOf(player));
}

function gainQuickly(player: Player): number {
  const { Coin, LeftTimes } = termsOf(player);
  if (LeftTimes <= 0) return TAG.noTimes;
  const tag = pay(player, { IId: QUICK_GAINS.Coin_Type, N: Coin });
  if (tag) return tag;
  today(player).quickGains++;
  count(player, CounterType.QuickGains);
  const seconds = isBack(player) ? IDLE.FastAFKPrizeTime2 : IDLE.FastAFKPrizeTime;
  payOut(player, added(NOTHING, player, seconds / TICK));
  return TAG.done;
}

/** Pays what the client has been told of. A tick that has begun is kept, unless the store was full. */
function collect(player: Player): number {
  const { AFKCoin, AFKExp, AFKLQ, AFKBeginTime } = attrs(player);
  if (AFKCoin + AFKExp + AFKLQ === 0) return TAG.taken;
  // Moves the start on by the counted ticks only, so the seconds of a begun tick stay. After a
  // full store it must be the present, or the time beyond the limit would be credited at once.
  const counted = idle(player).ticks * TICK;
  idle(player).ticks = 0;
  setAttrs(player, {
    ...NOTHING,
    AFKBeginTime: counted < IDLE.AFKMaxTime ? AFKBeginTime + counted : secondsOf(player),
  });
  // Pays the sums read at the top, as the attributes are already back at zero.
  payOut(player, { AFKCoin, AFKExp, AFKLQ });
  return TAG.done;
}

export default feature({
  client: 's/m/stage',
  onNewDay: sendTerms,
  onVip: sendTerms,
  onEnter(player) {
    keepTicking(player);
    sendTerms(player);
  },
  answers: {
    C2SAFKGetBuyInfo(player) {
      catchUp(player);
      sendTerms(player);
    },
    C2SAFKBuyTimes(player, _, respond) {
      const Tag = gainQuickly(player);
      sendTerms(player);
      respond({ Tag });
    },
    C2SGetAFKPrize: (player, _, respond) => respond({ Tag: collect(player) }),
  },
});
