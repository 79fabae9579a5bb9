import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { touches } from '#engine';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { gearId, ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot } from '#tests/support/screen';
import { watchToasts } from '#tests/support/wire';
import { BagM } from '../BagM';
import { change, fillBag, useRows } from '../bag.fixture';
import { Bag } from './Bag';
import type { BagPg } from './BagPg';

const ITEMS = [
  { Id: 'weak', IId: gearId(0, 1, 1), N: 1 },
  { Id: 'strong', IId: gearId(1, 1, 1), N: 1 },
  { Id: 'worn', IId: gearId(0, 2, 1), N: 1, Pos: 2 },
  { Id: 'claw', IId: 60, N: 1 },
  { Id: 'herbs', IId: ITEM.herb, N: 2500 },
  { Id: 'chest', IId: ITEM.woodChest, N: 1 },
];

async function open(tab = 0): Promise<BagPg> {
  Bag.Show(tab);
  await settle();
  return Bag.I!.page;
}

const listed = (page: BagPg) =>
  page.curItemArray.flatMap(({ itemData }) => (itemData ? `${itemData.Id}:${itemData.N}` : []));

beforeAll(loadGameData);
beforeEach(async () => {
  useRows({ Cfg_Item: [{ Id: 60, Name: '利爪', PicID: '211', Type: 6, EquipType: 4 }] });
  await showRoot();
});

test('the tabs list, split and count what the bag holds', async () => {
  fillBag(ITEMS);
  const page = await open();
  expect([listed(page), page.curItemArray.length, page.tVol.string]).toEqual([['strong:1', 'weak:1'], 20, '2/20']);
  touches.tap(page.btnBeast);
  touches.tap(page.btnItm);
  expect(listed(page)).toEqual(['chest:1', 'herbs:999', 'herbs:999', 'herbs:502']);
  touches.tap(page.btnEqp);
  expect([listed(page), page.tVol.string, page.bFen1.active, page.bSml.active]).toEqual([
    ['claw:1'],
    '1/10',
    true,
    false,
  ]);

  touches.tap(page.bNEqp);
  RoleM.I.d.BagExtend = 160;
  BagM.I.setBagChange([change(0, { Id: 'new', IId: gearId(2, 1, 1), N: 1 })]);
  expect([listed(page)[0], page.tVol.string, page.bAddVol.active]).toEqual(['new:1', '3/20', false]);
  touches.tap(page.btnBeast);
  Bag.I?.colse();
  await settle();
  expect(BagM.I.isNew('new')).toBe(false);
  expect(listed(await open())).toEqual(['claw:1']);
  expect(listed(await open(1))[0]).toBe('chest:1');
});

test('a search narrows the items until it is cleared, also across a change of the bag', async () => {
  fillBag(ITEMS);
  const page = await open(1);
  const toasts = watchToasts();
  for (const text of ['', '剑', ' 宝箱 ']) {
    page.eSrch.string = text;
    page.search();
  }
  BagM.I.setBagChange([change(1, { Id: 'chest', IId: ITEM.woodChest, N: 2 })]);
  expect([toasts, listed(page)]).toEqual([['请输入要搜索的内容', '未搜索到相应道具'], ['chest:2']]);
  touches.tap(page.Bx);
  expect([listed(page).length, page.eSrch.string, page.Bx.active]).toEqual([4, '', false]);
});

test.each([
  ['a full bag', 2, 0, 1],
  ['a full bag that opens on its items', 2, 1, 0],
  ['a bag without a size', 0, 0, 0],
])('%s leads to smelting at most once', async (_, size, tab, jumps) => {
  vi.spyOn(Link.I, 'serves').mockReturnValue(true);
  const jump = vi.spyOn(Link.I, 'To').mockClear().mockReturnValue(true);
  fillBag(ITEMS, size);
  touches.tap((await open(tab)).btnEqp);
  expect(jump).toHaveBeenCalledTimes(jumps);
});
