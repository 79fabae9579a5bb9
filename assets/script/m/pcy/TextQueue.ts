import {
  type Label,
  loader,
  Node,
  NodePool,
  type RichText,
  Sprite,
  type SpriteFrame,
  TEXT_IMAGE_NODE,
  TextGraphic,
} from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { QRDFIX } from '#m/cmp/QRDFIX';
import { NEVER_PACK } from '#m/mgr/DAM';
import { GameRecord } from '#m/sdk/GameRecord';
import { RenderImg } from './RenderImg';

const LABELS_PER_FRAME = 16;
/** Behind a start dozens of them wait, and the first seconds of play have enough to do. */
const HIDDEN_LABELS_PER_FRAME = 4;
/** A slow device draws fewer. */
const LABEL_MS_PER_FRAME = 12;
const RICH_TEXTS_PER_FRAME = 3;
const SPARE_NODES = 50;
/** Labels on nodes of these names change with every key or belong to a tool: they cannot wait for their turn. */
const ENGINE_DRAWN = ['RIGHT-PANEL', 'LEFT-PANEL', 'RICHTEXT_CHILD', 'PLACEHOLDER_LABEL', 'TEXT_LABEL'];
const MISSING_ON_IOS = ['微软雅黑', 'Microsoft YaHei'];

/** The text half of `GmPcy`: labels and rich texts wait here and become pictures, a few in each frame, from the front. */
export class TextQueue {
  readonly loadString: Label[] = [];
  readonly loadStringUUID = new Set<number>();
  /** By id; a newer hand-over replaces an older one. */
  readonly loadRT = new Map<number, { R: RichText; T: string }>();
  readonly labelPool = new NodePool();

  /** The key of the picture that each text shows. It covers text, colour, width and all else that can be seen. */
  private readonly shown = new WeakMap<TextGraphic, string>();

  get hasShownTextsWaiting(): boolean {
    const texts = [...this.loadString, ...[...this.loadRT.values()].map(({ R }) => R)];
    return texts.some((text) => text.isValid && text.node.activeInHierarchy);
  }

  labelStringCheck(label: Label): boolean {
    if (leftToTheShell(label) || label.node.getComponent(QRDFIX)?.useSysLabel) return false;
    return !label.font && !ENGINE_DRAWN.includes(label.node.name);
  }

  richTextStringCheck(richText: RichText): boolean {
    return !leftToTheShell(richText) && !richText.node.getComponent(QRDFIX)?.useSysRichText;
  }

  labelToImg(label: Label): void {
    if (this.loadStringUUID.has(label.id)) return;
    this.loadStringUUID.add(label.id);
    this.loadString.push(label);
  }

  /** A text with links does not wait: its component prepares them right after setting it. */
  richText2Img(richText: RichText, value: string): void {
    if (richText.node.getComponent('RichTextClick')) this.r2Img(richText, value);
    else this.loadRT.set(richText.id, { R: richText, T: value });
  }

  /** True when the picture was up to date. */
  r2Img(richText: RichText, value: string): boolean {
    if (this.isUpToDate(richText)) return true;
    RenderImg.instance.rt2Img(richText, value, this.showImage, this, richText);
    return false;
  }

  /** Serves the next label. True when that cost no drawing, false also when none is waiting. */
  runLoadString(): boolean {
    const label = this.nextLabel();
    if (!label) return false;
    if (GameRecord.current.paymentsAreOff) hidePaidWords(label);
    if (label.node.getComponent('bmFont')) return true;
    if (label.font) return false;
    if (this.isUpToDate(label)) return true;
    return RenderImg.instance.char2Img(label, this.showImage, this, label);
  }

  creatRanderNode(): Node {
    const node = new Node(TEXT_IMAGE_NODE);
    node.transient = true;
    // Like a node's own picture, the text lies below the node's other children.
    node.zIndex = -1;
    const sprite = node.addComponent(Sprite);
    sprite.trim = false;
    sprite.sizeMode = 'raw';
    sprite.DA = NEVER_PACK;
    return node;
  }

  /** Takes the text pictures out of a tree. Each text is drawn afresh when it is next set. */
  clear2Img(root: Node): void {
    for (const text of root.getComponentsInChildren(TextGraphic)) {
      text.node.getChildByName(TEXT_IMAGE_NODE)?.destroy();
      this.shown.delete(text);
    }
  }

  /**
   * Draws all that is on the screen in one go, for the moment at which nothing of it may be missing. What lies behind
   * the cover can wait for its turn.
   */
  drawShownTexts(cover: Node | null): void {
    const least = cover ? placeOf(cover) : 0;
    sortFrontFirst(this.loadString, (label) => label);
    while (this.loadString.length > 0 && nearness(this.loadString[0]) >= least) this.runLoadString();
    for (const { R, T } of [...this.loadRT.values()]) {
      if (nearness(R) < least) continue;
      this.loadRT.delete(R.id);
      if (R.isValid) this.r2Img(R, T);
    }
  }

  protected drawWaitingTexts(): void {
    const deadline = performance.now() + LABEL_MS_PER_FRAME;
    sortFrontFirst(this.loadString, (label) => label);
    for (let spent = 0; spent < LABELS_PER_FRAME && performance.now() < deadline; ) {
      const [next] = this.loadString;
      if (canWait(next)) break;
      const share = isHidden(next) ? LABELS_PER_FRAME / HIDDEN_LABELS_PER_FRAME : 1;
      if (!this.runLoadString()) spent += share;
    }
    const richTexts = [...this.loadRT.values()];
    sortFrontFirst(richTexts, ({ R }) => R);
    for (const { R, T } of richTexts.slice(0, RICH_TEXTS_PER_FRAME)) {
      if (canWait(R)) break;
      this.loadRT.delete(R.id);
      if (R.isValid) this.r2Img(R, T);
    }
  }

  protected addSpareNode(): void {
    if (this.labelPool.size() < SPARE_NODES) this.labelPool.put(this.creatRanderNode());
  }

  private nextLabel(): Label | undefined {
    for (let label = this.loadString.shift(); label; label = this.loadString.shift()) {
      this.loadStringUUID.delete(label.id);
      if (label.isValid) return label;
    }
    return undefined;
  }

  /** A holder that was emptied has lost its picture with its other children. */
  private isUpToDate(text: TextGraphic): boolean {
    return this.shown.get(text) === text.block.key && text.node.getChildByName(TEXT_IMAGE_NODE) !== null;
  }

  /** The node has had its size since the text was set; the picture has the same box and changes nothing. */
  private showImage(frame: SpriteFrame | null, text: TextGraphic): void {
    if (!frame) {
      this.shown.delete(text);
      console.log(`label to image lost sp[${text.node.color}]`);
      return;
    }
    const image = text.node.getChildByName(TEXT_IMAGE_NODE) ?? this.labelPool.get() ?? this.creatRanderNode();
    image.need('', Sprite).spriteFrame = frame;
    image.parent = text.node;
    text.fitImage();
    this.shown.set(text, text.block.key);
  }
}

/** Nobody sees a hidden text yet: while a screen is still being loaded, what it shows comes first. */
function canWait(text: TextGraphic | undefined): boolean {
  return loader.pending > 0 && isHidden(text);
}

function isHidden(text: TextGraphic | undefined): boolean {
  return text?.isValid === true && !text.node.activeInHierarchy;
}

/** Higher for a text whose layer, or whose window in that layer, lies further in front; lowest for a hidden one. */
function nearness(text: TextGraphic): number {
  // A destroyed text costs nothing, and leaves the queue in its turn.
  if (!text.isValid) return 0;
  if (!text.node.activeInHierarchy) return -1;
  return placeOf(text.node);
}

function placeOf(start: Node): number {
  const line: Node[] = [];
  for (let node: Node | null = start; node; node = node.parent) line.push(node);
  const [_scene, _canvas, root, layer, window] = line.reverse();
  if (!window) return 0;
  return root.drawOrder.indexOf(layer) + layer.drawOrder.indexOf(window) / layer.drawOrder.length;
}

/** The texts of one window keep their order. */
function sortFrontFirst<Entry>(entries: Entry[], textOf: (entry: Entry) => TextGraphic): void {
  if (entries.length < 2) return;
  const ranks = new Map(entries.map((entry) => [entry, nearness(textOf(entry))]));
  entries.sort((a, b) => ranks.get(b)! - ranks.get(a)!);
}

function leftToTheShell(text: TextGraphic): boolean {
  if (!GmCfg.I.os_IOS_Native) return false;
  if (MISSING_ON_IOS.includes(text.fontFamily)) text.fontFamily = 'Arial';
  return true;
}

/** Where paying is switched off, no text may speak of it. */
function hidePaidWords(label: Label): void {
  const text = label.string.replace(/充值|购买/g, '兑换').replace(/商城|商店/g, '游戏');
  if (text !== label.string) label.string = text;
}
