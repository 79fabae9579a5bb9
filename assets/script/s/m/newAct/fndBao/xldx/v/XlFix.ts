import type { Label, Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import type { SeekDragonCell } from '#types/proto';
import { XldxM } from '../XldxM';
import { showEventModel } from './eventModel';

/** The roll to a chosen cell: the next eight of the floor. */
export class XlFix extends CmpBse {
  static Show(roll: (cells: number) => void): void {
    UIMgr.I.showPrefab('p/m/newAct/fndBao/xldx/XlFix', GmMgr.I.topUI, (node) => node.need('', XlFix).init(roll));
  }

  list!: List;
  costIcon!: Sprite;
  costNum!: Label;

  private cells: SeekDragonCell[] = [];
  /** The position of the chosen cell. */
  private chosen = 0;
  private roll: (cells: number) => void = () => {};

  renderCell(node: Node, index: number): void {
    const { Pos, Prize, EventId } = this.cells[index];
    const [prize] = Prize;
    node.name = `target${index + 1}`;
    node.need('steps').$Label!.string = `${index + 1}步`;
    node.need('chosen').active = Pos === this.chosen;
    node.need('item').active = !EventId;
    if (!EventId)
      BgItem.of(node.need('item'))?.fill(prize ? { IId: prize.ItemId, N: prize.ItemNum } : null, {
        needLink: false,
        needName: false,
      });
    showEventModel(node.need('model'), EventId);
    node.off('touchend');
    node.on('touchend', () => this.choose(Pos), this);
  }

  confirm(): void {
    const cost = XldxM.I.getNeedFjdx();
    const steps = this.cells.findIndex(({ Pos }) => Pos === this.chosen) + 1;
    if (!steps) MsgToast.Show('请选择要前往的位置');
    else if (XldxM.I.getLeftT() <= 0) MsgToast.Show('今日剩余次数不足');
    else if (!cost || ensure(cost)) {
      this.roll(steps);
      this.colse();
    }
  }

  private init(roll: (cells: number) => void): void {
    const { id = 0, num = 0 } = XldxM.I.getNeedFjdx() ?? {};
    this.roll = roll;
    this.cells = XldxM.I.getNextEightData();
    setItemIcon(this.costIcon, id, true);
    const count = () => (this.costNum.string = `${BagM.I.getNumByIId(id)}/${num}`);
    // What is missing is bought from here.
    this.addE(EId.On_Bag_Item_Change, count);
    count();
    this.choose(0);
  }

  private choose(position: number): void {
    this.chosen = position;
    this.list.numItems = this.cells.length;
  }
}
