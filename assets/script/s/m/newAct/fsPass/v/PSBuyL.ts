import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import type { NumSel } from '#s/com/NumSel';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { FsPassM } from './FsPassM';
import { FsPassN } from './FsPassN';

/** Buys levels of the pass. */
export class PSBuyL extends WinSm<WinFS1> {
  static Show(actId: number): void {
    const size = { width: 650, height: 620 };
    const options = { prefabName: 'p/m/newAct/fsPass/PSBuyL', size, title: '购买等级' };
    UIMgr.I.showWinFSmall1<PSBuyL>(options, actId);
  }

  target!: Label;
  prizes!: Node;
  amount!: NumSel;
  currency!: Sprite;
  cost!: Label;

  private actId = 0;
  private shown = 0;

  override onShow([actId]: [actId: number]): void {
    this.actId = actId;
    setItemIcon(this.currency, this.price.id, true);
    this.amount.upTo(FsPassM.I.BuyMax - this.level);
    this.addE(EId.On_FsPassBuyLevel, this.colse);
  }

  /** The count is chosen in the selector. */
  override update(): void {
    const { count } = this.amount;
    if (count === this.shown) return;
    this.shown = count;
    const target = this.level + count;
    const gained = FsPassM.I.gainedBetween(this.level, target);
    this.target.string = `提升至${target}级，${gained ? '可领取以下奖励' : '激活后方有奖励'}`;
    PriceTag.Show(this.cost, this.price.id, count * this.price.num);
    ShowItems(this.prizes, gained);
  }

  buy(): void {
    const { id, num } = this.price;
    const { count } = this.amount;
    if (ensure({ id, num: num * count }, sayLacking)) FsPassN.I.cBuyLv(this.actId, count);
  }

  private get level(): number {
    return FsPassM.I.passCheckData?.Level ?? 0;
  }

  private get price() {
    return String2Item(Config.I.Cfg_ActPassCheck[this.actId]?.LevelPrice);
  }
}
