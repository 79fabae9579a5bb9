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
  /** `AttrUp`: what all levels up to `Star` add to the base attributes, in ten-thousandths. */
  Cfg_PetAwaken: table({ Star: 0, Cost: '', AttrUp: 0 }).list(),
  /** The universal item that stands in for a pet of a cost code. */
  Cfg_PetAwakenItem: table({ Code: 0, ItemId: 0 }).by('Code'),
  Cfg_PetAwakenSkill: table({ PetId: 0, Star: 0, SkillIds: '' }).by('PetId,Star'),
  Cfg_PetEquip_Config: settingRows(),
  /** `Desc` names the beast `PetId`, for which alone it works. `SkillId` is "id:level". */
  Cfg_PetEquip_ExclusiveEffect: table({
    Key: '',
    EffectId: 0,
    Quality: 0,
    Name: '',
    Desc: '',
    PetId: 0,
    SkillId: '',
  }).by('EffectId>Quality'),
  /** `RandomItemList`: the results with their weights. `Desc`: their qualities, joined by "/". */
  Cfg_PetEquip_Forge: table({ Id: 0, Kind: 0, Part: 0, RandomItemList: '', Desc: '', CostList: '' }).by('Kind>Part'),
  /** From this quality to the next. */
  Cfg_PetEquip_QualityUp: table({ Part: 0, Quality: 0, CostList: '', TargetId: 0, AddRandomAttr: '' }).by(
    'Part,Quality',
  ),
  Cfg_PetEquip_Smelt: table({ Part: 0, Quality: 0, Star: 0, Awards: '' }).list(),
  /** To this star. A row of star 0 only says that the quality can be reached. */
  Cfg_PetEquip_StartUp: table({ Part: 0, Quality: 0, Star: 0, CostList: '', BaseAttrId: 0 }).list(),
  Cfg_PetEquip_Stick_Data: table({ Id: 0, Type: 0, Type2: 0, ItemId: 0, Desc: '', NeedItem: '' }).by('Id'),
  Cfg_PetEquip_StickType: table({ Type: 0, Title: '' }).by('Type'),
  /** By rising `Num`. The ratios are ten-thousandths of what the pet's levels give. */
  Cfg_PetEquip_Suit: table({
    Key: '',
    Id: 0,
    Quality: 0,
    Name: '',
    Num: 0,
    HPRatio: 0,
    ATKRatio: 0,
    DEFRatio: 0,
    AttrId: 0,
  }).by('Id>Quality>'),
  Cfg_Pet_Totem: table({
    TotemId: 0,
    TotemName: '',
    TotemQuality: 0,
    /** Below "i/m/pet/": the tag of the pets that stand in it, its icon and its still picture. */
    TagUI: '',
    TotemPicID: '',
    AnimId: '',
    /** From this gear on it moves: as the skeleton `SPAnimId`, or else as the sheet `DAnimId`. */
    Gear: 0,
    DAnimId: 0,
    SPAnimId: '',
    UnlockId: 0,
    UnlockDesc: '',
    ItemId: 0,
    MaxPetNum: 0,
    Attr: 0,
  }).list(),
  Cfg_Pet_Totem_Power: table({ TotemId: 0, AttrId: 0, PetRarity: 0, PetQuality: 0, PetNum: 0, Desc: '' }).list(),
  /** `Attr` multiplies the totem's own attributes, in ten-thousandths. */
  Cfg_Pet_Totem_Gear: table({ Quality: 0, Gear: 0, NeedNum: 0, Attr: 0 }).by('Quality,Gear'),
  /** How many pets a player may lend, and how many members may use one at a time (0: any number). */
  Cfg_Pet_Totem_Config: settings({ HelpPetMax: 0, HelpPetUsers: 0 }),
  Cfg_PosUnlock_Data: table({ Id: 0, Condition: '' }).by('Id'),
  Cfg_SkillAwakenEff: table({ Id: 0, Type: 0, SkillId: 0, SkillEff: '' }).by('Id'),
  /** What a species says in the park, by its id; the lines are joined by "|". */
  Cfg_PetWords_Data: table({ Id: 0, PetWords: '' }).by('Id'),
};
