/*
 * Tests when a recipe counts as changed. The first test runs `drawChanged` on small recipe folders
 * written for the purpose, with real painters and files; the other two compare fingerprints
 * directly, once for changed data and once for changed code.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expect, onTestFinished, test } from 'vitest';
import { DYED } from '#look/figures/dyed';
import { drawChanged } from './drawChanged';
import { codeFingerprint, fingerprint } from './fingerprint';

const RECIPE = fileURLToPath(new URL('recipe.ts', import.meta.url));

/**
 * The least a recipe needs: a list of things, a brush that they share and the recipe file that
 * joins them. The tests vary the list and the brush.
 */
function sources(list: string, brush: string): Record<string, string> {
  return {
    'package.json': '{ "type": "module" }',
    'brush.ts': brush,
    'things.list.ts': list,
    'things.recipe.ts': `
      import { recipes } from ${JSON.stringify(RECIPE)};
      import { paint } from './brush';
      import { THINGS } from './things.list';
      export default recipes('', THINGS, (thing: () => string, name) => ({ file: name, data: paint(thing()) }));`,
  };
}

// The rounds build on each other through the shared store and the stamps, so their order matters.
test('draws what has changed and nothing else, and a failure costs no old file', async () => {
  const root = mkdtempSync(join(tmpdir(), 'workshop-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const store = join(root, 'store');
  let stamps = '';
  // Each round has a folder of its own, since a module is imported only once.
  async function round(list: string, brush: string) {
    const look = mkdtempSync(join(root, 'look-'));
    mkdirSync(store, { recursive: true });
    for (const [name, text] of Object.entries(sources(list, brush))) writeFileSync(join(look, name), text);
    // The stamps are carried over by hand, because the new folder would otherwise look as if
    // nothing had ever been drawn.
    writeFileSync(join(look, 'things.stamps'), stamps);
    const outcome = await drawChanged({ look, store, filters: [], jobs: 1, log: () => {} });
    stamps = readFileSync(join(look, 'things.stamps'), 'utf8');
    return outcome;
  }
  const brush = 'export const paint = (text: string) => text;';
  const list = (shade: string, entries: string) => `const shade = '${shade}';\nexport const THINGS = { ${entries} };`;
  const [a, b] = ['a: () => shade', "b: () => 'b'"];

  expect((await round(list('red', a), brush)).drawn).toEqual(['a']);
  // Neither the remark in the brush nor the new neighbour in the list makes `a` stale.
  expect((await round(list('red', `${a}, ${b}`), `// A remark.\n${brush}`)).drawn).toEqual(['b']);
  // A constant beside the entries counts for both, even though `b` does not use it.
  expect((await round(list('blue', `${a}, ${b}`), brush)).drawn).toEqual(['a', 'b']);

  // Two things at once: `a` fails to draw and keeps its blue file, while `b`, gone from the list,
  // loses its file all the same.
  const broken = await round(list('blue', a), 'export const paint = () => { throw new Error(); };');
  expect(broken).toMatchObject({ drawn: [], failed: ['a'] });
  expect(readFileSync(join(store, 'a'), 'utf8')).toBe('blue');
  expect(existsSync(join(store, 'b'))).toBe(false);
});

test('other colours of a figure count for the pictures that show it, and for no others', async () => {
  // The code's fingerprint is taken once and stays fixed, so a difference between stamps can only
  // come from the arguments.
  const code = await codeFingerprint(fileURLToPath(new URL('../make/subject.ts', import.meta.url)));
  const [dyed] = DYED;
  const stamps = () => [dyed.id, dyed.of].map((id) => fingerprint(code, { make: 'card', args: ['moon', id] }));
  const before = stamps();
  const { turn } = dyed.dye;
  // `DYED` is shared by whatever imports it, so the old value is put back even if the expectation
  // fails.
  onTestFinished(() => {
    dyed.dye.turn = turn;
  });
  dyed.dye.turn++;
  // The dyed figure's stamp has changed; that of the figure named by `of` has not.
  expect(stamps().map((stamp, at) => stamp === before[at])).toEqual([false, true]);
});

test("a feature's list is no part of its own code, but what it imports is", async () => {
  const look = mkdtempSync(join(tmpdir(), 'workshop-'));
  onTestFinished(() => rmSync(look, { recursive: true }));
  // Rewrites both files in the same folder, so the fingerprint has to come from their present text
  // and not from an earlier reading.
  const codeOf = (lines: string, brush: string) => {
    writeFileSync(join(look, 'brush.ts'), `export const paint = ${brush};`);
    writeFileSync(join(look, 'pet.art.ts'), `import { paint } from './brush'; export default [${lines}];`);
    return codeFingerprint(join(look, 'pet.art.ts'));
  };
  const first = await codeOf('paint(1)', 'String');
  expect(await codeOf('paint(1), paint(2)', 'String')).toBe(first);
  // The entry reads the same as at first; the difference lies in the imported brush alone.
  expect(await codeOf('paint(1)', 'Number')).not.toBe(first);
});
