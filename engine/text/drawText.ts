import { SpriteFrame } from '../assets/SpriteFrame';
import { Texture } from '../assets/Texture';
import type { Rect } from '../core/geometry';
import { createSurface } from '../core/surface';
import type { TextLayout } from './layoutText';
import { type Ink, inkBounds, paintText } from './paintText';
import { typefaces } from './typefaces';

/** The longest side of a texture that every phone takes. A longer text is drawn less finely. */
const LONGEST_SIDE = 4094;
/** Centred texts often lie exactly between two pixels, where their two edges could snap in different directions. */
const NUDGE = 0.02;
/** On a new surface, a short text is copied from a shared one: it would have to look its fonts up again. */
const EASEL = { width: 512, height: 96 };

/** Surfaces of short texts that are gone. They know their fonts, and the browser takes long to make new ones. */
const spares: HTMLCanvasElement[] = [];
/** A surface may go on using the stand-in of a typeface that has arrived since it was made. */
const madeIn = new WeakMap<HTMLCanvasElement, number>();
const MOST_SPARES = 160;
/** In pixels. */
const LARGEST_SPARE = 12_000;

const isCurrent = (canvas: HTMLCanvasElement) => madeIn.get(canvas) === typefaces.epoch;

function newSurface(width: number, height: number): CanvasRenderingContext2D | null {
  const surface = createSurface(width, height);
  if (surface) madeIn.set(surface.canvas, typefaces.epoch);
  return surface;
}

function spareSurface(width: number, height: number): CanvasRenderingContext2D | null {
  const canvas = width * height <= LARGEST_SPARE ? spares.pop() : undefined;
  // The new size also clears it.
  return canvas && isCurrent(canvas) ? Object.assign(canvas, { width, height }).getContext('2d') : null;
}

let easel: CanvasRenderingContext2D | null = null;

function sharedSurface(): CanvasRenderingContext2D | null {
  if (!easel || !isCurrent(easel.canvas)) easel = newSurface(EASEL.width, EASEL.height);
  return easel;
}

/** A text that is ready to be drawn: its lines, its look, and where it lies in its box. */
export interface TextBlock {
  /** Equal keys give equal pictures. */
  key: string;
  layout: TextLayout;
  ink: Ink;
  width: number;
  height: number;
  /** Of the lines, from the top-left corner of the box. */
  left: number;
  top: number;
  /** By how much its node is scaled on the screen. */
  magnified?: number;
}

/** The inked part of a text's box, in pixels of its picture. */
interface Part extends Rect {
  /** Pixels per design pixel. */
  scale: number;
}

function inkedPart({ layout, ink, left, top, magnified = 1 }: TextBlock): Part {
  const bounds = inkBounds(layout, ink);
  const longest = Math.max(bounds.right - bounds.left, bounds.bottom - bounds.top);
  const scale = Math.min(typefaces.density * magnified, LONGEST_SIDE / longest);
  const x = Math.floor((left + bounds.left) * scale);
  const y = Math.floor((top + bounds.top) * scale);
  const width = Math.max(1, Math.ceil((left + bounds.right) * scale) - x);
  const height = Math.max(1, Math.ceil((top + bounds.bottom) * scale) - y);
  return { x, y, width, height, scale };
}

function paintPart(surface: CanvasRenderingContext2D, part: Part, block: TextBlock): void {
  const { scale } = part;
  surface.resetTransform();
  surface.clearRect(0, 0, part.width, part.height);
  surface.setTransform(scale, 0, 0, scale, block.left * scale - part.x, block.top * scale - part.y);
  paintText(surface, block.layout, block.ink);
}

/**
 * Draws a text at the screen's density. The frame is as large as the box, but only the inked part takes memory, and
 * outlines may reach beyond the box. Whoever asks for the frame frees it with `destroyTextFrame`.
 */
export function drawText(block: TextBlock): SpriteFrame {
  const part = inkedPart(block);
  const { width, height, scale } = part;
  const spare = spareSurface(width, height);
  const surface = spare ?? newSurface(width, height);
  if (surface) {
    const isCopied = !spare && width <= EASEL.width && height <= EASEL.height;
    const target = (isCopied && sharedSurface()) || surface;
    paintPart(target, part, block);
    if (target !== surface) surface.drawImage(target.canvas, 0, 0);
  }
  const texture = surface ? Texture.from(surface.canvas, scale) : new Texture(width, height, scale);
  texture.snapsToPixels = true;
  const frame = new SpriteFrame(texture);
  place(frame, part, block);
  return frame;
}

/** Lays the picture into the text's box. */
function place(frame: SpriteFrame, { x, y, scale }: Part, { width, height }: TextBlock): void {
  frame.corner = { x: x + NUDGE, y: y + NUDGE };
  frame.originalSize = { width: width * scale, height: height * scale };
  frame.centred = null;
}

/**
 * Draws a text over the one that a frame shows, if there is room for it. That spares the browser a canvas, the graphics
 * card a texture, and the renderer a new list of all that it draws. Whoever shows the frame must lay it out again.
 */
export function redrawText(frame: SpriteFrame, block: TextBlock): boolean {
  const { source, gpu } = frame.texture;
  if (!source || !('getContext' in source) || !isCurrent(source) || gpu?.hasGreyCopies) return false;
  const part = inkedPart(block);
  const { width, height } = source;
  const fits = part.width <= width && part.height <= height && part.scale === frame.scale;
  const surface = fits && source.getContext('2d');
  if (!surface) return false;
  paintPart(surface, { ...part, width, height }, block);
  place(frame, part, block);
  gpu?.refresh();
  return true;
}

export function destroyTextFrame(frame: SpriteFrame): void {
  const { texture } = frame;
  const isFirstEnd = texture.isValid;
  texture.destroy();
  frame.destroy();
  const { source } = texture;
  // While a node still shows the picture, it may have to be uploaded again.
  if (!isFirstEnd || texture.gpu || !source || !('getContext' in source)) return;
  if (spares.length >= MOST_SPARES || source.width * source.height > LARGEST_SPARE || !isCurrent(source)) return;
  spares.push(source);
}
