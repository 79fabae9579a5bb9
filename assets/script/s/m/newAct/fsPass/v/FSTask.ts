import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import type { WinBB } from '#s/com/v/WinBB';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import { TaskNet } from '#s/m/task/TaskNet';
import { PassTasks, UIACTTYPE } from '../kinds';
import { FSTkIt } from './FSTkIt';
import { FsPassM } from './FsPassM';
import { FsPassN } from './FsPassN';

/** The tab with the pass's tasks, and the day's box of experience. */
export class FSTask extends BaseActivity {
  list!: List;
  boxExp!: Label;
  box!: Node;
  boxTaken!: Node;

  private tasks: ReturnType<FsPassM['tasks']> = [];

  override onLoad(): void {
    this.addEach([EId.On_FsPassData, EId.On_Task_Change, EId.On_Count_Task], this.draw);
    this.addE(EId.On_DailyExpBag, () => MsgToast.Show(`经验+${this.exp}`));
  }

  override start(): void {
    if (!FsPassM.I.open(this.host as WinBB)) (this.host as WinBB).closeSelf();
  }

  override onDestroy(): void {
    const host = this.host as WinBB;
    if (host.actIdArray.includes(this.actId)) FsPassM.I.close(host);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.draw();
  }

  renderTask(item: Node, index: number): void {
    const { row, state, count } = this.tasks[index];
    item.need('', FSTkIt).setData({
      title: row.Name,
      exp: row.Exp,
      curr: count,
      target: row.TargetCount,
      state,
      funcId: row.ClientFuncId,
      desc: `${row.Type === PassTasks.daily ? '每日' : FsPassM.I.localShxf}任务`,
      rewardCall: () => TaskNet.I.C2SGetTaskPrize(row.Id, row.Type),
    });
  }

  openBox(): void {
    FsPassN.I.cGetExp(FsPassM.I.PanActId);
  }

  private get exp(): number {
    return Config.I.Cfg_ActPassCheck[FsPassM.I.PanActId]?.BoxExp ?? 0;
  }

  private draw(): void {
    const isTaken = FsPassM.I.passCheckData?.ExpBoxTaken ?? false;
    const { localType, seasonEnd } = FsPassM.I;
    if (localType === UIACTTYPE.FSL && seasonEnd) this.head?.countTo(seasonEnd, '本赛季剩余时间');
    this.tasks = FsPassM.I.tasks(PassTasks.daily, PassTasks.season);
    this.list.numItems = this.tasks.length;
    this.boxExp.string = `每日可领 ${this.exp} 经验`;
    this.box.active = !isTaken;
    this.boxTaken.active = isTaken;
    RedDot.add1(this.box, null, !isTaken);
  }
}
