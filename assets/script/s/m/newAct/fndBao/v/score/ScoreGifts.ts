import type { Label, Node, ProgressBar } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { ActComM } from '#s/com/actCom/ActComM';

/** The score of a hunt on the way to its next reward, and the chest that opens the list of them. */
export class ScoreGifts extends CmpBse {
  bar!: ProgressBar;
  figures!: Label;
  dot!: Node;
  glow!: Node;

  /** The title of the list, and what it calls the score. */
  title = '积分奖励';
  scoreName = '积分';

  private actId = 0;
  private score = 0;
  private claimed: readonly number[] = [];

  override onLoad(): void {
    this.addE(EId.On_S2CReceiveActReachReward, this.onClaimed);
  }

  show(actId: number, score: number, claimed: readonly number[] = this.claimed): void {
    this.actId = actId;
    this.score = score;
    this.claimed = claimed;
    const rewards = ActComM.I.getDBReward(actId, claimed, score);
    const targets = rewards.map(({ target }) => Number(target));
    const next = Math.min(...targets.filter((target) => target > score));
    const goal = Number.isFinite(next) ? next : Math.max(0, ...targets);
    this.bar.progress = goal && Math.min(1, score / goal);
    this.figures.string = `${score}/${goal}`;
    this.dot.active = this.glow.active = rewards.some(({ reddot }) => reddot);
  }

  open(): void {
    Views.ActJFJL.Show(this.title, this.actId, this.score, this.claimed, this.scoreName);
  }

  private onClaimed({ ActId, RewardId }: { ActId: number; RewardId: readonly number[] }): void {
    if (ActId === this.actId) this.show(ActId, this.score, RewardId);
  }
}
