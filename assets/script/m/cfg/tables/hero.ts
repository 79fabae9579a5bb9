import { table } from '#m/cfg/table';

const BOND_LEVEL = { BondId: 0, Level: 0, ItemData: '', AttrId: 0 };

/** Heroes, their bonds and their saint weapons. Every cost is that of reaching the row. */
export const heroTables = {
  /** `ActiveSkillId` is "id:level" at the starting quality. */
  Cfg_Hero: table({ Id: 0, Name: '', AnimId: 0, Quality: 0, UnLockItem: 0, AttrId: 0, ActiveSkillId: '' }).by('Id'),
  Cfg_HeroLevel: table({ Level: 0, ExpMax: 0, AttrId: 0 }).by('Level'),
  Cfg_HeroLevelUpItem: table({ Id: 0, Exp: 0 }).list(),
  Cfg_HeroGrade: table({ Grade: 0, NeedLevel: 0, ItemData: '', AttrId: 0 }).by('Grade'),
  /** `NeedNum` counts the hero's own `UnLockItem`. */
  Cfg_HeroStar: table({ Quality: 0, Star: 0, NeedNum: 0, AttrId: 0 }).by('Quality,Star'),
  /** Level L has the set `AttrId` + L - 1, and takes L times `ItemData`. */
  Cfg_HeroSkill: table({
    HeroId: 0,
    Part: 0,
    SkillId: 0,
    SkillName: '',
    IconID: 0,
    NeedHeroLevel: 0,
    AttrId: 0,
    MaxLevel: 0,
    ItemData: '',
  }).by('HeroId>Part'),

  Cfg_HeroBond: table({ BondId: 0, Name: '', HeroIds: '', AttrId: 0 }).by('BondId'),
  /** Reached when the three heroes of the bond have so many stars together. */
  Cfg_HeroBondAchieve: table({ Id: 0, BondId: 0, Name: '', Count: 0, AttrId: 0 }).by('Id'),
  /** `ItemData` is one use. */
  Cfg_HeroBondLevelUp: table({ ...BOND_LEVEL, ExpMax: 0 }).by('BondId,Level'),
  Cfg_BondSkilLevelUp: table({ ...BOND_LEVEL, SkillId: 0 }).by('BondId,Level'),
  Cfg_HeroGroupSkill: table({
    ...BOND_LEVEL,
    SkillId: 0,
    SkillName: '',
    PassiveSkillId1: 0,
    PS1HeroIds: '',
    PassiveSkillId2: 0,
    PS2HeroIds: '',
  }).by('BondId,Level'),

  /** `BaseAdd` is what each saint of the bond adds to the skill's values, in hundredths joined by ":". */
  Cfg_HeroWeaponList: table({ BoundId: 0, Name: '', SkillID: 0, BaseAdd: '', Desc1: '', Desc2: '', Desc3: '' }).by(
    'BoundId',
  ),
  Cfg_HeroWeaponAchieve: table({ Condition: 0, Name: '', Desc: '', Count: 0 }).by('Condition'),
  CfgHero_SkillType: table({ SkillId: 0, TYPE: 0 }).from('Cfg_Hero_SkillType').by('SkillId'),
};
