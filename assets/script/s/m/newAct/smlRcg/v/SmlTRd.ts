import type { Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { inGreen } from '#m/uts/tints';
import { CLAIMABLE_FIRST } from '#s/com/actCom/records';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { TaskState } from '#s/m/task/TaskType';
import { RechargeAct } from '../kinds';
import { SmlRcgM } from '../SmlRcgM';
import { SmlRcgN } from '../SmlRcgN';

/** The rewards of the wealth points. */
export class SmlTRd extends WinSm<WinFS1> {
  static Show(): void {
    const prefabName = 'p/m/newAct/smlRcg/SmlTRd';
    UIMgr.I.showWinFSmall1<SmlTRd>({ prefabName, title: '财富值奖励', size: { width: 650, height: 792 } });
  }

  ListV!: List;

  private data: Row<'Cfg_ActReTurntabRewad_Data'>[] = [];

  override onLoad(): void {
    this.addE(EId.On_S2CGetActRechargeTurntabInfo, this.build);
  }

  override onShow(): void {
    this.build();
  }

  renderRow(item: Node, index: number): void {
    const row = this.data[index];
    item.name = `reward${row.Id}`;
    const state = SmlRcgM.I.stateOf(row);
    item.need('', ActTaskItem).setData({
      title: `<color=#8d4a2c>财富值达到${inGreen('{0}')}可领取</c>`,
      param1: row.MoneyPoint,
      itemList: row.Prize,
      state,
      reddot: state === TaskState.Done,
      target: row.MoneyPoint,
      curr: SmlRcgM.I.ActRecTurInfo?.MoneyPoint ?? 0,
      rewardCall: () => SmlRcgN.I.C2SARTR({ ActId: RechargeAct.turntable, Id: row.Id }),
    });
  }

  private build(): void {
    const place = (row: SmlTRd['data'][number]) => CLAIMABLE_FIRST.indexOf(SmlRcgM.I.stateOf(row));
    this.data = SmlRcgM.I.wealthRewards.sort((a, b) => place(a) - place(b));
    this.ListV.numItems = this.data.length;
  }
}
