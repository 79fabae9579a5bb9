import { DESIGN_SIZE, guarded, type Label, type Node, Pin, type Size } from '#engine';
import { CmpBse } from './CmpBse';
import type { MbBtn } from './MbBtn';
import { CLOSE_SOUND, Taps } from './Taps';
import { destroyFading, fadeIn, popIn } from './windowMotion';

/** What the four dialog frames share: a veil, a panel that pops up, a title plate and a corner button. */
export abstract class DialogFrame extends CmpBse {
  /** Takes the view. It is as large as its parent, the panel, and sizing either sizes both. */
  content!: Node;
  titleLabel!: Label;
  titleBg!: Node;
  closeBtnNode!: Node;
  /** The veil. */
  zhezhao!: Node;
  innerFrame!: Node;

  title = '';
  clickZhezhao: (() => void) | null = null;
  /** The plate holds this many characters, and grows by `addWidth` for each further one. */
  readonly maxLength = 4;
  readonly addWidth = 29;

  private plateWidth = 0;
  private titledByView = false;

  protected get panel(): Node {
    return this.content.parent as Node;
  }

  abstract onClose(): void;
  abstract onZhezhao(): void;

  // Not in `start`: a view may take a binding off in its opening hook.
  override onLoad(): void {
    this.bindLeaving(this.closeBtnNode, this.onClose);
    Taps.I.clk(this.zhezhao, this.onZhezhao, this);
    this.content.on('size-changed', () => this.panel.setContentSize(this.content.width, this.content.height));
    fadeIn(this.node);
    popIn(this.panel);
  }

  /** Sizes the panel and puts the view into it. A view that destroys its own node takes the frame along. */
  hold(view: Node, size: Size, y = 0, slot = this.content): void {
    this.panel.setContentSize(size.width, size.height);
    this.panel.y = y;
    this.keepCrossOnScreen(size.width);
    slot.on('child-removed', (child) => child === view && !view.isValid && this.colse());
    slot.addChild(view);
  }

  setTit(text: string): void {
    this.titledByView = true;
    this.showTitle(text);
  }

  setHeight(height: number): void {
    this.panel.height = height;
  }

  hideInnerFrame(): void {
    this.innerFrame.active = false;
  }

  showInnerFrame(): void {
    this.innerFrame.active = true;
  }

  override colse(): void {
    if (this.node.hideOnClose) this.node.active = false;
    else destroyFading(this.node, this.panel);
  }

  /** The title of the opening call arrives after the view's hook, and must not undo what that has set. */
  protected offerTitle(text: string): void {
    if (text && !this.titledByView) this.showTitle(text);
  }

  protected bindLeaving(button: Node, leave: () => void): void {
    Taps.I.clk(button, leave, this, null, false, CLOSE_SOUND);
  }

  /** An error in a caller's function must not leave the player behind a veil. */
  protected call(record: MbBtn | null | undefined): void {
    guarded('dialog button', () => record?.func?.(record.param));
  }

  /** It sticks out of its corner, which a dialog as wide as the screen has no room for. */
  private keepCrossOnScreen(width: number): void {
    const pin = this.closeBtnNode.getComponent(Pin);
    if (!pin) return;
    pin.right = Math.max(pin.right ?? 0, (width - DESIGN_SIZE.width) / 2);
    pin.apply();
  }

  private showTitle(text: string): void {
    this.title = text;
    this.titleLabel.string = text;
    this.plateWidth ||= this.titleBg.width;
    const wanted = this.plateWidth + Math.max(0, text.length - this.maxLength) * this.addWidth;
    const room = this.titleBg.parent?.width ?? wanted;
    this.titleBg.width = wanted > room ? room - 2 * this.addWidth : wanted;
  }
}
