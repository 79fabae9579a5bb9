import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowSourceItemMultiByFromID } from '#s/com/item/sourceLinks';
import type { HeldItem } from '#s/m/bag/BagM';
import { SwordM } from '../SwordM';
import { SdHSLI } from './SdHSLI';

/** The choice of a soul for a slot. */
export class SwdHSl extends WinSm<WinFS1> {
  static Show(cellId: number): void {
    UIMgr.I.showWinFSmall1<SwdHSl>({ prefabName: 'p/m/sword/SwdHSl' }, cellId);
  }

  m_scroll!: List;
  source!: Node;
  num!: Label;
  nothing!: Node;

  private cellid = 0;
  private swordList: HeldItem[] = [];

  override onShow([cellId]: [number]): void {
    this.cellid = cellId;
    this.relist();
    this.addE(EId.On_Bag_Item_Change, this.relist);
    this.source.clearChildren();
    const close = (opened: boolean) => opened && this.colse();
    ShowSourceItemMultiByFromID(SwordM.I.getItemSources().join('|'), this.source, close, 0);
    this.addE(
      EId.On_S2CSwordSoulEquip,
      ({ Tag, ItemId }) => Tag === 0 && (ItemId ? this.colse() : this.m_scroll.updateAll()),
    );
  }

  renderRow(row: Node, index: number): void {
    row.name = `soul${index}`;
    row.need('', SdHSLI).updateShow(this.swordList[index], this.cellid);
  }

  private relist(): void {
    const model = SwordM.I;
    const cellId = this.cellid;
    this.swordList = model.getAllSortSouls(model.soulIn(cellId)?.itemData.Id, model.isCoreCell(cellId) ? cellId : 0);
    this.m_scroll.numItems = this.swordList.length;
    this.nothing.active = this.swordList.length === 0;
    this.num.string = `${this.swordList.length}/${model.getSoulMaxNum()}`;
  }
}
