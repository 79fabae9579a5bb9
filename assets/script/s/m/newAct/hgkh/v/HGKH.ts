import type { Label, Node, ProgressBar } from '#engine';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { ActComM } from '#s/com/actCom/ActComM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { ActTaskList } from '#s/m/newAct/com/v/ActTaskList';
import { filledAt } from '#s/m/newAct/rdbp/v/VoteSteps';
import { RushN } from '#s/m/xinFCB/RushN';
import { HGKHPro } from './HGKHPro';

/** The carnival of those who have come back: its tasks earn points, and the points earn rewards. */
export class HGKH extends BaseActivity {
  bar!: ProgressBar;
  scoreTxt!: Label;
  points!: Node;
  point!: Node;
  tasks!: ActTaskList;

  private score = 0;
  private claimed: readonly number[] = [];

  override onLoad(): void {
    this.addE(EId.On_ActReachInfo, ({ ActId, Score, RewardId }) => this.take(ActId, Score, RewardId));
    this.addE(EId.On_S2CActScore, ({ ActId, ActScore }) => this.take(ActId, ActScore));
    const claim = EId.On_S2CReceiveActReachReward;
    this.addE(claim, ({ ActId, RewardId }) => this.take(ActId, this.score, RewardId));
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.tasks.show(actId);
    this.draw();
    RushN.I.CActReachInfo(actId);
  }

  private take(actId: number, score: number, claimed = this.claimed): void {
    if (actId !== this.actId) return;
    this.score = score;
    this.claimed = claimed;
    this.draw();
  }

  private draw(): void {
    const rewards = ActComM.I.getDBReward(this.actId, this.claimed, this.score);
    rewards.sort((a, b) => Number(a.target) - Number(b.target));
    const places = [0, ...rewards.map((_, at) => (at + 1) / rewards.length)];
    const scores = rewards.map(({ target }) => Number(target));
    this.scoreTxt.string = String(this.score);
    this.bar.progress = filledAt(this.score, scores, places);
    showCopies(this.points, this.point, rewards, (node, reward, at) => {
      node.name = `point${at}`;
      node.x = (places[at + 1] - 0.5) * this.points.width;
      node.need('', HGKHPro).setData(reward);
    });
  }
}
