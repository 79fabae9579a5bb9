import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { groupItems } from '#s/m/activy/rankPrizes';
import { isPayable } from '#s/m/newAct/bjys/v/BJCostItem';

/** The steps of the anniversary cake. */
export class ZNDGM extends ModBse {
  static get I(): ZNDGM {
    return single(ZNDGM);
  }

  getFullScore(actId: number): number {
    return this.stepsOf(actId).at(-1)?.Score ?? 0;
  }

  /** The progress inside the current step. */
  getProVal(actId: number, score: number): { min: number; max: number } {
    const scores = this.stepsOf(actId).map(({ Score }) => Score);
    const full = scores.pop() ?? 0;
    const last = scores.filter((other) => other <= score).at(-1) ?? 0;
    const next = scores.find((other) => other > score) ?? full;
    return { min: score - last, max: next - last };
  }

  /** How many rewards are reached and not yet claimed. */
  getRwdNum(actId: number, score: number, claimed: readonly number[] = []): number {
    return this.stepsOf(actId).filter(({ Id, Score }) => Score <= score && !claimed.includes(Id)).length;
  }

  /** The items of the next step, or of the last. */
  getRwd(actId: number, score: number): string {
    const steps = this.stepsOf(actId);
    const step = steps.find(({ Score }) => Score > score) ?? steps.at(-1);
    if (!step) return '';
    return step.GroupPrize ? groupItems(actId, step.GroupPrize) : step.Items;
  }

  /** Whether one of the cake's items can be used. */
  autoMk(actId: number): boolean {
    return (Config.I.Cfg_Worship_Cost[actId] ?? []).some(isPayable);
  }

  private stepsOf(actId: number): Row<'Cfg_ActReachReward'>[] {
    return (Config.I.Cfg_ActReachReward[actId] ?? [])
      .filter(({ Score }) => Score > 0)
      .sort((a, b) => a.Score - b.Score);
  }
}
