import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { DrawnView } from '#m/ui/DrawnView';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';

/** Base of a page that is drawn from the pets and the bag: when it comes into sight, and while they change. */
export abstract class PetPage extends DrawnView {
  override onLoad(): void {
    this.addEach([EId.On_PetAttrChg, EId.On_S2CAllPet2, EId.On_Bag_Item_Change], this.drawSoon);
  }

  override onEnable(): void {
    this.draw();
  }

  /** Coming into sight has drawn it. */
  override start(): void {}

  /** The function whose guide waits for this page's anchors, or 0. */
  protected get guided(): number {
    return GuideM.I.Doing && !GuideM.I.getTaskS() ? GuideM.I.funcId : 0;
  }

  protected guide(anchors: GA[]): void {
    if (this.guided && anchors.length) E.I.onE(EId.On_XSYD, anchors);
  }
}
