import { settingRows, settings, table } from '#m/cfg/table';

const skills = table({
  Id: 0,
  Name: '',
  Summary: '',
  /** 0 to 3. */
  Quality: 0,
  Type: 0,
  /** The book that teaches it. */
  ItemId: 0,
  /** What it adds to the attributes gained from levels, in ten-thousandths. */
  AttrUp: 0,
  /** What recycling its book gives. */
  Recycle: '',
}).from('Cfg_Pet2Skill');

/** Pets, their equipment and totems. */
export const petTables = {
  Cfg_Pet2_D: table({
    PetId: 0,
    Name: '',
    AnimId: 0,
    /** The figures by pet type, and the effects that go with them. */
    RebornAnimId: '',
    RebornAnimId2: '',
    UnitType: 0,
    Type: 0,
    Quality: 0,
    UnlockItem: 0,
    Rarity: 0,
    ResType: '',
    Scale: 0,
    BaseSkillId: '',
    RecomSkilId: 0,
    /** Its row of `Cfg_Attr_Pet_Data`. */
    Attr: 0,
    ChipId: 0,
    IsVisible: 0,
    FromID: '',
  }).by('PetId'),
  Cfg_PetEvolution: table({ PetId: 0, ToPetId: 0, TitleName: '', Cost: '', Icon: '' }).by('PetId'),
  Cfg_Pet2Skill_D: skills.by('Id'),
  Cfg_Pet2Skill_D2: skills.by('ItemId'),
  Cfg_Config_Pet2_D: settings({
    PetChange1: '',
    PetChange2: '',
    PetAwakenLimit: '',
    PetDevourNum: '',
    PetComposeNum: '',
    PetListMax: 0,
    /** The growth item and the talent item; the three experience items. */
    TrainItems: '',
    ExpItems: '',
  }),
  /** By overall level. The attributes are what all levels up to it give. */
  Cfg_Pet2Level_D: table({ Level: 0, ExpMax: 0, H_Attr: 0, A_Attr: 0, D_Attr: 0 }).by('Level'),
  /** `Power` weighs a quality's base attributes and `CapUp` raises its growth and talent caps, in ten-thousandths. */
  Cfg_Pet2Quality_D: table({ Quality: 0, Devour_Num: 0, Devour_Tax: '', PillCost: '', Power: 0, CapUp: 0 }).by(
    'Quality',
  ),
  /** What converting a pet of that awakening level costs. */
  Cfg_Pet2Exchange: table({ Awaken: 0, Cost: '' }).by('Awaken'),
  Cfg_Pet2RecommenSkill_D: table({ Id: 0, Name: '', Combination: '' }).by('Id'),
  Cfg_Pet2_Devour_D: table({
    Rarity: 0,
    MaxQuality: 0,
    /** The levels of one rebirth stage. */
    MaxLevel: 0,
    MaxReborn: 0,
    Compose_Num: 0,
    /** The two wash items. */
    ItemId: 0,
    ItemNum: 0,
    Item2Id: 0,
    Item2Num: 0,
  }).by('Rarity'),
  Cfg_Pet2_Mutation_D: table({ PetType: 0, SkillMax: 0, SkillLockMax: 0 }).by('PetType'),
  /** The caps of growth and talents, before quality and rebirths. */
  Cfg_Pet2Talent: table({ PetId: 0, PetType: 0, Grow: 0, ATalent: 0, DTalent: 0, HTalent: 0 }).by('PetId>PetType'),
  /** What all rebirths up to this one give. */
  Cfg_Pet2Reborn: table({
    Rarity: 0,
    Reborn: 0,
    Cost: '',
    AttrUp: 0,
    GrowUp: 0,
    TalentAUp: 0,
    TalentDUp: 0,
    TalentHUp: 0,
  }).by('Rarity>Reborn'),
  Cfg_Pet2Item: table({ ItemId: 0, Kind: 0, Exp: 0, Positive_Zone: '' }).by('ItemId>Kind'),
  Cfg_PetAwaken: table().list(),
  Cfg_PetEquip_Config: settingRows(),
  Cfg_PetEquip_ExclusiveEffect: table().by('EffectId>Quality'),
  Cfg_PetEquip_Smelt: table().list(),
  Cfg_PetEquip_StartUp: table().list(),
  Cfg_PetEquip_Stick_Data: table().by('Id'),
  Cfg_PetEquip_Suit: table().by('Id>Quality>'),
  Cfg_Pet_Totem: table().list(),
  Cfg_Pet_Totem_Power: table().list(),
  Cfg_PosUnlock_Data: table({ Id: 0, Condition: '' }).by('Id'),
  Cfg_SkillAwakenEff: table({ Id: 0, Type: 0, SkillId: 0, SkillEff: '' }).by('Id'),
  Cfg_PetWords_Data: table().by('Id'),
};
