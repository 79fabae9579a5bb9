import { settings, table } from '#m/cfg/table';

const step = { CostItems: '', SpeciallyCostCount: 0 };

/** Alien beasts with their name plates, and illusion beasts. */
export const rahiTables = {
  /** `AnimId` is "cute form|fierce form". */
  Cfg_Alien: table({
    Id: 0,
    Name: '',
    Quality: 0,
    MPId: 0,
    AnimId: '',
    SkillAId: 0,
    ShowSkillBId: 0,
    ActiveAttr: 0,
  }).by('Id'),
  /** `ExpMax` leads from the level below to this one. */
  Cfg_AlienLevel: table({ Level: 0, ExpMax: 0, AttrId: 0 }).by('Level'),
  Cfg_AlienLevelItem: table({ Id: 0, Exp: 0 }).list(),
  Cfg_MP: table({ Id: 0, Name: '', Quality: 0, OpenDay: 0 }).by('Id'),
  Cfg_MP_Part: table({ MPId: 0, Pos: 0, Name: '', ItemId: 0 }).by('MPId>Pos'),
  Cfg_MP_Suit: table({ Id: 0, Count: 0, Effect: '', AttrId: 0, Percent: 0, SkillId: 0 }).by('Id>Count'),
  /** `SkillLev` is that of the beast's skills once every part has this star. */
  Cfg_MP_Star: table({ MPId: 0, Pos: 0, Star: 0, AttrId: 0, CostItem: '', SkillLev: 0 }).by('MPId,Pos>Star'),
  Cfg_MP_Strength: table({ Pos: 0, Level: 0, AttrId: 0, CostItem: '' }).by('Pos,Level'),
  /** Every part must have been strengthened to `NeedLevel`. */
  Cfg_MP_Master: table({ Level: 0, NeedLevel: 0, AttrId: 0 }).by('Level'),

  Cfg_Config_HS: settings({
    HSSkillDecYH: '',
    HSSkillDecTS: '',
    HSSkillDescTnp1: '',
    HSSkillDescTnp2: '',
    QualifyLimit: 1,
    AbilityLimit: 1,
    LianHuaTips: '',
    BreedCost: '',
    BreedSeconds: 0,
    BagAddCount: 0,
  }),
  /** `PicId` is "form" or "form|new form". */
  Cfg_HS_Tab: table({
    Id: 0,
    Name: '',
    Quality: 0,
    Rarity: 0,
    PicId: '',
    AbilityType: 0,
    ActiveSkillId: '',
    ZSPassiveSkillId: '',
    EvolutionCostItemId: 0,
    SuperEvolutionCostItemId: 0,
    BaseAttrId: 0,
    SuperEvolutionLock: 0,
    SuperEvolutionSkills: 0,
    ReturnHpSkillId: 0,
    RefineItems: '',
  }).by('Id'),
  Cfg_HS_Level: table({ Lev: 0, CostItems: '', H_Attr: 0, A_Attr: 0, D_Attr: 0, B_Attr: 0, K_Attr: 0, S_Attr: 0 }).by(
    'Lev',
  ),
  Cfg_HS_Qualify: table({ Rarity: 0, QualifyId: 0, Nick: '', Min: 0, Max: 0 }).by('Rarity>'),
  Cfg_HS_Ability: table({ AbilityType: 0, Rarity: 0, AbilityId: 0, Nick: '', Min: 0, Max: 0 }).by(
    'AbilityType>Rarity>',
  ),
  Cfg_HS_Evolution: table({ Id: 0, Lev: 0, ...step, EffectQualify: '', ActiveSkillLev: 0 }).by('Id'),
  Cfg_HS_SuperEvolution: table({ Id: 0, ELev: 0, ...step, EffectAbility: '', NewSkills: 0, Lock: 0 }).by('Id'),
  Cfg_HS_SkillGroup: table({ AbilityType: 0, Combination: '', Desc: '' }).by('AbilityType'),
  Cfg_HS_SkillStudy: table({ Rarity: 0, MaxSkillSpace: 0, MaxLock: 0, LockCost: '' }).by('Rarity'),
  /** `Percent` is in hundredths of a percent. */
  Cfg_HS_HSRankCreate: table({ Id: 0, EggId: 0, Percent: 0 }).list(),
  /** By the lower rarity of the parents. The third outcome is the one that stars favour. */
  Cfg_HS_FanZhiQuality: table({ Rarity: 0, Rank: 0, HSEggId: 0 }).by('Rarity>'),
  /** The parents' evolution levels must add up to `NeedELev`. `AddRank` is "egg:weight|...". */
  Cfg_HS_FanZhiStar: table({ Star: 0, NeedELev: 0, ReduceTime: 0, AddRank: '' }).by('Star'),
  Cfg_HS_PhotoBook: table({ Id: 0, Name: '', Quality: 0, Picid: 0, CostItemId: 0, BaseAttrId: 0, HSIds: '' }).by('Id'),
  /** The cost leads from this star to the next. */
  Cfg_HS_PhotoBookStar: table({ Star: 0, CostItemNum: 0, CostItems: '', AttrTimes: 0 }).by('Star'),
};
