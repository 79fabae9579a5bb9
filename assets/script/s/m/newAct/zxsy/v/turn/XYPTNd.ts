import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { BgItem } from '#s/com/item/BgItem';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { POOL_SHARE } from '#s/m/newAct/fndBao/kinds';

export interface WheelPrize {
  ItemId: number;
  ItemNum: number;
  /** Won already: the light passes it over. */
  Jump?: boolean;
  /** It glows. */
  Anim?: boolean;
  PrizeType?: number;
  PrizeParam?: number;
  /** By which a reply of `turnBackNew` names it. */
  Pos?: number;
  /** The player chooses it from this group; below 0 he may choose again. */
  GroupId?: number;
  ShowPos?: number;
  func?(actId: number, pos: number, itemId: number): void;
}

/** One slot of a prize wheel. */
export class XYPTNd extends CmpBse {
  prize!: Node;
  glow!: Node;
  sel!: Node;
  gained!: Node;
  share!: Label;
  choice!: Node;
  change!: Node;

  private actId = 0;
  private data: WheelPrize | undefined;

  get isWon(): boolean {
    return Boolean(this.data?.Jump);
  }

  /** Nothing leaves it empty. */
  setData(actId: number, data: WheelPrize | undefined): void {
    this.actId = actId;
    this.data = data;
    const { ItemId = 0, ItemNum = 0, PrizeType, PrizeParam, GroupId = 0, Jump = false, Anim = false } = data ?? {};
    const isShare = PrizeType === POOL_SHARE && Boolean(PrizeParam);
    this.gained.active = Jump;
    this.share.node.active = isShare;
    this.share.string = isShare ? `${PrizeParam}%\n仙池` : '';
    this.choice.active = GroupId !== 0 && ItemId < 1;
    this.change.active = GroupId < 0 && ItemId > 0 && !Jump;
    this.prize.active = ItemId > 0 && !isShare;
    if (this.prize.active) BgItem.fillSlot(this.prize, { IId: ItemId, N: ItemNum }, { needName: false });
    if (Anim) showOnlyEffect(this.glow, 'e/iWant/ui_6801');
    else this.glow.clearChildren();
  }

  choose(): void {
    const { GroupId = 0, ItemId = 0, ItemNum = 0, ShowPos, func, Jump } = this.data ?? {};
    const extra = { GroupId, itemNum: ItemNum, ActId: this.actId, Pos: ShowPos, func, isGain: Jump };
    Views.ActSelRw.Show(GroupId, 0, 0, ItemId, extra);
  }
}
