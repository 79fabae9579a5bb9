import { Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { BagM } from './BagM';
import { SmlM } from './SmlM';

/** The picture on the lobby's bag button that says that the bag is nearly full. */
export class SmlPop extends CmpBse {
  override start(): void {
    this.ifshow();
    this.addEach([EId.On_Bag_Size_Change, EId.On_Bag_Item_Change, EId.On_Bag_Setting_Change], this.ifshow);
  }

  ifshow(): void {
    const isShown = SmlM.I.isNearlyFull() && BagM.I.Auto === 0;
    this.node.need('', Sprite).enabled = isShown;
    for (const child of this.node.children) child.active = isShown;
  }
}
