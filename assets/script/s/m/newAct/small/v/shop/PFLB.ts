import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { tellRefusal } from '#m/ui/OpenRequests';
import { canClick } from '#m/uts/callGuards';
import { String2Item } from '#m/uts/itemTexts';
import type { CostRow } from '#s/com/v/CostRow';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { S2CGetYearTimeShop, YearGoods } from '#types/proto';
import { PFLBIt } from './PFLBIt';
import { PFLBN } from './PFLBN';

/** The page of the yearly timed shop. */
export class PFLB extends BaseActivity {
  list!: List;
  cost!: CostRow;
  private goods: YearGoods[] = [];

  override Show(actId: number): void {
    super.Show(actId);
    this.addE(EId.On_S2CGetYearTimeShop, this.draw);
    PFLBN.I.getInfo(actId);
  }

  renderGoods(item: Node, index: number): void {
    item.need('', PFLBIt).setData(this.actId, this.goods[index]);
  }

  refresh(): void {
    if (this.goods.length && this.cost.ensure() && !canClick('PFLB', 1)) PFLBN.I.refresh(this.actId);
  }

  private draw({ Tag, ActId, Goods, RefreshCost }: S2CGetYearTimeShop): void {
    if (ActId !== this.actId) return;
    if (Tag) {
      tellRefusal(Tag);
      return;
    }
    const { id, num } = String2Item(RefreshCost);
    this.cost.setData(id, num);
    this.goods = Goods;
    this.list.numItems = Goods.length;
  }
}
