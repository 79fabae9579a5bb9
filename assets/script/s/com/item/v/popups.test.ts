import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Node, touches } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Attr, Attribute } from '#s/com/attr/Attribute';
import { BagInf } from '#s/m/bag/BagInf';
import { fillBag, useRows } from '#s/m/bag/bag.fixture';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { PetM } from '#s/m/pet/PetM';
import { gearId, ITEM } from '#table/items';
import * as pets from '#table/pet';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { watchRequests, watchToasts } from '#tests/support/wire';
import { type ItemData, Msg, ProtoId, type Sent } from '#types/proto';
import { InfEqp } from './InfEqp';
import { InfItm } from './InfItm';
import { companionSuitText } from './suitTexts';

let top: Node;
const words = () =>
  textsOf(top)
    .join('\n')
    .replace(/<[^>]*>/g, '');
const attack = (value: number) => new Attribute({ attrs: [Attr.of('Attr_2', value)], fightValue: value * 5 });

async function lookAt(item: Sent<ItemData>, from = 1): Promise<void> {
  top.clearChildren();
  fillBag([item]);
  BagInf.Show(item, from, true, true);
  await settle();
  await settle();
}

function usePets(): void {
  const { PET_ITEM: _items, PET_TAG: _tags, PET_MATERIALS: _materials, ...rows } = pets;
  const Cfg_Skill = [...rows.Cfg_Skill, { SkillId: 7, SkillDesc: '对单个敌人造成伤害' }];
  useRows({ ...rows, Cfg_Skill, Cfg_Client_Func: [{ Id: 21122, FuncId: 21122 }] });
}

beforeAll(loadGameData);
beforeEach(async () => {
  useRows({
    Cfg_Item: [{ Id: 51, DetailType: 2, Type: 6, EquipType: 5, ObjType: 24, Name: '仙侣剑', PicID: '1001' }],
    Cfg_Equip_DuJin_Cost: [{}, {}],
    Cfg_Equip_DuJin_Attr: [{ Part: 1, Level: 2, AttrId: ITEM.ruby }],
    Cfg_Equip_ShenDuanLv: [{ Part: 1, MinLev: 1, MaxLev: 10, BaseAttrId: 99 }],
    Cfg_Attribute: [{ Id: 99, Attr_2: 1 }],
    Cfg_Equip_Suit_Upgrade: [{ Level: 1, AttrPercent: 5000 }],
    Cfg_Equip_Suit_Attr: [
      { SuitId: 1, EquipNum: 2, AttrId: ITEM.ruby },
      { SuitId: 2, EquipNum: 4, AttrId: ITEM.sapphire },
    ],
    Cfg_Client_Func: [{ Id: 21122, FuncId: 21122 }],
  });
  top = (await showRoot()).topUI;
  RoleM.I.d.Level = 1;
});

test.each([false, true])('a stack is used by the count chosen (in the divine domain: %s)', async (isShow) => {
  const sent = watchRequests();
  vi.spyOn(ShenYM.I, 'isShow', 'get').mockReturnValue(isShow);
  await lookAt({ Id: 'pills', IId: ITEM.greenPill, N: 7 });
  const { btnLess, btnSubmit } = top.getComponentsInChildren(InfItm)[0].numSelect;
  touches.tap(btnLess!);
  touches.tap(btnSubmit!);
  const request = [{ ItemID: 'pills', Count: 6, Param1: 0 }];
  const both = [sent(ProtoId.C2SExchange_ID), sent(ProtoId.C2JSZExchange_ID)];
  expect(both).toEqual(isShow ? [[], request] : [request, []]);
  expect(top.getComponentsInChildren(InfItm)).toEqual([]);
});

test('an item that is only shown offers no use', async () => {
  await lookAt({ Id: 'pills', IId: ITEM.greenPill, N: 7 }, 6);
  const { btnLayout, numSelect } = top.getComponentsInChildren(InfItm)[0];
  expect([btnLayout.active, numSelect.node.active]).toEqual([false, false]);
  expect(words()).toContain('拥有：7');
});

test("a pet's item lists its base skills before the recommended ones", async () => {
  usePets();
  await lookAt({ IId: Config.I.GetPetInfoById(7001)?.UnlockItem });
  const popup = top.getComponentsInChildren(InfItm)[0];
  const lines = [/^天$/, /^对单个敌人/, /提升8%$/, /提升6%$/].map((line) => expect.stringMatching(line));
  expect([textsOf(popup.nde_pASC), popup.nod_sl.active]).toEqual([lines, true]);
});

test('an evolution is offered until it is made', async () => {
  usePets();
  const offered = async () => {
    await lookAt({ IId: pets.PET_ITEM.evolution });
    return top.getComponentsInChildren(InfItm).at(-1)?.PetBtnLayout.active;
  };
  expect(await offered()).toBe(true);
  PetM.I.allpet([{ ...PetM.I.gtMBPetInfo(7003)[0], Id: 'phoenix' }]);
  expect(await offered()).toBe(false);
});

test.each([
  [0, [{ ItemId: ['piece'] }], []],
  [2, [], ['没有达到穿戴等级，装备无法穿戴']],
])('wearing a piece of tier %i at level 1', async (tier, requests, refusals) => {
  const sent = watchRequests();
  const toasts = watchToasts();
  await lookAt({ Id: 'piece', IId: gearId(tier, 1, 1), N: 1 });
  touches.tap(top.getComponentsInChildren(InfEqp)[0].bEquip);
  expect([sent(ProtoId.C2SWearOneEquip_ID), toasts]).toEqual([requests, refusals]);
});

test('equipment opens the popup of its kind', async () => {
  await lookAt({ IId: 51 });
  expect(words()).toContain('仙侣剑');
  expect(words()).toContain('【基础属性】');
});

test('a worn piece shows what its part has gained, in a fixed order, and the sum of it', async () => {
  RoleM.I.EquipDuJins = { 1: { EquipPart: 1, DuJinLevel: 2 } };
  const suits = [
    { SuitId: 2, SuitNum: 4 },
    { SuitId: 9, SuitNum: 3 },
    { SuitId: 1, SuitNum: 2 },
  ];
  RoleM.I.EquipJL = new Msg.EquipJingLian({ CurLevel: 1, EquipSuitInfos: suits });
  const piece = { Id: 'piece', IId: gearId(0, 1, 1), N: 1, Pos: 2, Attr: [{ k: 1, v: 10 }] };

  await lookAt(piece, 7);
  expect(words()).toContain('【镀金属性】Lv2');
  expect(words()).not.toContain('神锻');

  // Another player shows a piece that he does not wear.
  await lookAt({ ...piece, Pos: 1 }, 10);
  expect(words()).not.toContain('镀金属性');

  await lookAt(piece, 11);
  expect(words()).toMatch(/附加属性.*镀金属性.*神锻0阶1级\n攻击:1\n.*精炼属性】\n2件属性 攻击:36\n4件属性 防御:30/s);
  const popup = top.getComponentsInChildren(InfEqp)[0];
  expect([popup.tFV.string, popup.bEquip.active, popup.SVCent.node.height]).toEqual([
    `${80 + 5 + 120 + 5}`,
    false,
    popup.nLayout.height,
  ]);
  popup.nLayout.children[0].addChild(Object.assign(new Node(), { height: 900 }));
  popup.updSVH();
  expect([popup.SVCent.node.height, popup.nMore.active]).toEqual([800, true]);
  touches.tap(popup.bHelp);
  await settle();
  expect(textsOf(top.children[1]).join('')).toBe('【基础属性】80【附加属性】5【镀金属性】120【神锻属性】5');
});

test("a tier of the companion's suit is grey until enough pieces are worn", () => {
  const tiers = [2, 4].map((Count) => ({ Count, Attr: attack(Count) }));
  expect(companionSuitText(tiers, 3)).toBe('2件属性 攻击:2\n<color=#ab9495>4件属性</c><color=#ab9495> 攻击:4</c>');
  expect(companionSuitText(tiers, 4)).not.toContain('color');
});
