import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import type { DayClaims } from '#types/proto';
import { FIRST_PAY_MALL, FirstPayFn, FirstPayState, InvestFlag } from './ids';

const state = () => RoleM.I.d.FirstRechargeGiftStateNew;
const isOffered = () => RoleM.I.d.FirstRechargeOpenTimestamp > 0 && OpenLmtM.isOpen(FirstPayFn.firstRecharge);

/** The first day that has been reached and not claimed. */
export const dueDay = ({ Day, Claimed }: DayClaims, days: readonly number[]) =>
  days.find((day) => day <= Day && !Claimed.includes(day));

/** The first recharge and the investment that follows it. */
export class FstPM extends ModBse {
  static get I(): FstPM {
    return single(FstPM);
  }

  gift: DayClaims = { Day: 0, Claimed: [] };
  invest: DayClaims = { Day: 0, Claimed: [] };

  gChrgInf() {
    return rowsOf(Config.I.Cfg_ChargeMall_D).find(({ MallType }) => MallType === FIRST_PAY_MALL);
  }

  /** Its goods, power, rewards, art and price in hundredths of a yuan. */
  gInfo() {
    const row = this.gChrgInf();
    return row && { g: row.GoodsId, f: row.AddFightValue, r: row.ItemString, a: row.PicId, m: row.Money };
  }

  canShow(): boolean {
    return isOffered() && state() !== FirstPayState.allClaimed;
  }

  canFightShow(): boolean {
    const isAway = ShenYM.I.isShow || YMBatM.I.isFbing;
    return isOffered() && !RoleM.I.d.FirstRechargeDate && state() === FirstPayState.offered && !isAway;
  }

  hadBuy(): boolean {
    return isOffered() && state() > FirstPayState.offered;
  }

  hadGetAllPrize(): boolean {
    return state() === FirstPayState.allClaimed;
  }

  /** The server may tell only that the gift was bought, not its days. */
  giftClaims(): DayClaims {
    if (this.gift.Day || !this.hadBuy()) return this.gift;
    return { Day: 1, Claimed: this.hadGetAllPrize() ? this.giftDays() : [] };
  }

  /** The ends of the offer's first half hour, and of its first quarter. */
  isEndTimer(): number {
    return RoleM.I.d.FirstRechargeOpenTimestamp + 1800;
  }

  isEndSubTimer(): number {
    return RoleM.I.d.FirstRechargeOpenTimestamp + 900;
  }

  nextGetRwT(): number {
    return TodayTimestamp_bj() + DAY;
  }

  gNewFstCfg() {
    return Config.I.Cfg_ActFirstRecharge2;
  }

  gFstPrize(day = 1) {
    return this.gNewFstCfg().filter(({ Day }) => Day === day);
  }

  giftDays(): number[] {
    return [...new Set(this.gNewFstCfg().map(({ Day }) => Day))];
  }

  gFXCfg() {
    return Config.I.Cfg_FirstRechargeInvest;
  }

  gFXCfgNor(key: string): number | string | undefined {
    return Config.I.Cfg_ActFirstRechargeCfg[key];
  }

  hasInvestment(): boolean {
    const { FirstRechargeInvest_Timestamp, FirstRechargeInvest_FinishFlag } = RoleM.I.d;
    return FirstRechargeInvest_Timestamp !== 0 && FirstRechargeInvest_FinishFlag < InvestFlag.finished;
  }

  /** When the investment's offer ends; 0 without the setting. */
  investEnd(): number {
    const hours = Number(this.gFXCfgNor('FirstRechargeInvestCountHour'));
    return hours ? RoleM.I.d.FirstRechargeInvest_Timestamp + hours * 3600 : 0;
  }
}
