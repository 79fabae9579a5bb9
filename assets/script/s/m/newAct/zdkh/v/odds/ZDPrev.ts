import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItemArray } from '#s/com/item/itemLists';
import type { ShownPrize } from './ShownPrize';

type Prizes = readonly Pick<ShownPrize, 'ItemId' | 'ItemNum'>[];

/** The big prizes, and the others below them. */
export class ZDPrev extends WinSm<WinFS1> {
  static Show(big: Prizes, others: Prizes): void {
    const size = { width: 650, height: 758 };
    UIMgr.I.showWinFSmall1<ZDPrev>({ prefabName: 'p/m/newAct/zdkh/ZDPrev', size, title: '奖励预览' }, big, others);
  }

  t_content!: Node;
  b_content!: Node;

  override onShow([big, others]: [big: Prizes, others: Prizes]): void {
    ShowItemArray(this.t_content, big);
    ShowItemArray(this.b_content, others);
  }
}
