import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SYSearchConfig } from '../SYSearchConfig';
import { SYSearchM } from '../SYSearchM';
import { LevelRow } from './LevelRow';

/** The rewards of the exploration's levels, those that can still be had first. */
export class SYSLevelReward extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SYSLevelReward>({
      prefabName: 'p/m/newAct/shenYu/search/SYSLevelReward',
      title: '等级奖励',
    });
  }

  scroll_list!: List;

  private levels_reward: number[] = [];
  private level = 0;

  override onShow(): void {
    this.level = SYSearchM.I.getLevel();
    this.addE(EId.On_SYSearch_UpdateLevelReward, this.onUpdateLevelReward);
    this.onUpdateLevelReward();
  }

  private onUpdateLevelReward(): void {
    const config = SYSearchConfig.I;
    const isTaken = (at: number) => SYSearchM.I.isLingQuLevelReward(config.getCfgLevelRewardByIndex(at)?.ID ?? 0);
    const all = Array.from({ length: config.getLevelRewardLength() }, (_, at) => at);
    this.levels_reward = [...all.filter((at) => !isTaken(at)), ...all.filter(isTaken)];
    this.scroll_list.numItems = all.length;
  }

  onRenderItem(row: Node, index: number): void {
    const level = SYSearchConfig.I.getCfgLevelRewardByIndex(this.levels_reward[index]);
    if (level) row.need('', LevelRow).show(level, this.level);
  }
}
