import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { Attr } from '#s/com/attr/AttrModel';

/** One attribute in the result of a level-up. */
export class DrgTUI extends CmpBse {
  s_arrows!: Node;
  s_UpOrAdd!: Sprite;
  at_name!: Label;
  at_curValue!: Label;
  at_upValue!: Label;

  /** Without `old` it is new. One that has not risen shows only what it is now. */
  setData(old: Attr | undefined, now: Attr): void {
    const hasRisen = !!old && old.value < now.value;
    this.at_name.string = now.name;
    this.at_curValue.string = (hasRisen ? old : now).showValue;
    this.at_upValue.string = hasRisen ? now.showValue : '';
    this.s_arrows.active = hasRisen;
    this.s_UpOrAdd.node.active = hasRisen || !old;
    setSprite(this.s_UpOrAdd, `i/m/vip/img_${old ? 'tisheng' : 'xinzeng'}`);
    if (!old) this.at_name.node.color = this.at_curValue.node.color = this.color_g;
  }
}
