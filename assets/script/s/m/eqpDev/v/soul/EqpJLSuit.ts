import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { EqpJLAtt } from './EqpJLAtt';

/** The four steps of the suit that worn pieces of a rebirth and star make. */
export class EqpJLSuit extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<EqpJLSuit>({ prefabName: 'p/m/eqpDev/EqpJLSuit', title: '精炼套装' });
  }

  fightV!: ZhanLiNode;
  blocks: EqpJLAtt[] = [];

  override onShow(): void {
    this.fightV.show(this.blocks.reduce((sum, block, step) => sum + block.setIndex(step), 0));
  }
}
