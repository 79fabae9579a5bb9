import { instantiate, type Node, type RichText } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SetGrey } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';
import { CtyM } from '../CtyM';
import { CtyN } from '../CtyN';

const LEAST_CELLS = 10;

/** The merchant, who turns what was collected into the family's points. */
export class CWDnMr extends WinSm<WinFS1> {
  static Show(stage: number): void {
    const size = { width: 650, height: 625 };
    UIMgr.I.showWinFSmall1<CWDnMr>({ prefabName: 'p/m/ctyWar/CWDnMr', size, title: '捐献商人' }, stage);
  }

  cells!: Node;
  total!: RichText;

  private holdsAny = false;

  override onShow([stage = 1]: [stage?: number]): void {
    this.addEach([EId.On_CityWarWinner, EId.On_CityWarLeave], () => this.colse());
    this.addE(EId.On_CityWarSceData, ({ ActState }) => ActState !== stage && this.colse());
    this.addE(EId.On_Bag_Item_Change, () => this.draw(stage));
    this.draw(stage);
  }

  donate(): void {
    if (!this.holdsAny) {
      MsgToast.Show('没有可以捐献的宝物!');
      return;
    }
    CtyN.I.s_CWGive();
    this.colse();
  }

  private draw(stage: number): void {
    const rows = CtyM.I.gDonList(stage).map((row) => ({ ...row, N: BagM.I.getNumByIId(row.ItemId) }));
    while (this.cells.childrenCount < Math.max(LEAST_CELLS, rows.length))
      this.cells.addChild(instantiate(this.cells.children[0]));
    for (const [index, { ItemId, N }] of rows.entries())
      BgItem.fillSlot(this.cells.children[index], { IId: ItemId, N }, { needName: false }, (cell) => SetGrey(cell, !N));
    const points = rows.reduce((sum, { N, Score }) => sum + N * Score, 0);
    this.holdsAny = rows.some(({ N }) => N > 0);
    this.total.string = `捐献可获得积分：${inGreen(points)}`;
  }
}
