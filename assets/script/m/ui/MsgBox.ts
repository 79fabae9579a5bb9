import { isValid, type Node, type RichText, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { AskingView, type Wording } from './AskingView';
import { DEFAULT_TITLE } from './DialogView';
import { UIMgr } from './UIMgr';
import type { ButtonOptions } from './windowOptions';

export interface MsgBoxOptions extends ButtonOptions {
  /** Shows the tick box "不再提示", and is called with it when the player confirms. */
  hasCheck?: ((toggle: Toggle) => void) | null;
  /** The cancel button is another answer, with which the tick counts as well. */
  cancelAnswers?: boolean;
  /** See `AskingView`. */
  keepsUp?: boolean;
  /** In place of the top layer. */
  parent?: Node | null;
}

type BoxCallback = ((this: MsgBox, box: MsgBox) => void) | null;

const SIZE = { width: 650, height: 410 };
const BROWN = '<color=#8D4A2C>';
const YELLOW = '<color=#FFF01E>';
const CLIENT_MESSAGE = 1;

/** The message box: a rich text with buttons. What a player has typed goes in through `escapeRichText`. */
export class MsgBox extends AskingView {
  static override readonly nodeNames = ['togLabel'];
  private static shownLast: MsgBox | null = null;

  /** The box shown last, while it is open. */
  static get I(): MsgBox | null {
    return isValid(MsgBox.shownLast) ? MsgBox.shownLast : null;
  }

  /** Tells something, or asks. A text stands as worded until it is answered. */
  static Show(text: string | Wording, options: MsgBoxOptions = {}, tip = '', onShown?: BoxCallback): void {
    const { btnType, btnClose, btnConfirm, btnCancel, hasCheck, confClose, parent } = options;
    const { cancelAnswers = false, keepsUp = confClose === false } = options;
    const wording = typeof text === 'string' ? null : text;
    const title = options.title || DEFAULT_TITLE;
    const buttons = { btnType, btnClose, btnConfirm, btnCancel, confClose };
    UIMgr.I.showWindowFrameSmall<MsgBox>(
      { prefabName: 'p/com/MsgBox', size: SIZE, title, hasCheck, cancelAnswers, wording, keepsUp, ...buttons },
      text,
      parent,
      tip,
      onShown,
    );
  }

  static ShowWithColor(text: string | Wording, options?: MsgBoxOptions): void {
    const inBrown = (words: ReturnType<Wording>) => words && `${BROWN}${words}</c>`;
    if (typeof text === 'string') MsgBox.Show(`${BROWN}${text}</c>`, options);
    else MsgBox.Show(() => inBrown(text()), options);
  }

  static ShowMsgD(text: string): void {
    MsgBox.Show(`${YELLOW}${text}</c>`);
  }

  static ShowMsgS(id: number): void {
    MsgBox.ShowMsgD(Config.I.getMsgS(id));
  }

  static ShowMsgC(id: number): void {
    MsgBox.ShowMsgD(Config.I.getMsgC(id));
  }

  static ShowMsg(kind: number, id: number): void {
    if (kind === CLIENT_MESSAGE) MsgBox.ShowMsgC(id);
    else MsgBox.ShowMsgS(id);
  }

  label!: RichText;
  txtPS!: RichText;
  choose!: Toggle;
  /** Holds both texts. */
  texts!: Node;
  /** Its box is the room that the texts have; it shows a dark plate where they could not be read on paper. */
  ground!: Node;

  cancelAnswers = false;
  private keepTick: MsgBoxOptions['hasCheck'] = null;

  set hasCheck(handler: MsgBoxOptions['hasCheck']) {
    this.keepTick = handler;
    if (!handler) return;
    this.choose.node.active = true;
    this.node.need('togLabel').active = true;
  }

  override onAnswer(isConfirmed: boolean): void {
    if (isConfirmed || this.cancelAnswers) this.keepTick?.(this.choose);
  }

  override onShow([text, parent, tip = '', onShown]: [string | Wording, (Node | null)?, string?, BoxCallback?]): void {
    this.txtPS.string = tip;
    this.txtPS.node.active = !!tip;
    if (typeof text === 'string') this.write(text);
    else this.ask();
    this.ground.need('plate').active = this.label.string.startsWith(YELLOW);
    if (parent) this.WFS.node.parent = parent;
    MsgBox.shownLast = this;
    this.texts.on('size-changed', this.growWithText, this);
    this.texts.$Layout?.updateLayout();
    this.growWithText();
    onShown?.call(this, this);
  }

  /** The label beside the tick box ticks it too. */
  flipChoice(): void {
    this.choose.isChecked = !this.choose.isChecked;
  }

  protected write(text: string): void {
    this.label.string = text;
  }

  private growWithText(): void {
    const tickHeight = this.choose.node.active ? this.choose.node.height : 0;
    const room = SIZE.height - (this.node.height - this.ground.height) - tickHeight;
    this.texts.y = this.ground.y + tickHeight / 2;
    this.WFS.setHeight(SIZE.height + Math.max(0, this.texts.height - room));
  }
}
