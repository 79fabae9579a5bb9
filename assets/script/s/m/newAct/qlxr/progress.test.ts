import { beforeAll, expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { loadGameData } from '#tests/support/assets';
import { QlxrM } from './QlxrM';

beforeAll(loadGameData);

test.each([
  { bought: 0, reached: 0, lit: '000' },
  { bought: 3, reached: 1, lit: '100' },
  { bought: 4, reached: 2, lit: '110' },
  { bought: 5, reached: 1, lit: '100' },
])('after $bought purchases $reached of three are shown', ({ bought, reached, lit }) => {
  RoleM.I.d.ActTheme3BuyTimes = bought;
  const { points, ...bar } = QlxrM.I.progress();
  expect([bar.reached, points.map(({ isBought }) => Number(isBought)).join('')]).toEqual([reached, lit]);
});

test.each([
  { bought: 1, isActJH: 0, isCheap: false },
  { bought: 2, isActJH: 0, isCheap: true },
  { bought: 2, isActJH: 1, isCheap: false },
  { bought: 5, isActJH: 1, isCheap: true },
])('with $bought purchases and activation $isActJH the next is cheap: $isCheap', ({ bought, isActJH, isCheap }) => {
  RoleM.I.d.ActTheme3BuyTimes = bought;
  QlxrM.I.isActJH = isActJH;
  expect(QlxrM.I.isDis()).toBe(isCheap);
});
