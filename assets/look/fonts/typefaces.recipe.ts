import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { recipe } from '#look/workshop/index';
import { charactersInUse } from './characters';
import { type Typeface, typefaceFile } from './typefaces';

function cutDown(face: Typeface, characters: string) {
  return recipe(`f/type/${face}`, characters, async (_, path) => ({
    file: `${path}.woff2`,
    data: await subsetFont(readFileSync(typefaceFile(face)), characters, {
      targetFormat: 'woff2',
      noLayoutClosure: true,
    }),
  }));
}

const { all, titles } = charactersInUse();

// A brush letter weighs as much as one of each of the others together.
export default [cutDown('brush', titles), cutDown('serif', all), cutDown('text', all)];
