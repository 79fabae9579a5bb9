import { act, type Label, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { ItemCount } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import type { FlopCard } from '#types/proto';

const HALF_TURN = 0.12;

/** One card of a floor. */
export class FloorCard extends CmpBse {
  back!: Node;
  costIcon!: Sprite;
  costNum!: Label;
  front!: Node;
  prize!: Node;
  /** How many of its group are turned up. */
  mark!: Label;

  private onFlip = () => {};

  setData({ CardId, State, Reward }: FlopCard, onFlip: () => void): void {
    this.onFlip = onFlip;
    this.node.name = `card${CardId}`;
    ShowItems(this.prize, Reward?.ItemId ? `${Reward.ItemId}:${Reward.ItemNum}` : '');
    this.uptSta(State, true);
  }

  uptCost({ id, num }: ItemCount): void {
    if (id) setItemIcon(this.costIcon, id, true);
    PriceTag.Show(this.costNum, id, num);
  }

  uptSta(state: number, atOnce: boolean): void {
    const show = () => {
      this.front.active = state === 1;
      this.back.active = state !== 1;
    };
    this.node.stopAllActions();
    this.node.scaleX = 1;
    if (atOnce) show();
    else
      this.node.runAction(act.sequence(act.scaleTo(HALF_TURN, [0, 1]), act.call(show), act.scaleTo(HALF_TURN, [1, 1])));
  }

  flip(): void {
    this.onFlip();
  }
}
