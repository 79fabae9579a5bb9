import { isTeamUp } from '#m/battle/seats';
import { readAttrLists } from '#m/mgr/RoleMD';
import type { FightUnit } from '#types/proto';

/** One unit of a fight, as the steps played so far have left it. */
export class Fighter {
  readonly position: number;
  readonly isUp: boolean;
  readonly maxHp: number;
  hp: number;
  isDead = false;
  /** It does not die at 0, but waits for its soul to return. */
  reviveState = false;
  /** Its next act is against its own side. */
  charm = false;
  starShield = 0;
  starShieldMax = 0;
  /** The shields that are on, by their odd number. */
  readonly shields = new Set<number>();

  constructor(readonly record: FightUnit) {
    this.position = record.P;
    this.isUp = isTeamUp(record.P);
    // Only the boss's seat needs the fields of its own.
    const { Hp = 0, NowHp = 0 } = readAttrLists(record);
    this.maxHp = Math.max(1, record.MH || record.H || Hp);
    this.hp = Math.min(this.maxHp, record.H || NowHp || this.maxHp);
  }

  changeHp(amount: number): void {
    this.hp = Math.min(this.maxHp, Math.max(0, this.hp + amount));
    if (amount > 0) this.reviveState = false;
  }
}
