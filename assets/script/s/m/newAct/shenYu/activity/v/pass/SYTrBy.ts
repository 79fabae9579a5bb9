import type { Label, Sprite } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { NumSel } from '#s/com/NumSel';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { SYActCfg } from '../../SYActCfg';
import { SYActM } from '../../SYActM';
import { SYActN } from '../../SYActN';

/** Buys levels of the season's pass. */
export class SYTrBy extends WinSm<WinFS1> {
  static Show(): void {
    if (SYActM.I.getPassLevel() >= SYActCfg.getPassMaxLevel()) MsgToast.Show('已满级');
    else {
      const prefabName = 'p/m/newAct/shenYu/main/SYTrBy';
      UIMgr.I.showWinFSmall1<SYTrBy>({ prefabName, size: { width: 650, height: 420 }, title: '购买等级' });
    }
  }

  amount!: NumSel;
  target!: Label;
  currency!: Sprite;
  cost!: Label;

  override onShow(): void {
    setItemIcon(this.currency, this.price.id, true);
    this.amount.upTo(SYActCfg.getPassMaxLevel() - SYActM.I.getPassLevel());
  }

  /** The count is chosen in the selector. */
  override update(): void {
    const { count } = this.amount;
    this.target.string = `提升至${SYActM.I.getPassLevel() + count}级`;
    PriceTag.Show(this.cost, this.price.id, count * this.price.num);
  }

  buy(): void {
    const { id, num } = this.price;
    const { count } = this.amount;
    if (ensure({ id, num: num * count }, sayLacking)) SYActN.I.c_C2JSZPassCheckBuyLevel(count, () => this.colse());
  }

  private get price() {
    return String2Item(SYActCfg.pass?.LevelPrice);
  }
}
