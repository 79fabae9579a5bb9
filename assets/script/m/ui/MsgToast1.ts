import { type Node, RichText } from '#engine';
import { FlyPool } from './FlyPool';
import { RisingText } from './RisingText';

/** How far the newest toast rises. */
export const TOAST_RISE = 100;
const WIDEST_TEXT = 660;
const MARGIN = { x: 24, y: 8 };

/** One toast of `MsgToast`. */
export class MsgToast1 extends RisingText {
  readonly upTime = 300;
  readonly disappearTime = 1000;
  readonly startY = -190;

  setInfo(text: string, holder: Node): void {
    const label = this.node.need('rt_info', RichText);
    label.maxWidth = 0;
    label.string = text.replace(/<\/?[bu]>/g, '');
    // The plate hugs a short text; only a long one is broken into lines.
    if (label.node.width > WIDEST_TEXT) label.maxWidth = WIDEST_TEXT;
    this.node.setContentSize(label.node.width + 2 * MARGIN.x, label.node.height + 2 * MARGIN.y);
    this.launch(holder, TOAST_RISE);
  }

  setAimY(height: number): void {
    this.aimY = height;
    this.update();
  }

  /** The same for all, so that no toast overtakes an older one. */
  protected override get way(): number {
    return TOAST_RISE;
  }

  protected get pool(): FlyPool {
    return FlyPool.I;
  }
}
