import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { CrcyM } from '../CrcyM';
import { CrcyN } from '../CrcyN';
import { SHOP_TYPE } from '../ids';
import type { GDItm } from './GDItm';
import { RegItm } from './RegItm';

/** The page that sells jade for money. */
export class Rechrg extends CmpBse {
  topVip!: GDItm;
  cnt!: List;
  empty!: Node;

  override start(): void {
    this.addE(EId.On_Currency_List_Change, this.fill);
    // A payment ends the doubling of its goods.
    this.addE(EId.On_Recharge_Callback, () => CrcyN.I.CSList());
    this.topVip.setData(SHOP_TYPE.XYShop);
    CrcyN.I.CSList();
  }

  fill(): void {
    const count = CrcyM.I.gCharL().length;
    this.cnt.numItems = count;
    this.empty.active = count === 0;
  }

  renderGoods(item: Node, index: number): void {
    item.getComponent(RegItm)?.setDta(CrcyM.I.gCharL()[index]);
  }
}
