import { beforeAll, beforeEach, expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { fillBag, useRows } from './bag.fixture';
import { canPay, lackOf } from './costs';

beforeAll(loadGameData);
beforeEach(() => {
  useRows();
  fillBag([
    { Id: 'herbs', IId: ITEM.herb, N: 5 },
    { Id: 'rubies', IId: ITEM.ruby, N: 2 },
  ]);
  RoleM.I.d.Coin3 = 100;
});

test.each([
  ['all of a list is held', `${ITEM.herb}:5|${ITEM.ruby}:2|${ITEM.jade}:100`, undefined],
  ['the first that is short is named', `${ITEM.herb}:5|${ITEM.ruby}:5|${ITEM.jade}:101`, { id: ITEM.ruby, num: 3 }],
  ['currencies come from the purse', { id: ITEM.jade, num: 101 }, { id: ITEM.jade, num: 1 }],
  ['an item named twice is needed twice', `${ITEM.herb}:3|${ITEM.herb}:4`, { id: ITEM.herb, num: 2 }],
  ['an empty cost is free', '', undefined],
])('%s', (_, cost, lack) => {
  expect([lackOf(cost), canPay(cost)]).toEqual([lack, !lack]);
});

test('a step that does not exist cannot be paid', () => {
  expect(canPay(undefined)).toBe(false);
});
