import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { WinSm } from '#m/ui/WinSm';
import { type ArenaPrize, JJCM } from '../JJCM';
import { RkGItm } from './RkGItm';

/** The daily prizes of the arena's ranks. */
export class RkGift extends WinSm {
  list!: List;
  own!: Label;

  private prizes: ArenaPrize[] = [];

  override start(): void {
    this.prizes = JJCM.I.getJJCPrize();
    this.list.numItems = this.prizes.length;
    this.own.string = `第${RoleM.I.d.JJCRank}名`;
  }

  renderRow(item: Node, index: number): void {
    item.need('', RkGItm).init(this.prizes[index]);
  }
}
