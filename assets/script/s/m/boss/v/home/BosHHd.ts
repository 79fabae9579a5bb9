/*
 * Shows a boss's head with the time until its return. `setD` stores that time and draws at once;
 * `uptPerS` compares it with the clock, so the head recovers its colour without another call.
 */
import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';

/** A boss's head, grey and counting down while the boss is dead. */
export class BosHHd extends CmpBse {
  SpriteHead!: Sprite;
  SpriteTimeBg!: Node;
  LabelTime!: Label;

  /**
   * The default 0 is never ahead of the clock, so it means a living boss.
   */
  private relivesAt = 0;

  setD(monsterId: number, relivesAt = 0): void {
    setSprite(this.SpriteHead, `i/m/pHdIcn/${Config.I.Cfg_Monster_Data[monsterId]?.AnimId}`);
    this.relivesAt = relivesAt;
    this.uptPerS();
  }

  override uptPerS(): void {
    this.SpriteTimeBg.active = this.SpriteHead.grey = this.relivesAt > Now();
    if (this.SpriteTimeBg.active) this.LabelTime.string = toDateFormat(this.relivesAt, 'H:i:s');
  }
}
