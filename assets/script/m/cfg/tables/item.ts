import { indexRows, type Keyed, table } from '#m/cfg/table';

const GOLD_QUALITY = 6;
const SPECIAL_EQUIPMENT = 6;

const itemDefaults = {
  Id: 0,
  Name: '',
  PicID: '',
  Quality: 0,
  Flash_Quality: 0,
  Star: 0,
  Reborn: 0,
  Type: 0,
  DetailType: 0,
  DetailId: 0,
  ObjType: 0,
  ObjId: 0,
  EquipPart: 0,
  EquipType: 0,
  Level: 0,
  AttrId: 0,
  AdditionAttrId: 0,
  BestQuality: 0,
  /** 1: it stacks, up to `PlieNum` in a cell. */
  IsPlie: 0,
  PlieNum: 0,
  IsHide: 0,
  /** Higher comes first in the bag. */
  ItemSort: 0,
  /** The drop that using it opens. */
  UseDropId: 0,
  OneKeyUse: 0,
  /** How many of it are of use; a choice box counts against this. */
  NeedNum: 0,
  /** Offered in a quick tip when it arrives. */
  IsFastShow: 0,
  /** What one sells for, as "id:count"; empty when it cannot be sold. */
  SellCon: '',
  FromID: '',
  GetFunc: 0,
  UseFunc: 0,
  ClientFunc: 0,
  Description: '',
  TypeDes: 0,
  ShowItemShape: '',
  ShowItemShapeTBName: '',
  ActiveSkillId: '',
  /** What lies in a package, as a list of items. */
  Contain: '',
};
type ItemRow = typeof itemDefaults;
const items = table(itemDefaults).from('Cfg_Item');

function firstSpecialPieces(rows: ItemRow[]): Keyed<Keyed<ItemRow>> {
  const lines = Object.fromEntries(rows.map((row) => [row.ObjType, {}]));
  return indexRows(
    rows.filter((row) => row.Type === SPECIAL_EQUIPMENT && row.Level === 1),
    lines,
    'ObjType>EquipPart',
  );
}

/** Items, their sources, combining and refining. */
export const itemTables = {
  Cfg_Item_Data: items.by('Id'),
  /** Ordinary equipment by line, part and level. */
  Cfg_Grade_Part_Item_Data: items.build(
    (rows): Keyed<Keyed<Keyed<ItemRow>>> =>
      indexRows(
        rows.filter((row) => row.Quality < GOLD_QUALITY),
        {},
        'ObjType>EquipPart>Level',
      ),
  ),
  /** The first special piece by line and part. Every line has an entry, so that readers need not test for it. */
  Cfg_Grade_Part_Item_Data_S: items.build(firstSpecialPieces),
  /** `FuncParam` goes to the function's page; for the mall it is the goods that hold the item. */
  Cfg_ItemSource_Data: table({ Id: 0, Desc: '', Desc2: '', FuncId: 0, FuncParam: '', FuncId2: '', RMB: 0 }).by('Id'),
  Cfg_Item_Map_Data: table({ Id: 0, Desc: '' }).by('Id'),
  /** By the item that is made. `NeedItem` is what one takes; `RateShow` counts in hundredths of a percent. */
  Cfg_Stick_Data: table({
    ItemId: 0,
    Type: 0,
    Type2: 0,
    Level: 0,
    NeedItem: '',
    Desc: '',
    RateShow: 0,
    RedPoint: 0,
  }).by('ItemId'),
  /** By the item that is made. In the bag, a material whose `ClientFunc` is 109000 opens its recipe. */
  Cfg_BagStick: table({ ItemId: 0, NeedItem: '' }).by('ItemId'),
  /** The categories of the combine tree, and their sub-groups under `P`. `GN` is the function that opens one. */
  Cfg_StickType: table({ Type: 0, Title: '', GN: 0, P: 0 }).by('Type'),
  /** What a piece of one star gives. `LuckyItem` comes with a chance of `Rate` hundredths of a percent. */
  Cfg_EquipMelt: table({ Tab: 0, Quality: 0, Gain: '', LuckyItem: 0, Rate: 0 }).by('Tab,Quality'),
  /** By `EquipType`. */
  Cfg_BagEquipBreak: table({ Type: 0, Quality: 0, Gain: '' }).by('Type,Quality'),
  /** `ConditionValue` is a date for `ConditionType` 0, and a system switch for 1. */
  Cfg_LianHua_Item_Data: table({ ItemId: 0, Type: 0, Exp: 0, ConditionType: 0, ConditionValue: '' }).by('ItemId'),
  Cfg_LianHua_Level_Data: table({ Level: 0, NeedExp: 0, AttrId: 0 }).by('Level'),
  Cfg_LianHua_Type_Data: table({ Type: 0, Name: '' }).list(),
  Cfg_LianHua_Word_Data: table({ Id: 0, State: 0, Right: 0, Word: '' }).by('Id'),
};
