import type { Node } from '#engine';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import { CountedPage } from './CountedPage';
import { OLRwIt } from './OLRwIt';

/** The page of the online rewards. */
export class OLRwd extends CountedPage {
  adNd!: Node;

  override start(): void {
    ActBnr.ActBannerS(this.adNd, 1);
  }

  override renderRow(item: Node, index: number): void {
    item.need('', OLRwIt).onDue = () => CountActTaskN.I.C2SGetActTask(this.actId);
    super.renderRow(item, index);
  }
}
