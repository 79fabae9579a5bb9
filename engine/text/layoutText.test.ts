import { createCanvas } from '@napi-rs/canvas';
import { afterEach, expect, test, vi } from 'vitest';
import { createSurface } from '../core/surface';
import { type BlockStyle, layoutText } from './layoutText';
import { inkBounds, paintText } from './paintText';
import { parseRichText } from './spans';
import { typefaces } from './typefaces';

// Without a canvas a Chinese character is 20 wide at this size, a Latin one 10.
const block: BlockStyle = {
  family: '',
  size: 20,
  bold: false,
  lineHeight: 30,
  letterSpacing: 0,
  align: 'left',
  maxWidth: 0,
};
const lay = (text: string, style: Partial<BlockStyle> = {}) => layoutText(parseRichText(text), { ...block, ...style });

afterEach(() => {
  vi.unstubAllGlobals();
  typefaces.changed();
});

test.each([
  ['an exact fit', '一二三四五', '一二三四五'],
  ['one too many', '一二三四五六', '一二三四五|六'],
  ['no line starts with a full stop', '一二三四五。六', '一二三四|五。六'],
  ['not across a tag either', '一二三四<b>五</b>！”', '一二三四|五！”'],
  ['no line ends with an opening bracket', '一二三四【五】', '一二三四|【五】'],
  ['a number stays whole', '攻击力+12.5%', '攻击力|+12.5%'],
  ['an endless word is cut', 'abcdefghijklm', 'abcdefghij|klm'],
  ['the blank at a break is dropped', 'abcdefghij klm', 'abcdefghij|klm'],
  ['an emoji stays whole', '一二三四👨‍👩‍👧五', '一二三四👨‍👩‍👧|五'],
  ['empty lines count', '一\r\n\n二', '一||二'],
])('at a width of 100: %s', (_, text, expected) => {
  const { lines, runs, height } = lay(text, { maxWidth: 100 });
  const texts = lines.map((line) => runs.flatMap((run) => (run.line === line ? run.text : [])).join(''));
  expect(texts.join('|')).toBe(expected);
  expect(height).toBe(lines.length * 30);
});

test('a width below one character still ends', () => {
  expect(lay('一二三', { maxWidth: 5 }).lines).toHaveLength(3);
});

test('lines are aligned with their spacing and pictures counted in', () => {
  const imageSize = (name: string) => (name === 'big' ? { width: 120, height: 60 } : undefined);
  const layout = lay(`一二<img src='big'/><img src='lost'/>\n三`, { align: 'right', letterSpacing: 4, imageSize });
  expect(layout.width).toBe(108);
  expect(layout.runs.map((run) => [run.x, run.width])).toEqual([
    [0, 44],
    [48, 60],
    [88, 20],
  ]);
});

test('on a real canvas no ink falls outside the bounds, however thick the outline or tight the line', () => {
  vi.stubGlobal('document', { createElement: () => createCanvas(1, 1) });
  typefaces.changed();
  const layout = lay('<u>Égjy</u>\n<outline width=9>Wf</outline>', { size: 40, lineHeight: 30, align: 'right' });
  const ink = { color: '#ffffff', outline: { color: '#000000', width: 3 } };
  const context = createSurface(300, 200)!;
  context.translate(50, 50);
  paintText(context, layout, ink);
  const inked = () => context.getImageData(0, 0, 300, 200).data.some((value) => value > 0);
  expect(inked()).toBe(true);

  const { left, top, right, bottom } = inkBounds(layout, ink);
  context.clearRect(left - 1, top - 1, right - left + 2, bottom - top + 2);
  expect(inked()).toBe(false);
});
