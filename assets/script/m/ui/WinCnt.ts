import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';

/** Counts the open windows, so that the lobby and the map can rest while they are covered. */
export class WinCnt {
  static get I(): WinCnt {
    return single(WinCnt);
  }

  /** Counted windows of any kind. */
  WindowNum = 0;
  /** Big windows and full-screen panels. */
  openNum = 0;

  WindowNumPlus(): void {
    if (++this.WindowNum === 1) E.I.onE(EId.On_windowNumChange, true);
  }

  WindowNumLess(): void {
    this.WindowNum = Math.max(0, this.WindowNum - 1);
    if (this.WindowNum === 0) E.I.onE(EId.On_windowNumChange, false);
  }

  openNumPlus(): void {
    E.I.onE(EId.On_windowBigOpenNumChange, ++this.openNum);
    this.WindowNumPlus();
  }

  openNumLess(): void {
    E.I.onE(EId.On_windowBigOpenNumChange, --this.openNum);
    this.WindowNumLess();
  }
}
