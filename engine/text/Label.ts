import type { BitmapFont } from '../assets/BitmapFont';
import { NO_PATCHES, type Patch } from '../graphics/patches';
import { hooks, isBuilding } from '../hooks';
import { BitmapText } from './bitmapText';
import type { TextBlock } from './drawText';
import { describeInk, inkOf } from './inkOf';
import { ALIGN_SHARE, layoutText, type TextLayout } from './layoutText';
import { measuredOnce } from './sharedText';
import { TextGraphic } from './TextGraphic';

/**
 * 'none': the node takes the size of the text. 'resizeHeight': lines break at the node's width and its height follows.
 * 'shrink': the node keeps its box, and a text that is too large for it gets smaller letters.
 */
export type Overflow = 'none' | 'resizeHeight' | 'shrink';
export type VerticalAlign = 'top' | 'center' | 'bottom';

/** Room to the left and right of a text that sizes its own node. */
const SIDE_MARGIN = 4;
const UNDERLINE_ROOM = 2;
const SHRINK_STEP = 0.94;
const SMALLEST_ZOOM = 0.3;
const NO_GRADIENT: readonly string[] = [];

/** A text in one style, in the colour of its node. */
export class Label extends TextGraphic {
  static override readonly settings: readonly string[] = ['overflow', 'verticalAlign', 'wrap', 'gradient', 'font'];

  private readonly options = {
    overflow: 'none' as Overflow,
    verticalAlign: 'center' as VerticalAlign,
    wrap: false,
    gradient: NO_GRADIENT,
    magnified: 1,
  };
  private bitmapFont: BitmapFont | null = null;
  private bitmapText: BitmapText | null = null;
  private fitting = false;

  constructor() {
    super();
    this.style.align = 'center';
  }

  get overflow(): Overflow {
    return this.options.overflow;
  }

  set overflow(value: Overflow) {
    this.change(this.options, 'overflow', value);
  }

  /** Within the fixed box of 'shrink'. */
  get verticalAlign(): VerticalAlign {
    return this.options.verticalAlign;
  }

  set verticalAlign(value: VerticalAlign) {
    this.change(this.options, 'verticalAlign', value);
  }

  /** Whether 'shrink' breaks lines before it makes the letters smaller. */
  get wrap(): boolean {
    return this.options.wrap;
  }

  set wrap(value: boolean) {
    this.change(this.options, 'wrap', value);
  }

  /** Colours from the top of the letters to their foot, in place of the node's colour. */
  get gradient(): readonly string[] {
    return this.options.gradient;
  }

  set gradient(value: readonly string[] | null) {
    this.change(this.options, 'gradient', value ?? NO_GRADIENT);
  }

  /** The scale at which it stands on the screen. Told of it, the label draws its letters that large and stays sharp. */
  get magnified(): number {
    return this.options.magnified;
  }

  set magnified(value: number) {
    this.change(this.options, 'magnified', value);
  }

  /** Picture letters, in place of a typeface. */
  get font(): BitmapFont | null {
    return this.bitmapFont;
  }

  set font(font: BitmapFont | null) {
    const old = this.bitmapFont;
    if (old === font) return;
    this.bitmapFont = font;
    if (!isBuilding() && !this.ended) hooks.extFontChanged?.(old, font, this);
    this.refresh();
  }

  override get tinted(): boolean {
    return this.bitmapFont !== null;
  }

  /** The width at which lines break or letters shrink; 0 for none. */
  get maxWidth(): number {
    return this.overflow === 'none' ? 0 : this.node.width;
  }

  override paint(): readonly Patch[] {
    const text = this.bitmapText;
    if (!text) return super.paint();
    if (text.width === 0) return NO_PATCHES;
    const { x, y, width, height } = this.node.localRect;
    const zoom = this.maxWidth > 0 ? Math.min(1, width / text.width) : 1;
    const left = x + (width - text.width * zoom) * ALIGN_SHARE[this.horizontalAlign];
    const top = y + height - (height - text.height * zoom) * ALIGN_SHARE[this.verticalAlign];
    return [text.patch(left, top, zoom)];
  }

  override onNodeReshaped(): void {
    if (this.overflow === 'none' || this.fitting) super.onNodeReshaped();
    else this.refresh();
  }

  protected describe(): string {
    const { text, size, align, lineHeight } = this.style;
    const { overflow, verticalAlign, wrap, gradient, magnified } = this.options;
    const box = overflow === 'shrink' ? `${this.node.height}${verticalAlign}${+wrap}` : '';
    const ink = describeInk(inkOf(this.node));
    return `${text}_${size}_${this.maxWidth || -1}_${align}_${lineHeight}_${ink}_${gradient}_${box}${magnified === 1 ? '' : `_x${magnified}`}`;
  }

  protected measure(key: string): TextBlock {
    return measuredOnce(key, () => ({ ...this.measureAnew(key), magnified: this.magnified }));
  }

  private measureAnew(key: string): TextBlock {
    const ink = { ...inkOf(this.node), gradient: this.gradient };
    const { maxWidth } = this;
    if (this.overflow === 'shrink' && maxWidth > 0 && this.node.height > 0) {
      const { height } = this.node;
      const layout = this.shrinkInto(maxWidth, height);
      const left = (maxWidth - layout.width) * ALIGN_SHARE[this.horizontalAlign];
      const top = (height - layout.height) * ALIGN_SHARE[this.verticalAlign];
      return { key, layout, ink, width: maxWidth, height, left, top };
    }
    const layout = this.lay(maxWidth);
    const left = maxWidth > 0 ? 0 : SIDE_MARGIN;
    const width = maxWidth || Math.ceil(layout.width) + 2 * SIDE_MARGIN;
    return { key, layout, ink, width, height: layout.height + (ink.underline ? UNDERLINE_ROOM : 0), left, top: 0 };
  }

  protected fitNode(block: TextBlock): void {
    const { node, overflow, bitmapFont } = this;
    if (bitmapFont || this.bitmapText) node.repaint();
    this.bitmapText = bitmapFont && new BitmapText(this.string, bitmapFont, { ...this.style });
    if (overflow === 'shrink') return;
    const { width, height } = this.bitmapText ?? block;
    this.fitting = true;
    node.setContentSize(overflow === 'none' ? width : node.width, height);
    this.fitting = false;
  }

  protected offer(): boolean {
    if (!hooks.labelStringCheck?.(this)) return false;
    hooks.labelString?.(this);
    return true;
  }

  private lay(maxWidth: number, zoom = 1): TextLayout {
    return layoutText([{ text: this.string || ' ', style: {} }], this.blockStyle(maxWidth, zoom));
  }

  private shrinkInto(width: number, height: number): TextLayout {
    if (!this.wrap) {
      const natural = this.lay(0);
      // The air above and below the letters may stick out of the box.
      const inked = natural.height - Math.max(0, natural.lines[0].height - this.fontSize);
      const zoom = Math.min(width / natural.width, height / inked);
      return zoom < 1 ? this.lay(0, zoom) : natural;
    }
    for (let zoom = 1; ; zoom *= SHRINK_STEP) {
      const layout = this.lay(width, zoom);
      if (layout.height <= height || zoom < SMALLEST_ZOOM) return layout;
    }
  }
}
