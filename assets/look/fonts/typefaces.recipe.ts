import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import type { TypefaceMeta } from '#engine/assets/formats';
import { json, recipe } from '#look/workshop/index';
import { charactersInUse } from './characters';
import { type Typeface, typefaceFile } from './typefaces';

async function cut(path: string, face: Typeface, characters: string) {
  const options = { targetFormat: 'woff2', noLayoutClosure: true } as const;
  return { file: `${path}.woff2`, data: await subsetFont(readFileSync(typefaceFile(face)), characters, options) };
}

/** What the first screens need comes at the start, the rest when a text asks for it. */
function inTwo(face: Typeface, characters: string, first: string) {
  const rest: TypefaceMeta = {
    family: face,
    characters: [...characters].filter((one) => !first.includes(one)).join(''),
  };
  return [
    recipe(`f/type/${face}`, first, (_, path) => cut(path, face, first)),
    recipe(`f/type/${face}-rest`, rest, (_, path) => [cut(path, face, rest.characters), json(`${path}.meta`, rest)]),
  ];
}

const { all, titles, firstCaptions, firstTexts } = charactersInUse();

// A brush letter weighs as much as one of each of the others together.
export default [
  ...inTwo('brush', titles, firstCaptions),
  ...inTwo('serif', all, firstCaptions),
  ...inTwo('text', all, firstTexts),
];
