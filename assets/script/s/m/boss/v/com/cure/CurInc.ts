import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BgItem } from '#s/com/item/BgItem';
import { TempBagM } from '#s/m/bag/TempBagM';
import { TempBagN } from '#s/m/bag/TempBagN';
import type { ItemData } from '#types/proto';

const LEAST_CELLS = 30;

/** The income warehouse: what a scene has collected, and the button that takes it all. */
export class CurInc extends WinSm<WinFS1> {
  declare static readonly I: CurInc | null;

  /** With the contents that `TempBagM` has: ask for them first. */
  static Show(whId: number): void {
    CurInc.ShowItems(TempBagM.I.getItems(whId), () => TempBagN.I.cAward(whId));
  }

  /** For a warehouse with messages of its own. */
  static ShowItems(items: readonly ItemData[], take: () => void): void {
    if (CurInc.I) CurInc.I.insetParentTop();
    else UIMgr.I.showWinFSmall1<CurInc>({ prefabName: 'p/m/boss/CurInc', title: '收益仓库' }, items, take);
  }

  ListV!: List;
  RedDot!: Node;
  data: readonly ItemData[] = [];
  getCallback?: () => void;

  override onShow([items, take]: [(readonly ItemData[])?, (() => void)?]): void {
    this.getCallback = take;
    this.setData(items);
  }

  setData(items: readonly ItemData[] = []): void {
    this.data = items;
    this.RedDot.active = items.length > 0;
    this.ListV.numItems = Math.max(items.length, LEAST_CELLS);
  }

  render(cell: Node, index: number): void {
    BgItem.of(cell)?.fill(this.data[index], { needName: false, needLevel: false });
  }

  takeAll(): void {
    if (this.data.length) this.getCallback?.();
    else MsgToast.Show('暂无可领奖励');
    this.colse();
  }
}
