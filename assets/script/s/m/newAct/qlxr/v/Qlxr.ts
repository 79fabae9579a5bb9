import type { Label, Node, ProgressBar, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ActComM } from '#s/com/actCom/ActComM';
import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { ActM } from '#s/m/activy/ActM';
import { leaveEnded } from '#s/m/activy/leaveEnded';
import { BagM } from '#s/m/bag/BagM';
import type { ActHead } from '#s/m/newAct/com/v/ActHead';
import type { ActTaskList } from '#s/m/newAct/com/v/ActTaskList';
import { RedDot } from '#s/m/redDot/RedDot';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { GROUPS, PrizeTask } from '../kinds';
import { QlxrM } from '../QlxrM';
import { QlxrN } from '../QlxrN';
import type { QlxrMs } from './QlxrMs';
import { XRDJ } from './XRDJ';

const CORNER = { x: 60, y: 18 };

/** The search for immortals: four groups of tasks, milestones for how many are done, and a grand prize. */
export class Qlxr extends WinBig {
  static Show(actId: number): void {
    const { Name } = ActM.I().getAcvitityData(actId);
    if (QlxrM.I.ActId !== actId) {
      QlxrM.I.ActId = actId;
      QlxrM.I.isActJH = 0;
      QlxrM.I.isDisBuy = false;
    }
    QlxrM.I.Act_Name = Name;
    UIMgr.I.showWindowFrameBig<Qlxr>({ prefabName: 'p/m/newAct/qlxr/Qlxr' }, 0);
  }

  head!: ActHead;
  pointLab!: Label;
  desc!: Label;
  disTip!: Node;
  prgBar!: ProgressBar;
  /** Along the bar, a star for each on the way to the discount. */
  purchases!: Node;
  purchase!: Node;
  jhBtn!: Node;
  endBtn!: Node;
  endGot!: Node;
  topBar!: ProgressBar;
  top_Tas: QlxrMs[] = [];
  groups: Toggle[] = [];
  tasks!: ActTaskList;

  private allData: TaskItem[] = [];
  private node_Idx = 0;

  override init(_tab: [number]): void {
    this.addEach([EId.On_Count_Task, EId.On_Task_Change, EId.On_ActTheme3Data], this.uptUI);
    this.addE(EId.On_Bag_Item_Change, this.drawPoints);
    this.addE(EId.On_ActivityTimeChange, this.onTimes);
    this.tasks.source = () => this.allData.filter(({ AniId }) => AniId === this.node_Idx).map((task) => this.row(task));
    this.head.show(QlxrM.I.ActId);
    QlxrN.I.CSActTheme3Data(QlxrM.I.ActId);
    this.tasks.show(QlxrM.I.ActId);
    this.drawPoints();
    this.uptUI();
  }

  activate(): void {
    XRDJ.Show(false);
  }

  claimGrand(): void {
    const task = this.endData;
    if (task?.State === TaskState.Done) TaskNet.I.C2SGetTaskPrize(task.Id, task.Type);
    else if (task) this.top_Tas[0]?.show(task);
  }

  chooseGroup(toggle: Toggle): void {
    this.node_Idx = Number(toggle.node.name) + 1;
    this.tasks.draw();
  }

  private get endData(): TaskItem | undefined {
    return this.allData.find(({ AniId }) => AniId === PrizeTask.grand);
  }

  private uptUI(): void {
    const { isActJH, ActId } = QlxrM.I;
    this.allData = ActComM.I.gTaskInf(ActId);
    const end = this.endData?.State;
    this.jhBtn.active = !isActJH;
    this.endBtn.active = Boolean(isActJH) && end !== TaskState.Claimed;
    RedDot.add1(this.endBtn, { x: 76, y: 22 }, end === TaskState.Done);
    this.endGot.active = Boolean(isActJH) && end === TaskState.Claimed;
    this.uptUI1();
    this.topTT();
    this.showPrg();
  }

  private uptUI1(): void {
    if (!this.node_Idx && this.allData.length) {
      const first = this.allData.find(({ AniId, State }) => AniId <= GROUPS && State !== TaskState.Claimed);
      this.node_Idx = first?.AniId ?? 1;
      this.groups[this.node_Idx - 1].isChecked = true;
    }
    const isDue = (group: number) => this.allData.some((task) => task.AniId === group && task.State === TaskState.Done);
    for (const [at, { node }] of this.groups.entries())
      RedDot.add1(node, CORNER, Boolean(QlxrM.I.isActJH) && isDue(at + 1));
    this.tasks.draw();
  }

  private row(task: TaskItem): ActTaskItemData {
    const row = taskRow(task);
    const isActive = Boolean(QlxrM.I.isActJH);
    return {
      ...row,
      curr: task.State === TaskState.Running ? task.CurrCount : task.TargetCount,
      reddot: row.reddot && isActive,
      isBarred: !isActive,
      rewardCall: isActive ? row.rewardCall : () => XRDJ.Show(true),
      fastComCall: () => fastCom(task),
    };
  }

  private topTT(): void {
    const rows = this.allData
      .filter(({ AniId }) => AniId === PrizeTask.milestone)
      .sort((a, b) => a.TargetCount - b.TargetCount);
    for (const [at, node] of this.top_Tas.entries()) if (rows[at]) node.upt(rows[at]);
    const done = rows.filter(({ State }) => State !== TaskState.Running).length;
    const open = rows.find(({ State }) => State === TaskState.Running);
    const part = open ? open.CurrCount / open.TargetCount : 0;
    this.topBar.progress = done ? Math.min(1, (done - 1 + part) / (rows.length - 1)) : 0;
  }

  private showPrg(): void {
    const model = QlxrM.I;
    const { reached, points } = model.progress();
    this.disTip.active = RoleM.I.d.ActTheme3BuyTimes < model.discountTimes;
    this.desc.string = `${model.numShw()}元激活${model.Act_Name}，完成任务即可领大奖！（该直购计入累充及SVIP）`;
    this.prgBar.progress = reached / model.discountTimes;
    showCopies(this.purchases, this.purchase, points, (node, { isDiscount, isBought }, at) => {
      node.x = ((at + 1) / points.length) * this.purchases.width;
      node.need('lit').active = isBought;
      node.need('Sprite').active = isDiscount;
    });
  }

  private drawPoints(): void {
    const item = Config.I.Cfg_ActTheme3Cfg[QlxrM.I.ActId]?.PointItem ?? 0;
    this.pointLab.string = `${QlxrM.I.Dian_name} ${BagM.I.getNumByIId(item)}`;
  }

  private onTimes(): void {
    if (!ActM.I().isOpenById(QlxrM.I.ActId)) leaveEnded(this);
  }
}

function fastCom({ Id, ActId }: TaskItem): void {
  const { isActJH, taskPoint, Dian_name } = QlxrM.I;
  if (!isActJH) {
    XRDJ.Show(true);
    return;
  }
  MsgBox.Ask(`<color=#8d5d2c>直接完成此任务需要消耗${taskPoint}${Dian_name}，是否使用？</c>`, () =>
    QlxrN.I.CSActTheme3TFastF(ActId, Id),
  );
}
