import { expect, it, vi } from 'vitest';
import { IdentityCodeValid } from './identityCard';
import { Items2String, String2Items, String2ItemsPlus, stringSplit } from './itemTexts';
import { ConvertNum, convertNeed, decimals, num2Word, randomByWeight } from './numbers';
import { percentFormat, StringFormat } from './placeholders';
import { avoidMaskWord, recoverMaskWord, strChg, strClp } from './texts';

it('reads and writes item lists', () => {
  expect(String2Items('1:2|3:4|')).toEqual([
    { id: 1, num: 2 },
    { id: 3, num: 4 },
  ]);
  expect([String2Items(''), String2Items(undefined)]).toEqual([[], []]);
  expect(Items2String(String2Items('1:2|3:4'))).toBe('1:2|3:4');
  expect(String2ItemsPlus('5:1|6:2:30')).toStrictEqual([
    { id: 5, type: 1 },
    { id: 6, type: 2, num: 30 },
  ]);
  expect(stringSplit('7|a||-1.5')).toEqual([7, 'a', '', -1.5]);
});

it('never fills a placeholder that came in with a value', () => {
  expect(StringFormat('{0}击败了{1}{2}', '{1}$&', 0)).toBe('{1}$&击败了0{2}');
  expect(percentFormat('【%s】%d%', '%d', '42')).toBe('【%d】42%');
  expect(percentFormat('100%s')).toBe('100%s');
});

it.each([
  [0, '零'],
  [10, '十'],
  [15, '十五'],
  [20, '二十'],
  [110, '一百一十'],
  [1001, '一千零一'],
  [1010, '一千零一十'],
  [10_000, '一万'],
  [99_999, '九万九千九百九十九'],
])('writes %d as %s', (number, word) => expect(num2Word(number)).toBe(word));

it.each([
  [99_999, '99999'],
  [100_000, '10万'],
  [129_999, '12.9万'],
  [99_999_999, '9999万'],
  [115_000_000, '1.15亿'],
  [-250_000, '-25万'],
])('shortens %d to %s', (number, text) => expect(ConvertNum(number)).toBe(text));

it('shows what is needed rounded up', () => expect(convertNeed(125_440)).toBe('12.6万'));

it('rounds decimals without binary noise', () => expect(decimals(1.005, 2)).toBe(1.01));

it('draws by weight and never an entry without any', () => {
  const draw = (random: number, weights: number[]) => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(random);
    return randomByWeight(weights);
  };
  expect([0, 0.24, 0.25, 0.99].map((random) => draw(random, [0, 1, 0, 3]))).toEqual([1, 1, 3, 3]);
  expect(draw(0, [0, 0])).toBeUndefined();
});

it('measures Chinese characters double when it clips and breaks', () => {
  expect([strClp('青云剑派', 8), strClp('青云剑派a', 8)]).toEqual(['青云剑派', '青云剑派…']);
  expect(strChg('青云ab剑派', 3)).toBe('青云\nab剑\n派');
  expect(strChg('青云', 4)).toBe('青云');
});

it('carries a number through the word filter', () => {
  expect(avoidMaskWord(640)).toBe('6|4|0|');
  expect(recoverMaskWord('6|4|0|')).toBe(640);
});

it.each([
  ['11010519491231002X', undefined],
  ['1101054912310021', undefined],
  ['11010519491231002x', '校验位错误'],
  ['110105194912310021', '校验位错误'],
  ['16010519491231002X', '地址编码错误'],
  ['11010519491331002X', '身份证号格式错误'],
])('checks the identity number %s', (code, reason) => {
  const alert = vi.fn();
  vi.stubGlobal('alert', alert);
  expect(IdentityCodeValid(code)).toBe(!reason);
  expect(alert.mock.calls[0]?.[0]).toBe(reason);
});
