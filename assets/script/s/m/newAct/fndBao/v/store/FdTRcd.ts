import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { XldxN } from '../../xldx/XldxN';
import type { StoreGrid } from './StoreGrid';

/** The bag of the dragon board, emptied at a stroke. */
export class FdTRcd extends WinSm<WinFS1> {
  declare static readonly I: FdTRcd | null;

  static Show(): void {
    if (!FdTRcd.I) UIMgr.I.showWinFSmall1<FdTRcd>({ prefabName: 'p/m/newAct/fndBao/xldx/FdTRcd', title: '临时背包' });
  }

  grid!: StoreGrid;
  red!: Node;

  override onShow(): void {
    this.grid.picks = false;
    this.grid.show([]);
    this.addE(EId.On_S2CSeDTemBagList, this.draw);
    this.addE(EId.On_S2CSeDTemBag, () => this.colse());
    XldxN.I.C2SSeekingDragonTemBagList();
  }

  take(): void {
    XldxN.I.C2SSeekingDragonTemBag();
  }

  private draw(items: readonly { ItemId: number; ItemNum: number }[]): void {
    this.red.active = items.length > 0;
    this.grid.show(items.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum })));
  }
}
