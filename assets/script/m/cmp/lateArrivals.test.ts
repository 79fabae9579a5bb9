/*
 * Makes pictures, font maps and font images arrive late or fail, and checks what ends up on the
 * nodes and what stays loaded. The clock is fake, so a retry comes only when a test moves time on
 * through `pass`. A purge comes before each check of what is freed, because giving up a use and
 * freeing the asset are separate steps.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label, loader, Node, Sprite, stage } from '#engine';
import { HeadIcon } from '#m/com/HeadIcon';
import { ResMgr } from '#m/mgr/ResMgr';
import { GmPcy } from '#m/pcy/GmPcy';
import { MemoryHost } from '#tests/support/memoryAssets';
import { bmFont } from './bmFont';
import { LoadTexture } from './LoadTexture';

let host: MemoryHost;
let node: Node;

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  vi.useFakeTimers();
  void GmPcy.I;
  host = await MemoryHost.start({ pictures: ['i/m/roleHead/slow', 'i/m/roleHead/fast'] });
  node = Object.assign(new Node(), { width: 64, height: 64 });
  stage.canvas.addChild(node);
});

afterEach(() => {
  stage.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function showByComponent(name: string): void {
  Object.assign(node.getOrAddComponent(LoadTexture), {
    SpriteName: `i/m/roleHead/${name}.png`,
    sizeMode: 'raw',
  }).getImage();
}

test.each([
  ['HeadIcon', (name: string) => HeadIcon.setSprite(name, node.getOrAddComponent(Sprite)), 40],
  ['LoadTexture', showByComponent, 64],
])('%s: the last wish wins, and the loser is freed', async (_, show, width) => {
  // The first wish is answered last: its frame meets a sprite that by then wants `fast`, so it
  // must be released, not shown.
  const arrive = host.hold('slow');
  show('slow');
  show('fast');
  await pass();
  arrive();
  await pass();
  ResMgr.I.sweep.purge();
  expect([node.$Sprite?.spriteFrame?.name, node.width]).toEqual(['fast', width]);
  expect([...loader.assets()].map((asset) => asset.name)).toEqual(['fast', 'fast']);
});

test('a label is hidden until its remote font has come, however often that fails, and frees it in the end', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const glyph = { rect: { x: 0, y: 0, width: 20, height: 20 }, xOffset: 0, yOffset: 0, xAdvance: 20 };
  const fonts = { 'f/vip': { fontSize: 24, commonHeight: 24, fontDefDictionary: { 55: glyph } } };
  vi.spyOn(loader.source, 'text').mockRejectedValueOnce(new Error('503')).mockResolvedValue(JSON.stringify(fonts));
  host.failures.set('vip.png', 1);
  // Blanks around a key are trimmed; a key absent from the map leaves its label visible.
  const [label, unknown] = [' f/vip ', 'f/none'].map((key) => {
    const child = new Node();
    child.addComponent(bmFont).key = key;
    node.addChild(child);
    return Object.assign(child.addComponent(Label), { string: '77' });
  });
  // The first second only brings the map, whose request failed once; the image then fails too and
  // needs the next.
  await pass(1000);
  expect([label.enabled, unknown.enabled]).toEqual([false, true]);
  await pass(1000);
  ResMgr.I.sweep.purge();
  // Two glyphs advancing 20 each make 40.
  expect([label.enabled, label.node.width, label.font?.spriteFrame.texture.isValid]).toEqual([true, 40, true]);

  stage.clear();
  ResMgr.I.sweep.purge();
  expect(label.font?.spriteFrame.texture.isValid).toBe(false);
});
