import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { gEnoughColor } from '#m/uts/colors';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { DIG_SCENES } from '../../ids';
import { TreaM } from '../TreaM';
import { TreaN } from '../TreaN';

/** Digs up to ten times at once, in any of the three scenes. */
export class QukTre extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<QukTre>({ prefabName: 'p/m/fuBen/treasu/QukTre', title: '十连挖宝' });
  }

  cells: BgItem[] = [];
  names: Label[] = [];
  counts: Label[] = [];
  buttons: Node[] = [];

  override onShow(): void {
    for (const [at, id] of DIG_SCENES.entries()) {
      const { ItemD } = TreaM.I.getSItemD(id);
      if (!ItemD) continue;
      this.cells[at].fill({ IId: ItemD.Id, N: 0 }, { needName: false, needNum: false });
      showDarkRainBow(ItemD.Name, this.names[at], ItemD.Quality);
      UIMgr.I.clk(this.buttons[at], () => this.dig(id, ItemD.Id), this);
    }
    this.addE(EId.On_Bag_Item_Change, this.showCounts);
    this.showCounts();
  }

  private dig(sceneId: number, itemId: number): void {
    if (TreaM.I.canDig(sceneId)) {
      TreaN.I.C2SDigTreasure10Times(sceneId);
      return;
    }
    showSources(itemId);
    this.colse();
  }

  private showCounts(): void {
    for (const [at, id] of DIG_SCENES.entries()) {
      const { haveNum } = TreaM.I.getSItemD(id);
      this.counts[at].string = haveNum;
      this.counts[at].node.color = gEnoughColor(haveNum > 0);
    }
  }
}
