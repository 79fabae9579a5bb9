import { AutoResolution } from '#m/com/AutoResolution';
import { ScreenFit } from './ScreenFit';

/** The width of the six buttons in "New Layout", which have five gaps between them. */
const BUTTONS_WIDTH = 648;
const GAPS = 5;

/** Stretches or scales its node with the root size. */
export class autoDraw extends ScreenFit {
  static override readonly settings: readonly string[] = ['ctrlScale', 'changeLayoutSpaceX'];

  /** Changes the scale instead of the size. */
  ctrlScale = false;
  changeLayoutSpaceX = false;
  /** Width, height and scales as first seen. */
  RX?: number;
  RY?: number;
  RSX?: number;
  RSY?: number;

  setPosition(): void {
    const { node } = this;
    this.RX ??= node.width;
    this.RY ??= node.height;
    this.RSX ??= node.scaleX;
    this.RSY ??= node.scaleY;
    const [across, up] = this.factors();
    if (across && this.ctrlScale) node.scaleX = this.RSX * across;
    else if (across) node.width = this.RX * across;
    if (up && this.ctrlScale) node.scaleY = this.RSY * up;
    else if (up) node.height = this.RY * up;

    const row = this.changeLayoutSpaceX ? node.getChildByName('New Layout')?.$Layout : null;
    if (row) row.spacingX = (node.width - BUTTONS_WIDTH) / GAPS;
  }

  /** An axis without a factor is left alone. */
  private factors(): (number | undefined)[] {
    const x = AutoResolution.rootWidth / this.designX;
    const y = AutoResolution.rootHeight / this.designY;
    const cover = Math.max(x, y);
    const byAlign: Record<number, (number | undefined)[]> = {
      46: [x, undefined],
      28: [undefined, y],
      456: [x, x],
      258: [y, y],
      555: [cover, cover],
      999: [x, y],
    };
    return byAlign[this.align] ?? [];
  }
}
