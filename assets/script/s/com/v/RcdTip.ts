import type { RichText, Toggle } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { isUnasked, setUnasked } from '../unasked';

export interface TipRecord {
  /** Rich text. Its first "{1}" stands for the seconds left. */
  str: string;
  /** Seconds until it closes by itself. */
  time?: number;
  /** Hears each change of the tick. */
  togCall?: ((ticked: boolean) => void) | null;
  /** Runs only when the countdown closes it. */
  closeCall?: (() => void) | null;
}

const NO_COUNTDOWN = -1;

/** A question with a "do not ask again" box, and perhaps a countdown. */
export class RcdTip extends WinSm {
  static Show(tip: TipRecord, onConfirm?: () => void, onCancel?: () => void, onClose?: () => void): void {
    const buttons = {
      btnConfirm: { text: '确定', func: onConfirm },
      btnCancel: { text: '取消', func: onCancel },
      btnClose: { func: onClose },
    };
    UIMgr.I.showWindowFrameSmall<RcdTip>({ prefabName: 'p/com/RcdTip', ...buttons }, tip);
  }

  /** Asks, unless the player has ticked the box for this `key`. */
  static Ask(key: string, question: string, go: () => void): void {
    if (isUnasked(key)) go();
    else RcdTip.Show({ str: question, togCall: (ticked) => setUnasked(key, ticked) }, go);
  }

  /** For a tick that counts only with the player's consent. */
  static Offer(str: string, go: (ticked: boolean) => void): void {
    let isTicked = false;
    const togCall = (ticked: boolean) => {
      isTicked = ticked;
    };
    RcdTip.Show({ str, togCall }, () => go(isTicked));
  }

  tog!: Toggle;
  tipTxt!: RichText;

  private tip!: TipRecord;
  private tt = NO_COUNTDOWN;

  override onShow([tip]: [TipRecord]): void {
    this.tip = tip;
    this.tt = tip.time || NO_COUNTDOWN;
    this.draw();
    this.tog.node.on('toggle', ({ isChecked }: Toggle) => tip.togCall?.(isChecked));
    if (this.tt > 0) this.schedule(this.tick, 1);
  }

  private draw(): void {
    this.tipTxt.string = this.tip.str.replace('{1}', String(this.tt));
  }

  private tick(): void {
    if (this.tt > 0) {
      this.tt--;
      this.draw();
    } else {
      this.tip.closeCall?.();
      this.colse();
    }
  }
}
