/*
 * Tests how GmPcy replaces labels and rich texts with pictures on a child node named
 * `labelLayout`: how many a frame draws, in which order, when texts share a picture and when it is
 * given back. The tests set texts on one shared stage, run frames by hand and look at the
 * pictures, and the hooks clear up between them. The last tests turn to links in rich text,
 * container loading and the shell's file cache.
 */
import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  census,
  drawText,
  instantiate,
  Label,
  LabelOutline,
  loader,
  Node,
  RichText,
  registerComponents,
  type SpriteFrame,
  stage,
  touches,
  typefaces,
} from '#engine';
import { webSource } from '#engine/assets/webSource';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import { QRDFIX } from '#m/cmp/QRDFIX';
import { DAM } from '#m/mgr/DAM';
import { ResMgr } from '#m/mgr/ResMgr';
import { HtpReq } from '#m/net/HtpReq';
import { Game } from '#m/sdk/Game';
import { WinBig } from '#m/ui/WinBig';
import { page } from '#page/page';
import { ResMD5 } from '#page/ResMD5';
import { GameCache } from './GameCache';
import { GmPcy } from './GmPcy';

registerComponents({ QRDFIX });

function add<T extends Label | RichText>(type: new () => T, string: string, name = ''): T {
  const node = new Node(name);
  stage.canvas.addChild(node);
  return Object.assign(node.addComponent(type), { string });
}

function frame(): void {
  GmPcy.I.lateUpdate();
  stage.step();
}

/**
 * Null when the text has no `labelLayout` child and also when that child shows no picture, so
 * `filter(imageOf)` counts the texts drawn so far.
 */
const imageOf = ({ node }: Label | RichText) => node.find('labelLayout')?.$Sprite?.spriteFrame ?? null;
const twenty = (text: (index: number) => string) => Array.from({ length: 20 }, (_, index) => add(Label, text(index)));

beforeEach(() => {
  // A slow machine would leave labels to a later frame.
  vi.spyOn(performance, 'now').mockReturnValue(0);
  void GmPcy.I;
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockImplementation(() => {});
});

afterEach(() => {
  stage.clear();
  frame();
  ResMgr.I.sweep.purge();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// The first frame draws 16 labels and the second the other 4. The same 20 texts then all show in
// one frame, because a picture from the cache does not count towards the 16.
test('a frame draws sixteen new labels, and serves any number from the cache', () => {
  const first = twenty((index) => `第${index}名`);
  frame();
  expect(first.filter(imageOf)).toHaveLength(16);
  frame();
  const second = twenty((index) => `第${index}名`);
  frame();
  expect(second.map(imageOf)).toEqual(first.map(imageOf));
  expect(second.filter(imageOf)).toHaveLength(20);
});

test('a slow device draws fewer labels in a frame', () => {
  const labels = twenty((index) => `第${index}位`);
  // The clock moves on 5 ms with each label drawn: at 10 ms the frame still takes a third, at 15
  // ms it stops.
  vi.spyOn(performance, 'now').mockImplementation(() => 5 * labels.filter(imageOf).length);
  frame();
  expect(labels.filter(imageOf)).toHaveLength(3);
});

// Each window has 20 labels and 3 rich texts, and a frame has room for 16 and 3. The front window
// takes the whole first frame; in the second its last 4 labels leave 12 places for the window
// behind.
test('the front window is served first and hidden texts last, whenever they were set', () => {
  const layer = new Node('layer');
  layer.parent = new Node('root');
  stage.canvas.addChild(layer.parent);
  const [behind, front, hidden] = ['甲', '乙', '丙'].map((name) => {
    const window = new Node(name);
    layer.addChild(window);
    const labels = twenty((index) => name + index);
    const texts = [...labels, ...[0, 1, 2].map((index) => add(RichText, name + index))];
    for (const { node } of texts) node.parent = window;
    window.active = name !== '丙';
    return texts;
  });
  const drawn = () => [front, behind, hidden].map((texts) => texts.filter(imageOf).length);
  frame();
  expect([drawn(), GmPcy.I.hasShownTextsWaiting]).toEqual([[16 + 3, 0, 0], true]);
  frame();
  expect(drawn()).toEqual([23, 12 + 3, 0]);
  // The last 8 labels of the window behind leave room in this frame, yet no hidden text is drawn
  // while something loads. The next frame takes only 4 hidden labels, though 16 would fit, and 3
  // rich texts.
  const pending = vi.spyOn(loader, 'pending', 'get').mockReturnValue(1);
  frame();
  expect([drawn(), GmPcy.I.hasShownTextsWaiting], 'while anything loads').toEqual([[23, 23, 0], false]);
  pending.mockReturnValue(0);
  frame();
  expect(drawn()).toEqual([23, 23, 4 + 3]);
});

// The destroyed text uses up one of the three places: texts 0 and 2 get pictures, while 3 and 4
// have to wait.
test('a frame takes three rich texts, a destroyed one among them', () => {
  const texts = [0, 1, 2, 3, 4].map((index) => add(RichText, `<b>${index}</b>`));
  texts[1].node.destroy();
  frame();
  expect(texts.map((text) => imageOf(text) !== null)).toEqual([true, false, true, false, false]);
});

test('labels share a picture across alpha, but not across colour or outline', () => {
  const labels = [0, 1, 2, 3, 4].map(() => add(Label, '攻击'));
  labels[1].node.color = '#ffffff80';
  labels[2].node.color = '#ff0000';
  labels[3].addComponent(LabelOutline).color = '#000000';
  labels[4].addComponent(LabelOutline).color = '#00ff00';
  frame();
  // Five labels make four pictures: the first two differ in alpha alone and share one, so its
  // count `time` is 2.
  expect(imageOf(labels[1])).toBe(imageOf(labels[0]));
  expect(new Set(labels.map(imageOf)).size).toBe(4);
  expect(DAM.I().textSpriteFrame.get(imageOf(labels[0])!.textureFilename)?.time).toBe(2);
});

test('a countdown is drawn over its last text, but not over one that another label shows too', () => {
  vi.stubGlobal('document', { createElement: () => createCanvas(1, 1) });
  typefaces.changed();
  const pixelsOf = (picture: SpriteFrame | null) => {
    const surface = createCanvas(300, 60).getContext('2d');
    surface.drawImage(picture!.texture.source as never, 0, 0);
    return Buffer.from(surface.getImageData(0, 0, 300, 60).data);
  };
  const [one, other] = ['剩余 20:00', '剩余 10:00'].map((text) => add(Label, text));
  frame();
  const picture = imageOf(other);
  // No other label shows the old picture, so the same one is drawn over. Its pixels must equal a
  // fresh drawing, with nothing left of the longer text.
  other.string = '剩余 9:59';
  frame();
  expect(imageOf(other)).toBe(picture);
  expect(other.node.need('labelLayout').localRect).toEqual(other.node.localRect);
  const last = pixelsOf(drawText(other.block));
  expect(pixelsOf(picture)).toEqual(last);

  one.string = other.string;
  frame();
  expect(imageOf(one)).toBe(picture);
  // Both labels show this picture by now. Drawing over it would change the other label's text as
  // well, so the one that changes needs another picture.
  one.string = '剩余 9:58';
  frame();
  expect(imageOf(one)).not.toBe(picture);
  expect(pixelsOf(picture)).toEqual(last);
  vi.unstubAllGlobals();
  typefaces.changed();
});

test('the picture fills the box of a wrapping label without widening it, and follows the label', () => {
  const label = Object.assign(add(Label, '一二三四五六'), { overflow: 'resizeHeight', fontSize: 20, lineHeight: 30 });
  label.node.width = 100;
  frame();
  label.string = '一二三四五六七';
  frame();
  // No frame runs from here on: the picture has to follow anchor, grey and `enabled` at once.
  label.node.anchorX = 0;
  label.grey = true;
  const image = label.node.need('labelLayout');
  expect([label.node.width, image.localRect, image.$Sprite?.grey]).toEqual([100, label.node.localRect, true]);
  label.enabled = false;
  expect(image.active).toBe(false);
});

test('every picture is given back: changed, copied, cleared and destroyed texts leave no texture', () => {
  const before = census.textures;
  const label = add(Label, '甲');
  const richText = add(RichText, '甲');
  frame();
  // The copy must count as a user of the picture in its own right: the original moves on to
  // another text, and the purge must not free what the copy still shows.
  const copy = instantiate(label.node);
  label.string = richText.string = '乙';
  frame();
  GmPcy.I.clear2Img(stage.canvas);
  expect(imageOf(label)).toBeNull();
  label.string = richText.string = '乙';
  frame();
  ResMgr.I.sweep.purge();
  expect([label, richText, copy.$Label!].map((text) => imageOf(text)?.texture.isValid)).toEqual([true, true, true]);

  copy.destroy();
  stage.clear();
  ResMgr.I.sweep.purge();
  expect(census.textures).toBe(before);
});

test('a text whose drawing failed is drawn when it is set again', () => {
  const label = add(Label, '100');
  vi.stubGlobal('document', { createElement: () => null });
  frame();
  expect(console.log).toHaveBeenCalledWith('label to image lost sp[rgba(255,255,255,1)]');
  vi.unstubAllGlobals();
  // The string is the same as before, so an assignment that skipped equal values would leave the
  // label without a picture.
  label.string = '100';
  frame();
  expect(imageOf(label)).not.toBeNull();
});

test('edit boxes, marked nodes and the iOS shell are left to the engine', () => {
  const marked = add(Label, '甲');
  frame();
  // The label already has its picture, which the added component must hide, or the text would show
  // twice once the label paints itself.
  marked.addComponent(QRDFIX);
  expect(marked.node.need('labelLayout').active).toBe(false);
  const typed = add(Label, '乙', 'TEXT_LABEL');
  vi.stubGlobal('RunM', {});
  const inShell = Object.assign(add(Label, '丙'), { fontFamily: 'Microsoft YaHei' });
  expect([marked, typed, inShell].map((label) => label.paint().length)).toEqual([1, 1, 1]);
  expect(inShell.fontFamily).toBe('Arial');
});

test('where paying is off, labels do not speak of it', () => {
  const { nocharge, platform } = Game.I;
  Game.I.nocharge = 1;
  Game.I.platform = PlatformEnum.weGameIos;
  const label = add(Label, '充值商城购买');
  frame();
  // Put back before the check, because a failing `expect` throws and later tests would run with
  // the changed `Game.I`.
  Game.I.nocharge = nocharge;
  Game.I.platform = platform;
  expect(label.string).toBe('兑换游戏兑换');
});

test("a link reaches the window's own method, though its sound is missing, and cannot close the window", () => {
  class Rules extends WinBig {
    jump(): void {}
  }
  const jump = vi.spyOn(Rules.prototype, 'jump');
  const text = add(RichText, `<u click='colse'>关</u><u click='jump' param='12'>前往</u>`);
  text.addComponent(Rules);
  GmPcy.I.lateUpdate();
  for (const area of text.node.children.filter((child) => child.name === 'rtclick')) {
    touches.tap(area);
    stage.advance(0.5);
  }
  expect([text.isValid, jump.mock.calls]).toEqual([true, [[expect.anything(), '12']]]);
});

test('a container is fetched again until a whole one has come, also past a cache that holds its first half', async () => {
  vi.useFakeTimers();
  const source = webSource({ root: '', rename: (url) => ResMD5.rename(url) });
  vi.spyOn(HtpReq.I, 'getMpq').mockImplementation((url, onBytes, onFailure) => {
    source.bytes({ url, type: 'bin' }).then(onBytes, onFailure);
  });
  vi.stubGlobal('resHashMap', { '/1.txt': '0123456789' });
  const half = [0, 1, 0];
  // Only the third answer counts as whole; `done` returns how many are left, so the single result
  // 0 shows that it ran once and not too early. The stubbed `fetch` repeats its last answer unless
  // asked to `reload`, so a retry without that would get the same bytes for ever.
  const host = [half, [0, 1], [0, 0]];
  let cached: number[] | undefined;
  vi.stubGlobal('fetch', async (_address: string, { cache }: RequestInit) => {
    if (!cached || cache === 'reload') cached = host.shift() ?? half;
    return new Response(Uint8Array.from(cached));
  });
  const done = vi.fn(() => host.length);
  GmPcy.I.loadZipRes('/1.txt', {}, done);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(done.mock.results.map((result) => result.value)).toEqual([0]);
});

test('the shell is told to delete the files that are out of date; an unreadable report changes nothing', () => {
  const universal = vi.fn();
  vi.stubGlobal('KQSDK', { universal });
  vi.stubGlobal('resHashMap', { a: '1', b: '2', [ResMD5.crypt('/Res2/f/e.png')]: '0123456789' });
  void GameCache.I;
  const files = ['a', 'b', 'c'].map((hashK) => ({ hashK, hashV: '1', url: `/${hashK}` }));
  // The first has an old version in its name, the second the one that the page would ask for.
  const [old, current] = ['9876543210', '0123456789'].map((version) => `/Res2/f/e_${version}.png`);
  const single = [old, current].map((url) => ({ hashK: '/Res2/f/e.png', hashV: 'its own', url }));
  page.GCC_SetCacleFileInfo?.(JSON.stringify([...files, { hashK: 'd', hashV: '1' }, ...single]));
  page.GCC_SetCacleFileInfo?.('{');
  // `a` has the current hash and stays, `b` has 1 against 2, `c` is not in the hash list, and `d`
  // has no address to delete. The unreadable second report leaves the files of the first in place
  // and asks for the same deletion again, hence two equal calls.
  expect(universal.mock.calls).toEqual(Array(2).fill([{ type: 'clearFileByUrl', params: ['/b', '/c', old] }]));
});
