import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ViewBlock } from '#s/uts/ViewBlock';

type Pairs = { a: number; b: number }[];

/** The prize of a floor of the fairy-boy tower. */
export class XnTTPR extends WinSm<WinFS1> {
  static show(pairs: Pairs): void {
    UIMgr.I.showWinFSmall1<XnTTPR>({ prefabName: 'p/m/fuBen/paTa/xianT/XnTTPR', title: '通关奖励' }, pairs);
  }

  prizes!: Node;

  override onShow([pairs]: [Pairs]): void {
    ViewBlock.ShowItemList(
      this.prizes,
      pairs.map(({ a, b }) => ({ IId: a, N: b })),
      { needName: true },
    );
  }
}
