import { Label, type Node } from '#engine';
import { RisingText } from './RisingText';
import { StrFlyPool } from './StrFlyPool';

const RISE = 90;

/** One text of `StrToast`. */
export class StrToast1 extends RisingText {
  readonly upTime = 400;
  readonly disappearTime = 600;
  readonly startY = 0;

  setInfo(text: string, parent: Node): void {
    this.node.need('rt_info', Label).string = text;
    this.launch(parent, RISE);
  }

  setAimY(height: number): void {
    this.aimY = height;
  }

  protected get pool(): StrFlyPool {
    return StrFlyPool.I;
  }
}
