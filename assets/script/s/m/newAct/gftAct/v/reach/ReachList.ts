import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ActComM, ReWardType, type ScoreReward } from '#s/com/actCom/ActComM';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { RushN } from '#s/m/xinFCB/RushN';

/** An activity's score rewards as a list inside its page, which asks for them. */
export class ReachList extends CmpBse {
  list!: List;

  private actId = 0;
  private title = '';
  private score = 0;
  private claimed: readonly number[] = [];
  private rows: ScoreReward[] = [];

  /** "{0}" is the score that a row asks for. */
  show(actId: number, title: string): void {
    this.actId = actId;
    this.title = title;
    this.addE(EId.On_ActReachInfo, this.take);
    this.addE(EId.On_S2CReceiveActReachReward, this.take);
  }

  take({ ActId, Score = this.score, RewardId }: { ActId: number; Score?: number; RewardId: readonly number[] }): void {
    if (ActId !== this.actId) return;
    this.score = Score;
    this.claimed = RewardId;
    this.rows = ActComM.I.getDBReward(ActId, this.claimed, Score, ReWardType.Ty_Self, this.title);
    this.list.numItems = this.rows.length;
  }

  renderRow(item: Node, index: number): void {
    const row = this.rows[index];
    const claim = () =>
      row.rewardCallParam && RushN.I.CSReCActReachR(this.actId, row.rewardCallParam.id, ReWardType.Ty_Self);
    item.name = `reach${row.target}`;
    item.need('', ActTaskItem).setData({ ...row, rechCall: claim });
  }
}
