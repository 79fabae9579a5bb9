import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { numbersOf } from '#m/uts/itemTexts';
import { ShenYM } from './ShenYM';
import { SYBagM } from './SYBagM';
import { SYStage } from './stages';

/** An item that restores action points. */
export interface XingDonItem {
  id: number;
  xdNum: number;
  qulity: number;
  desc: string;
  name: string;
}

/** Bought with the currency of type 1 or 2. */
export type PurchaseType = 1 | 2;

const setting = (name: string) => Config.I.Cfg_ShenyuCfg_Data[name]?.CfgValue;
const amount = (name: string) => Number(setting(name)) || 0;

/** The points that every deed on the domain's map costs. */
export class ActionPoints {
  /** As shown now; as last told by the server, and when the last of those came back. */
  private strength = 0;
  private told = 0;
  private lastRecover = 0;

  getStrength = () => this.strength;
  getServerStrength = () => this.told;
  getLastRecoverTime = () => this.lastRecover;
  getMaxStrength = () => ShenYM.I.positionRow?.Strength ?? 0;
  /** The seconds of a step, the points that it brings, and what buffs add to them. */
  gXddRecoverInterval = () => ShenYM.I.positionRow?.RecoverTime ?? 0;
  gXddRecoverValue = () => amount('RecoverValue');
  getExtraActBuff = () => 0;

  tell(value: number, recoverTime: number): void {
    this.told = value;
    this.lastRecover = recoverTime;
    this.updateStrength(this.recovered());
  }

  updateStrength(value: number): void {
    this.strength = value;
    E.I.onE(EId.On_SYMap_UpdateStrength);
  }

  /** What the server would count by now. Points above the maximum, from items, stay. */
  recovered(now = ShenYM.I.getSYServerTime()): number {
    const most = this.getMaxStrength();
    const interval = this.gXddRecoverInterval();
    if (this.told >= most || !interval || ShenYM.I.getSYStage() === SYStage.SY_OVER) return this.told;
    const steps = Math.max(0, Math.floor((now - this.lastRecover) / interval));
    return Math.min(most, this.told + steps * (this.gXddRecoverValue() + this.getExtraActBuff()));
  }

  clear(): void {
    this.strength = this.told = this.lastRecover = 0;
  }

  // Purchases

  gBuyXHCoin = (type: PurchaseType) => amount(`BuyCoin${type}`);
  gDailyNum = (type: PurchaseType) => amount(`BuyPrice${type}`);
  gBuyXDZMaxNum = (type: PurchaseType) => amount(`BuyTimes${type}`);
  gBuyXDZGetTiLi = (type: PurchaseType) => amount(`BuyPoints${type}`);
  purchasesLeft = (type: PurchaseType) =>
    Math.max(0, this.gBuyXDZMaxNum(type) - RoleM.I.d[`ShenYuGodActionBuy_Type${type}`]);
  gisHaveNum = (type: PurchaseType) => this.purchasesLeft(type) > 0;

  // Items

  getXddId(): number[] {
    return numbersOf(setting('StrengthItems'));
  }

  gXingDonInfo(): XingDonItem[] {
    return this.getXddId().flatMap((id) => {
      const row = Config.I.Cfg_Item_Data[id];
      if (!row) return [];
      return { id, xdNum: SYBagM.I.getNumByIId(id), qulity: row.Quality, desc: row.Description, name: row.Name };
    });
  }
}
