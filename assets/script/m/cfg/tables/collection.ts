import { table } from '#m/cfg/table';

/** The star chart, the codex and the handbook. */
export const collectionTables = {
  Cfg_ImgText: table({ ImgTextId: 0, Text2: '' }).by('ImgTextId'),
  Cfg_ImgUpgradePoint: table({ Type: 0, UpClientFuncId: 0, PerParamName: '', PerParamDesc: '', Text1: '' }).by('Type'),
  Cfg_ImgView: table({ Id: 0, ViewSubId: 0, Order: 0, Type: 0, PartnerId: 0, Name: '', ImgTextId: 0 }).by(
    'Type>ViewSubId>',
  ),
  Cfg_ImgViewSub: table({ Id: 0, FuncID: 0, TabBgRes: '', TabNameRes: '' }).list(),
  /** `NeedCount` is what it takes to reach the row. `PerAttr` is "kind:hundredths of a percent". */
  Cfg_ImgViewUpgrade: table({ Id: 0, Level: 0, NeedCount: 0, AttrId: 0, PerAttr: '', Rewards: '' }).by('Id>Level'),
  Cfg_PhotoBook: table({
    Id: 0,
    Class: 0,
    Quality: 0,
    Type: 0,
    Name: '',
    AnimId: 0,
    Attr: 0,
    UnlockItem: 0,
    StrengthItem: 0,
    /** "star:set|star:set": each set counts from its star on. */
    ExtAttr: '',
    SkillId: 0,
  }).by('Id'),
  /** `NeedNum` and `NeedStarLev` are what it takes to reach the row. */
  Cfg_PhotoBookStrength_Data: table({ Class: 0, Quality: 0, Level: 0, NeedNum: 0, Attr: 0, NeedStarLev: 0 }).by(
    'Class>Quality>Level',
  ),
  /** `Attr` scales the card's base attributes, in ten-thousandths. */
  Cfg_PhotoBookUp: table({ Class: 0, Quality: 0, Star: 0, NeedNum: 0, Attr: 0, NeedStrengthLev: 0 }).by(
    'Class>Quality>Star',
  ),
  /** A bonus for `Need` activated cards of a class. `Desc` is "title|description". */
  Cfg_PhotoBookSuit: table({ Class: 0, Need: 0, Desc: '', Value: '', AttrId: 0 }).by('Class>'),
  /** A prize for `Num` activated cards of the pavilion. */
  Cfg_PhotoBookPrize: table({ Num: 0, Prize: '' }).by('Num'),
  /** `Unlock` is "kind:value", a condition on the map `PreId`. */
  Cfg_StarLock: table({ Id: 0, Type: 0, Gear: 0, PreId: 0, Unlock: '', BackGround: '' }).by('Type>Gear'),
  /** Any one of `PrePos` must be active. `LevelItems` is the cost of every level. */
  Cfg_StarPos_Data: table({
    StarMapId: 0,
    Pos: 0,
    Name: '',
    PrePos: '',
    PowerId: 0,
    LevelItems: '',
    IsSpecial: 0,
    ShowEffect: 0,
  }).by('StarMapId>Pos'),
  Cfg_StarPower: table({ Id: 0, AttrId: 0, LevelAttrId: 0, SkillId: 0, SkillEffect: 0, ShowAttr: '', MaxLevel: 0 }).by(
    'Id',
  ),
  Cfg_StarReset: table({ Type: 0, MinTimes: 0, MaxTimes: 0, Items: '' }).by('Type>'),
};
