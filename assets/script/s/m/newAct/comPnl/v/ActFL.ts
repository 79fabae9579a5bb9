import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { ActComM } from '#s/com/actCom/ActComM';
import { reachedIn } from '#s/com/actCom/taskRow';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { RedDot } from '#s/m/redDot/RedDot';
import { RushN } from '#s/m/xinFCB/RushN';

/** The page of an activity that is a list of tasks, with what they count and, if it has any, its score rewards. */
export class ActFL extends TaskPage {
  botValTit!: Label;
  botVal!: Label;
  scoreBtn!: Node;

  private reach = { Score: 0, RewardId: [] as number[] };

  override onLoad(): void {
    super.onLoad();
    this.m_scroll.onDrawn = () => this.drawValue();
    E.I.addE(EId.On_ActReachInfo, this.takeReach, this);
    E.I.addE(EId.On_S2CReceiveActReachReward, this.takeReach, this);
    E.I.addE(EId.On_S2CActScore, ({ ActId, ActScore }) => this.takeReach({ ActId, Score: ActScore }), this);
  }

  override Show(actId: number): void {
    super.Show(actId);
    const caption = ActComM.I.gActTabPageCfg(actId)?.Desc1 ?? '';
    this.botValTit.string = caption;
    if (this.botVal.node.parent) this.botVal.node.parent.active = caption !== '';
    this.scoreBtn.active = ActComM.I.getCfg(actId).length > 0;
    if (this.scoreBtn.active) RushN.I.CActReachInfo(actId);
    this.drawValue();
  }

  showScoreRewards(): void {
    Views.ActJFJL.Show('积分奖励', this.actId, this.reach.Score, this.reach.RewardId);
  }

  private takeReach({ ActId, ...news }: { ActId: number; Score?: number; RewardId?: number[] }): void {
    if (ActId !== this.actId) return;
    const { Score, RewardId } = Object.assign(this.reach, news);
    RedDot.add1(
      this.scoreBtn,
      null,
      ActComM.I.getDBReward(ActId, RewardId, Score).some(({ reddot }) => reddot),
    );
  }

  private drawValue(): void {
    this.botVal.string = ConvertNum(reachedIn(this.m_scroll.tasks));
  }
}
