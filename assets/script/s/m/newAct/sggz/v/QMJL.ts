import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { ActComM, ReWardType, type ScoreReward } from '#s/com/actCom/ActComM';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { RushN } from '#s/m/xinFCB/RushN';
import { DICE_RULES, RULES_OF } from '../ids';
import { SGGZN } from '../SGGZN';

const TITLE = '全民总积分达到{0}可领取';

/** The rewards for what the whole server has scored. */
export class QMJL extends WinSm<WinFS1> {
  static Show(actId: number): void {
    UIMgr.I.showWinFSmall1<QMJL>({ prefabName: 'p/m/newAct/sggz/QMJL', title: '全民总积分' }, actId);
  }

  list!: List;
  total!: Label;

  private actId = 0;
  private score = 0;
  private rows: ScoreReward[] = [];

  override onShow([actId]: [number]): void {
    this.actId = actId;
    this.addE(EId.On_PlayDiceGift, (gifts) => this.take(gifts.ActId, gifts.RewardId, gifts.Score));
    this.addE(EId.On_S2CReceiveActReachReward, ({ ActId, RewardId }) => this.take(ActId, RewardId));
    SGGZN.I.c_DiceGift(actId);
  }

  showRules(): void {
    Views.Resume.ShowId(RULES_OF[this.actId] ?? DICE_RULES);
  }

  renderRow(item: Node, index: number): void {
    const row = this.rows[index];
    const { actId, id, type } = row.rewardCallParam!;
    const rewardCall = () => RushN.I.CSReCActReachR(actId, id, type);
    item.need('', ActTaskItem).setData({ ...row, rewardCall });
  }

  private take(actId: number, claimed: readonly number[], score = this.score): void {
    if (actId !== this.actId) return;
    this.score = score;
    this.total.string = ConvertNum(score);
    this.rows = ActComM.I.getDBReward(actId, claimed, score, ReWardType.Ty_FullSev, TITLE);
    this.list.numItems = this.rows.length;
  }
}
