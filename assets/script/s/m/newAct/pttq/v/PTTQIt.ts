import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setItemIcon } from '#s/com/item/itemIcon';
import { GiftState, type PTTQItData } from '../kinds';

/** A day in the celebration's list. */
export class PTTQIt extends CmpBse {
  Sprite1!: Node;
  Sprite2!: Node;
  Label1!: Label;
  Label2!: Label;
  SpriteProp!: Sprite;
  SpriteGet!: Node;
  red!: Node;
  onPress: (() => void) | null = null;

  setData({ day, itmeId, state, isRde }: PTTQItData, isSelected = false): void {
    this.node.name = String(day);
    for (const label of [this.Label1, this.Label2]) label.string = `第${day}天`;
    setItemIcon(this.SpriteProp, itmeId);
    this.SpriteGet.active = state === GiftState.claimed;
    this.red.active = isRde;
    this.setSel(isSelected);
  }

  setSel(isSelected: boolean): void {
    this.Sprite1.active = !isSelected;
    this.Sprite2.active = isSelected;
  }

  press(): void {
    this.onPress?.();
  }
}
