import type { SpriteFrame } from '../assets/SpriteFrame';
import { Graphic } from '../graphics/Graphic';
import { NO_PATCHES, type Patch } from '../graphics/patches';
import { Sprite } from '../graphics/Sprite';
import { simplePatch } from '../graphics/spritePatches';
import { isBuilding } from '../hooks';
import type { TextBlock } from './drawText';
import type { BlockStyle, HorizontalAlign } from './layoutText';
import { holdPicture, releasePicture } from './sharedText';
import { typefaces } from './typefaces';

/** The child on which the client shows a text that it has drawn itself. */
export const TEXT_IMAGE_NODE = 'labelLayout';
/** Line height as a share of the font size, where none is set. */
const LINE_PITCH = 1.25;

export type TextValue = string | number | bigint | null | undefined;

/**
 * What labels and rich texts share. Every change is measured at once, so the node has its size on the next line. The
 * picture is made later: by the client if its hook asks for the text, else here when it is first drawn.
 */
export abstract class TextGraphic extends Graphic {
  static override readonly settings: readonly string[] = [
    'string',
    'fontSize',
    'lineHeight',
    'horizontalAlign',
    'fontFamily',
    'bold',
    'letterSpacing',
  ];

  protected readonly style = {
    text: '',
    size: 24,
    lineHeight: 0,
    align: 'left' as HorizontalAlign,
    family: '',
    bold: false,
    letterSpacing: 0,
  };
  private measured: TextBlock | null = null;
  private heldKey: string | null = null;
  private shownFrame: SpriteFrame | null = null;
  private drawnByClient = false;
  private epoch = -1;
  private hasText = false;

  /** Names everything that the picture depends on. */
  protected abstract describe(): string;
  protected abstract measure(key: string): TextBlock;
  /** Gives the node the size of its text. */
  protected abstract fitNode(block: TextBlock): void;
  /** Offers the text to the client's hook; true when it was taken. */
  protected abstract offer(): boolean;

  get string(): string {
    return this.style.text;
  }

  /** The same text again still goes to the hook: recycled cells rely on it. */
  set string(value: TextValue) {
    this.style.text = String(value ?? '');
    this.hasText = true;
    this.refresh();
  }

  get fontSize(): number {
    return this.style.size;
  }

  set fontSize(value: number) {
    this.change(this.style, 'size', value);
  }

  /** 0 follows the font size. */
  get lineHeight(): number {
    return this.style.lineHeight;
  }

  set lineHeight(value: number) {
    this.change(this.style, 'lineHeight', value);
  }

  get horizontalAlign(): HorizontalAlign {
    return this.style.align;
  }

  set horizontalAlign(value: HorizontalAlign) {
    this.change(this.style, 'align', value);
  }

  /** The file name of a typeface, or a family of the system. Empty for the default. */
  get fontFamily(): string {
    return this.style.family;
  }

  set fontFamily(value: string) {
    this.change(this.style, 'family', value);
  }

  get bold(): boolean {
    return this.style.bold;
  }

  set bold(value: boolean) {
    this.change(this.style, 'bold', value);
  }

  /** Design pixels between two characters. */
  get letterSpacing(): number {
    return this.style.letterSpacing;
  }

  set letterSpacing(value: number) {
    this.change(this.style, 'letterSpacing', value);
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(value: boolean) {
    super.enabled = value;
    this.fitImage();
  }

  override get grey(): boolean {
    return super.grey;
  }

  override set grey(value: boolean) {
    super.grey = value;
    this.fitImage();
  }

  override get tinted(): boolean {
    return false;
  }

  /** The text as it is to be drawn now. */
  get block(): TextBlock {
    const { text, family, bold, letterSpacing } = this.style;
    const key = `${this.describe()}_${family}_${+bold}_${letterSpacing}_${typefaces.editionOf(text)}`;
    if (this.measured?.key !== key) {
      this.measured = this.measure(key);
      this.renderFrame = null;
    }
    return this.measured;
  }

  /** The picture that the layer has drawn itself, if any. A packer may put a copy in its place. */
  get renderFrame(): SpriteFrame | null {
    return this.shownFrame;
  }

  set renderFrame(frame: SpriteFrame | null) {
    if (this.heldKey !== null) releasePicture(this.heldKey);
    this.heldKey = null;
    this.shownFrame = frame;
    this.node.repaint();
  }

  /** Measures the text and has it drawn. Every setter does so by itself. */
  refresh(): void {
    // Before the first text, the node keeps the box that its maker gave it for an `overflow` that is yet to be set.
    if (!this.hasText || isBuilding() || this.destroyed) return;
    this.epoch = typefaces.epoch;
    this.fitNode(this.block);
    const taken = this.offer();
    if (taken !== this.drawnByClient) {
      this.drawnByClient = taken;
      this.renderFrame = null;
    }
    this.fitImage();
  }

  /** Makes the child that shows the client's picture follow this text: shown, grey, anchored and faded alike. */
  fitImage(): void {
    const image = this.node.getChildByName(TEXT_IMAGE_NODE);
    if (!image) return;
    image.active = this.drawnByClient && this.enabled;
    image.opacity = this.node.color.a;
    image.setAnchorPoint(this.node.anchorX, this.node.anchorY);
    const sprite = image.getComponent(Sprite);
    if (sprite) sprite.grey = this.grey;
  }

  paint(): readonly Patch[] {
    if (this.drawnByClient || !this.style.text) return NO_PATCHES;
    const { block, node } = this;
    if (block.width <= 0 || block.height <= 0) return NO_PATCHES;
    if (!this.shownFrame) {
      this.shownFrame = holdPicture(block);
      this.heldKey = block.key;
    }
    const { width, height } = block;
    return [
      simplePatch(this.shownFrame, { x: -node.anchorX * width, y: -node.anchorY * height, width, height }, false),
    ];
  }

  override onBuilt(): void {
    this.refresh();
  }

  override onEnable(): void {
    typefaces.watchers.add(this);
    if (this.epoch !== typefaces.epoch) this.refresh();
  }

  override onDisable(): void {
    typefaces.watchers.delete(this);
  }

  override onEnd(): void {
    this.renderFrame = null;
    this.node.getChildByName(TEXT_IMAGE_NODE)?.destroy();
  }

  override onNodeRecolored(): void {
    this.refresh();
  }

  override onNodeReshaped(): void {
    this.fitImage();
  }

  protected change<Fields, Name extends keyof Fields>(fields: Fields, name: Name, value: Fields[Name]): void {
    if (fields[name] === value) return;
    fields[name] = value;
    this.refresh();
  }

  /** @param zoom scales the letters and the lines alike */
  protected blockStyle(maxWidth: number, zoom = 1): BlockStyle {
    const { family, bold, align, size, lineHeight, letterSpacing } = this.style;
    return {
      family,
      bold,
      align,
      maxWidth,
      size: size * zoom,
      lineHeight: (lineHeight || Math.round(size * LINE_PITCH)) * zoom,
      letterSpacing: letterSpacing * zoom,
    };
  }
}
