import { mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { expect, onTestFinished, test } from 'vitest';
import { Packs } from '#page/packs';
import { bundleLayers, REGISTRY } from './layers';
import { fillPacks } from './packs';

const FILES = {
  'package.json': '{"type":"module"}',
  'model.ts': 'export const model = { coins: 7 };',
  'Pet.ts': 'import { Row } from "./Row"; export class Pet extends Row { static cost = 3; }',
  'Row.ts': 'import { model } from "./model"; export class Row { static coins = () => model.coins; }',
  'Shop.ts':
    'import { Pet } from "./Pet"; import { Rare } from "./Rare"; export class Shop { static sum = Pet.cost + Rare.cost; }',
  'Rare.ts': 'export class Rare { static cost = 10; }',
};
/** "pet" and "shop" import from each other, and only one class of "shop" needs "rare". */
const PACKS = { pet: ['Pet'], shop: ['Row', 'Shop'], rare: ['Rare'] };

const layout = (types: string[], inner: string[] = []) =>
  JSON.stringify({
    needs: inner.map((path) => ({ kind: 'prefab', path })),
    root: { children: types.map((type) => ({ components: [{ type }] })) },
  });
const LAYOUTS = {
  'p/pet/Pet': layout(['Pet']),
  'p/pet/plain': layout(['Label']),
  'p/pet/first': layout(['Label']),
  'p/shop/Row': layout(['Row'], ['p/rare/Rare']),
  'p/rare/Rare': layout(['Rare']),
};

function project() {
  const root = realpathSync(mkdtempSync(join(tmpdir(), 'packs-')));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const write = (name: string, text: string) => writeFileSync(join(root, name), text);
  for (const [name, text] of Object.entries(FILES)) write(name, text);
  const made = new Map<string, string>();
  const layers = [
    { name: 'start', modules: ['model.ts'] },
    ...Object.entries(PACKS).map(([name, types]) => ({
      name,
      modules: types.map((type) => `${type}.ts`),
      onDemand: true,
    })),
  ];

  async function visit() {
    const { value, needsOf, problems } = await bundleLayers(layers, { release: true, root, made });
    const { start, ...code } = value;
    const classes = Object.entries(PACKS).flatMap(([pack, types]) =>
      types.map((type) => [type, { pack, module: `${type}.ts`, needs: needsOf(`${type}.ts`) }]),
    );
    const built = fillPacks(code, Object.fromEntries(classes), LAYOUTS, (path) => path.endsWith('first'));
    const page = createContext({});
    runInContext(start + built.index, page);
    const asked: string[] = [];
    const packs = new Packs(page[REGISTRY], async (name) => {
      asked.push(name);
      await Promise.resolve();
      runInContext(built.packs[name], page);
    });
    return { packs, asked, problems };
  }
  return { write, visit };
}

test.each([
  ['Pet', ['pet', 'shop']],
  ['Rare', ['rare']],
  ['Row', ['pet', 'rare', 'shop']],
  ['p/shop/Row', ['pet', 'rare', 'shop']],
  ['p/pet/plain', ['pet', 'shop']],
  ['p/pet/first', []],
])('%s asks for %j at once, each once', async (wanted, needed) => {
  const { packs, asked } = await project().visit();
  const ask = () => (wanted.includes('/') ? packs.layout(wanted) : packs.view(wanted));
  const answers = [ask(), ask()];
  expect(asked).toEqual(needed);
  expect((await Promise.all(answers)).map(Boolean)).toEqual(Array(2).fill(needed.length > 0));
});

test('packs that import from each other run, and a second build takes up what has changed', async () => {
  const { write, visit } = project();
  expect(await (await visit()).packs.view('Shop')).toHaveProperty('sum', 13);
  write('Rare.ts', 'export class Rare { static cost = 20; }');
  expect(await (await visit()).packs.view('Shop')).toHaveProperty('sum', 23);
});

test('the build names a view that something of the start imports', async () => {
  const { write, visit } = project();
  write('model.ts', 'import { Rare } from "./Rare"; export const model = { coins: Rare.cost };');
  expect((await visit()).problems).toEqual([expect.stringMatching(/^Rare.ts is to arrive on demand/)]);
});
