import { Color } from '../core/Color';
import { RADIANS_PER_DEGREE } from '../core/geometry';
import { createSurface } from '../core/surface';
import { Texture, type TextureSource } from './Texture';

/** Other colours for a stored picture: each hue turns by so many degrees, and the tint multiplies what comes out. */
export interface Dye {
  turn: number;
  tint?: string;
  /** The warm light tones of faces and hands stay as they are. */
  sparesSkin?: boolean;
}

type Row = [fromRed: number, fromGreen: number, fromBlue: number];

/** How much of the old red, green and blue goes into each new one. The turn keeps the lightness, as the eye sees it. */
export function dyeMatrix({ turn, tint = '#fff' }: Dye): [red: Row, green: Row, blue: Row] {
  const [cos, sin] = [Math.cos(turn * RADIANS_PER_DEGREE), Math.sin(turn * RADIANS_PER_DEGREE)];
  const { r, g, b } = Color.fromHEX(tint);
  const red = r / 255;
  const green = g / 255;
  const blue = b / 255;
  const row = (share: number, ...parts: Row) => parts.map((part) => part * share) as Row;
  return [
    row(red, 0.213 + cos * 0.787 - sin * 0.213, 0.715 - cos * 0.715 - sin * 0.715, 0.072 - cos * 0.072 + sin * 0.928),
    row(green, 0.213 - cos * 0.213 + sin * 0.143, 0.715 + cos * 0.285 + sin * 0.14, 0.072 - cos * 0.072 - sin * 0.283),
    row(blue, 0.213 - cos * 0.213 - sin * 0.787, 0.715 - cos * 0.715 + sin * 0.715, 0.072 + cos * 0.928 + sin * 0.072),
  ];
}

const isSkin = (r: number, g: number, b: number) => r > 165 && r > g && g >= b && r - b > 18 && r - b < 118;

/** Four bytes a pixel, changed in place. */
export function dyePixels(pixels: Uint8ClampedArray | Uint8Array, dye: Dye): void {
  const [[rr, rg, rb], [gr, gg, gb], [br, bg, bb]] = dyeMatrix(dye);
  const whole = (value: number) => Math.min(255, Math.max(0, Math.round(value)));
  for (let at = 0; at < pixels.length; at += 4) {
    if (pixels[at + 3] === 0) continue;
    const [r, g, b] = [pixels[at], pixels[at + 1], pixels[at + 2]];
    if (dye.sparesSkin && isSkin(r, g, b)) continue;
    pixels[at] = whole(rr * r + rg * g + rb * b);
    pixels[at + 1] = whole(gr * r + gg * g + gb * b);
    pixels[at + 2] = whole(br * r + bg * g + bb * b);
  }
}

function dyedSource(source: TextureSource, dye: Dye): TextureSource {
  const surface = createSurface(source.width, source.height);
  if (!surface) return source;
  surface.drawImage(source, 0, 0);
  const image = surface.getImageData(0, 0, source.width, source.height);
  dyePixels(image.data, dye);
  surface.putImageData(image, 0, 0);
  return surface.canvas;
}

/** A copy in other colours. Blank, like the plain one, for as long as that is late. */
export function dyedTexture(plain: Texture, dye: Dye): Texture {
  const copy = new Texture(plain.width, plain.height, plain.scale);
  const take = () => plain.source && copy.fill(dyedSource(plain.source, dye));
  take();
  if (!plain.awaitedBy) return copy;
  const viewers = new Set<{ repaint(): void }>();
  copy.awaitedBy = viewers;
  plain.awaitedBy.add({
    repaint() {
      take();
      copy.awaitedBy = null;
      for (const viewer of viewers) viewer.repaint();
    },
  });
  return copy;
}
