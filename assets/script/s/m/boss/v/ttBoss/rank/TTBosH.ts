import type { Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showHead } from '../../field/showHead';
import { TTBosR } from './TTBosR';

/** A boss's head above the sky tower's ranking. */
export class TTBosH extends CmpBse {
  head!: Sprite;
  mark!: Node;

  bossId = 0;

  setDt(bossId: number, monsterId: number): void {
    this.bossId = bossId;
    showHead(this.head, monsterId);
  }

  select(): void {
    this.mark.active = true;
  }

  unSelect(): void {
    this.mark.active = false;
  }

  tapped(): void {
    if (this.bossId && !this.mark.active) TTBosR.I?.mstSlt(this.bossId);
  }
}
