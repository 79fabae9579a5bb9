import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { loader, Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { fillBag } from '#s/m/bag/bag.fixture';
import { gearId, ITEM } from '#table/items';
import { loadGameData, loadsDone } from '#tests/support/assets';
import { showRoot } from '#tests/support/screen';
import { holdClock } from '#tests/support/wire';
import { EfcMgr } from './EfcMgr';
import { flyTargets } from './flyTargets';

let layer: Node;
let pass: (ms: number) => void;
const named = (name: string) => layer.children.filter((child) => child.name === name);

/** Lets time go by with the loads keeping up. */
async function wait(ms: number): Promise<void> {
  for (let passed = 0; passed < ms; passed += 50) {
    ResMgr.I.loadResRun();
    await loadsDone();
    pass(50);
  }
}

function nodeAt(parent: Node, path: string, x: number): Node {
  const leaf = path.split('/').reduce((above, name) => Object.assign(new Node(name), { parent: above }), parent);
  return Object.assign(leaf, { x });
}

beforeAll(loadGameData);
beforeEach(async () => {
  const { headUI, tipsUI } = await showRoot();
  layer = tipsUI;
  pass = holdClock();
  nodeAt(headUI, 'nodeXianyu/imgXianyu', 100);
  nodeAt(headUI, 'nodeSilver/img_yinyuanbao', 300);
  const button = nodeAt(headUI, 'bag', -200);
  flyTargets.topBar = () => headUI;
  flyTargets.bagButton = () => button;
  flyTargets.wearTip = () => button;
});

test('currencies fly in swarms to their counters and flash there; nothing stays', async () => {
  const flights = vi.spyOn(EfcMgr.I, 'moveTo');
  EfcMgr.I.prizFly(layer, { dr: { Items: [1, 3, ITEM.herb, gearId(0, 1, 1)].map((IId) => ({ IId })) } });
  await wait(1000);
  const targets = flights.mock.calls.map(([, , , target]) => target.x);
  expect(targets.toSorted()).toEqual([...Array(17).fill(100), ...Array(17).fill(300)]);
  expect(named('aned').map(({ x }) => x)).toEqual([300]);
  await wait(250);
  expect(named('aned').map(({ x }) => x)).toEqual([300, 100]);
  await wait(1000);
  expect(layer.children).toEqual([]);
});

test('banners rise three at a time, for the best quality only', async () => {
  const pieces = [1, 2, 3, 4, 5, 6].map((part) => ({ Id: `p${part}`, IId: gearId(0, part, part === 2 ? 1 : 5), N: 1 }));
  fillBag(pieces);
  EfcMgr.I.goosFly(layer, ['gone', ...pieces.map(({ Id }) => Id)]);
  await wait(600);
  expect(named('FlowEq').map(({ y }) => Math.round(y))).toEqual([-290, -190, -90]);
  await wait(1100);
  expect([named('FlowEq').length, EfcMgr.I.gFlyNow]).toEqual([2, true]);
  await wait(1000);
  expect([layer.childrenCount, EfcMgr.I.gFlyNow]).toEqual([0, false]);
});

test.each([
  ['its icons come', null, 2500],
  ['an icon fails', 'fails', 2500],
  ['an icon never answers', 'hangs', 5500],
] as const)('the ring plays once and leaves the screen when %s', async (_, trouble, ms) => {
  await loader.loadAsync('prefab', 'p/m/main/GetEqp');
  const icons = vi.spyOn(ResMgr.I, 'getSpriteFrameNode');
  if (trouble) icons.mockImplementationOnce((path, ...rest) => trouble === 'fails' && rest[3]?.(path, undefined));
  EfcMgr.I.wear(layer, []);
  await wait(100);
  expect(named('contF')).toHaveLength(0);
  for (const _twice of [1, 2]) EfcMgr.I.wear(layer, [gearId(0, 1, 1), 404, gearId(0, 2, 1)]);
  await wait(300);
  expect(named('contF')).toHaveLength(1);
  await wait(ms);
  expect(layer.children).toEqual([]);
  icons.mockRestore();
});
