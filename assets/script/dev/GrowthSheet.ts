/*
 * Shows growth widgets with fixed sample data, all filled once in `start`. The skill cells cover a
 * plain, a circled, an inactive and a locked skill. The cost row set there is also what `raise`
 * asks before it reports success.
 */
import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { WinBig } from '#m/ui/WinBig';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { ItemNeed } from '#s/com/v/ItemNeed';
import type { SkItem } from '#s/com/v/SkItem';
import { gearId, ITEM } from '#table/items';

/** The pieces of a growth page with sample data: the line that fills each one. */
export class GrowthSheet extends WinBig {
  override defultTitle = '养成部件';
  skills: SkItem[] = [];
  attrs: AttrBlock[] = [];
  needs!: Node;
  cost!: CostRow;

  override start(): void {
    // The same gear at qualities 3 and 4, so that each block can compare the two.
    const [now, next] = [3, 4].map((quality) => AttrModel.GetAttribute(gearId(2, 10, quality)));
    for (const block of this.attrs) block.show(now, next);
    // Four skill cells must be bound, or the indexing here throws.
    this.skills[0].fill({ Name: '御剑术', Icon: 1, Quality: 3, Level: 12 });
    this.skills[1].fill({ Name: '九天玄火', Icon: 2, Quality: 5, Level: 3, Circle: 5, isShowHS: true });
    this.skills[2].fill({ Name: '寒冰诀', Icon: 3, Quality: 4, Active: false });
    this.skills[3].fill({ Name: '天雷引', Icon: 4, Quality: 4, Lock: true });
    ItemNeed.ShowList(this.needs, `${ITEM.forgeStone}:1|${ITEM.lotus}:5000|${ITEM.silver}:500`);
    this.cost.setData(ITEM.feather, 5000);
  }

  raise(): void {
    if (this.cost.ensure()) MsgToast.Show('材料充足');
  }
}
