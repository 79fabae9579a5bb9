import { Label, type Node, type Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { getNamecolor } from '#m/uts/colors';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import { CLAIMABLE_FIRST, type TaskItem } from '#s/com/actCom/records';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import type { ArrowStrip } from '#s/m/boss/v/strip/ArrowStrip';
import type { ActHead } from '#s/m/newAct/com/v/ActHead';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { Activity } from '#types/proto';
import { type PetGroup, PetMsM } from '../PetMsM';
import { PetMIt } from './PetMIt';
import { PMTkIt } from './PMTkIt';

const SHINE = 'e/funOpn/ui_6701';

/** Groups of tasks, one after another. The last task of a group brings its pet. */
export class PetMst extends WinBig {
  static Show(actId: number): void {
    UIMgr.I.showWindowFrameBig<PetMst>({ prefabName: 'p/m/newAct/petMst/PetMst' }, 0, actId);
  }

  head!: ActHead;
  Scr_Act!: ArrowStrip;
  Ani_Mon!: Node;
  bg_Skill!: Sprite;
  icon_Skill!: Sprite;
  name_SK!: Label;
  Num_SK!: Label;
  task_Pro!: Label;
  Scr_Task!: List;
  btn_Gain!: Node;
  shine!: Node;
  n_Gain!: Node;
  n_red!: Node;

  actid = 0;
  TopListA: PetGroup[] = [];
  curActId = 0;
  private list: TaskItem[] = [];
  private grand: Pick<TaskItem, 'Id' | 'Type' | 'Prize' | 'State' | 'CurrCount' | 'TargetCount'> | undefined;
  /** The group whose grand prize is drawn. */
  private shown = 0;

  override init([, actId = 0]: [tab?: number, actId?: number]): void {
    this.actid = actId;
    RedDot.Add(RId.ActBase + actId, this.winframe.btns[0]);
    this.addE(EId.On_Count_Task, this.drawTasks);
    this.addE(EId.On_Task_Change, (changed) => {
      if (!changed?.length || changed.some(({ T }) => T === TaskType.TaskType_Activity)) this.refresh();
    });
    this.addE(EId.On_ActivityTimeChange, this.refresh);
    AiaCfg.I.showEffect(SHINE, this.shine, 'loop');
    this.head.show(actId);
    this.refresh();
  }

  claimGrand(): void {
    const { grand } = this;
    if (grand?.State === TaskState.Done) TaskNet.I.C2SGetTaskPrize(grand.Id, grand.Type);
    else if (grand?.State === TaskState.Running) this.showGrand();
  }

  showGrand(): void {
    if (this.grand) BgItem.showTip(String2Item(this.grand.Prize).id);
  }

  onRenderList(item: Node, index: number): void {
    const task = this.list[index];
    item.name = `task${task.Id}`;
    item.need('', PMTkIt).setData(task);
  }

  renderGroup(item: Node, index: number): void {
    const previous = this.TopListA[index - 1]?.cfg_D.GroupName ?? '';
    item.need('', PetMIt).setData(this.TopListA[index], previous, this.curActId);
  }

  /** The next group may have begun, or all be over. */
  private refresh(): void {
    const store = ActM.I();
    const groups = store.moreChild(this.actid).sort((a, b) => a.Order - b.Order);
    const current = groups[groups.length - 1]?.ActId ?? 0;
    const isLast = this.curActId === Config.I.Cfg_PetMaster_Data.at(-1)?.ActId;
    if (!store.getAcvitityData(this.actid).ActId || (!current && isLast)) {
      MsgToast.Show('活动已结束');
      this.colse();
      return;
    }
    if (!current) return;
    if (current !== this.curActId) {
      this.curActId = current;
      this.drawStrip(groups);
    }
    CountActTaskN.I.C2SGetActTask(current);
  }

  private drawStrip(open: Activity[]): void {
    this.TopListA = PetMsM.I.upToplistData(open);
    this.Scr_Act.show(this.TopListA.map(() => false));
  }

  private drawTasks(): void {
    const rows = CountActTaskN.I.GetTaskByActId(this.curActId) ?? [];
    const known = ActComM.I.gTaskInf(this.curActId);
    const tasks = rows.flatMap((row) => known.find(({ Id }) => Id === row.Id) ?? []);
    const last = rows.at(-1);
    const unbegun = { Type: TaskType.TaskType_Activity, State: TaskState.Running, CurrCount: 0 };
    this.grand = last && { ...last, ...unbegun, TargetCount: last.Target, ...tasks.find(({ Id }) => Id === last.Id) };
    this.list = CLAIMABLE_FIRST.flatMap((state) => tasks.filter(({ Id, State }) => Id !== last?.Id && State === state));
    this.Scr_Task.numItems = this.list.length;
    this.drawGrand();
  }

  private drawGrand(): void {
    const { grand } = this;
    const group = this.TopListA.find(({ cfg_D }) => cfg_D.ActId === this.curActId)?.cfg_D;
    if (!grand || !group) return;
    if (this.shown !== group.ActId) {
      this.shown = group.ActId;
      const { ShowAnimaID, QulityColor } = group;
      const { id, num } = String2Item(grand.Prize);
      this.Ani_Mon.clearChildren();
      this.Ani_Mon.addChild(new AiaCom(ShowAnimaID, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW));
      setSprite(this.bg_Skill, `i/m/newAct/petMst/img_cwds_${QulityColor}`);
      setItemIcon(this.icon_Skill, id);
      this.Num_SK.string = ConvertNum(num);
      this.name_SK.string = Config.I.GetCfgItemName(id);
      this.name_SK.node.color = getNamecolor(QulityColor);
      this.Scr_Task.scrollTo(0, 0);
    }
    const { CurrCount, TargetCount, State } = grand;
    this.task_Pro.string = `(${CurrCount}/${TargetCount})`;
    this.task_Pro.node.color = CurrCount < TargetCount ? this.color_r : this.color_g;
    this.n_red.active = State === TaskState.Done;
    this.n_Gain.active = State === TaskState.Claimed;
    this.btn_Gain.active = State !== TaskState.Claimed;
    this.btn_Gain.need('Label', Label).string = State === TaskState.Done ? '领取大奖' : '查看大奖';
  }
}
