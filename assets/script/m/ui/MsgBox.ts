import { isValid, type Node, type RichText, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { DEFAULT_TITLE } from './DialogView';
import type { MbBtn } from './MbBtn';
import { Taps } from './Taps';
import { UIMgr } from './UIMgr';
import { WinSm } from './WinSm';
import type { ButtonOptions, WindowOptions } from './windowOptions';

export interface MsgBoxOptions extends ButtonOptions, Pick<WindowOptions, 'holdsWhile'> {
  /** Shows the tick box "不再提示", and is called with it when the player confirms. */
  hasCheck?: ((toggle: Toggle) => void) | null;
  /** The cancel button is another answer, with which the tick counts as well. */
  cancelAnswers?: boolean;
  /** In place of the top layer. */
  parent?: Node | null;
}

type BoxCallback = ((this: MsgBox, box: MsgBox) => void) | null;
type PerSecond = ((this: MsgBox) => void) | null;

const SIZE = { width: 650, height: 410 };
const BROWN = '<color=#8D4A2C>';
const YELLOW = '<color=#FFF01E>';
const CLIENT_MESSAGE = 1;

/** The message box: a rich text with buttons. What a player has typed goes in through `escapeRichText`. */
export class MsgBox extends WinSm {
  static override readonly nodeNames = ['togLabel'];
  private static shownLast: MsgBox | null = null;

  /** The box shown last, while it is open. */
  static get I(): MsgBox | null {
    return isValid(MsgBox.shownLast) ? MsgBox.shownLast : null;
  }

  static Show(text: string, options: MsgBoxOptions = {}, tip = '', onShown?: BoxCallback, perSecond?: PerSecond): void {
    const { btnType, btnClose, btnConfirm, btnCancel, hasCheck, confClose, parent } = options;
    const { cancelAnswers = false, holdsWhile } = options;
    const title = options.title || DEFAULT_TITLE;
    const buttons = { btnType, btnClose, btnConfirm, btnCancel, confClose };
    UIMgr.I.showWindowFrameSmall<MsgBox>(
      { prefabName: 'p/com/MsgBox', size: SIZE, title, hasCheck, cancelAnswers, holdsWhile, ...buttons },
      text,
      parent,
      tip,
      onShown,
      perSecond,
    );
  }

  static ShowWithColor(text: string, options?: MsgBoxOptions): void {
    MsgBox.Show(`${BROWN}${text}</c>`, options);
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

  override onShow([text, parent, tip, onShown, perSecond]: [
    string,
    (Node | null)?,
    string?,
    BoxCallback?,
    PerSecond?,
  ]): void {
    this.txtPS.string = tip;
    this.txtPS.node.active = !!tip;
    if (perSecond) this.uptPerS = perSecond;
    this.label.string = text;
    this.ground.need('plate').active = this.label.string.startsWith(YELLOW);
    if (parent) this.WFS.node.parent = parent;
    MsgBox.shownLast = this;
    this.texts.on('size-changed', this.growWithText, this);
    this.texts.$Layout?.updateLayout();
    this.growWithText();
    onShown?.call(this, this);
  }

  /** The next question of a box that stays open, which may have another answer. */
  askNext(text: string, btnConfirm?: MbBtn): void {
    if (text !== this.label.string) Taps.I.hasChanged(this.WFS.confirmBtnNode);
    this.label.string = text;
    if (btnConfirm) this.WFS.confirmBtn = btnConfirm;
  }

  /** The label beside the tick box ticks it too. */
  flipChoice(): void {
    this.choose.isChecked = !this.choose.isChecked;
  }

  private growWithText(): void {
    const tickHeight = this.choose.node.active ? this.choose.node.height : 0;
    const room = SIZE.height - (this.node.height - this.ground.height) - tickHeight;
    this.texts.y = this.ground.y + tickHeight / 2;
    this.WFS.setHeight(SIZE.height + Math.max(0, this.texts.height - room));
  }
}
