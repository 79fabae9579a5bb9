import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Items } from '#m/uts/itemTexts';
import { ShowItemList } from '#s/com/item/itemLists';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SYRGIndex } from '../../SYRGIndex';
import { SYSearchConfig } from '../SYSearchConfig';
import { SYSearchM } from '../SYSearchM';
import { SYSearch } from './SYSearch';
import { SYSLevelReward } from './SYSLevelReward';
import { TargetRow } from './TargetRow';

/** The player's level of exploration, what the next one brings, and the tasks that lead there. */
export class SYSearchLevel extends CmpBse {
  levelLabel!: Label;
  expBar!: ProgressBar;
  expLabel!: Label;
  nextLabel!: Label;
  rewards!: Node;
  btn_rewards!: Node;
  tasks!: List;

  override start(): void {
    const changes = [
      EId.On_SYSearch_UpdateLevelReward,
      EId.On_SYSearch_UpdateMapInfo,
      EId.On_SYSearch_UpdateProgress,
      EId.On_SYSearch_UpdateCollectProgress,
      EId.On_SYSearch_UpdateRewardStatus,
    ];
    this.addEach(changes, this.draw);
    RedDot.Add(RId.SYSearch_Level_Reward, this.btn_rewards);
    this.draw();
  }

  private draw(): void {
    const model = SYSearchM.I;
    const config = SYSearchConfig.I;
    const level = model.getLevel();
    const experience = model.getExp();
    const next = config.getCfgLevelRewardByLevel(level + 1);
    const isTop = !next || next.ID <= level;
    const needed = next?.ExploreExp ?? 0;
    this.levelLabel.string = `探索等级 ${level}级`;
    this.expBar.progress = isTop || !needed ? 1 : experience / needed;
    this.expLabel.string = isTop ? '已满级' : `${experience}/${needed}`;
    this.nextLabel.string = isTop ? '满级奖励' : `${level + 1}级奖励`;
    const items = String2Items(SYRGIndex.I.itemsOf(next?.RewardGroupID ?? 0));
    ShowItemList(
      this.rewards,
      items.map(({ id, num }) => ({ IId: id, N: num })),
    );
    this.tasks.numItems = this.rows.length;
  }

  private get rows() {
    return rowsOf(Config.I.Cfg_SYExploreTask);
  }

  renderTask(node: Node, index: number): void {
    const { Id, TaskName, TaskProjectNum } = this.rows[index];
    const model = SYSearchM.I;
    const isRefreshed = model.canShowTaskView(Id, false);
    const done = isRefreshed ? model.doneCount(Id) : 0;
    node.need('', TargetRow).show({
      name: `${TaskName}（${done}/${TaskProjectNum}）`,
      share: done / (TaskProjectNum || 1),
      isOver: !isRefreshed,
      over: '未刷新',
      go: () => this.openTask(Id),
    });
  }

  private openTask(kind: number): void {
    for (let node = this.node.parent; node; node = node.parent) {
      const window = node.getComponent(SYSearch);
      if (window) window.changeTab(SYSearchM.I.getTypes().indexOf(kind) + 1);
    }
  }

  openRewards(): void {
    SYSLevelReward.Show();
  }
}
