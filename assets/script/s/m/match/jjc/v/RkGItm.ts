import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ViewBlock } from '#s/uts/ViewBlock';
import { type ArenaPrize, JJCM } from '../JJCM';

/** A range of arena ranks and its prizes. */
export class RkGItm extends CmpBse {
  range!: Label;
  items!: Node;
  mine!: Node;

  init({ Id, RankMin, RankMax, Prize }: ArenaPrize): void {
    const ranks = RankMin === RankMax ? RankMin : `${RankMin}-${RankMax}`;
    this.range.string = RankMax ? `第${ranks}名` : `第${RankMin}名及以后`;
    this.mine.active = JJCM.I.getJJCPrizeByRank(RoleM.I.d.JJCRank).Id === Id;
    ViewBlock.ShowItems(this.items, Prize);
  }
}
