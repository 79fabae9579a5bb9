import type { RichText, Toggle } from '#engine';
import { AskingView, type Wording } from '#m/ui/AskingView';
import { UIMgr } from '#m/ui/UIMgr';
import type { ItemCount } from '#m/uts/itemTexts';
import { isUnasked, setUnasked } from '../unasked';

export interface TipRecord {
  /** Rich text. Its first "{1}" stands for the seconds left. */
  str: Wording;
  /** Seconds until it closes by itself. */
  time?: number;
  /** Hears the tick when the player confirms, or the countdown does it for him. */
  togCall?: ((ticked: boolean) => void) | null;
  /** Runs only when the countdown closes it. */
  closeCall?: (() => void) | null;
}

const NO_COUNTDOWN = -1;

/** A question with a "do not ask again" box, and perhaps a countdown. */
export class RcdTip extends AskingView {
  static Show(tip: TipRecord, onConfirm?: () => void, onCancel?: () => void): void {
    const buttons = { btnConfirm: { text: '确定', func: onConfirm }, btnCancel: { text: '取消', func: onCancel } };
    UIMgr.I.showWindowFrameSmall<RcdTip>({ prefabName: 'p/com/RcdTip', wording: tip.str, ...buttons }, tip);
  }

  /** Asks, unless the player once confirmed this `key` with the box ticked, for such a `price`. */
  static Ask(key: string, question: Wording, go: () => void, price?: ItemCount): void {
    if (isUnasked(key, price)) go();
    else RcdTip.Show({ str: question, togCall: (ticked) => setUnasked(key, ticked, price) }, go);
  }

  tog!: Toggle;
  tipTxt!: RichText;

  private tip: TipRecord | null = null;
  private tt = NO_COUNTDOWN;

  override onShow([tip]: [TipRecord]): void {
    this.tip = tip;
    this.tt = tip.time || NO_COUNTDOWN;
    this.ask();
    if (this.tt > 0) this.schedule(this.tick, 1);
  }

  override onAnswer(isConfirmed: boolean): void {
    if (isConfirmed) this.tip?.togCall?.(this.tog.isChecked);
  }

  protected write(text: string): void {
    this.tipTxt.string = text.replace('{1}', String(this.tt));
  }

  private tick(): void {
    if (this.tt > 0) {
      this.tt--;
      this.ask();
      return;
    }
    this.unscheduleAllCallbacks();
    this.onAnswer(true);
    this.tip?.closeCall?.();
    this.colse();
  }
}
