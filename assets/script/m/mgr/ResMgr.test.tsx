/*
 * Runs the resource manager against assets held in memory, from the request through the counting
 * of users to the sweep that frees what nobody uses. Each test gets a new `ResMgr` and host, asks
 * for pictures, prefabs or atlases, and lets fake time deliver them. It then ends nodes and calls
 * `purge`, or lets the timed cleaning work, and looks at what the loader still holds. Counts and
 * loaded assets are checked together, because a wrong count shows up as an asset freed too early
 * or never.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { census, instantiate, loader, Node, type Prefab, Sprite, type SpriteFrame, stage } from '#engine';
import { place } from '#engine/markup';
import { GmPcy } from '#m/pcy/GmPcy';
import { PrefabPath } from '#m/ui/PrefabPath';
import { drop } from '#m/uts/single';
import { MemoryHost } from '#tests/support/memoryAssets';
import { Priority, ResMgr } from './ResMgr';
import { createResItem } from './res/ResItem';

const MANY = Array.from({ length: 250 }, (_, index) => `i/many/${index}`);
const cell = <sprite name="icon" src="i/a" />;

let host: MemoryHost;
let res: ResMgr;

beforeEach(async () => {
  vi.useFakeTimers();
  // Silences the expected failures, and lets a test read what was logged.
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockImplementation(() => {});
  drop(ResMgr);
  res = ResMgr.I;
  void GmPcy.I;
  host = await MemoryHost.start({
    pictures: ['i/a', 'i/b', ...MANY],
    sheets: ['e/fire'],
    json: { 'd/list': { rows: [1] } },
    layouts: { 'p/window': <node>{place(cell, {})}</node>, 'p/m/player/player': <sprite src="i/b" /> },
  });
});

afterEach(() => {
  stage.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The async form also lets promise callbacks run, so even `pass()` with 0 ms delivers answers that
 * are ready.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
const isLoaded = (path: string) => [...loader.assets()].some((asset) => asset.path === path);
const prefabAt = async (path: string) => (await res.getPrefabAsync(path)) as Prefab;
const frameAt = (path: string) => new Promise<SpriteFrame>((resolve) => res.getSpriteFrame(path, resolve));

function end(node: Node): void {
  node.destroy();
  stage.step();
}

describe('loading', () => {
  // The owner is given in three forms: a component, an object with a `node`, and the node itself.
  // It is destroyed after asking but before any answer, so the prefab still loads, yet no callback
  // may run and the purge must find everything unused.
  test('a requester that has left gets nothing, and what came for it is freed', async () => {
    const gone = new Node();
    const got = vi.fn();
    res.getSpriteFrame('i/b', got, gone.addComponent(Sprite));
    res.getAtlasImage('e/fire', got, null, { node: gone });
    res.getPrefab('p/window', got, null, gone);
    gone.destroy();
    await pass(33);
    expect(got).not.toHaveBeenCalled();
    expect(PrefabPath.GetPath(loader.get('prefab', 'p/window')!.fileId)).toBe('p/window');
    res.sweep.purge();
    expect([...loader.assets(), ...res.uses.loadObjectPool]).toEqual([]);
  });

  test('each requester gets its own copy of a document, on its context, whatever the others do', async () => {
    const got = vi.fn();
    // The first requester alters its copy and throws; the second must still receive `[1]`, with
    // `res` as `this` and 7 as the extra argument.
    res.getJson<{ rows: number[] }>('d/list', ({ rows }) => {
      rows.push(2);
      throw new Error('careless');
    });
    res.getJson('d/list', got, res, 7);
    await pass();
    expect([got.mock.calls, got.mock.contexts]).toEqual([[[{ rows: [1] }, 7]], [res]]);
    expect(console.error).toHaveBeenCalledWith('资源回调', expect.stringContaining('careless'));
  });

  // Five requests are the most a picture gets: four failures leave one that succeeds, five use
  // them all up. A picture the host does not have fails without any request.
  test.each([
    ['i/a', 4, 5, true],
    ['i/a', 5, 5, false],
    ['i/none', 0, 0, false],
  ])('"%s" failing %i times makes %i requests; it arrives: %s', async (path, failures, requests, arrives) => {
    host.failures.set(path, failures);
    const got = vi.fn();
    const failed = vi.fn();
    res.getSpriteFrame(path, got, null, 'row', failed);
    await pass(10_000);
    expect(host.requests).toHaveLength(requests);
    expect([got.mock.calls.length, failed.mock.calls]).toEqual(arrives ? [1, []] : [0, [[path, 'row']]]);
  });

  test('pictures asked for during a step wait: a hundred a frame, the map first, effects last', async () => {
    const ask = (path: string, priority: Priority) =>
      res.loadObject({ ...createResItem(path, 'spriteFrame'), priority });
    // A missing picture fails inside the step.
    res.getSpriteFrame('i/none', null, null, null, () => {
      // The effect is queued first so that coming last can only be due to its priority.
      ask('i/b', Priority.effect);
      for (const path of MANY) ask(path, Priority.img);
    });
    expect(host.requests).toHaveLength(0);
    await pass(33);
    expect(host.requests).toHaveLength(100);
    ask('i/a', Priority.map);
    await pass(33);
    // The map picture takes index 100, ahead of the 150 still waiting, and does not use up the
    // hundred: 100 + 1 + 100 = 201. The last 50 and the effect then make 252.
    expect([host.requests.length, host.requests[100]]).toEqual([201, 'i/a.png']);
    await pass(33);
    expect([host.requests.length, host.requests.at(-1), res.isRunLoad]).toEqual([252, 'i/b.png', false]);
  });

  test('a must-load group is asked for until it is in, and then kept for good', async () => {
    // Seven failures are more than the five requests an ordinary picture gets, so only repeated
    // asking brings the group in.
    host.failures.set('player', 7);
    const progress = vi.fn();
    res.loadAdvance('lobby', progress);
    res.loadAdvance('init', progress);
    await pass(10_000);
    expect(progress.mock.calls).toEqual([[1, 1, 1, 1]]);
    end(instantiate(await prefabAt('p/m/player/player')));
    res.sweep.purge();
    expect([isLoaded('p/m/player/player'), isLoaded('i/b')]).toEqual([true, true]);
  });
});

describe('counting', () => {
  // Puts the counts of both maps into one list, with 0 where a count has no `useP`, so that a
  // single comparison covers them all.
  const uses = () =>
    [...res.uses.sfUseCount.values(), ...res.uses.resCount.values()].flatMap((count) => [
      count.use,
      'useP' in count ? count.useP : 0,
    ]);

  test('instances, copies and changed frames give back all they took, shown or not', async () => {
    const textures = census.textures;
    const window = instantiate(await prefabAt('p/window'));
    const copy = instantiate(window);
    // Copies only the cell, not the prefab's root, so it adds a user to the picture but none to
    // the prefab.
    const looseCell = instantiate(window.need('icon'));
    stage.canvas.addChild(window);
    window.need('icon', Sprite).spriteFrame = await frameAt('i/b');
    expect(res.uses.resCount.get('p/window.prefab')?.use).toBe(2);
    // Three cells were made with i/a and one has since changed to i/b: `use` falls to 2, while
    // `useP` stays at 3.
    expect(res.uses.sfUseCount.get(loader.idOf('texture', 'i/a'))).toMatchObject({ use: 2, useP: 3 });

    for (const node of [window, copy]) end(node);
    res.sweep.purge();
    // The loose cell alone keeps i/a; the prefab and i/b have lost their last users.
    expect(['p/window', 'i/a', 'i/b'].map(isLoaded)).toEqual([false, true, false]);
    expect(looseCell.$Sprite?.spriteFrame?.texture.isValid).toBe(true);

    end(looseCell);
    // Comparing with a set of one 0 also fails if there are no counts at all.
    expect(new Set(uses())).toEqual(new Set([0]));
    res.sweep.purge();
    expect(census.textures).toBe(textures);
  });

  // The purge releases the prefab, but the reference held here must still produce an icon with its
  // picture.
  test('a prefab that a view has kept still makes whole cells after its release', async () => {
    const prefab = await prefabAt('p/window');
    end(instantiate(prefab));
    res.sweep.purge();
    expect(instantiate(prefab).need('icon', Sprite).spriteFrame?.path).toBe('i/a');
  });

  test('a release too many does not make the next user count as none', async () => {
    res.getAtlasImage('e/fire');
    await pass(33);
    res.uses.useRes('e/fire', 'atlas');
    res.uses.releaseRes('e/fire', 'atlas');
    // One use is released twice. If the count fell to -1, the next use would bring it to 0 and the
    // purge would free an atlas that is in use.
    res.uses.releaseRes('e/fire', 'atlas');
    res.uses.useRes('e/fire', 'atlas');
    // A sprite that takes a frame and ends must give back only its own use, leaving the one taken
    // above.
    const sprite = new Node().addComponent(Sprite);
    [sprite.spriteFrame] = loader.get('atlas', 'e/fire')!.getSpriteFrames();
    end(sprite.node);
    res.sweep.purge();
    expect(loader.get('atlas', 'e/fire')?.texture.isValid).toBe(true);

    res.uses.releaseRes('e/fire', 'atlas');
    res.sweep.purge();
    expect(isLoaded('e/fire')).toBe(false);
  });

  test('with 70 million pixels loaded a prefab goes after 90 s and a frame after 210 s, once cleaning is on', async () => {
    const window = instantiate(await prefabAt('p/window'));
    const frame = await frameAt('i/b');
    // 10,000 by 7000 gives the 70 million pixels on which the waiting times depend.
    frame.texture.width = 10_000;
    frame.texture.height = 7000;
    window.need('icon', Sprite).spriteFrame = frame;
    end(window);
    const after = async (seconds: number) => {
      await pass(seconds * 1000);
      for (const _frame of [1, 2]) res.sweep.update();
      return ['p/window', 'i/b'].map(isLoaded);
    };
    // The checks fall at 5, 89, 91, 209 and 211 seconds after the window's end, just before and
    // after the limits of 90 and 210. The seconds before cleaning was switched on count as well.
    expect(await after(5)).toEqual([true, true]);
    res.sweep.canAutoClean = true;
    expect(await after(84)).toEqual([true, true]);
    expect(await after(2)).toEqual([false, true]);
    expect(await after(118)).toEqual([false, true]);
    expect(await after(2)).toEqual([false, false]);
  });

  test('the developer view lists the textures that gained users, and a second call takes it away', async () => {
    instantiate(await prefabAt('p/window'));
    res.sweep.SRCDebug();
    // Only i/a is listed, as no sprite uses i/b; the slash of its path appears as a tilde.
    expect(stage.find('DYNAMIC_ATLAS_DEBUG_NODE/view/CONTENT/ATLASNAME')?.$Label?.string).toBe('【texture~i~a】[1_1]');
    res.sweep.SRCDebug();
    expect([stage.find('DYNAMIC_ATLAS_DEBUG_NODE'), res.sweep.DebugTimes]).toEqual([null, 1]);
  });
});
