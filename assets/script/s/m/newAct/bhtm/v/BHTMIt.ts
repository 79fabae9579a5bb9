import { act, type Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { ItemCount } from '#m/uts/itemTexts';
import { String2Item } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';
import { type BHGridData, BHTmM } from '../BHTmM';
import { GRAND_PRIZE, GridState } from '../ids';

const TURN = { seconds: 0.1, width: 0.2 };

/** What the cell holds: the grand prize, or the ordinary reward of its id. */
export function prizeOf({ Id, Effect, ItemId, ItemNum }: BHGridData): ItemCount {
  return Effect === GRAND_PRIZE ? { id: ItemId, num: ItemNum } : String2Item(BHTmM.I.gRewardByGZId(Id)?.Item);
}

/** A cell of the ruins. */
export class BHTMIt extends CmpBse {
  n_Cover!: Node;
  n_ItNode!: Node;
  n_Lab!: Node;
  lal_Num!: Label;

  F_Data: BHGridData | null = null;
  onTap: (cellId: number) => void = () => {};

  /** `turned` runs once a cell that opens just now has turned over. */
  setData(data: BHGridData, turned: (item: Node) => void): void {
    this.F_Data = data;
    this.n_Cover.stopAllActions();
    this.n_Cover.scaleX = 1;
    this.n_Cover.active = data.state !== GridState.opened;
    this.n_ItNode.active = data.state === GridState.opened;
    this.n_Lab.active = data.Effect > GRAND_PRIZE;
    this.lal_Num.string = String(data.Effect);
    if (data.state === GridState.covered) return;
    const { id, num } = prizeOf(data);
    BgItem.fillSlot(this.n_ItNode, { IId: id, N: num }, { needName: false });
    if (data.state !== GridState.opening) return;
    const show = () => {
      this.n_Cover.scaleX = 1;
      this.n_Cover.active = false;
      this.n_ItNode.active = true;
      turned(this.n_ItNode);
    };
    this.n_Cover.runAction(act.sequence(act.scaleTo(TURN.seconds, [TURN.width, 1]), act.call(show)));
  }

  open(): void {
    if (this.F_Data) this.onTap(this.F_Data.Id);
  }
}
