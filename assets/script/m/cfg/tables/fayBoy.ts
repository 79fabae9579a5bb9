import { table } from '#m/cfg/table';

/** Fairy boys with their drugs and the toy master. Skills are written "id:level|id:level". */
export const fayBoyTables = {
  Cfg_Partner_Data: table({
    Id: 0,
    Type: 0,
    Name: '',
    Sex: 0,
    Quality: 0,
    UnlockItem: 0,
    SkinId: 0,
    PassiveSkills: '',
    ActiveSkillId: '',
    /** "kind:value|kind:value"; see `UnlockKind`. */
    UnlockCond: '',
    /** "item:experience|item:experience". */
    ExpItems: '',
  }).by('Id'),
  /** By the kind of an activation condition. */
  Cfg_PartnerConfig_Data: table({ Id: 0, LinkId: 0 }).by('Id'),
  /** `SkillTagId` is a skill, an increase or an attribute set, as `SkillType` says. */
  Cfg_PartnerSkill: table({ SkillId: 0, SkillType: 0, SkillTagId: 0, SkillIncId: 0, SkillIcon: 0, SkillName: '' }).by(
    'SkillId',
  ),
  /** `StarLimit` is the stage that it takes to reach the row. */
  Cfg_PartnerLevel_Data: table({
    Type: 0,
    Id: 0,
    Level: 0,
    NeedTotalExp: 0,
    StarLimit: 0,
    LimitDesc: '',
    SkillId: '',
    AttrId: 0,
  }).by('Type>Id>'),
  /** `Cost` and `LevelLimit` are what it takes to reach the row. */
  Cfg_PartnerStar_Data: table({ Id: 0, Star: 0, SkillId: '', AttrId: 0, Cost: '', LevelLimit: 0 }).by('Id>'),
  /** By a fairy boy's skill: the potential skill that stands for it. */
  Cfg_Partner_QN_Skill: table({ Id: 0, SkinExtSKill: 0 }).by('Id'),
  /** The limits are those for reaching the row. Its skills and increases are "id:level:attribute set". */
  Cfg_ToyMaster_Data: table({
    Level: 0,
    Star: 0,
    Reborn: 0,
    Break: 0,
    Stage: 0,
    Attr: 0,
    SkillId: '',
    IncreaseId: '',
    /** "id:slot|id:slot". */
    SkillPos: '',
  }).by('Level'),
  Cfg_DrugBase_Data: table({
    Class: 0,
    Type: 0,
    Name: '',
    ItemId: 0,
    LimitCount: 0,
    AttrId: 0,
    PicId: 0,
    BgIconId: '',
    NameStr: '',
  }).by('Class>Type'),
  /** `AddCount` is all that the limit has grown once the toy master is at `LevMin`. */
  Cfg_DrugBaseLimit_Data: table({ Class: 0, Type: 0, LevMin: 0, AddCount: 0 }).by('Class>Type>'),
};
