import { afterEach, expect, test, vi } from 'vitest';
import {
  BitmapFont,
  Component,
  census,
  hooks,
  instantiate,
  Label,
  LabelOutline,
  LabelUnderline,
  Layout,
  type MeshPatch,
  Node,
  RichText,
  SpriteFrame,
  stage,
  Texture,
  touches,
  typefaces,
} from '#engine';
import { loadsDone } from '#tests/support/assets';
import { MemoryHost } from '#tests/support/memoryAssets';
import type { QuadPatch } from '../graphics/patches';

function add<T extends Label | RichText>(type: new () => T, settings: Partial<T> = {}, parent = stage.canvas): T {
  const node = new Node();
  parent.addChild(node);
  return Object.assign(node.addComponent(type), { fontSize: 20, lineHeight: 30 }, settings);
}

const sizeOf = ({ node }: Component) => [node.width, node.height];

afterEach(() => {
  stage.clear();
  hooks.labelStringCheck = hooks.labelString = undefined;
});

test.each([
  [0, '0'],
  [undefined, ''],
  [null, ''],
])('%s shows as "%s"', (value, text) => {
  const label = add(Label, { string: 'old' });
  label.string = value;
  expect(label.string).toBe(text);
});

test('the node has the size of its text on the next line, and a layout follows', () => {
  const row = new Node();
  Object.assign(row.addComponent(Layout), { type: 'horizontal', resizeMode: 'container' });
  stage.canvas.addChild(row);
  const label = add(Label, { string: '灵狐' }, row);
  expect(sizeOf(label)).toEqual([48, 30]);
  stage.step();
  label.string = '九尾灵狐';
  label.addComponent(LabelUnderline);
  expect(sizeOf(label)).toEqual([88, 32]);
  stage.step();
  expect(row.width).toBe(88);

  label.overflow = 'resizeHeight';
  label.node.width = 40;
  expect(sizeOf(label)).toEqual([40, 62]);
  expect(sizeOf(instantiate(label.node).$Label!)).toEqual([40, 62]);
});

test.each([
  ['left', '灵狐', false, 20, 0],
  ['right', '灵狐', false, 20, 60],
  ['center', '一二三四五六七八九十', false, 10, 0],
  ['left', '一二三四五六七八九十', true, 20, 0],
] as const)('a fixed box keeps its size: %s "%s", wrap %s', (horizontalAlign, string, wrap, letterSize, left) => {
  const node = Object.assign(new Node(), { width: 100, height: 60, parent: stage.canvas });
  const settings = { fontSize: 20, lineHeight: 30, overflow: 'shrink', horizontalAlign, wrap, string };
  const label = Object.assign(node.addComponent(Label), settings);
  const [run] = label.block.layout.runs;
  expect([...sizeOf(label), run.font.size, label.block.left + run.x]).toEqual([100, 60, letterSize, left]);
});

test('a rich text breaks its lines at its width, or shrinks them to it', () => {
  const settings = { maxWidth: 100, string: '一二三四五六七八九<color=#ff0000>十</c>' };
  expect(sizeOf(add(RichText, settings))).toEqual([100, 60]);
  expect(sizeOf(add(RichText, { ...settings, shrinks: true }))).toEqual([100, 15]);
});

test('the hook hears of the same text again, of a colour, of an outline, and of a typeface that came late', () => {
  const label = add(Label, { string: '灵狐' });
  const hidden = add(Label, { string: '灵狐' });
  hidden.node.active = false;
  const heard = vi.fn((text: Label) => text.block.key);
  hooks.labelStringCheck = () => true;
  hooks.labelString = heard;

  label.string = '灵狐';
  label.node.color = '#ff0000';
  label.addComponent(LabelOutline).color = '#00ff00';
  typefaces.changed();
  expect(new Set(heard.mock.results.map((result) => result.value)).size).toBe(5);
  expect(label.paint()).toEqual([]);

  hidden.node.active = true;
  expect(heard).toHaveBeenLastCalledWith(hidden);
});

test("the layer's own picture follows the screen's density, and goes with its text", () => {
  const before = census.textures;
  const label = add(Label, { string: '灵狐' });
  const pixelsPerUnit = () => {
    const { rect, box } = label.paint()[0] as QuadPatch;
    return rect.width / box.width;
  };
  expect(pixelsPerUnit()).toBeCloseTo(1);
  stage.density = 1.625;
  expect(pixelsPerUnit()).toBeCloseTo(1.625);
  stage.density = 1;
  stage.clear();
  expect(census.textures).toBe(before);
});

test('picture letters are scaled, and those the font lacks are left out', () => {
  const glyph = (x: number) => ({ rect: { x, y: 0, width: 20, height: 30 }, xOffset: 2, yOffset: 4, xAdvance: 24 });
  const config = { fontSize: 40, commonHeight: 40, fontDefDictionary: { 49: glyph(0), 50: glyph(20) } };
  const font = new BitmapFont(config, new SpriteFrame(new Texture(40, 30)));
  const label = add(Label, { font, lineHeight: 0, string: '2万1' });
  expect(sizeOf(label)).toEqual([24, 20]);
  const { positions, texels } = label.paint()[0] as MeshPatch;
  expect([positions[0], positions[1], texels[0], positions[8], texels[8]]).toEqual([-11, 8, 20, 1, 0]);
});

test('an inline picture has its room at once, and the text is drawn again when it arrives', async () => {
  await MemoryHost.start({ pictures: ['i/com/rich/up'] });
  const text = add(RichText, { string: `攻<img src='up'/>` });
  const [before] = text.paint() as QuadPatch[];
  expect(sizeOf(text)).toEqual([60, 30]);
  await loadsDone();
  expect(sizeOf(text)).toEqual([60, 30]);
  expect((text.paint()[0] as QuadPatch).texture).not.toBe(before.texture);
});

class View extends Component {
  static readonly sealedAgainstLinks = true;
  calls: unknown[] = [];

  close(): void {
    this.calls.push('close');
  }
}

class ChatLine extends View {
  openCard(_event: unknown, param: string): void {
    this.calls.push(param);
  }

  override close(): void {
    super.close();
  }

  override onDestroy(): void {
    this.calls.push('onDestroy');
  }
}

test.each([
  ['openCard', ['7']],
  ['close', []],
  ['destroy', []],
  ['onDestroy', []],
  ['constructor', []],
  ['calls', []],
])('a tap on a link to "%s"', (handler, calls) => {
  const text = add(RichText, { maxWidth: 100, string: `<u click='gone'>旧</u>` });
  text.string = `一二三四五六<color=#00ff00 click='${handler}' param=7>七八</c>`;
  const line = text.addComponent(class extends ChatLine {});
  expect(text.node.children.map((area) => [area.name, area.x, area.y, area.width, area.height])).toEqual([
    ['rtclick', -10, -15, 40, 30],
  ]);
  touches.tap(text.node.children[0]);
  expect(line.calls).toEqual(calls);
  expect(line.isValid).toBe(true);
});

test('late letters of a typeface redraw the texts that have one, hidden ones when they show, and no others', () => {
  const labels = ['饕餮', '灵狐', '餮'].map((string) => add(Label, { string }));
  const pictures = () => labels.map((label) => (label.paint()[0] as QuadPatch).texture);
  const before = pictures();
  labels[2].node.active = false;
  const offered: string[] = [];
  const { labelStringCheck } = hooks;
  hooks.labelStringCheck = ({ string }) => {
    offered.push(string);
    return false;
  };
  typefaces.extended('魑餮');
  expect(offered).toEqual(['饕餮']);
  labels[2].node.active = true;
  hooks.labelStringCheck = labelStringCheck;
  expect(offered).toEqual(['饕餮', '餮']);
  expect(pictures().map((picture, index) => picture === before[index])).toEqual([false, true, false]);
});
