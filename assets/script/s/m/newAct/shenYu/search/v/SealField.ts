import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import type { RHead } from '#s/com/RHead';
import type { ExploreSealField } from '#types/proto';

/** A field of a soul well: whoever seals it, or room for a partner. */
export class SealField extends CmpBse {
  head!: RHead;
  add!: Node;
  caption!: Label;

  private choose: (() => void) | null = null;

  show(field: ExploreSealField | undefined, choose: () => void): void {
    const holder = field?.show;
    this.choose = holder ? null : choose;
    this.add.active = !holder;
    this.head.node.active = Boolean(holder);
    if (holder) this.head.HdOtherS(holder.Head, holder.HeadFrame);
    this.caption.string = holder ? (holder.UserId === RoleM.I.d.UserId ? '我的伙伴' : holder.Nick) : '点击封印';
  }

  pick(): void {
    this.choose?.();
  }
}
