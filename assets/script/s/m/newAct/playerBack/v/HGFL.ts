import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import type { ActTaskItemData } from '#s/com/actCom/records';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { TaskState } from '#s/m/task/TaskType';
import { type BackRebate, ProtoId, type S2CGetBackRebatePlayerData } from '#types/proto';
import { PlayerBackN } from '../PlayerBackN';
import { HGFLIt } from './HGFLIt';

/** What the recharges of a returning player give back, each for a level too. */
export class HGFL extends BaseActivity {
  listCpt!: List;

  private listData: { data: ActTaskItemData; lv: number }[] = [];

  override onLoad(): void {
    E.I.hear(ProtoId.S2CGetBackRebatePlayerData_ID, this.onData, this);
  }

  override Show(actId: number): void {
    super.Show(actId);
    PlayerBackN.I.askRebates(actId);
  }

  renderRow(item: Node, index: number): void {
    const { data, lv } = this.listData[index];
    item.name = `rebate${data.taskId}`;
    item.need('', HGFLIt).setItemData(data, lv);
  }

  private onData({ Tag, ActId, Rebate, HadReceive, StartTime, EndTime }: S2CGetBackRebatePlayerData): void {
    if (Tag || ActId !== this.actId) return;
    this.head?.countTo(EndTime, '剩余时间', StartTime);
    this.listData = Rebate.map((rebate) => this.rowOf(rebate, HadReceive.includes(rebate.Id)));
    this.listCpt.numItems = this.listData.length;
  }

  private rowOf({ Id, Amount, Items }: BackRebate, isClaimed: boolean) {
    const { Recharge = Amount, Level: lv = 0 } = Config.I.Cfg_BackRebate[this.actId]?.[Id] ?? {};
    const paid = RoleM.I.d.Recharge;
    const isDue = paid >= Recharge && RoleM.I.getSLevel() >= lv;
    const open = isDue ? TaskState.Done : TaskState.Running;
    const data: ActTaskItemData = {
      taskId: Id,
      title: '',
      tipTxt: '累计充值',
      curr: paid,
      target: Amount,
      itemList: Items.map(({ ItemId, ItemNum }) => `${ItemId}:${ItemNum}`).join('|'),
      state: isClaimed ? TaskState.Claimed : open,
      reddot: isDue && !isClaimed,
      rewardCall: () => PlayerBackN.I.claimRebate(this.actId, Id),
    };
    return { data, lv };
  }
}
