import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { RoleM } from '#m/mgr/RoleM';
import { dropAll } from '#m/uts/single';
import { fillBag, useRows } from '#s/m/bag/bag.fixture';
import { GhostM } from '#s/m/role/ghost/GhostM';
import { ShopM } from '#s/m/shop/ShopM';
import { loadGameData } from '#tests/support/assets';
import { Msg } from '#types/proto';
import { FuncType } from './FuncType';
import { GradeM } from './GradeM';
import { GradUI } from './GradUI';

const { Horse, Warrior } = FuncType;
const STONE = 900;
const GOD = 77;

beforeAll(loadGameData);
beforeEach(() => {
  dropAll();
  useRows({
    Cfg_Item: [{ Id: STONE, Type: 2, IsPlie: 1, Quality: 5 }],
    Cfg_Grade_Horse: [100, 100, 100, 0].map((Total, Star) => ({
      Type: Horse,
      Level: 1,
      Star,
      Total,
      NeedItem: `${STONE}:3`,
    })),
    Cfg_Skin: [{ Id: GOD, Name: '刑天', Type: Warrior, UnlockItem: STONE }],
    Cfg_GoldChange_Skin: [{ SkinId: GOD, Aid: 1500 }],
    Cfg_GoldChange_Warrior: Array.from({ length: 24 }, (_, at) => ({
      SkinId: GOD,
      GCGrade: (at >> 1) + 1,
      GCLevel: (at % 2) + 1,
    })),
    Cfg_Skill: [501, 7, 8].map((SkillId) => ({ SkillId })),
    Cfg_SkinGradeSkill: ['501:1|7:1', '7:1|8:1'].map((ActiveSkillIds, at) => ({
      SkinId: at + 1,
      Grade: 1,
      Star: 1,
      ActiveSkillIds,
    })),
    Cfg_Zorvan_Skill: [{ Id: 1, ObjId: 2, IsSelf: 1, SkillId: 7, MaxLevel: 3, ItemId: 5, ItemNum: 2, ItemNumInc: 4 }],
  });
});

test.each([
  { held: 999, sold: 0, uses: 23 },
  { held: 10, sold: 0, uses: 3 },
  { held: 10, sold: 5, uses: 5 },
  { held: 10, sold: 999, uses: 23 },
])('$held items held and $sold in the shop pay for $uses uses of three', ({ held, sold, uses }) => {
  GradeM.UserGrade[Horse] = new Msg.UserGrade({ T: Horse, L: 1, S: 0, P: 75 });
  fillBag([{ Id: 'a', IId: STONE, N: held }]);
  vi.spyOn(ShopM.I, 'getQukShopMaxNum').mockImplementation((_, wanted) => ({
    num: Math.min(wanted, sold),
    GoldType: 2,
  }));
  expect(GradeM.I.gUpTimes(Horse, true)).toBe(uses);
});

test.each([
  [FuncType.YanJa, 0, 1_500_100],
  [FuncType.DrgTrain, 0, 1_701_003],
  [FuncType.FairyBoy, 0, 0],
  [Horse, FuncType.Horse_TLing, 4],
  [FuncType.HeroSknExt, 3, 9],
  [FuncType.HeroSknExt, 99, 0],
])('type %i of %i shows the skin %i', (type, belong, skin) => {
  RoleM.I.d.SL_Grade = 2;
  RoleM.I.d.HorseFoot = 4;
  RoleM.I.d.Show_Hero3_Skin = 9;
  expect(GradeM.T(type).gSkinId(0, belong)).toBe(skin);
});

test("the war god's base skill accompanies a lone skill only", () => {
  const ids = (skinId: number) => GradeM.I.gSSkillMars(skinId).map(({ id }) => id);
  expect([ids(1), ids(2)]).toEqual([
    [501, 7],
    [7, 8],
  ]);
});

test("a companion's skill is priced by its level, and may be replaced", () => {
  const companion = { Zorvan: { ObjId: 2, Level: 1 }, Skills: [{ Part: 6, Level: 3, Unlock: 1, ZVSkillId: 8 }] };
  GhostM.I.setData(
    new Msg.S2CZVInfo({ ZorvanList: [new Msg.ZorvanInfo({ Skills: [new Msg.ZVSkill(companion.Skills[0])] })] }),
  );
  expect(GradeM.I.gSkilInfZV(companion)).toMatchObject([{ skillID: 8, lv: 3, nItem: 5, nNum: 14, nAttr: null }]);
  expect(GradeM.I.gSkilInfZVLW()).toEqual([]);
});

test.each([
  [Warrior, 1_116_101, '真武大帝', 3, 1],
  [Warrior, GOD, '刑天', 5, STONE],
  [FuncType.FairyBoy, 404, '仙童', 3, 1],
  [FuncType.Hero, -1, '英雄', 1, 'i/m/main/bottom/btn_yingxiong'],
  [Horse, 1, '全部', 1, 1],
])('the partner %i/%i is %s', (type, id, ...expected) => {
  const model = GradeM.I;
  expect([
    model.getPartnerName(type, id),
    model.getPartnerQuality(type, id),
    model.getPartnerUnlockItemId(type, id),
  ]).toEqual(expected);
});

test('partners are sorted by fight value, then quality, and the used ones go last or away', () => {
  const sorted = (remove: boolean) => {
    const list = [
      { id: 1, Fv: 9 },
      { id: 2, Fv: 5, q: 1 },
      { id: 3, Fv: 5, q: 4 },
      { id: 4, Fv: 7 },
    ].map((partner) => ({ func_type: Warrior, partner }));
    return GradeM.I.partnerSortByFightValue(list, [1, 404], remove).map(({ partner }) => partner.id);
  };
  expect([sorted(false), sorted(true)]).toEqual([
    [4, 3, 2, 1],
    [4, 3, 2],
  ]);
});

test('a war soul follows the grades that are full, up to the eighth', () => {
  const actor = new Node();
  const shownAt = ([Grade, Level]: number[]) => {
    GradUI.setMarssoulAni(actor, { Id: GOD, FuncId: Warrior, Grade, Level });
    return actor.children.map((child) => (child as AiaCom).resourceID);
  };
  expect(
    [
      [1, 1],
      [1, 2],
      [2, 1],
      [2, 2],
      [12, 1],
    ].map(shownAt),
  ).toEqual([[], [15_001], [15_001], [15_002], [15_008]]);
});

test.each([
  [Horse, 40],
  [FuncType.ShouLing, 180],
  [Warrior, 0],
])('the actor of type %i takes the place of the last, at y %i', (type, y) => {
  const holder = new Node();
  for (const resId of [1, 2]) GradUI.getAvatar(holder, type, resId, { offsetY: 40 });
  expect(holder.children.map((child) => [child instanceof AiaCom && child.resourceID, child.y])).toEqual([[2, y]]);
});
