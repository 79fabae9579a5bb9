import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { TaskState } from '#s/m/task/TaskType';
import { PassTaskState, PassTaskType, SYActCfg } from '../../SYActCfg';
import { SYActM } from '../../SYActM';
import { SYActN } from '../../SYActN';

/** The welfare for all: tasks of the pass that bring goods, to whoever has bought it and to whoever has not. */
export class SYTrQm extends WinSm<WinFS1> {
  static Show(): void {
    const prefabName = 'p/m/newAct/shenYu/main/SYTrQm';
    UIMgr.I.showWinFSmall1<SYTrQm>({ prefabName, size: { width: 650, height: 590 }, title: '全民福利' });
  }

  list!: List;

  private readonly rows = SYActCfg.passTasks(PassTaskType.Qmfl);

  override onShow(): void {
    const refresh = () => {
      this.list.numItems = this.rows.length;
    };
    this.addEach([EId.On_SYAct_Pass_UpdateTask, EId.On_SYAct_Pass_UpdateOneTask], refresh);
    refresh();
  }

  renderTask(item: Node, index: number): void {
    const { Id, Name, Prize, TargetCount, ClientFuncId, Exp } = this.rows[index];
    const { I = 0, S = 0 } = SYActM.I.getPassTaskStateByTaskId(Id) ?? {};
    const isDone = I >= TargetCount;
    item.need('', ActTaskItem).setData({
      title: Name,
      itemList: Prize,
      target: TargetCount,
      curr: I,
      funcId: ClientFuncId,
      tipTxt: `战令经验+${Exp}`,
      state: S === PassTaskState.Ywc ? TaskState.Claimed : isDone ? TaskState.Done : TaskState.Running,
      reddot: isDone,
      rewardCall: () => SYActN.I.c_C2JSZGetPassTaskPrize(Id),
    });
  }
}
