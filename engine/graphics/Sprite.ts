import type { SpriteFrame } from '../assets/SpriteFrame';
import { hooks, isBuilding } from '../hooks';
import { Graphic } from './Graphic';
import { NO_PATCHES, type Patch } from './patches';
import { centredPatches, type FillType, filledPatch, simplePatch, slicedPatch, tiledPatch } from './spritePatches';

/** 'sliced' keeps the frame's nine-slice borders, and is 'simple' for a frame without any. */
export type SpriteType = 'simple' | 'sliced' | 'filled' | 'tiled';
/** With 'trimmed' and 'raw' the node takes the size of each frame that arrives; with 'custom' its own size rules. */
export type SizeMode = 'custom' | 'trimmed' | 'raw';

/** Shows a frame in its node's box. */
export class Sprite extends Graphic {
  static override readonly settings: readonly string[] = [
    'type',
    'sizeMode',
    'trim',
    'fillType',
    'fillStart',
    'fillRange',
    'spriteFrame',
  ];

  private frame: SpriteFrame | null = null;
  private announced: SpriteFrame | null = null;
  private kind: SpriteType = 'sliced';
  private sizing: SizeMode = 'trimmed';
  private trimmed = true;
  private fillKind: FillType = 'horizontal';
  private fillFrom = 0;
  private fillShare = 1;

  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }

  set spriteFrame(frame: SpriteFrame | null) {
    const old = this.frame;
    if (old === frame) return;
    this.frame = frame;
    // Once its end has been told, a sprite must not take up or give back anything more.
    if (!isBuilding() && !this.ended) hooks.extSpriteframeChanged?.(old, frame, this);
    this.fitNode();
    this.node.emit('frame-changed');
  }

  get type(): SpriteType {
    return this.kind;
  }

  set type(value: SpriteType) {
    this.kind = value;
    this.node.repaint();
  }

  get sizeMode(): SizeMode {
    return this.sizing;
  }

  set sizeMode(value: SizeMode) {
    this.sizing = value;
    this.fitNode();
  }

  /** True: the trimmed picture fills the box. False: the box stands for the untrimmed one, as animations need. */
  get trim(): boolean {
    return this.trimmed;
  }

  set trim(value: boolean) {
    this.trimmed = value;
    this.node.repaint();
  }

  get fillType(): FillType {
    return this.fillKind;
  }

  set fillType(value: FillType) {
    this.fillKind = value;
    this.node.repaint();
  }

  /** 0 to 1: from the left, from the bottom, or counter-clockwise from the right (0.25 is the top of a ring). */
  get fillStart(): number {
    return this.fillFrom;
  }

  set fillStart(value: number) {
    this.fillFrom = value;
    this.node.repaint();
  }

  /** How much is shown from `fillStart` on; negative runs the other way. */
  get fillRange(): number {
    return this.fillShare;
  }

  set fillRange(value: number) {
    if (this.fillShare === value) return;
    this.fillShare = value;
    this.node.repaint();
  }

  paint(): readonly Patch[] {
    const { frame } = this;
    if (!frame) return NO_PATCHES;
    if (this.announced !== frame) {
      this.announced = frame;
      hooks.SURD?.(this);
    }
    const { node } = this;
    if (this.kind === 'simple' && !this.trimmed && node.anchorX === 0.5 && node.anchorY === 0.5) {
      if (node.width === frame.width && node.height === frame.height) return centredPatches(frame);
    }
    const box = node.localRect;
    if (box.width <= 0 || box.height <= 0) return NO_PATCHES;
    if (this.kind === 'tiled') return [tiledPatch(frame, box)];
    if (this.kind === 'sliced' && frame.inset.some((edge) => edge > 0)) return [slicedPatch(frame, box)];
    const whole = simplePatch(frame, box, this.trimmed);
    return [this.kind === 'filled' ? filledPatch(whole, this.fillKind, this.fillFrom, this.fillShare) : whole];
  }

  private fitNode(): void {
    const { frame, node } = this;
    node.repaint();
    if (!frame) return;
    if (this.sizing === 'raw') node.setContentSize(frame.width, frame.height);
    else if (this.sizing === 'trimmed') node.setContentSize(frame.trimmedWidth, frame.trimmedHeight);
  }
}
