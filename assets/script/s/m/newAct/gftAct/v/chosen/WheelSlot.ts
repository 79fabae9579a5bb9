import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import type { ChosenSlot } from '#types/proto';

const RADIUS = 158;

/** One slot of the wheel whose prizes the player chooses. */
export class WheelSlot extends CmpBse {
  prize!: Node;
  empty!: Node;
  change!: Node;
  light!: Node;

  private onChoose = () => {};

  /** The angle runs clockwise from the top, in degrees. */
  setData({ ItemId, ItemNum, GroupId, ShowPos }: ChosenSlot, angle: number, onChoose: () => void): void {
    const turn = (angle * Math.PI) / 180;
    this.onChoose = onChoose;
    this.node.name = `slot${ShowPos}`;
    this.node.setPosition(RADIUS * Math.sin(turn), RADIUS * Math.cos(turn));
    this.empty.active = ItemId < 1;
    this.change.active = ItemId > 0 && GroupId !== 0;
    ShowItems(this.prize, ItemId > 0 ? `${ItemId}:${ItemNum}` : '');
  }

  choose(): void {
    this.onChoose();
  }
}
