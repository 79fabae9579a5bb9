import { Color } from '../core/Color';
import { keyboard, type Typing } from '../input/keyboard';
import type { TouchEvent } from '../input/TouchEvent';
import { touches } from '../input/Touches';
import { Component } from '../scene/Component';
import type { Label } from '../text/Label';

/** A text that the player can type. While it has the focus, a real input element lies over it. */
export class EditBox extends Component {
  static override readonly settings: readonly string[] = [
    'textLabel',
    'placeholderLabel',
    'maxLength',
    'password',
    'multiline',
    'numeric',
    'editable',
    'string',
  ];

  /** On the child "TEXT_LABEL". */
  textLabel: Label | null = null;
  /** On the child "PLACEHOLDER_LABEL". */
  placeholderLabel: Label | null = null;
  /** In characters; not above 0: any length. */
  maxLength = 20;
  multiline = false;
  /** Asks a phone for its number keys. */
  numeric = false;
  editable = true;
  private text = '';
  private hidden = false;
  private focused = false;
  private typing: Typing | null = null;
  private covered = false;

  get string(): string {
    return this.text;
  }

  set string(value: string | number) {
    this.text = this.cut(String(value ?? ''));
    this.typing?.setText(this.text);
    this.show();
  }

  get password(): boolean {
    return this.hidden;
  }

  set password(value: boolean) {
    this.hidden = value;
    this.show();
  }

  get placeholder(): string {
    return this.placeholderLabel?.string ?? '';
  }

  set placeholder(value: string) {
    if (this.placeholderLabel) this.placeholderLabel.string = value;
  }

  isFocused(): boolean {
    return this.focused;
  }

  focus(): void {
    if (this.focused || !this.editable || !this.enabledInHierarchy) return;
    const label = this.textLabel;
    const { text, placeholder, maxLength, password, multiline, numeric } = this;
    this.focused = true;
    this.typing =
      keyboard.open?.({
        text,
        placeholder,
        maxLength,
        password,
        multiline,
        numeric,
        fontSize: (label?.fontSize ?? 24) * (this.node.getBoundingBoxToWorld().height / this.node.height || 1),
        fontFamily: label?.fontFamily ?? '',
        color: label?.node.color ?? Color.BLACK,
        align: label?.horizontalAlign ?? 'left',
        box: () => (label && label.overflow !== 'none' ? label.node : this.node).getBoundingBoxToWorld(),
        isCovered: () => this.isCovered(),
        changed: (typed) => this.type(typed),
        returned: () => {
          this.node.emit('editing-return', this);
          this.blur();
        },
        ended: () => this.blur(),
      }) ?? null;
    this.show();
    this.node.emit('editing-did-began', this);
  }

  blur(): void {
    if (!this.focused) return;
    this.focused = false;
    this.typing?.close();
    this.typing = null;
    this.show();
    this.node.emit('editing-did-ended', this);
  }

  /** As if the player had typed the whole text. */
  type(text: string): void {
    const before = this.text;
    this.string = text;
    if (this.text !== before) this.node.emit('text-changed', this);
  }

  override onEnable(): void {
    this.node.on('touchend', this.tapped, this);
    this.show();
  }

  override onDisable(): void {
    this.node.off('touchend', this.tapped, this);
    this.blur();
  }

  private tapped(event: TouchEvent): void {
    event.stopPropagation();
    this.focus();
  }

  /** Then the labels show the text, since the page's field lies either before the whole game or behind it. */
  private isCovered(): boolean {
    const covered = !touches.reaches(this.node);
    if (covered !== this.covered) {
      this.covered = covered;
      this.show();
    }
    return covered;
  }

  /** By whole characters, so that none is cut in half. */
  private cut(text: string): string {
    return this.maxLength > 0 ? [...text].slice(0, this.maxLength).join('') : text;
  }

  private show(): void {
    const { textLabel, placeholderLabel, text } = this;
    const isShown = this.typing === null || this.covered;
    if (textLabel) {
      textLabel.string = this.hidden ? '•'.repeat(text.length) : text;
      textLabel.node.active = isShown;
    }
    if (placeholderLabel) placeholderLabel.node.active = isShown && text === '';
  }
}
