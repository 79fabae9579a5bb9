import { ButtonDialogView } from './ButtonDialogView';
import type { WinFS1 } from './WinFS1';
import type { WinFSm } from './WinFSm';

/** Base of the view of a small dialog. One that is opened with `showWinFSmall1` extends `WinSm<WinFS1>`. */
export class WinSm<Frame extends WinFSm | WinFS1 = WinFSm> extends ButtonDialogView<Frame> {
  static override readonly sealedAgainstLinks = true;

  /** Hides the return button of the second form. */
  hideOnCanel = true;
  /** False: the confirm button leaves the dialog open. */
  confClose: boolean | undefined = true;

  /** Runs once the view stands in its frame, with the extra arguments of the opening call. */
  onShow(_args: unknown[]): void {}

  setTit(text: string): void {
    this.WFS.setTit(text);
  }

  /** Brings the dialog in front of the others on its layer. */
  insetParentTop(): void {
    const { node } = this.WFS;
    node.setSiblingIndex(node.parent?.childrenCount ?? 0);
  }
}
