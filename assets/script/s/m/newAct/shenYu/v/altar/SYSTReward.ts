import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { BgItem } from '#s/com/item/BgItem';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';

/** What the altars have yielded since the income was collected last. */
export class SYSTReward extends CmpBse {
  list!: List;
  tips!: Node;

  private items: { IId: number; N: number }[] = [];

  override onLoad(): void {
    this.addE(EId.On_SY_AltarRewardShow, this.draw);
    ShenYN.I.c_C2JSZSettlement();
    ShenYN.I.c_C2JSZMineRewardInfo();
  }

  private draw(): void {
    this.items = ShenYM.I.getAltarRewards().map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
    this.list.numItems = this.items.length;
    this.tips.active = this.items.length === 0;
  }

  renderItem(cell: Node, index: number): void {
    BgItem.of(cell)?.fill(this.items[index]);
  }

  claim(): void {
    if (this.items.length) ShenYN.I.c_C2JSZMineReceiveReward();
  }

  override onDestroy(): void {
    ShenYM.I.clearAltarRewards();
  }
}
