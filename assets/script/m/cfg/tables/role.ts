import { table } from '#m/cfg/table';
import type { ItemCount } from '#m/uts/itemTexts';

export const Cfg_VIP2 = {
  VIPLevel: 0,
  VIPName: '',
  Exp: 0,
  Prize: '',
  UnlockFunc: '',
  MeltCoinAdd: 0,
  ExpeditionResetTimes: 0,
  GiftCost1: '',
  GiftCost2: '',
  GiftContent: '',
  Bg: '',
  Desc: '',
  PrizeItem: [] as ItemCount[],
  UnlockFuncArr: [] as string[],
};

const heads = table({ Id: 0, Name: '', AnimId: '', IsJd: 0, Dynamic: 0 }).from('Cfg_HeadFrameSkin');

/** The role: jobs, heads, titles, VIP, king suit, and the spirit companion. */
export const roleTables = {
  Cfg_Job_Data: table({ RoleID: 0, Name: '', Sex: 0, AnimID: 0, WeaponID: 0, Skills: '' }).list(),
  /** Heads and head frames. `IsJd` is 0 for a still picture. */
  Cfg_HeadFrameSkin_Data: heads.by('Id'),
  Cfg_HeadFrameSkin_L: heads.list(),
  /** `Exp` is what it takes to leave the level. */
  Cfg_RoleLevel_Data: table({ Level: 0, Exp: 0 }).by('Level'),
  Cfg_VIP_Data: table({
    ...Cfg_VIP2,
    /** Clearing this stage also brings the level; 0 for none. */
    Stage: 0,
    DayPrize: '',
    /** How the showcase is drawn, and from what. */
    PrizeType: 0,
    PrizeResId: '',
    NamePic: '',
    isShowFv: 0,
    /** How many privileges the main page lists. */
    PgCount: 0,
  }).by('VIPLevel'),
  /** `Values` has one for each level from 0: 0 where it is not given, -1 where it has no number. */
  Cfg_VIP_Privilege_Data: table({ Desc: '', Values: '', Highlight: 0 }).list(),
  Cfg_SkinTitle: table({
    Id: 0,
    /** The place among titles of the same state. */
    SkinId: 0,
    Name: '',
    Quality: 0,
    CanLevelUp: 0,
    /** Activates and raises it; 0 where it comes from `SpecialFrom`. */
    UnlockItem: 0,
    SpecialFrom: '',
    IsHide: 0,
    /** Its category, and its sub-tab or 0. */
    TabId2: 0,
    TabId1: 0,
    /** What each level gives. */
    AttrId: 0,
    ActiveDisplayLabel: '',
    AnimId: '',
    /** The moving picture, shown from `Level` on. */
    Dynamic: 0,
    Level: 0,
  }).by('Id'),
  /** `TabId` is the category of a sub-tab. */
  Cfg_TitleTab_Data: table({ Id: 0, TabName: '', TabId: 0 }).by('Id'),
  Cfg_SkinTitleNum: table({ Id: 0, OffsetY: '' }).by('Id'),
  Cfg_JobMap_Data: table({ Id: 0, Sex: 0, HeadImg: '' }).by('Id'),
  Cfg_Medal: table({
    Id: 0,
    Name: '',
    IconName: '',
    FontName: '',
    DescName: '',
    Desc: '',
    FromId: 0,
    /** Of a star medal: what each star gives. */
    AttrId: 0,
    /** Only a star medal has them: the count that each star takes, and what is counted. */
    Targets: '',
    CounterType: 0,
  }).by('Id'),
  Cfg_RoleBody: table({
    Id: 0,
    Name: '',
    Quality: 0,
    IconName: '',
    ImgName: '',
    MaxLevel: 0,
    /** It opens at this role level, once the part `PreId` has reached the stage `PreLevel`. */
    NeedLevel: 0,
    PreId: 0,
    PreLevel: 0,
    /** A point costs `Cost` times the stage, and gives `AttrId`. */
    Cost: '',
    AttrId: 0,
  }).by('Id'),
  /** Its levels are the rows of the increase `Id`, and reaching one costs `Cost` times that level. */
  Cfg_RoleTalent: table({ Id: 0, NeedLevel: 0, Cost: '' }).by('Id'),
  /** `Cost` is what it takes to leave the level. */
  Cfg_RoleSkillLevel: table({ Level: 0, Cost: '' }).by('Level'),
  /** `Reborn` is the rebirth and break that it takes, joined by "|". */
  Cfg_RoleGodSkill: table({ Id: 0, Part: 0, SkillId: 0, Realm: 0, Reborn: '', AttrId: 0 }).by('Id'),
  Cfg_RoleSkillAttr: table({ SkillId: 0, AttrType: 0, AttrPerLevel: 0, OpenLevel: 0 }).by('SkillId'),
};
