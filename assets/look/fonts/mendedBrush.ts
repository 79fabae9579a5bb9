import { readFileSync } from 'node:fs';
import { Font, type FontEditor, type TTF } from 'fonteditor-core';
import subsetFont from 'subset-font';
import { COMMON, FIRST, GAME, RARE } from './characters.list';
import { type Typeface, typefaceFile } from './typefaces';

const LATIN = Array.from({ length: 94 }, (_, index) => String.fromCharCode(33 + index)).join('');
/** In the brush's own hand 13 is a B, 1 a bare stroke and 4 a 9; its comma floats in the middle of the line. */
const FROM_SERIF = `${LATIN}，。、：；！？`;
/** The serif's Latin signs are wide beside brush characters, and want more air. */
const LATIN_SHAPE = { across: 0.86, up: 0.96, air: 12 };
const WIDE_SHAPE = { across: 1, up: 1, air: 0 };

/** The characters that the brush typeface draws so that they read as others. */
export function isMended(character: string): boolean {
  return character === '料' || FROM_SERIF.includes(character);
}

/** The brush typeface with these characters, as a TTF: all of them can be read. */
export async function mendedBrush(characters = ` ${LATIN}${FIRST.brush}${GAME}${COMMON}${RARE}`): Promise<Buffer> {
  const brush = await cutOf('brush', `${characters}精`);
  const serif = await cutOf('serif', FROM_SERIF);
  for (const character of new Set(characters)) {
    const [mended, model] = [glyphOf(brush, character), glyphOf(serif, character)];
    if (!mended || !isMended(character)) continue;
    if (character === '料') redraw(mended, grain(glyphOf(brush, '精')!, mended), mended.advanceWidth);
    else if (model) {
      const { across, up, air } = LATIN.includes(character) ? LATIN_SHAPE : WIDE_SHAPE;
      const contours = model.contours.map((contour) =>
        contour.map(({ x, y, ...point }) => ({ ...point, x: Math.round(x * across) + air, y: Math.round(y * up) })),
      );
      redraw(mended, contours, Math.round(model.advanceWidth * across) + 2 * air);
    }
  }
  return Buffer.from(brush.write({ type: 'ttf', toBuffer: true }) as Buffer);
}

async function cutOf(face: Typeface, characters: string): Promise<FontEditor.Font> {
  const options = { targetFormat: 'sfnt', noLayoutClosure: true } as const;
  return Font.create(await subsetFont(readFileSync(typefaceFile(face)), characters, options), { type: 'ttf' });
}

function glyphOf(font: FontEditor.Font, character: string): TTF.Glyph | undefined {
  return font.get().glyf.find(({ unicode }) => unicode?.includes(character.codePointAt(0)!));
}

function redraw(glyph: TTF.Glyph, contours: TTF.Contour[], advanceWidth: number): void {
  const [xs, ys] = [contours.flat().map(({ x }) => x), contours.flat().map(({ y }) => y)];
  const box = { xMin: Math.min(...xs), xMax: Math.max(...xs), yMin: Math.min(...ys), yMax: Math.max(...ys) };
  // A glyph made of others would be drawn from those still.
  Object.assign(glyph, {
    compound: false,
    glyfs: undefined,
    contours,
    advanceWidth,
    leftSideBearing: box.xMin,
    ...box,
  });
}

/** 料 with the left half of 精, because its own is that of 科. */
function grain(fine: TTF.Glyph, measure: TTF.Glyph): TTF.Contour[] {
  const leftEdge = (contour: TTF.Contour) => Math.min(...contour.map(({ x }) => x));
  const left = fine.contours.filter((contour) => leftEdge(contour) < 300);
  const right = measure.contours.filter((contour) => leftEdge(contour) > 300);
  return [...left.map((contour) => contour.map((point) => ({ ...point, x: point.x - 32 }))), ...right];
}
