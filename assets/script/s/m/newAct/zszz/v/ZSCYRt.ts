import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { gEnoughColor } from '#m/uts/colors';
import { ViewBlock } from '#s/uts/ViewBlock';
import { gPrizeByGroupId } from '../rules';
import { type RaceTask, RaceTaskState } from '../ScoreRace';
import { ZszzN } from '../ZszzN';

/** A reward for taking part in the score race. */
export class ZSCYRt extends CmpBse {
  rewdNode!: Node;
  btnGet!: Node;
  lab_desc!: Label;
  lab_jishu!: Label;
  spr_noGet!: Node;
  spr_geted!: Node;

  private rewardType = 0;

  upt({ ID, Prize, Desc, CurrCount, TargetCount, State }: RaceTask): void {
    this.rewardType = ID;
    this.lab_desc.string = Desc;
    this.lab_jishu.string = `(${Math.min(CurrCount, TargetCount)}/${TargetCount})`;
    this.lab_jishu.node.color = gEnoughColor(CurrCount >= TargetCount);
    this.spr_geted.active = State === RaceTaskState.claimed;
    this.btnGet.active = State === RaceTaskState.claimable;
    this.spr_noGet.active = State === RaceTaskState.open;
    ViewBlock.ShowItems(this.rewdNode, gPrizeByGroupId(Prize));
  }

  claim(): void {
    ZszzN.I.sendC2SZSScoreRaceReceiveReward(this.rewardType);
  }
}
