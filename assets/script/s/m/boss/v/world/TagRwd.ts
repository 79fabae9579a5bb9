import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BossM } from '../../BossM';
import { TagRIt } from './TagRIt';

/** The rewards for having fought the world boss so many times. */
export class TagRwd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<TagRwd>({ prefabName: 'p/m/boss/TagRwd', title: '达标奖励' });
  }

  list!: List;

  override onShow(): void {
    this.addE(EId.On_WorldBossReachGoalPrize, this.refDa);
    this.refDa();
  }

  refDa(): void {
    this.list.numItems = BossM.I.getSortWBRwd().length;
  }

  setItD(row: Node, index: number): void {
    row.need('', TagRIt).setD(BossM.I.getSortWBRwd()[index]);
  }
}
