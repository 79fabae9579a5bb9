import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CBattlefieldReport } from '#types/proto';

const FAILURE_HINTS: Record<number, string | undefined> = {
  1: '回合数已用尽，未能击败对手',
  2: '回合数已用尽，剩余生命少于对手',
  21: '回合数已用尽，造成的伤害少于对手',
};

/** The model of fight results: remembers the last fight and words how it ended. */
export class BatM extends ModBse {
  static get I(): BatM {
    return single(BatM);
  }

  _fightData: S2CBattlefieldReport | null = null;

  override init(): void {
    this.addE(EId.On_FIGHT_STAR, this.remember);
  }

  /** Empty for an ordinary end. */
  getFalDesc(overRoundType: number): string {
    return FAILURE_HINTS[overRoundType] ?? '';
  }

  private remember(fight: S2CBattlefieldReport): void {
    this._fightData = fight;
  }
}
