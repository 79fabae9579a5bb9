import { instantiate, type Label, type Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { brown, gEnoughColor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { ConvertNum, convertNeed } from '#m/uts/numbers';
import type { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import { isCurrency } from '../item/itemNeeds';
import { Needed } from './Needed';

/** A cost as an item cell, with what is held and what is needed under it. */
export class ItemNeed extends Needed {
  static Show(parent: Node, itemId: number, need: number): void {
    ItemNeed.ShowList(parent, `${itemId}:${need}`);
  }

  /** One counter for each entry of "id:count|id:count", in place of all that the parent held. */
  static ShowList(parent: Node, list: string): void {
    const entries = String2Items(list);
    ResMgr.I.getPrefab(
      'p/com/widget/ItemNeed',
      (prefab) => {
        const counters = parent.children.filter((child) => child.getComponent(ItemNeed)).slice(0, entries.length);
        for (const spare of parent.children.filter((child) => !counters.includes(child))) spare.destroy();
        entries.forEach(({ id, num }, index) => {
          const counter = counters[index] ?? instantiate(prefab);
          if (!counter.parent) parent.addChild(counter);
          counter.need('', ItemNeed).setData(id, num || 0);
        });
      },
      parent,
    );
  }

  cell!: BgItem;
  txtOwn!: Label;
  txtNeed!: Label;

  protected drawItem(): void {
    this.cell.fill({ IId: this.itemId }, BARE);
  }

  protected drawCount(): void {
    const isMoney = isCurrency(this.itemId);
    const color = gEnoughColor(this.isEnough);
    this.txtOwn.string = isMoney ? '' : ConvertNum(this.hasNum);
    this.txtNeed.string = `${isMoney ? '' : '/'}${convertNeed(this.needNum)}`;
    this.txtOwn.node.color = color;
    this.txtNeed.node.color = isMoney ? color : brown();
  }
}
