import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { recipe } from '#look/workshop/index';
import { charactersInUse } from './characters';
import { TYPEFACES, type Typeface, typefaceFile } from './typefaces';

const characters = charactersInUse();

export default (Object.keys(TYPEFACES) as Typeface[]).map((face) =>
  recipe(`f/type/${face}`, characters, async (_, path) => ({
    file: `${path}.woff2`,
    data: await subsetFont(readFileSync(typefaceFile(face)), characters, { targetFormat: 'woff2' }),
  })),
);
