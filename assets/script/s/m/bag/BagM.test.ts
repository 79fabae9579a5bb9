import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { dropAll } from '#m/uts/single';
import { gearId, ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, tapVeil } from '#tests/support/screen';
import { holdClock, watchEvent } from '#tests/support/wire';
import { Msg, ProtoId } from '#types/proto';
import { BagM } from './BagM';
import { BagN } from './BagN';
import { change, fillBag, useRows } from './bag.fixture';

const SWORD = gearId(0, 1, 1);
const herbs = (N: number, Id = 'herbs') => ({ Id, IId: ITEM.herb, N });
const sword = (Pos = 0, Id = 'sword', IId = SWORD) => ({ Id, IId, N: 1, Pos });
const rubies = (N: number) => ({ Id: 'rubies', IId: ITEM.ruby, N });

beforeAll(loadGameData);
beforeEach(() => useRows());
afterEach(() => {
  dropAll();
  vi.restoreAllMocks();
});

test.each([
  ['a new stack', [], 0, herbs(5), { T: 0, N: 5, added: true, held: 5 }],
  ['a rising stack', [herbs(5)], 1, herbs(8), { T: 1, N: 3, added: true, held: 8 }],
  ['a falling stack', [herbs(5)], 1, herbs(2), { T: 2, N: 0, added: false, held: 2 }],
  ['a new gem', [], 0, rubies(1), { T: 0, N: 1, added: true, held: 1 }],
  ['a rising gem', [rubies(1)], 1, rubies(4), { T: 1, N: 3, added: false, held: 4 }],
  ['a piece that is put on', [sword()], 1, sword(2), { T: 1, N: 1, added: true, held: 1 }],
  ['the removal of what is not held', [], 2, herbs(0), { T: 2, N: 0, added: false, held: 0 }],
])('%s is rewritten to what was gained', (_, before, code, item, outcome) => {
  const bag = fillBag(before);
  const changed = watchEvent(EId.On_Bag_Item_Change);
  const added = watchEvent(EId.On_Bag_Item_Add_Id);
  const entry = change(code, item);
  bag.setBagChange([entry, change(0, { Id: 'unknown', IId: 999_999, N: 1 })]);
  expect({ T: entry.T, N: entry.Item?.N, added: item.Id in added[0][0], held: bag.getNumByIId(item.IId) }).toEqual(
    outcome,
  );
  expect(changed).toEqual([[{ [item.IId]: true }]]);
});

test('a piece moves between the shelves, and a removal finds it on either', () => {
  const bag = fillBag([sword(), sword(0, 'better', gearId(0, 1, 3))]);
  const equipChanges = watchEvent(EId.On_Bag_Equip_Change);
  bag.setBagChange([change(1, sword(2))]);
  expect([bag.equipedPlayer.on, bag.equipedPlayer.un].map(Object.keys)).toEqual([['sword'], ['better']]);
  expect(bag.getItemDataByEquiped(7, 1)?.itemData.Id).toBe('sword');
  expect([bag.rules.isBetterEquip('better'), bag.rules.isBetterEquip('sword'), bag.getBagEquipCount()]).toEqual([
    true,
    false,
    1,
  ]);

  bag.setBagChange([change(2, sword(0))]);
  expect([bag.getItemDataById('sword'), bag.getItemDataByEquiped(7, 1), bag.gItemMap(SWORD)]).toEqual([
    null,
    null,
    undefined,
  ]);
  expect([bag.bagEquiped, bag.equipedPlayer.on]).toEqual([{}, {}]);
  expect(equipChanges).toHaveLength(2);
});

test.each(['first', 'second'])('of two stacks of one item, removing the %s leaves the other', (removed) => {
  const bag = fillBag([herbs(999, 'first'), herbs(4, 'second')]);
  expect(bag.getNumByIId(ITEM.herb)).toBe(1003);
  bag.setBagChange([change(2, herbs(0, removed))]);
  const left = removed === 'first' ? 4 : 999;
  expect([bag.getNumByIId(ITEM.herb), bag.bagPlieItems[ITEM.herb].itemData.N]).toEqual([left, left]);
});

test('changes wait until the bag is whole', () => {
  const bag = BagM.I;
  const added = watchEvent(EId.On_Bag_Item_Add_Id);
  bag.setRoleBag({ Items: [sword()] }, 1, 0);
  bag.setBagChange([change(0, rubies(1))]);
  bag.setRoleBag({ Items: [herbs(5)] }, 1, 0);
  bag.setBagChange([change(1, herbs(7)), change(1, herbs(6))]);
  expect(added).toEqual([]);
  bag.setRoleBag({ Items: [sword(0, 'late')] }, 0, 1);
  expect([ITEM.herb, ITEM.ruby, SWORD].map((id) => bag.getNumByIId(id))).toEqual([6, 1, 1]);
  expect(bag.isNew('late')).toBe(false);
});

test("currencies are the role's, whatever the bag holds", () => {
  RoleM.I.d.Coin3 = 7;
  RoleM.I.d.Coin1 = 9;
  RoleM.I.d.His_Star_Max = 10;
  RoleM.I.d.Cost_Star_Num = 4;
  const bag = fillBag([{ Id: 'jade', IId: 1, N: 500 }]);
  expect([1, 3, 2700001, ITEM.herb].map((id) => bag.getNumByIId(id))).toEqual([7, 9, 6, 0]);
});

test('the fight value of a record holds its additions', () => {
  useRows({ Cfg_Item: [{ Id: 50, AttrId: ITEM.ruby, AdditionAttrId: ITEM.sapphire }] });
  const record = BagM.I.ItemData2ItemData_C({ IId: 50, A: 2, Attr: [{ k: 1, v: 10 }] });
  expect(record.BaseFightValue).toBe(24 * 5 + 2 * 20 * 4 + 5);
});

test('gains are announced six at a time; putting a piece on is none', () => {
  const pass = holdClock();
  const shown = vi.spyOn(MsgToast, 'ShowItem').mockReturnValue();
  const texts = () => shown.mock.calls.map(([text]) => text.replace(/<[^>]*>/g, ''));
  fillBag([sword(), herbs(5)]);
  BagN.I;
  const Changes = [change(1, sword(2)), change(1, herbs(8))];
  E.I.onNE(ProtoId.S2CBagChange_ID, { Changes, Currencies: Array(6).fill(new Msg.ItemData({ IId: 3, N: 20 })) });
  pass(550);
  expect(texts()).toEqual(Array(6).fill('银两x20'));
  pass(300);
  expect(texts().slice(6)).toEqual(['获得 聚灵草x3']);
  expect(BagM.I._isFly).toBe(false);
});

test('a full bag asks once at a time, and again however the box went away', async () => {
  const { topUI } = await showRoot();
  expect(BagM.I.checkEqpFull()).toBe(false);
  const bag = fillBag([sword()], 1);
  for (const _round of [1, 2]) {
    expect([bag.checkEqpFull(), bag.checkEqpFull()]).toEqual([true, true]);
    await settle();
    expect(topUI.getComponentsInChildren(MsgBox)).toHaveLength(1);
    tapVeil();
    await settle();
  }
});
