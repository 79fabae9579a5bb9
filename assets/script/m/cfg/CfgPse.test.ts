import { afterEach, beforeEach, expect, it } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { type RoleAttrs, RoleMD } from '#m/mgr/RoleMD';
import { dropAll } from '#m/uts/single';
import { AiaCfg } from './AiaCfg';
import { UNIT_TYPE } from './BtlCfg';
import { CfgPse, FuncID, type RoleParts } from './CfgPse';
import { Config, type Row } from './Config';
import { MapCfg } from './MapCfg';

/** Three grades of two levels each. */
const grades = (SkinId: number) =>
  [1, 1, 2, 2, 3, 3].map((GCGrade, index) => ({ SkinId, GCGrade, LimitStar: index + 1 }));

beforeEach(() => {
  Config.I.load({
    Items: {
      Cfg_Job: [{ RoleID: 5, Sex: 2, AnimID: 1002, WeaponID: 4001 }],
      Cfg_Skin: [
        { Id: 1, AnimId: '1011|1012' },
        { Id: 2, AnimId: '3002' },
        { Id: 3, AnimId: '4101', BelongToId: 1 },
        { Id: 4, AnimId: '9004', BelongToId: 2 },
        { Id: 5, AnimId: '9005', BelongToId: 9 },
      ],
      Cfg_SkinSuit: [1, 2].map((Type) => ({ Id: Type, Type, SkinRequire: '1|2' })),
      Cfg_FaZheng: [{ Id: 1, AnimId: 4201 }],
      Cfg_SY_Model: [{ Sex: 2, ID: 77 }],
      Cfg_Act_JXSC_ChangeSkin: [{ Id: 9, ResourceId: 88 }],
      Cfg_Pet2: [{ PetId: 20, AnimId: 7001 }],
      Cfg_GoldChange_Skin: [{ SkinId: 4, Aid: 60 }],
      Cfg_GoldChange_Warrior: grades(4),
      Cfg_YanJia_Peizhi: [{ SkinId: 4, Aid: 60 }],
      Cfg_YanJia_zhujia: grades(4),
      Cfg_Hero_WuSheng: grades(4),
      Cfg_HeroGroupSkill: [{ BondId: 6, Level: 1, SkillId: 500 }],
      Cfg_HeroBond: [{ BondId: 6, HeroIds: '1|2|3' }],
    },
  });
});
afterEach(dropAll);

const dressed = { RoleId: 5, Show_Horse_Skin: 2, Show_Precious_Skin: 3, Show_Role_Title: 8, Show_FaZheng_Role: 1 };

it.each<[string, Partial<RoleAttrs>, Partial<RoleParts>]>([
  ['the job', {}, { roleResID: 1002, weaponResID: 4001, horseResID: 3002, titleResID: [8], circleResID: 4201 }],
  ['a skin of her sex', { Show_Role_Skin: 1 }, { roleResID: 1012 }],
  ['a whole-figure suit', { Show_Role_Skin_Suit: 1 }, { roleResID: 1012, horseResID: 0, preciousResID: 4101 }],
  ['a suit of clothes', { Show_Role_Skin_Suit: 2 }, { roleResID: 1012, horseResID: 3002, weaponResID: 4001 }],
  ['an unknown suit', { Show_Role_Skin_Suit: 3 }, { roleResID: 0, horseResID: 3002 }],
  ['a disguise', { JXSC_SkinId: 9 }, { roleResIDJXSC: 88, horseResID: 0, titleResID: [], circleResID: 4201 }],
  ['the dungeon body', { Shenyu_FBSkikId: 2 }, { roleResID: 77, weaponResID: 0, titleResID: [], circleResID: 0 }],
  ['the default mount', { Show_Horse_Skin: AiaCfg.I.vmHorseNum }, { horseResID: AiaCfg.I.vmHorseNum }],
])('dresses a role in %s', (_, attrs, parts) => {
  expect(CfgPse.I.getRoleSkinResID(new RoleMD({ ...dressed, ...attrs }))).toMatchObject(parts);
});

it('hides titles and treasure on the team battle map', () => {
  Object.assign(RoleM.I.d, dressed);
  MapCfg.I.currentMap = Config.I.initItem<Row<'Cfg_Map_Data'>>('Cfg_Map', { MapId: 2410 });
  expect(CfgPse.I.getRoleSkinResID()).toMatchObject({ titleResID: [], preciousResID: 0, horseResID: 3002 });
});

it.each([
  [0, 0, 0, 0],
  [1, 1, 0, 0],
  [1, 2, 601, 61],
  [2, 1, 601, 61],
  [2, 2, 602, 62],
  [3, 1, 603, 63],
])('shows grade %d level %d as animation %d, or %d where the base is added to', (grade, level, joined, added) => {
  const d = new RoleMD({ Show_WarriorId: 4, Show_WarriorCurGC: grade, Show_WarriorCurGC_Level: level });
  d.Show_YanJia_Skin = 4;
  d.Show_YanJiaZJ_Grade = grade;
  d.Show_YanJiaZJ_Level = level;
  expect([CfgPse.I.getMarssoulAni(d), CfgPse.I.getZhuZhao(d)]).toEqual([joined, added]);
});

it('sums a grade table up', () => {
  const summaries = [FuncID.heroSknExt, 1].map((line) => CfgPse.I.gComStaChaMax(4, line));
  expect(summaries).toEqual([
    { levMap: { 1: 2, 2: 2, 3: 2 }, maxGrad: 3, maxStar: 6, fStar: 1 },
    { levMap: {}, maxGrad: 0, maxStar: 0, fStar: 0 },
  ]);
});

it('finds the furthest hero skin within the bond', () => {
  const role = RoleM.I;
  role.d.Hero_WS_GodSkillId = 500;
  role.d.Show_GodSkill_Skin = 4;
  role.d.Show_GodSkill_Grade = 2;
  role.d.Show_GodSkill_Level = 2;
  for (const [Id, Grade, Level] of [
    [3, 2, 1],
    [4, 2, 2],
    [5, 3, 1],
  ]) {
    role.UserSingleSkinExtUp({ Id, Grade, Level, FuncId: FuncID.heroSknExt, Status: 1, god_skillId: 0 });
  }
  expect([CfgPse.I.gHeroMaxSkinExt(1), CfgPse.I.gHeroMaxSkinExt(9)]).toEqual([4, 0]);
  expect(CfgPse.I.gHeroSknExtResId(role.d)).toEqual({ heroBondId: 6, heroGrade: 3 });
});

it('lists the companions that the role shows, and none for a new role', () => {
  expect(CfgPse.I.getFollowerSkinResID()).toEqual([]);
  const d = new RoleMD({ Show_WarriorId: 4, Show_PetId1: 20, Show_FaZheng_Pet: 1, Show_HeroId: 99 });
  expect(CfgPse.I.getFollowerSkinResID(d)).toMatchObject([
    { t: UNIT_TYPE.Pet, roleResID: 7001, circleResID: 4201, titleResID: [] },
    { t: UNIT_TYPE.Warrior, roleResID: 9004, circleResID: 0 },
  ]);
});
