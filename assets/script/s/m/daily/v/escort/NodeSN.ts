import type { Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { ESCORT_SECONDS } from '../../ids';
import { ShenVM } from '../../ShenVM';
import { showBlessing, showGoddess } from './looks';

/** A goddess in a dialog, with her blessing and the time that her escort has left. */
export class NodeSN extends CmpBse {
  Anim!: Node;
  Name!: RichText;
  clock!: Node;
  Time!: TimeDw;
  QiFu!: Sprite;

  setD(goddess: number, blessing = 0, startTime = 0): void {
    showGoddess(this.Anim, goddess);
    showBlessing(this.QiFu, blessing);
    this.Name.string = ShenVM.I.coloredName(goddess);
    this.clock.active = startTime > 0;
    if (startTime) this.Time.stTime(Now(), startTime + ESCORT_SECONDS);
  }
}
