import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import type { S2CRecvStepReward } from '#types/proto';
import { BJYSM, type WorshipReward } from './BJYSM';
import { BJYSN } from './BJYSN';

type Args = [actId: number, worshipId: number, currValue: number, hadGetIdArr: readonly number[]];

/** The rewards for the score of a worship. */
export class BJScore extends WinSm<WinFS1> {
  static Show(...args: Args): void {
    UIMgr.I.showWinFSmall1<BJScore>({ prefabName: 'p/m/newAct/bjys/BJScore', title: '积分奖励' }, ...args);
  }

  list!: List;

  private args: Args | null = null;
  private rows: WorshipReward[] = [];

  override onShow(args: Args): void {
    this.addE(EId.On_S2CRecvStepReward, this.onClaimed);
    this.fill(args);
  }

  renderRow(item: Node, index: number): void {
    const rewardCall = ({ actId, id }: { actId: number; id: number }) => BJYSN.I.c_getStepRwd(actId, id);
    item.need('', ActTaskItem).setData({ ...this.rows[index], rewardCall: rewardCall as (param: unknown) => void });
  }

  private fill(args: Args): void {
    this.args = args;
    const [actId, worshipId, value, claimed] = args;
    this.rows = BJYSM.I.getScoreTaskData(actId, worshipId, claimed, value);
    this.list.numItems = this.rows.length;
  }

  private onClaimed({ ActId, RewardId }: S2CRecvStepReward): void {
    const [actId, worshipId, value] = this.args ?? [];
    if (actId && worshipId && ActId === actId) this.fill([actId, worshipId, value ?? 0, RewardId]);
  }
}
