import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { SGGZM } from '../SGGZM';

/** What the layers of a dice board give. */
export class DJYL extends WinSm<WinFS1> {
  static Show(actId: number): void {
    UIMgr.I.showWinFSmall1<DJYL>({ prefabName: 'p/m/newAct/sggz/DJYL', title: '大奖预览' }, actId);
  }

  list!: List;
  now!: Label;

  private actId = 0;

  override onShow([actId]: [number]): void {
    this.actId = actId;
    this.now.string = `当前第${SGGZM.I.boards.get(actId)?.Layer ?? 1}层`;
    this.list.numItems = SGGZM.I.getLayerRwd(actId).length;
  }

  renderRow(item: Node, index: number): void {
    const { Layer, Reward } = SGGZM.I.getLayerRwd(this.actId)[index];
    item.need('layer').$Label!.string = `第${Layer}层`;
    ShowItems(item.need('items'), Reward);
  }
}
