import { DialogView } from './DialogView';
import type { WinFMi } from './WinFMi';

/** Base of the view of a middle window. */
export class WinMi extends DialogView {
  static override readonly sealedAgainstLinks = true;

  /** Hides the frame's cancel button. */
  hideOnCanel = true;
  relY = 0;
  /** There from `onShow` on. */
  WFM!: WinFMi;

  protected readonly defaultSize = { width: 640, height: 840 };

  /** Runs once the view stands in its frame, with the extra arguments of the opening call. */
  onShow(_args: unknown[]): void {}

  onClose(): void {}

  /** The cancel button or the veil. */
  onCancel(): void {}

  setTitle(text: string): void {
    this.WFM.setTitle(text);
  }

  protected get ownFrame(): WinFMi | undefined {
    return this.WFM;
  }
}
