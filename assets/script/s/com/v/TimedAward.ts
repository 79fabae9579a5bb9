import { clamp, type Label, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { steadyMs } from '#m/uts/steadyClock';

/** Base of the popups that present something just obtained and close by themselves. The subclass fills the stage. */
export class TimedAward extends CmpBse {
  /** Its origin is where the feet belong. */
  nAni!: Node;
  iQua!: Sprite;
  tName!: Label;
  tTips!: Label;

  /** Seconds. */
  remainTime = 3;

  protected closeHint = '点击空白区域关闭';
  private endTime = 0;

  override onLoad(): void {
    this.endTime = steadyMs() + 1000 * this.remainTime;
    this.update();
  }

  override update(): void {
    const left = (this.endTime - steadyMs()) / 1000;
    if (left <= 0) this.colse();
    else this.tTips.string = `${this.closeHint}(${this.secondsShown(left)}s)`;
  }

  /** The fraction is dropped, but the count neither begins with the whole time nor ends on 0. */
  protected secondsShown(left: number): number {
    return clamp(Math.floor(left), 1, this.remainTime - 1);
  }
}
