import { SpriteFrame } from '../assets/SpriteFrame';
import { Texture } from '../assets/Texture';
import { createSurface } from '../core/surface';
import type { TextLayout } from './layoutText';
import { type Ink, inkBounds, paintText } from './paintText';
import { typefaces } from './typefaces';

/** The longest side of a texture that every phone takes. A longer text is drawn less finely. */
const LONGEST_SIDE = 4094;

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
}

/**
 * Draws a text at the screen's density. The frame is as large as the box, but only the inked part takes memory, and
 * outlines may reach beyond the box. Whoever asks for the frame frees it with `destroyTextFrame`.
 */
export function drawText({ layout, ink, width, height, left, top }: TextBlock): SpriteFrame {
  const bounds = inkBounds(layout, ink);
  const longest = Math.max(bounds.right - bounds.left, bounds.bottom - bounds.top);
  const scale = Math.min(typefaces.density, LONGEST_SIDE / longest);
  const x = Math.floor((left + bounds.left) * scale);
  const y = Math.floor((top + bounds.top) * scale);
  const pixelWidth = Math.max(1, Math.ceil((left + bounds.right) * scale) - x);
  const pixelHeight = Math.max(1, Math.ceil((top + bounds.bottom) * scale) - y);

  const surface = createSurface(pixelWidth, pixelHeight);
  if (surface) {
    surface.setTransform(scale, 0, 0, scale, left * scale - x, top * scale - y);
    paintText(surface, layout, ink);
  }
  const frame = new SpriteFrame(
    surface ? Texture.from(surface.canvas, scale) : new Texture(pixelWidth, pixelHeight, scale),
  );
  frame.corner = { x, y };
  frame.originalSize = { width: width * scale, height: height * scale };
  return frame;
}

export function destroyTextFrame(frame: SpriteFrame): void {
  frame.texture.destroy();
  frame.destroy();
}
