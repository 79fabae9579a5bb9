import { act, type Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { NearbyTarget, S2CNearbyTarget } from '#types/proto';

const CHEST = 8;
const OUT_X = 200;
const SLIDE_SECONDS = 0.1;

/** The sliding panel of nearby players or chests. */
export class Nearlt extends CmpBse {
  mubNd!: Node;
  /** Its faces: slid in, and slid out. */
  mubNd1!: Node;
  mubNd2!: Node;
  neartl!: Label;
  neart2!: Label;
  headNd!: Node;

  private targets: readonly NearbyTarget[] = [];

  refD({ Items }: S2CNearbyTarget): void {
    this.targets = Items;
    if (!Items.length) this.headNd.clearChildren();
    else this.neartl.string = this.neart2.string = Items[0].Type === CHEST ? '附近宝箱' : '附近玩家';
    // A slot stands at once, so that heads that arrive late keep their order.
    while (this.headNd.childrenCount < Items.length) {
      const slot = new Node('slot');
      slot.setContentSize(96, 96);
      this.headNd.addChild(slot);
      UIMgr.I.createUi({ prefabName: 'p/m/main/com/ExmPHd', parent: slot, callFunc: () => this.fill() });
    }
    this.fill();
  }

  slide(): void {
    const x = this.mubNd.x > 0 ? 0 : OUT_X;
    const showFace = () => {
      this.mubNd1.active = x === 0;
      this.mubNd2.active = x === OUT_X;
    };
    this.mubNd.stopAllActions();
    this.mubNd.runAction(act.sequence(act.moveTo(SLIDE_SECONDS, x, this.mubNd.y), act.call(showFace)));
  }

  private fill(): void {
    for (const [index, slot] of this.headNd.children.entries()) {
      slot.active = index < this.targets.length;
      if (slot.active && slot.childrenCount) Views.ExmPHd.of(slot.children[0])?.stData(this.targets[index]);
    }
  }
}
