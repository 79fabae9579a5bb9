import type { Node, ScrollView, Skeleton } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { BgItem } from '#s/com/item/BgItem';
import { BagM, ShowSrc } from '#s/m/bag/BagM';

const MOST_UNSCROLLED = 5;

/** A star-up has succeeded: the pieces that it made. */
export class UpStaS extends CmpBse {
  static Show(instanceIds: readonly string[]): void {
    const callFunc = (node: Node) => node.need('', UpStaS).upUi(instanceIds);
    UIMgr.I.createUi({ prefabName: 'p/m/eqpDev/UpStaS', parent: GmMgr.I.topUI, callFunc });
  }

  title!: Skeleton;
  scroll!: ScrollView;
  nde_prop!: Node;

  override start(): void {
    this.title.setAnimation('animation', false);
    this.title.addAnimation('animation2', true);
  }

  upUi(instanceIds: readonly string[]): void {
    const pieces = instanceIds.flatMap((id) => BagM.I.getItemDataById(id) ?? []);
    if (pieces.length === 0) {
      console.log('数据异常 getItemDataById', instanceIds[0]);
      this.colse();
      return;
    }
    this.scroll.enabled = pieces.length > MOST_UNSCROLLED;
    if (!this.scroll.enabled) {
      this.nde_prop.anchorX = 0.5;
      this.nde_prop.x = 0;
    }
    showEach(this.nde_prop, pieces, (cell, { itemData }) => {
      BgItem.of(cell)?.fill(itemData, { needNum: false, src: ShowSrc.List });
    });
  }
}
