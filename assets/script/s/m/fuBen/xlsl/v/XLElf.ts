import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { SetGrey } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { XLSLN } from '../XLSLN';
import type { XLBuff } from './XLBuff';

const redrawCost = () => String2Item(Config.I.Cfg_JungleHuntCfg.JungleRefreshCostItemInfo);

/** The blessings that a won checkpoint offers. */
export class XLElf extends WinSm<WinFS1> {
  static Show(offered: readonly number[], chosen: number, cpId: number): void {
    UIMgr.I.showWinFSmall1<XLElf>({ prefabName: 'p/m/fuBen/xlsl/XLElf', title: '选择祝福' }, offered, chosen, cpId);
  }

  refreshBtn!: Node;
  costSp!: Sprite;
  costLab!: Label;
  wishArr: XLBuff[] = [];

  private cpId = 0;
  private chosen = 0;

  override onShow([offered, chosen, cpId]: [readonly number[], number, number]): void {
    [this.cpId, this.chosen] = [cpId, chosen];
    const { id, num } = redrawCost();
    setItemIcon(this.costSp, id, true);
    PriceTag.Show(this.costLab, id, num);
    SetGrey(this.refreshBtn, chosen > 0);
    this.addE(EId.On_XL_UptBuff, ({ CpId, BuffIds }) => CpId === cpId && this.draw(BuffIds));
    this.addE(EId.On_XL_SltBuff, ({ CpId }) => CpId === cpId && this.colse());
    this.draw(offered);
  }

  offerOthers(): void {
    if (!this.chosen && ensure(redrawCost(), sayLacking)) XLSLN.I.refreshBuff(this.cpId);
  }

  private draw(offered: readonly number[]): void {
    for (const [at, cell] of this.wishArr.entries()) cell.setDt(this.cpId, offered[at], this.chosen);
  }
}
