import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { ChargeFn } from '#s/m/exChag/ids';
import { ActKHType, SYActM } from '../SYActM';
import { SYActN } from '../SYActN';

/** The rewards for what was recharged in the season. */
export class SYPnTR extends CmpBse {
  list!: List;

  override onLoad(): void {
    this.addE(EId.On_SYAct_Update, this.refresh);
    this.refresh();
  }

  renderRow(item: Node, index: number): void {
    const { taskid, targetCount, currentCount, state, prize } = SYActM.I.allList[index];
    const name = Config.I.Cfg_SY_ActTask[SYActM.I.getActIdByType(ActKHType.Recharge) ?? 0]?.[taskid]?.Name;
    item.need('', ActTaskItem).setData({
      title: name || '本赛季累计充值{0}元',
      param1: targetCount,
      itemList: prize,
      state,
      taskId: taskid,
      target: targetCount,
      curr: currentCount,
      funcId: ChargeFn.recharge,
      goName: '充值',
      reddot: state === 1,
      rewardCall: () => SYActN.I.c_C2JSZGetActTaskPrize(taskid),
    });
  }

  private refresh(): void {
    SYActM.I.sPnTRInfo();
    this.list.numItems = SYActM.I.allList.length;
  }
}
