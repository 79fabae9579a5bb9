import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Component, instantiate, loader, type Prefab, registerComponents, type SpriteAtlas } from '#engine';
import { documentName } from '#engine/assets/formats';
import { prefab, sheet, use } from '#engine/markup';
import { typefaces } from '#engine/text/typefaces';
import { MemoryHost } from '#tests/support/memoryAssets';

/**
 * Gives layouts a way to depend on another layout or on a sheet, beyond the pictures of their
 * sprites.
 */
class Opener extends Component {
  other!: Prefab;
  sheet!: SpriteAtlas;
}
registerComponents({ Opener });

let host: MemoryHost;

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  host = await MemoryHost.start({
    pictures: ['i/a', 'i/b', 'i/com/kit/missing'],
    sheets: ['e/fire'],
    layouts: {
      'p/burning': <node with={[use(Opener, { sheet: sheet('e/fire') })]} />,
      'p/one': (
        <sprite src="i/a">
          <sprite name="b" src="i/b" />
          <sprite name="undrawn" src="i/undrawn" />
        </sprite>
      ),
      'p/two': <sprite src="i/a" />,
      'p/hen': <node with={[use(Opener, { other: prefab('p/egg') })]} />,
      'p/egg': <node with={[use(Opener, { other: prefab('p/hen') })]} />,
    },
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * A frame and its texture have the same path, so the set counts them once.
 */
const loadedPaths = () => [...new Set([...loader.assets()].map((asset) => asset.path))].sort();

test('one download answers all who ask, though one of them throws; later ones are answered inside the call', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const got = vi.fn();
  loader.load('spriteFrame', 'i/a', () => {
    throw new Error('careless');
  });
  loader.load('spriteFrame', 'i/a', got);
  await vi.runAllTimersAsync();
  loader.load('spriteFrame', 'i/a', got);
  // The first call came with the download, the second inside `load`, with no timers run in
  // between.
  expect(got.mock.calls).toEqual(Array(2).fill([null, loader.get('spriteFrame', 'i/a')]));
  expect(host.requests).toEqual(['i/a.png']);
});

test('a picture that the first screens do without brings the rest of the catalog, once, in spite of a failure', async () => {
  const layouts = { 'p/late': <sprite src="i/late" /> };
  const letters = { 'f/rare': '龘', 'f/rarer': '靐' };
  host = await MemoryHost.start({
    pictures: ['i/a', 'i/com/kit/missing'],
    later: ['i/late', 'i/later'],
    letters,
    layouts,
  });
  // Which characters are rare only the rest tells, and no first text is worth fetching it.
  for (const character of '一龘') typefaces.onNewCharacter?.(character, 'text');
  // The characters are only noted so far, for the catalog in use is a part and can't tell which
  // are rare.
  expect(host.requests).toEqual([]);
  host.failures.set('catalogRest', 1);
  const got: (string | undefined)[] = [];
  for (const path of ['i/later', 'i/undrawn', 'i/a'])
    loader.load('spriteFrame', path, (_, frame) => got.push(frame?.textureFilename));
  const layout = loader.loadAsync('prefab', 'p/late');
  await vi.runAllTimersAsync();
  expect(got).toEqual(['i/a', 'i/later', 'i/com/kit/missing']);
  expect(loader.dependenciesOf((await layout).id)).toContain(loader.idOf('spriteFrame', 'i/late'));
  // One failure and one success, though three wishes needed the rest.
  expect(host.requests.filter((address) => address.includes('catalogRest'))).toHaveLength(2);
  // Only 龘 was met before the rest came, so the typeface with 靐 stays unloaded.
  expect(host.requests.filter((address) => address.endsWith('woff2'))).toEqual(['f/rare.woff2']);
  expect(loader.pending).toBe(0);
});

test('what the catalog lacks costs no request: a picture gets the stand-in, anything else fails at once', async () => {
  const failed = vi.fn();
  loader.load('prefab', 'p/none', failed);
  // A name that every plain object inherits: the lookup must not take it for a listed sound.
  loader.load('sound', 'constructor', failed);
  expect(failed.mock.calls).toEqual([[expect.any(Error)], [expect.any(Error)]]);
  expect(host.requests).toEqual([]);

  const node = instantiate(await loader.loadAsync('prefab', 'p/one'));
  await loader.loadAsync('spriteFrame', 'i/undrawn');
  expect(node.need('undrawn').$Sprite?.spriteFrame?.path).toBe('i/com/kit/missing');
  expect([...loader.missing]).toEqual(['prefab p/none', 'sound constructor', 'spriteFrame i/undrawn']);
  // `i/undrawn` was asked for by the layout and again directly, yet each missing path warns only
  // once.
  expect(console.warn).toHaveBeenCalledTimes(3);
});

test('a picture that fails is blank in its layout, and asked for until it comes or the layout goes', async () => {
  host.failures.set('i/a', 5).set('i/b', Infinity);
  const loading = loader.loadAsync('prefab', 'p/one');
  await vi.advanceTimersByTimeAsync(1000);
  const prefab = await loading;
  const node = instantiate(prefab);
  const [a, b] = [node, node.need('b')].map((one) => one.$Sprite!.spriteFrame!.texture);
  // The size comes from the catalog, so the layout measures right while its picture is still
  // blank.
  expect([node.width, node.height]).toEqual([40, 20]);
  const viewer = { repaint: vi.fn() };
  a.awaitedBy?.add(viewer);

  await vi.advanceTimersByTimeAsync(10_000);
  // `a` has come: its list of viewers is gone and the viewer was repainted once. `b` is still
  // awaited, with an empty list.
  expect([a.awaitedBy, viewer.repaint.mock.calls.length, b.awaitedBy?.size]).toEqual([null, 1, 0]);

  loader.release(prefab.id);
  await vi.advanceTimersByTimeAsync(10_000);
  // A timer left over would mean that `b` is still being asked for after its layout has gone.
  expect(vi.getTimerCount()).toBe(0);
});

test('a layout that was hurried past the description of its sheet has the sheet once that has come', async () => {
  const open = host.hold(documentName('sheet', 'e/fire'));
  const loading = loader.loadAsync('prefab', 'p/burning');
  loader.hurry('prefab', 'p/burning');
  await vi.advanceTimersByTimeAsync(10);
  const prefab = await loading;
  // Makes a new copy at each call, so it shows what the prefab itself holds by then.
  const sheetOf = () => instantiate(prefab).getComponent(Opener)?.sheet?.path;
  expect(sheetOf()).toBeUndefined();
  open();
  await vi.advanceTimersByTimeAsync(10);
  expect(sheetOf()).toBe('e/fire');
});

test('layouts that name each other both arrive', async () => {
  // If each waited for the other to finish, neither promise would settle.
  const [hen, egg] = await Promise.all([loader.loadAsync('prefab', 'p/hen'), loader.loadAsync('prefab', 'p/egg')]);
  expect(instantiate(hen).getComponent(Opener)?.other).toBe(egg);
  expect(instantiate(egg).getComponent(Opener)?.other).toBe(hen);
});

test('a release takes along what nobody else needs or holds', async () => {
  const [one, two] = await Promise.all([loader.loadAsync('prefab', 'p/one'), loader.loadAsync('prefab', 'p/two')]);
  const shared = loader.get('spriteFrame', 'i/a')!;
  // Does nothing, because the frame is made of this texture and still loaded.
  loader.release(shared.texture.id);
  loader.release(one.id, (id) => id === loader.idOf('spriteFrame', 'i/b'));
  expect(loadedPaths()).toEqual(['i/a', 'i/b', 'p/two']);
  expect(shared.texture.isValid).toBe(true);

  loader.release(two.id);
  // Now the last user of `i/a` is gone, and its frame and texture go with it. Nobody has released
  // `i/b` itself.
  expect(loadedPaths()).toEqual(['i/b']);
  expect(shared.texture.isValid).toBe(false);
});

test('a picture by address needs no catalog and passes no pipe', async () => {
  const handle = vi.fn();
  loader.addPipe({ id: 'spy', handle });
  const frame = await loader.loadAsync('spriteFrame', 'https://faces.test/1.jpg?s=64');
  await loader.loadAsync('texture', 'i/a');
  expect(frame.texture.id).toBe('https://faces.test/1.jpg?s=64');
  // The pipe saw the listed picture alone; the one by address went straight to the source.
  expect(handle.mock.calls.map(([item]) => item)).toEqual([{ url: 'i/a.png', type: 'png' }]);
});
