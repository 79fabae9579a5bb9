import { expect, test } from 'vitest';
import type { Catalog } from './formats';
import { packCatalog, unpackCatalog } from './packedCatalog';

test('a catalog comes through its packing whole, also where a subfolder parts the pictures of a folder', () => {
  const catalog: Catalog = {
    pictures: {
      'e/glow': { ext: 'png', px: [512, 256], scale: 2 },
      'e/more/spark': { ext: 'png', px: [64, 32], scale: 2 },
      'e/wall': { ext: 'jpg', px: [10, 20], inset: [1, 2, 3, 4] },
      top: { ext: 'png', px: [1, 2] },
    },
    sounds: { 'a/tap': {} },
    texts: {},
    documents: { prefab: ['p/root'], sheet: ['e/undrawn', 'e/glow'], font: [], skeleton: [], json: [] },
    typefaces: ['f/text'],
  };
  expect(unpackCatalog(JSON.parse(JSON.stringify(packCatalog(catalog))))).toEqual(catalog);
});
