import { clamp, type Label, type Node, type ProgressBar } from '#engine';
import { MapMove } from '#m/map/MapMove';
import { CmpBse } from '#m/ui/CmpBse';

/** What the two bars of collecting share: a title, a bar that fills in a set time, and the own role's digging. */
export abstract class TimedBar extends CmpBse {
  MProgress!: ProgressBar;
  MLab!: Label;
  /** The titles, of which one at most shows. */
  SLab: Node[] = [];
  /** 1 while the timer runs. */
  proState = 0;

  private _curLab = 0;
  private _totalTime = 0;
  private onFull: (() => void) | null = null;
  private isDigging = false;

  override update(dt: number): void {
    const { onFull } = this;
    if (!onFull) return;
    this._curLab += dt;
    this.proState = 1;
    if (this._curLab <= this._totalTime) {
      this.draw(this._curLab, this._totalTime);
      return;
    }
    this.draw(1, 1);
    // First, because the callback may begin the next dig.
    this.stop();
    onFull();
  }

  override onDestroy(): void {
    this.stop();
  }

  protected begin(titleIndex: number, digId?: number | null): void {
    this.stop();
    for (const [index, title] of this.SLab.entries()) title.active = index === titleIndex;
    this.node.active = true;
    this.draw(0, 1);
    this.isDigging = Boolean(digId);
    if (digId) MapMove.I.meRole?.marks.TreaS(digId);
  }

  protected runFor(seconds: number, onFull: () => void): void {
    this._curLab = 0;
    this._totalTime = seconds;
    this.onFull = onFull;
  }

  protected stop(): void {
    this.onFull = null;
    this.proState = 0;
    if (this.isDigging) MapMove.I.meRole?.marks.HTreaS();
    this.isDigging = false;
  }

  protected draw(passed: number, whole: number): void {
    const percent = whole > 0 ? clamp((100 * passed) / whole, 0, 100) : 0;
    this.MProgress.progress = percent / 100;
    this.MLab.string = `${Math.ceil(percent)}%`;
  }
}
