import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import { CountedPage } from './CountedPage';
import { OGiftM } from './OGiftM';
import { OLRwIt } from './OLRwIt';

/** The page of the online rewards. */
export class OLRwd extends CountedPage {
  adNd!: Node;

  override start(): void {
    ActBnr.ActBannerS(this.adNd, 1);
    E.I.addE(EId.On_RoleAttr_Change, this.roleCh, this);
  }

  override renderRow(item: Node, index: number): void {
    item.need('', OLRwIt).onDue = () => CountActTaskN.I.C2SGetActTask(this.actId);
    super.renderRow(item, index);
  }

  protected roleCh(): void {
    this.label.string = `今日已在线${OGiftM.I.gLineT()}分钟`;
  }
}
