/** A few windows in a browser, where texts and pictures become textures. `npm run audit` counts the rest, of all windows. */
import { expect, test } from 'vitest';
import type { Node } from '#engine';
import type { Client, GamePage } from './support/journey';
import { enterGame, playground } from './support/journey';

type Framework = Client<
  typeof import('#m/mgr/GmMgr') &
    typeof import('#m/mgr/ResMgr') &
    typeof import('#m/net/E') &
    typeof import('#m/ui/CmpBse') &
    typeof import('#m/ui/MsgToast') &
    typeof import('#tools/browser/showcase')
>;

declare global {
  var liveIntervals: Set<unknown>;
}

/** A long list, item cells, and figures with effects. */
const SAMPLES = ['big', 'Bag', 'GuanKa'];
const ROUNDS = 3;
const LOOKS = 3;

function watchIntervals(): void {
  const { setInterval: start, clearInterval: stop } = window;
  const live = new Set<unknown>();
  Object.assign(window, {
    liveIntervals: live,
    setInterval(...values: Parameters<typeof start>) {
      const handle = start(...values);
      live.add(handle);
      return handle;
    },
    clearInterval(handle: number) {
      live.delete(handle);
      stop(handle);
    },
  });
}

/** Turns the frames by hand, so that nothing is waited for. Answers how many nodes the sample showed. */
async function openAndClose(client: Framework, key: string): Promise<number> {
  const { stage, loader, census, GmMgr, CmpBse, MsgToast } = client;
  const settle = async () => {
    for (let calm = 0; calm < 3; calm = loader.pending > 0 || MsgToast.I().msgList.length > 0 ? 0 : calm + 1) {
      await new Promise((resolve) => setTimeout(resolve, 5));
      stage.advance(0.1);
    }
  };
  const onLayers = (): Node[] => GmMgr.I.node.children.flatMap((layer) => layer.children);
  const before = new Set(onLayers());
  const nodesBefore = census.nodes;

  await client.openSample(key, []);
  await settle();
  const shown = census.nodes - nodesBefore;
  for (const node of onLayers()) {
    if (before.has(node) || node.forever) continue;
    node.getComponent(CmpBse)?.colse();
    node.destroy();
  }
  MsgToast.I().curFlyP?.clearChildren();
  await settle();
  return shown;
}

function count({ census, stage, E, ResMgr }: Framework) {
  // Long enough for the pool of spare text nodes to fill up again.
  stage.advance(2);
  ResMgr.I.sweep.purge();
  const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
  return {
    ...census,
    busListeners: E.I.listenerCount,
    intervals: liveIntervals.size,
    prefabUses: sum([...ResMgr.I.uses.resCount.values()].map(({ use }) => use)),
    pictureUses: sum([...ResMgr.I.uses.sfUseCount.values()].map(({ use, useP }) => use + useP)),
  };
}

/** What has grown over three rounds. A round before them lets a feature make what it keeps for good. */
async function leaksOf(game: GamePage, key: string): Promise<string[]> {
  expect(await game.evaluate(openAndClose, key), `the nodes that "${key}" shows`).toBeGreaterThan(0);
  const before = await game.evaluate(count);
  for (let round = 0; round < ROUNDS; round++) await game.evaluate(openAndClose, key);
  const after = await game.evaluate(count);
  const kinds = Object.keys(before) as (keyof typeof before)[];
  return kinds
    .filter((kind) => after[kind] > before[kind])
    .map((kind) => `${key}: ${kind} +${after[kind] - before[kind]}`);
}

test('a closed window leaves no texture behind, nor anything else', async () => {
  // An empty town: on a field map the role fights on behind the windows, and every count wavers.
  const game = await enterGame({
    query: { map: '101', crowd: '0' },
    before: (_player, page) => page.addInitScript(watchIntervals),
  });
  await game.run((await playground()).site.scripts.samples);
  await game.evaluate(count);

  const leaks: string[] = [];
  for (const key of SAMPLES) {
    // The world goes on behind the windows and may gain a monster meanwhile. A leak grows at every look.
    let grown = await leaksOf(game, key);
    for (let look = 1; look < LOOKS && grown.length > 0; look++) grown = await leaksOf(game, key);
    leaks.push(...grown);
  }
  expect(leaks).toEqual([]);
});
