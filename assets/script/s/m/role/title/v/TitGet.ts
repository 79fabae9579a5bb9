/*
 * Shows a new title on the tips layer and closes itself when the countdown ends. Show loads the
 * prefab, and announce then fills it and starts the clock.
 */
import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { TitleIcon } from '#s/uts/TitleIcon';

const SECONDS = 5;

/** Announces a new title, and goes by itself. */
export class TitGet extends CmpBse {
  static Show(titleId: number): void {
    UIMgr.I.showPrefab('p/m/title/TitGet', GmMgr.I.tipsUI, (node) => node.need('', TitGet).announce(titleId));
  }

  picture!: Node;
  countdown!: TimeDw;

  /**
   * The countdown gets a moment, not a length: with Now() at 1000 it runs to 1005.
   */
  private announce(titleId: number): void {
    TitleIcon.setTitle(titleId, this.picture);
    this.countdown.runTo(Now() + SECONDS, () => this.colse());
  }
}
