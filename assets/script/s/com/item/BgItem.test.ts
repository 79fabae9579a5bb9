import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { instantiate, Node, touches } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { showEntries } from '#s/com/item/itemLists';
import { fillBag, useRows } from '#s/m/bag/bag.fixture';
import { ViewBlock } from '#s/uts/ViewBlock';
import { gearId, ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { BgItem } from './BgItem';
import { InfItm } from './v/InfItm';

let holder: Node;
const cells = () => holder.getComponentsInChildren(BgItem);
const marksOf = ({ node }: BgItem) => node.children.filter((child) => !child.drec && child.active);

async function newCell(...values: Parameters<BgItem['fill']>): Promise<BgItem> {
  BgItem.creatItem({ parent: holder, itemData: values[0], ...values[1] });
  await settle();
  return cells()[0];
}

beforeAll(loadGameData);
beforeEach(async () => {
  useRows({ Cfg_Item: [{ Id: 50, Name: '霓裳', PicID: '1', Quality: 7, DetailType: 3 }] });
  holder = new Node('holder');
  (await showRoot()).defaultUI.addChild(holder);
});

test('a reused cell, and a copy of one, keep nothing of the item before', async () => {
  const piece = { Id: 'piece', IId: gearId(2, 1, 5), N: 1, Star: 2 };
  fillBag([piece]).addNew('piece');
  const cell = await newCell(piece, { fromeBag: true, showFVUp: true, limitTime: 9 });
  expect(marksOf(cell).map(({ name }) => name)).toEqual(['__star', '__star', '__new', '__FV__']);
  expect([textsOf(cell.node), cell.border.childrenCount]).toEqual([['30级', '限时', '赤霄剑'], 1]);

  holder.addChild(instantiate(cell.node));
  for (const each of cells()) {
    each.fill({ IId: 50 }, { showSSR: 1 });
    each.fill({ IId: ITEM.herb, N: 120_000 });
    await settle();
    expect([textsOf(each.node), marksOf(each), each.border.childrenCount]).toEqual([['12万', '聚灵草'], [], 0]);
    expect([each.icon.__p__, each.node.$Sprite?.__p__]).toEqual(['i/m/bag/itIcon/203', 'i/com/kit/cell-1']);
    each.fill(null);
    expect([textsOf(each.node), each.icon.enabled, each.node.$Sprite?.__p__]).toEqual([[], false, 'i/com/b/zbbg_bai']);
  }
});

test('marks', async () => {
  const cell = await newCell({ IId: 50 }, { needName: false, showSSR: 1 });
  cell.showStr(7);
  const pictures = marksOf(cell).map(({ $Sprite }) => $Sprite?.__p__?.split('/').pop());
  expect(pictures).toEqual(['skin-7', 'img_star1', 'img_star1', 'star2', 'star2', 'star2']);
  cell.sLvStr(3);
  cell.sLvStr(0, true);
  expect(textsOf(cell.node)).toEqual(['Lv.0']);
  cell.node.addChild(new Node("a caller's own"));
  cell.reset();
  expect([marksOf(cell), cell.icon.isValid]).toEqual([[], true]);
});

test('a tap opens one popup; without a link it reaches the button below', async () => {
  const button = vi.fn();
  holder.setContentSize(100, 100);
  UIMgr.I.clk(holder, button, holder);
  const cell = await newCell({ IId: ITEM.herb });
  cell.fill({ IId: ITEM.herb }, { needLink: false });
  touches.tap(cell.node);
  cell.fill({ IId: ITEM.herb });
  cell.fill({ IId: ITEM.pearl });
  await settle();
  touches.tap(cell.node);
  touches.tap(cell.node);
  await settle();
  expect(button).toHaveBeenCalledOnce();
  expect(holder.parent?.parent?.getComponentsInChildren(InfItm).map(({ t1Itemname }) => t1Itemname.string)).toEqual([
    '夜明珠',
  ]);
});

test('lists keep their order and never double, also when filled again before their cells are in', async () => {
  const shown = () => cells().map((cell) => [cell.itemData?.IId, cell.itemData?.N, marksOf(cell)[0]?.$Sprite?.__p__]);
  const onCell = vi.fn();
  const loads = vi.spyOn(ResMgr.I, 'getPrefab').mockReturnValue();
  showEntries(holder, '1:1|2:2|3:3', {}, onCell);
  showEntries(holder, '4:5:7|3:3:2', {}, onCell);
  const late = loads.mock.calls.toReversed();
  loads.mockRestore();
  for (const request of late) ResMgr.I.getPrefab(...request);
  BgItem.setPool();
  await settle();
  expect(shown()).toEqual([
    [4, 5, 'i/com/g/img_gailv'],
    [3, 3, 'i/com/g/img_bidiao'],
  ]);
  expect(onCell.mock.calls.map(([, id, index]) => [id, index]).toReversed()).toEqual([
    [4, 0],
    [3, 1],
  ]);

  ViewBlock.ShowItemArray(
    holder,
    [1, 2, 3].map((ItemId) => ({ ItemId, ItemNum: 9 })),
  );
  expect(shown()).toEqual([1, 2, 3].map((id) => [id, 9, undefined]));
  ViewBlock.ShowItems(holder, '');
  expect(holder.childrenCount).toBe(0);
});

test('the long calls put each option in its place', async () => {
  const exMsg = { ActId: 1 };
  for (const id of [ITEM.herb, ITEM.pearl])
    BgItem.Show1(holder, id, 2, null, 'x', false, true, false, true, 7, 0, false, true, 1, 5, exMsg);
  await settle();
  expect(cells()).toHaveLength(1);
  expect(cells()[0]).toMatchObject({
    needLink: false,
    src: 7,
    jumpLink: false,
    fromeBag: false,
    showFVUp: true,
    showSSR: 1,
    exMsg,
  });
  expect(cells()[0].itemData).toMatchObject({ Id: 'x', IId: ITEM.pearl, N: 2, Lev: 5 });
});
