import { settings, table } from '#m/cfg/table';

/** Whose equipment a row is about. */
const OWNER = { ObjType: 0, ObjId: 0 };
const PART = { ...OWNER, Part: 0 };

/** The equipment of partners; beasts and gems. */
export const equipTables = {
  Cfg_EquipBreak_D: table({ Type: 0, Quality: 0, CoinItem: '', StoneItem: '' }).by('Type>'),
  Cfg_EquipConfig: settings(),
  Cfg_EquipStars_D: table({ ...OWNER, Star: 0, Quality: 0, AttrInc: 0, Item: '' }).by('ObjType,ObjId>'),
  Cfg_EquipSuit_D: table({ ...OWNER, Level: 0, Attr: 0, Count: 0, Star: 0, Quality: 0 }).by('ObjType,ObjId,Level'),
  /** A partner's part: the stage that opens it, its first piece, and what making that costs. */
  Cfg_EquipUnLock_D: table({ ...PART, Name: '', Param1: 0, Param2: 0, ItemId: 0, CostItem: '', CostMoney: '' }).by(
    'ObjType,ObjId,Part',
  ),
  /** `NeedItem` is the cost of reaching the level. Part 0 is the bonus of the whole set. */
  Cfg_EquipStrength_D: table({ ...PART, Level: 0, NeedItem: '', AttrId: 0 })
    .from('Cfg_EquipStrength_Partner')
    .by('ObjType,ObjId,Part,Level'),
  Cfg_EquipRefine_D: table({ ...PART, Level: 0, MaxExp: 0, AttrId: 0, StrengthSLev: 0 }).by('ObjType,ObjId,Part,Level'),
  /** The piece `Id` becomes `ItemId`. */
  Cfg_EquipQuality_D: table({ Id: 0, ItemId: 0, CostItem: '', StrengthSLev: 0 }).by('Id'),
  /** The least piece that opens a socket. */
  Cfg_EquipMosaic_D: table({ Socket: 0, Quality: 0, Star: 0 }).by('Socket'),
  /** `AttrInc` is the factor on the stone's attributes, in ten-thousandths. */
  Cfg_EquipMosaicLevel_D: table({ ...OWNER, Level: 0, NeedItem: '', AttrInc: 0 }).by('ObjType,ObjId>Level'),
  Cfg_WordsFeature_D: table({ Quality: 0, Part: 0, FeaturePrefab: '' }).by('Quality,Part'),
  /** Factors count in ten-thousandths. `RepAttrInc` is "type:factor" of an attribute that grows otherwise. */
  Cfg_BeastEquipStar: table({ Star: 0, AttrInc: 0, RepAttrInc: '', NeedItem: '' }).by('Star'),
  /** `NeedItem` and `Cost` are those of reaching the level or the star. */
  Cfg_BeastEquipLevel: table({ Level: 0, NeedItem: '', AttrId: 0 }).by('Level'),
  Cfg_BeastStar: table({ Star: 0, Cost: 0, AttrInc: 0 }).by('Star'),
  /** `AttrId` is the set of the first level; each further level has the next one. */
  Cfg_BeastSkill: table({
    Id: 0,
    BeastId: 0,
    Part: 0,
    SkillId: 0,
    SkillName: '',
    Quality: 0,
    IconID: 0,
    MaxLevel: 0,
    AttrId: 0,
    EquipAttrAddBase: 0,
    EquipAttrAdd: 0,
    EquipAttrAddBaseShow: 0,
    EquipAttrAddShow: 0,
    NeedItem: 0,
    CostBase: 0,
    CostAdd: 0,
  }).by('Id'),
  Cfg_Beast: table({
    Id: 0,
    Name: '',
    Quality: 0,
    Attr: 0,
    Condition: 0,
    UnlockItem: '',
    StarItemId: 0,
    Icon: '',
    EquipId: '',
    SpineId: 0,
    ShowId: 0,
  }).by('Id'),
};
