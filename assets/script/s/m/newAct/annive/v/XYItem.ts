import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { SelRwd } from '#s/m/newAct/com/v/choice/SelRwd';
import { ZNXYM } from './ZNXYM';

/** A slot of the wish tree. */
export class XYItem extends CmpBse {
  picture!: Sprite;
  item!: Node;
  plus!: Node;
  got!: Node;
  caption!: Label;

  private type = 0;
  private actId = 0;
  private sltId = 0;
  private state = 0;

  /** Works once. */
  init(type: number, image: string, actId: number): void {
    if (this.type) return;
    this.type = type;
    this.actId = actId;
    setSprite(this.picture, `i/m/newAct/annive/${image}`);
  }

  get State(): number {
    return this.state;
  }

  set State(value: number) {
    this.state = value;
    this.got.active = value > 0;
  }

  setItem(sltId: number, itemId: number, num: number, actId: number): void {
    if (actId !== this.actId) return;
    this.sltId = sltId;
    this.plus.active = !sltId;
    this.item.active = sltId > 0;
    if (this.caption.node.parent) this.caption.node.parent.active = !sltId;
    if (!sltId) return;
    const needLink = !ZNXYM.I.canSlt(actId);
    BgItem.fillSlot(this.item, { IId: itemId, N: num }, { needName: false, needLevel: false, needLink });
  }

  choose(): void {
    const model = ZNXYM.I;
    if (model.canSlt(this.actId)) SelRwd.Show(this.sltId, 'Cfg_ActWishTree', model.getCfgByType(this.actId, this.type));
  }
}
