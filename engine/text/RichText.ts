import { loader } from '../assets/Loader';
import type { SpriteFrame } from '../assets/SpriteFrame';
import type { Size } from '../core/geometry';
import { simplePatch } from '../graphics/spritePatches';
import { hooks } from '../hooks';
import type { TouchEvent } from '../input/TouchEvent';
import { Node } from '../scene/Node';
import type { TextBlock } from './drawText';
import { describeInk, inkOf } from './inkOf';
import { layoutText, type Run } from './layoutText';
import { callLinkHandlers } from './links';
import { parseRichText } from './spans';
import { TextGraphic } from './TextGraphic';

/** Makes a tap on a link's area call `follow`. */
export type LinkBinder = (area: Node, follow: (event: TouchEvent) => void) => void;

const bindPlainly: LinkBinder = (area, follow) => area.on('touchend', follow);

/** A text with markup: colours, outlines, inline pictures and links. See `parseRichText`. */
export class RichText extends TextGraphic {
  static override readonly settings: readonly string[] = ['maxWidth', 'shrinks', 'imageFolder'];

  private readonly options = { maxWidth: 0, shrinks: false, imageFolder: 'i/com/rich/' };
  /** By resource path; null while a picture is on its way, or when it cannot be had. */
  private readonly pictures = new Map<string, SpriteFrame | null>();
  private arrivals = 0;
  private links: { area: Node; run: Run }[] = [];
  private linkedBlock: TextBlock | null = null;

  /** Lines break at this width; 0 for none. */
  get maxWidth(): number {
    return this.options.maxWidth;
  }

  set maxWidth(value: number) {
    this.change(this.options, 'maxWidth', value);
  }

  /** Lines that are wider than `maxWidth` make the letters smaller, in place of breaking. */
  get shrinks(): boolean {
    return this.options.shrinks;
  }

  set shrinks(value: boolean) {
    this.change(this.options, 'shrinks', value);
  }

  /** `<img src='name'/>` shows the picture at this folder followed by the name. */
  get imageFolder(): string {
    return this.options.imageFolder;
  }

  set imageFolder(value: string) {
    this.change(this.options, 'imageFolder', value);
  }

  /** Puts a child "rtclick" over every link of the present text, in place of those of the last one. */
  buildLinks(bind: LinkBinder): void {
    const { block } = this;
    if (this.linkedBlock === block) return;
    this.linkedBlock = block;
    for (const { area } of this.links) area.destroy();
    this.links = block.layout.runs.flatMap((run) => {
      const { link } = run.style;
      if (!link) return [];
      const area = new Node('rtclick');
      area.transient = true;
      area.setContentSize(run.width, run.line.height);
      this.node.addChild(area);
      bind(area, (event) => this.enabled && callLinkHandlers(this.node, link, event));
      return { area, run };
    });
    this.placeLinks();
  }

  override onNodeReshaped(): void {
    super.onNodeReshaped();
    this.placeLinks();
  }

  override onEnd(): void {
    super.onEnd();
    for (const { area } of this.links) area.destroy();
  }

  protected describe(): string {
    const { text, size, align, lineHeight } = this.style;
    const { maxWidth, shrinks, imageFolder } = this.options;
    const ink = describeInk(inkOf(this.node));
    // Which inline pictures have arrived differs from one rich text to the next.
    const images = text.includes('<img') ? `${imageFolder}_${this.id}_${this.arrivals}` : '';
    return `${text}_${size}_${maxWidth}${shrinks ? 's' : ''}_${align}_${lineHeight}_${ink}_${images}`;
  }

  protected measure(key: string): TextBlock {
    const { maxWidth, shrinks } = this;
    const spans = parseRichText(this.string);
    const imageSize = (name: string) => this.sizeOf(name);
    const lay = (width: number, zoom = 1) => layoutText(spans, { ...this.blockStyle(width, zoom), imageSize });
    const natural = lay(shrinks ? 0 : maxWidth);
    const zoom = shrinks && maxWidth > 0 ? maxWidth / natural.width : 1;
    const layout = zoom < 1 ? lay(0, zoom) : natural;
    const ink = { ...inkOf(this.node), drawImage: this.drawImage.bind(this) };
    return { key, layout, ink, width: Math.ceil(layout.width), height: layout.height, left: 0, top: 0 };
  }

  protected fitNode({ width, height }: TextBlock): void {
    this.node.setContentSize(width, height);
  }

  protected offer(): boolean {
    if (hooks.richTextStringCheck?.(this)) {
      hooks.richTextString?.(this, this.string);
      return true;
    }
    this.buildLinks(bindPlainly);
    return false;
  }

  private placeLinks(): void {
    if (!this.linkedBlock) return;
    const left = -this.node.anchorX * this.linkedBlock.width;
    const top = (1 - this.node.anchorY) * this.linkedBlock.height;
    for (const { area, run } of this.links) {
      area.setPosition(left + run.x + run.width / 2, top - run.line.top - run.line.height / 2);
    }
  }

  /** The catalog knows a picture's size before it arrives, so the lines do not move when it does. */
  private sizeOf(name: string): Size | undefined {
    const path = this.imageFolder + name;
    if (!this.pictures.has(path)) this.request(path);
    return this.pictures.get(path) ?? loader.pictureSize(path);
  }

  private request(path: string): void {
    let waited = false;
    this.pictures.set(path, null);
    loader.load('spriteFrame', path, (_error, frame) => {
      if (!frame) return;
      this.pictures.set(path, frame);
      if (!waited) return;
      this.arrivals++;
      this.refresh();
    });
    waited = true;
  }

  private drawImage(context: CanvasRenderingContext2D, name: string, x: number, y: number, w: number, h: number): void {
    const frame = this.pictures.get(this.imageFolder + name);
    if (!frame?.texture.source) return;
    const { rect, box } = simplePatch(frame, { x, y: -y - h, width: w, height: h }, false);
    const { source } = frame.texture;
    context.imageSmoothingQuality = 'high';
    context.drawImage(
      source,
      rect.x,
      rect.y,
      rect.width,
      rect.height,
      box.x,
      -box.y - box.height,
      box.width,
      box.height,
    );
  }
}
