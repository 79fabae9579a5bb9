import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { inGreen } from '#m/uts/tints';
import { type ActTaskItemData, CLAIMABLE_FIRST } from '#s/com/actCom/records';
import { groupItems } from '#s/m/activy/rankPrizes';
import { TaskState } from '#s/m/task/TaskType';
import type { S2CGetWorshipPlayerData } from '#types/proto';
import type { WorshipDraw } from '../ids';

export type WorshipReward = ActTaskItemData<{ actId: number; id: number }>;

const SCORE_TITLE = `<color=#8d4a2c>积分达到${inGreen('{0}')}可领取</c>`;

/** The player's worship, and what the tables say of its figure. */
export class BJYSM extends ModBse {
  static get I(): BJYSM {
    return single(BJYSM);
  }

  /** The player has made an offering whose thanks the figure has yet to show. */
  isShowAni = false;

  private readonly worships = new Map<number, S2CGetWorshipPlayerData>();

  setWorshipData(data: S2CGetWorshipPlayerData): void {
    this.worships.set(data.ActId, data);
  }

  getWorshipData(actId: number): S2CGetWorshipPlayerData | undefined {
    return this.worships.get(actId);
  }

  setClaimed(actId: number, rewardIds: number[]): void {
    const data = this.worships.get(actId);
    if (data) data.RewardId = rewardIds;
  }

  getWorshipCfg(actId: number): readonly Row<'Cfg_Worship_Figure'>[] {
    return Config.I.Cfg_Worship_Figure[actId] ?? [];
  }

  /** The score of the next reward, or of the last. */
  getActMaxScore(worshipId: number, score: number): number {
    const scores = (Config.I.Cfg_Worship_Score[worshipId] ?? []).map((row) => row.Score);
    const next = Math.min(...scores.filter((other) => other > score));
    return Number.isFinite(next) ? next : Math.max(0, ...scores);
  }

  /** The last step repeats. */
  getStepCfgByScore(worshipId: number, step: number): Row<'Cfg_Worship_Step'> | undefined {
    const steps = Config.I.Cfg_Worship_Step[worshipId] ?? {};
    return steps[Math.min(step, Object.keys(steps).length)];
  }

  getStepReward(actId: number, { Reward2, GroupPrize2 }: Row<'Cfg_Worship_Step'>): string {
    return Reward2 || groupItems(actId, GroupPrize2);
  }

  getScoreTaskData(actId: number, worshipId: number, claimed: readonly number[], score: number): WorshipReward[] {
    const rewards = (Config.I.Cfg_Worship_Score[worshipId] ?? []).map(({ RewardId, Score, Items }): WorshipReward => {
      const reached = score >= Score ? TaskState.Done : TaskState.Running;
      const state = claimed.includes(RewardId) ? TaskState.Claimed : reached;
      return {
        title: SCORE_TITLE,
        param1: Score,
        itemList: Items,
        target: Score,
        curr: score,
        state,
        reddot: state === TaskState.Done,
        rewardCallParam: { actId, id: RewardId },
      };
    });
    return CLAIMABLE_FIRST.flatMap((state) => rewards.filter((reward) => reward.state === state));
  }

  getDrawCfg(actId: number, kind: WorshipDraw): Row<'Cfg_Worship_Draw'>[] {
    return (Config.I.Cfg_Worship_Draw[actId] ?? []).filter(({ Kind }) => Kind === kind);
  }
}
