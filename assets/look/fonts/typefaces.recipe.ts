import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import type { TypefaceMeta } from '#engine/assets/formats';
import { json, recipe } from '#look/workshop/index';
import { COMMON, FIRST, FIRST_TOO, GAME, RARE } from './characters.list';
import { isMended, mendedBrush } from './mendedBrush';
import { type Typeface, typefaceFile } from './typefaces';

const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index));
/** As many characters as weigh about 50 kB. */
const SLICE = { brush: 100, serif: 280, text: 220 };
/** The slices that come unasked once the lobby stands. Brush letters are heavy, and only titles wear them. */
const AHEAD = { brush: 6, serif: 4, text: 5 };

async function cut(path: string, face: Typeface, characters: string) {
  const options = { targetFormat: 'woff2', noLayoutClosure: true } as const;
  const isRight = face !== 'brush' || ![...characters].some(isMended);
  const whole = isRight ? readFileSync(typefaceFile(face)) : await mendedBrush(characters);
  return { file: `${path}.woff2`, data: await subsetFont(whole, characters, options) };
}

/** What the first screens need comes at the start, each further slice with the first text that needs it. */
function sliced(face: Typeface) {
  const first = ASCII + FIRST[face];
  const others = [...(GAME + COMMON + RARE)].filter((one) => !first.includes(one));
  const slices = Array.from({ length: Math.ceil(others.length / SLICE[face]) }, (_, index) => {
    const characters = others.slice(index * SLICE[face], (index + 1) * SLICE[face]).join('');
    const fetchedFor = [...characters].filter((one) => !FIRST_TOO[face].includes(one)).join('');
    const meta: TypefaceMeta = { family: face, characters: fetchedFor, ...(index < AHEAD[face] && { ahead: true }) };
    return recipe(`f/type/${face}-${index + 1}`, meta, (_, path) => [
      cut(path, face, characters),
      json(`${path}.meta`, meta),
    ]);
  });
  const atStart = first + FIRST_TOO[face];
  return [recipe(`f/type/${face}`, atStart, (_, path) => cut(path, face, atStart)), ...slices];
}

export default [...sliced('brush'), ...sliced('serif'), ...sliced('text')];
