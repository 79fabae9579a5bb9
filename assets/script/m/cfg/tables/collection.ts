import { table } from '#m/cfg/table';

/** The star chart, the codex and the handbook. */
export const collectionTables = {
  Cfg_ImgText: table().by('ImgTextId'),
  Cfg_ImgUpgradePoint: table().by('Type'),
  Cfg_ImgView: table().by('Type>ViewSubId>'),
  Cfg_ImgViewSub: table().list(),
  Cfg_ImgViewUpgrade: table().by('Id>Level'),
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
  Cfg_StarLock: table().by('Type>Gear'),
  Cfg_StarPos_Data: table().by('StarMapId>Pos'),
  Cfg_StarPower: table().by('Id'),
  Cfg_StarReset: table().by('Type>'),
};
