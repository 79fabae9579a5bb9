import { Component, clamp, type Label, type Node, type ProgressBar } from '#engine';
import { steadyMs } from '#m/uts/steadyClock';
import { BarText, percentOf, shareOf } from './PrgBase';

/** A progress bar that rises smoothly to each new value, and drops at once. */
export class PrgPro extends Component {
  ChT: Label | null = null;
  ProCom: ProgressBar | null = null;
  /** The fill, anchored at its left end. */
  Bar: Node | null = null;
  track: Node | null = null;
  totalWidth = 582;
  barXOffset = 0;
  /** True draws every value at once: for the first drawing of a page. */
  RightNow = true;
  /** How long a rise takes, in milliseconds. */
  updateTime1 = 100;

  totalValue = 0;
  targetValue = 0;
  lastTargetValue = 0;
  /** The value that is drawn. */
  updateValue = 0;
  endTime = 0;
  numShowType: BarText = BarText.Share;

  override onLoad(): void {
    if (this.Bar) this.Bar.x = this.barXOffset - this.totalWidth / 2;
  }

  setNewData(value: number, total: number, showType: BarText = BarText.Share): void {
    this.unscheduleAllCallbacks();
    const atOnce = this.RightNow || this.totalValue === 0;
    this.lastTargetValue = this.targetValue >= total ? 0 : this.targetValue;
    this.targetValue = Math.min(value, total);
    this.totalValue = total;
    this.numShowType = showType;
    this.endTime = steadyMs() + this.updateTime1;
    this.draw(atOnce ? this.targetValue : Math.min(this.updateValue, this.targetValue));
  }

  /** For a new level: holds the bar where it is for `delay` seconds. Without a delay, `fullValue` may stand in. */
  setFullDelayReal(value: number, total: number, delay: number, useFullValue = false, fullValue = 0): void {
    if (!delay) {
      this.setNewData(useFullValue ? fullValue : value, total);
      return;
    }
    this.setNewData(this.targetValue, this.totalValue);
    this.draw(this.targetValue);
    this.scheduleOnce(() => this.setNewData(value, total), delay);
  }

  setProgressWidth(width: number): void {
    if (!width) return;
    this.totalWidth = this.node.width = width;
    if (this.track) this.track.width = width / this.track.scaleX;
    if (!this.Bar) return;
    this.Bar.x = -width / 2;
    if (this.ProCom) this.ProCom.totalLength = width / this.Bar.scaleX;
  }

  override update(): void {
    const { targetValue, lastTargetValue, updateValue } = this;
    if (updateValue === targetValue) return;
    const left = Math.max(0, this.endTime - steadyMs()) / this.updateTime1;
    this.draw(clamp(targetValue - left * (targetValue - lastTargetValue), 0, targetValue));
  }

  private draw(value: number): void {
    const { totalValue, numShowType, ChT } = this;
    this.updateValue = value;
    if (this.ProCom) this.ProCom.progress = shareOf(value, totalValue);
    if (!ChT) return;
    ChT.node.active = numShowType !== BarText.None;
    if (numShowType === BarText.Share || numShowType === BarText.Uncapped) {
      ChT.string = `${Math.round(value)}/${totalValue}`;
    } else {
      ChT.string = numShowType === BarText.Percent ? percentOf(value, totalValue) : '';
    }
  }
}
