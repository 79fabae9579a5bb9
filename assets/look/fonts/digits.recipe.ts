/*
 * Bakes number fonts out of drawn text. Each entry of the list becomes a recipe that draws every
 * sign as a sprite of its own, packs the sprites into one sheet and writes the picture together
 * with a table of where each sign lies. Sizes are in layout units until the table, where they are
 * multiplied by `SCALE` to match the sheet's pixels.
 */
import type { BitmapFontData } from '#engine/assets/formats';
import { SCALE, Sprite } from '#look/interface/paint/index';
import { type Ink, inked, widthOf } from '#look/interface/parts/words';
import { json, pack, picture, recipe } from '#look/workshop/index';
import { DIGIT_SIGNS, DIGITS } from './digits.list';

export function bitmapFont({ ink, size, signs }: { ink: Ink; size: number; signs: string }, path: string) {
  const style = inked(ink, 'serif', size);
  const [height, margin] = [Math.round(size * 1.2), Math.ceil(size * 0.2)];
  const shadow = { colour: 'rgba(20,8,4,.6)', blur: size * 0.06, drop: size * 0.04 };
  const glyphs = [...signs].map((sign) => {
    const width = widthOf(sign, style);
    return {
      name: sign,
      width,
      image: new Sprite(width, height, margin).text(sign, width / 2, height / 2, style, shadow).canvas,
    };
  });
  const sheet = pack(glyphs);
  const font: BitmapFontData = { fontSize: size * SCALE, commonHeight: height * SCALE, fontDefDictionary: {} };
  // Widths are looked up by index, so the frames must come in the order of the glyphs.
  for (const [index, { name, rect, corner }] of sheet.frames.entries()) {
    font.fontDefDictionary[name.charCodeAt(0)] = {
      rect: { x: rect[0], y: rect[1], width: rect[2], height: rect[3] },
      xOffset: corner[0] - margin * SCALE,
      yOffset: corner[1] - margin * SCALE,
      xAdvance: glyphs[index].width * SCALE,
    };
  }
  return [picture(path, sheet.image, { quality: 80 }), json(`${path}.font`, font)];
}

export default Object.entries(DIGITS).map(([path, [ink, size]]) =>
  recipe(path, { ink, size, signs: DIGIT_SIGNS }, bitmapFont),
);
