import type { Node, RichText, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { DEFAULT_TITLE } from './DialogView';
import { MsgBoxBtnType } from './MbBtn';
import { UIMgr } from './UIMgr';
import { WinSm } from './WinSm';
import type { ButtonOptions } from './windowOptions';

export interface MsgBoxOptions extends ButtonOptions {
  /** Shows the tick box "不再提示", and hears each change of it. */
  hasCheck?: ((toggle: Toggle) => void) | null;
  /** In place of the top layer. */
  parent?: Node | null;
}

/** A question has a confirm and a cancel button, unless `btnType` says otherwise. */
export interface AskOptions extends Omit<MsgBoxOptions, 'btnConfirm'> {
  /** On the confirm button, in place of "确定". */
  yes?: string;
  /** A cross in the corner, too. */
  cross?: boolean;
}

type BoxCallback = ((this: MsgBox, box: MsgBox) => void) | null;
type Shown = [
  text: string,
  parent: Node | null | undefined,
  tip: string,
  onShown?: BoxCallback,
  perSecond?: BoxCallback,
];

const SIZE = { width: 650, height: 410 };
const BROWN = '<color=#8D4A2C>';
const YELLOW = '<color=#FFF01E>';
const CLIENT_MESSAGE = 1;

/** The message box: a rich text with buttons. What a player has typed goes in through `escapeRichText`. */
export class MsgBox extends WinSm {
  static override readonly nodeNames = ['togLabel'];
  declare static readonly I: MsgBox | null;

  /** Tells something, or asks. `perSecond` runs about once a second while the box is open. */
  static Show(
    text: string,
    options: MsgBoxOptions = {},
    tip = '',
    onShown?: BoxCallback,
    perSecond?: BoxCallback,
  ): void {
    // What is not given is empty: a box without options has the frame's own buttons.
    const { btnType, btnClose, btnConfirm, btnCancel, confClose, hasCheck, parent } = options;
    const buttons = { btnType, btnClose, btnConfirm, btnCancel, confClose, hasCheck };
    const title = options.title || DEFAULT_TITLE;
    const frame = { prefabName: 'p/com/MsgBox', size: SIZE, title };
    UIMgr.I.showWindowFrameSmall<MsgBox>({ ...frame, ...buttons }, text, parent, tip, onShown, perSecond);
  }

  /** Asks before something is done. */
  static Ask(text: string, confirmed: () => unknown, { yes, cross, ...options }: AskOptions = {}): void {
    const btnType = cross ? MsgBoxBtnType.Close_Cancel_Confirm : MsgBoxBtnType.Cancel_Confirm;
    MsgBox.Show(text, { btnType, ...options, btnConfirm: { text: yes, func: confirmed } });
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

  set hasCheck(handler: MsgBoxOptions['hasCheck']) {
    if (!handler) return;
    this.choose.node.active = true;
    this.node.need('togLabel').active = true;
    this.choose.node.on('toggle', handler);
  }

  override onShow([text, parent, tip, onShown, perSecond]: Shown): void {
    this.txtPS.string = tip;
    this.txtPS.node.active = !!tip;
    if (perSecond) this.uptPerS = () => perSecond.call(this, this);
    this.label.string = text;
    this.ground.need('plate').active = this.label.string.startsWith(YELLOW);
    if (parent) this.WFS.node.parent = parent;
    this.texts.on('size-changed', this.growWithText, this);
    this.texts.$Layout?.updateLayout();
    this.growWithText();
    onShown?.call(this, this);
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
