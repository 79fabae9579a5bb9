import type { Label, Node, RichText } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config, type Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { jsonList } from '#m/uts/records';
import { DAY } from '#m/uts/timeUnits';
import { ShowItemList } from '#s/com/item/itemLists';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { ExploreTaskMapInfo } from '#types/proto';
import { ShenYM } from '../../ShenYM';
import { SearchTaskType } from '../../SYConfig';
import { SYRGIndex } from '../../SYRGIndex';
import { SYStage } from '../../stages';
import { ExploreRewardState, SEARCH_RULES } from '../kinds';
import { SYSearchM } from '../SYSearchM';
import { SYSearchN } from '../SYSearchN';

const { Boss, SoulWell, Collect } = SearchTaskType;
const DONE = '#12a710';
const OPEN = '#B87743';
const ACTOR = 1;
const RULES: Record<SearchTaskType, number> = {
  [Boss]: SEARCH_RULES.boss,
  [SoulWell]: SEARCH_RULES.wells,
  [Collect]: SEARCH_RULES.collect,
};
const MISSED: Record<SearchTaskType, string> = {
  [Boss]: '您未参与击败BOSS，未完成任务',
  [SoulWell]: '您未参与封印灵魂井，未完成任务',
  [Collect]: '',
};
/** How far the list of targets stands above the button. */
const TARGETS_LIFT = 26;
const MOST_CENTRED = 4;
/** Of a reward, with the gap to the next. */
const CELL_ROOM = 110;

/** One kind of the exploration's tasks. */
export class SYSearchTask extends CmpBse {
  nameLabel!: Label;
  countLabel!: Label;
  countdown!: Node;
  timeLabel!: Label;
  full!: Node;
  figure!: Node;
  /** The rewards: their scroll area, and the row in it. */
  rewards!: Node;
  content!: Node;
  desc!: RichText;
  btn_go!: Node;
  btn_reward!: Node;
  btn_yilingqu!: Node;
  tip!: Label;

  private taskType: SearchTaskType = Boss;
  private show_index = 0;
  private taskInfo: ExploreTaskMapInfo | undefined;
  private shownShape = '';
  private readonly reds = [
    RId.SYSearch_TaskBoss_Reward,
    RId.SYSearch_TaskSoulWell_Reward,
    RId.SYSearch_TaskCollect_Reward,
  ];

  override onLoad(): void {
    const again = () => this.updateData(this.show_index);
    const ofKind = (type: number) => type === this.taskType && again();
    const counted = () => this.updateData(this.show_index, true);
    this.addEach([EId.On_SYSearch_UpdateRewardStatus, EId.On_SYSearch_UpdateProgress], counted);
    this.addE(EId.On_SYSearch_UpdateMapInfo, ({ TaskType }) => ofKind(TaskType));
    this.addE(EId.On_SYSearch_UpdateSealTaskInfo, () => ofKind(SoulWell));
    this.addE(EId.On_SYSearch_UpdateCollectProgress, () => ofKind(Collect));
    this.addE(EId.On_SYSearch_TaskRefresh, this.onTaskRefresh);
  }

  private onTaskRefresh(kind: SearchTaskType): void {
    if (kind !== SoulWell) return;
    for (const { Block } of SYSearchM.I.sitesOf(kind)) SYSearchN.I.c_C2JSZExploreTaskInfo(kind, Block);
  }

  /** @param keepsRewards they stay where the player has scrolled them */
  updateData(index: number, keepsRewards = false): void {
    const model = SYSearchM.I;
    this.show_index = index;
    this.taskType = model.getTypes()[index] ?? index + 1;
    this.taskInfo = model.getShowTaskMapInfo(this.taskType);
    const row = Config.I.Cfg_SYExploreTask[this.taskType];
    if (!row) return;
    const done = model.getBaseInfoByType(this.taskType)?.TaskNum ?? 0;
    const isFull = done >= row.RewardNumLimit;
    this.nameLabel.string = row.TaskName;
    this.countLabel.string = `任务奖励次数(${done}/${row.RewardNumLimit})`;
    this.countdown.active = !isFull;
    this.full.active = isFull && !this.taskInfo;
    this.showFigure(row.MobShape);
    if (!keepsRewards) this.showRewards(row.RewardGroupID);
    RedDot.Add(this.reds[index], this.btn_reward);
    this.onUpdateRewardStatus();
    this.describe(row);
    this.uptPerS();
  }

  private showFigure(shape: string): void {
    if (shape === this.shownShape) return;
    this.shownShape = shape;
    this.figure.clearChildren();
    const [form, id] = jsonList<number>(shape);
    if (!id) return;
    if (form === ACTOR) this.figure.addChild(new AiaCom(id, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW));
    else AiaCfg.I.showEffect(`e/newAct/shenYu/ui_${id}`, this.figure, 'loop');
  }

  private showRewards(group: number): void {
    const items = String2Items(SYRGIndex.I.itemsOf(group)).map(({ id, num }) => ({ IId: id, N: num }));
    ShowItemList(this.content, items);
    const scroll = this.rewards.$ScrollView;
    if (!scroll) return;
    scroll.enabled = items.length > MOST_CENTRED;
    if (scroll.enabled) scroll.scrollToLeft();
    else if (this.content.parent) this.content.parent.x = -(items.length * CELL_ROOM) / 2;
  }

  // The description

  private describe({ TaskDesc, TaskProjectNum }: Row<'Cfg_SYExploreTask'>): void {
    const doneCount = SYSearchM.I.doneCount(this.taskType);
    const { joined } = this;
    const values = [doneCount >= TaskProjectNum ? DONE : OPEN, doneCount, TaskProjectNum, joined ? DONE : OPEN, joined];
    this.desc.string = TaskDesc.replace(/\{(\d)\}/g, (_, at: string) => String(values[Number(at)] ?? ''));
  }

  private get joined(): number {
    if (this.taskType === SoulWell) return this.getSoulWellJoinCount();
    return SYSearchM.I.getBaseInfoByType(this.taskType)?.TargetTimes ?? 0;
  }

  getSoulWellJoinCount(): number {
    return Number(SYSearchM.I.sitesOf(this.taskType).some(({ Block }) => SYSearchM.I.ownSeals(Block) > 0));
  }

  private onUpdateRewardStatus(): void {
    const isDone = SYSearchM.I.getCanShowBtnReward(this.taskType);
    const state = SYSearchM.I.getRewardStatus(this.taskType);
    this.btn_reward.active = isDone && state === ExploreRewardState.Join;
    this.btn_yilingqu.active = state === ExploreRewardState.Received;
    this.tip.node.active = isDone && state === ExploreRewardState.Null;
    this.tip.string = MISSED[this.taskType];
  }

  // Buttons

  on_reward_clicked(): void {
    SYSearchN.I.c_C2JSZReceiveExploreTaskReward(this.taskType);
  }

  on_go_clicked(): void {
    if (this.taskType !== Collect) {
      this.showTargets();
      return;
    }
    if (this.taskInfo) E.I.onE(EId.On_SYMap_MoveToGridPos, this.taskInfo.Block);
  }

  private showTargets(): void {
    const at = this.btn_go.toWorld({ x: 0, y: TARGETS_LIFT + this.btn_go.height / 2 });
    const kind = this.taskType;
    UIMgr.I.openPanel('p/m/newAct/shenYu/search/SYTaskTargets', GmMgr.I.defaultUI, { createData: { kind, at } });
  }

  on_help_clicked(): void {
    Views.Resume.ShowId(RULES[this.taskType]);
  }

  // The countdown

  override uptPerS(): void {
    const stage = ShenYM.I.getNewSyStage();
    const refresh = SYSearchM.I.getBaseInfoByType(this.taskType)?.NextReFreshTime ?? 0;
    const left = Math.max(0, refresh - ShenYM.I.getSYServerTime());
    const format = left > DAY ? 'd天H:i:s' : 'H:i:s';
    this.timeLabel.string =
      stage === SYStage.NY ? `任务刷新 ${TimeSpanFormat(left, format)}` : stage === SYStage.WY ? '未开始' : '已结束';
  }
}
