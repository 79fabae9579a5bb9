import type { Label, Node, ProgressBar } from '#engine';
import type { List } from '#m/cmp/List';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ConvertNum } from '#m/uts/numbers';
import { showFigure } from '#s/m/role/showFigure';
import { TaskState } from '#s/m/task/TaskType';
import { ViewBlock } from '#s/uts/ViewBlock';
import { WANT_KINDS } from '../ids';
import { type IWantData, type IWantTaskData, WantM } from '../WantM';
import { WntItm } from './WntItm';

/** The growth guide: a tab for each category of ways, under the next goal and its prize. */
export class WantUI extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<WantUI>({ prefabName: 'p/m/iWant/WantUI' });
  }

  figure!: Node;
  power!: Label;
  goalName!: Label;
  condition!: Label;
  bar!: ProgressBar;
  barText!: Label;
  prizes!: Node;
  btnClaim!: Node;
  btnWait!: Node;
  allDone!: Node;
  list!: List;

  private category = '';
  private ways: IWantTaskData[] = [];
  private goal: IWantData | undefined;

  override OverBtns(): void {
    this.BtnStrs = WantM.I.gTypes()
      .map((type) => WANT_KINDS[type] ?? '其他')
      .join(',');
  }

  /** Also on coming back from a way that has dressed the role. */
  override onEnable(): void {
    showFigure(this.figure, AiaMgr.I.figureOf({ ...RoleM.I.d, Show_Horse_Skin: 0 }), false);
  }

  override init(): void {
    this.addE(EId.On_Task_Change, this.redraw);
    this.addE(EId.On_RoleAttr_Change, this.showGoal);
    this.changeTab(0);
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this.category = WantM.I.gTypes()[tab] ?? '';
    this.redraw();
    this.list.scrollTo(0, 0);
  }

  renderWay(item: Node, index: number): void {
    item.need('', WntItm).sData(this.ways[index]);
  }

  claim(): void {
    if (this.goal?.State === TaskState.Done) WantM.I.claim(this.goal);
    else MsgToast.Show('目标尚未达成');
  }

  private redraw(): void {
    this.ways = WantM.I.gList(this.category);
    this.list.numItems = this.ways.length;
    this.showGoal();
  }

  /** A goal whose prize waits, else the next one, else the last. */
  private showGoal(): void {
    const goals = WantM.I.gTask();
    const inState = (state: TaskState) => goals.find(({ State }) => State === state);
    const goal = inState(TaskState.Done) ?? inState(TaskState.Running) ?? goals.at(-1);
    this.power.string = ConvertNum(RoleM.I.d.FightValue);
    if (goal && goal.Id !== this.goal?.Id) ViewBlock.ShowItems(this.prizes, goal.Prize);
    this.goal = goal;
    if (!goal) return;
    this.goalName.string = goal.Note;
    this.condition.string = goal.GetCondition;
    this.bar.progress = Math.min(1, goal.Count / goal.TargetCount);
    this.barText.string = `${ConvertNum(goal.Count)}/${ConvertNum(goal.TargetCount)}`;
    this.btnClaim.active = goal.State === TaskState.Done;
    this.btnWait.active = goal.State === TaskState.Running;
    this.allDone.active = goal.State === TaskState.Claimed;
  }
}
