import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { ActM } from '#s/m/activy/ActM';
import { InvestDayState } from './kinds';

/** The investment plans: what their tiers cost and pay, and how far the player has claimed them. */
export class TZJHM extends ModBse {
  static get I(): TZJHM {
    return single(TZJHM);
  }

  /** The goods ids of the tiers. */
  tiersOf(actId: number): number[] {
    return (GiftPkM.I.actShopList.get(actId) ?? []).map(({ Gid }) => Gid).sort((a, b) => a - b);
  }

  rowOf(actId: number, tier: number): Row<'Cfg_ActGiftNew'> | undefined {
    return Config.I.Cfg_ActGiftNew[actId]?.[tier];
  }

  /** What a tier pays on a day from 0. */
  rewardOf(actId: number, tier: number, day: number): string {
    return this.rowOf(actId, tier)?.DayItems.split(';')[day] ?? '';
  }

  daysOf(actId: number): number {
    const { StartTime, EndTime } = ActM.I().getAcvitityData(actId);
    return Math.round((EndTime - StartTime) / DAY);
  }

  /** From 0. Before the start it is the first day, after the end the last. */
  todayOf(actId: number): number {
    const passed = Math.floor((Now() - ActM.I().getAcvitityData(actId).StartTime) / DAY);
    return Math.max(0, Math.min(passed, this.daysOf(actId) - 1));
  }

  isBought(actId: number, tier: number): boolean {
    return Boolean(GiftPkM.I.giftData.get(actId)?.Gifts.includes(tier));
  }

  stateOf(actId: number, tier: number, day: number): InvestDayState {
    if (!this.isBought(actId, tier)) return InvestDayState.UnReach;
    const claimed = GiftPkM.I.giftData.get(actId)?.HadReceiveDays.find(({ GiftId }) => GiftId === tier)?.Days;
    if (claimed?.includes(day + 1)) return InvestDayState.Got;
    return day > this.todayOf(actId) ? InvestDayState.Unshow : InvestDayState.CanGet;
  }

  /** Whether a day of the tier waits to be claimed, among those from `first` up to `end`. */
  isDue(actId: number, tier: number, first = 0, end = this.daysOf(actId)): boolean {
    for (let day = first; day < end; day++) {
      if (this.stateOf(actId, tier, day) === InvestDayState.CanGet) return true;
    }
    return false;
  }
}
