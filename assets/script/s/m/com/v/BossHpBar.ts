import { clamp, Label, type Node, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';

/** A boss's health and shield, and one timed call for the end of a shield. */
export class BossHpBar extends CmpBse {
  /** The health bar, then the shield bar. */
  SNode: Node[] = [];

  maxHp = 0;
  hp = 0;
  maxShieldVal = 0;
  shieldVal = 0;

  private _timeCallBack: (() => void) | null = null;
  private timeJumpStamp = 0;

  setMaxHp(value: number): void {
    this.maxHp = value;
  }

  setHp(value: number): void {
    this.hp = value;
    draw(this.SNode[0], 'LabelHp', value, this.maxHp);
  }

  setMaxShield(value: number): void {
    this.maxShieldVal = value;
  }

  setShield(value: number): void {
    this.shieldVal = value;
    draw(this.SNode[1], 'LabelDef', value, this.maxShieldVal);
  }

  showHpBar(shown: boolean): void {
    this.SNode[0].active = shown;
  }

  showShieldBar(shown: boolean): void {
    this.SNode[1].active = shown;
  }

  setSchedule(callback: () => void, serverSeconds: number): void {
    this._timeCallBack = callback;
    this.timeJumpStamp = serverSeconds;
  }

  clearSchedule(): void {
    this._timeCallBack = null;
    this.timeJumpStamp = 0;
  }

  override uptPerS(): void {
    const due = this._timeCallBack;
    if (!due || Now() < this.timeJumpStamp) return;
    // First, because the callback may set the next one.
    this.clearSchedule();
    due();
  }
}

function draw(bar: Node, labelName: string, value: number, most: number): void {
  const percent = most > 0 ? clamp((100 * value) / most, 0, 100) : 0;
  bar.need('', ProgressBar).progress = percent / 100;
  bar.need(labelName, Label).string = `${Math.floor(percent)}%`;
}
