/** What follows from the tables and a record, be it the player's own or another's. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { StringFormat } from '#m/uts/placeholders';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { S2CWeddingRing, S2CWeddingRoom } from '#types/proto';
import { WedItem } from './ids';

export enum UnlockType {
  none,
  gear,
  level,
}

/**
 * The `id` that `String2Item` reads from an `Unlock` text when the condition is the ring's level
 * rather than its gear.
 */
const BY_LEVEL = 1;

/**
 * Takes a row of any table that has an `AttrId`. A missing row or a zero id gives zero attributes,
 * so callers can index a table without checking and still add up `fightValue`.
 */
export const setOrZero = (row?: { AttrId: number }) =>
  row?.AttrId ? AttrModel.GetAttribute(row.AttrId) : Attribute.Zero();

export const ringGears = () => rowsOf(Config.I.Cfg_WeddingRingGear_Data);

/**
 * The fallback `Exp` is 1 and not 0 because `ringStep` and `tokenStep` divide by it.
 */
export const wedItem = (kind: WedItem): Row<'Cfg_WeddingItem_Data'> =>
  Config.I.Cfg_WeddingItem_Data[kind] ?? { Kind: kind, ItemId: 0, Exp: 1 };

export function ringValues(
  { Gear, Level, GmLevel }: Pick<S2CWeddingRing, 'Gear' | 'Level' | 'GmLevel'>,
  itemKind = WedItem.ring,
) {
  const { Cfg_WeddingRingLevel_Data: levels, Cfg_WeddingRingGMLevel_Data: gmLevels } = Config.I;
  const GerInfo = Config.I.Cfg_WeddingRingGear_Data[Gear];
  const GetAttr = GerInfo ? setOrZero(GerInfo) : new Attribute();
  const [RingAttr, GMAttr] = [levels[Level], gmLevels[GmLevel]].map(setOrZero);
  // The GM level lifts the cap on the ring's level: a `RingBLMax` of 100 with a `LevelAdd` of 10
  // gives a `maxNum` of 110.
  const addLev = gmLevels[GmLevel]?.LevelAdd ?? 0;
  return {
    GerInfo,
    GetAttr,
    RingAttr,
    GMAttr,
    addLev,
    FV: GetAttr.fightValue + RingAttr.fightValue + GMAttr.fightValue,
    Name: (GerInfo && Config.I.GetCfgItem(GerInfo.ItemId)?.Name) ?? '',
    maxNum: Number(Config.I.Cfg_Config_Wedding.RingBLMax) + addLev,
    GM_Cfg: gmLevels[GmLevel + 1],
    Lev_Cfg: levels[Level + 1],
    Item_Cfg: wedItem(itemKind),
  };
}

export function ringSkillInfo(level: number, skillId: number) {
  const row = Config.I.Cfg_WeddingRingSkill_Data[skillId];
  const { Name = '', Desc = '', Max_Level = 0, SkillIncId = 0, Unlock = '' } = row ?? {};
  // Bands include both ends, and where two overlap the later row wins. No matching band leaves
  // `skill_Up` empty.
  const cost = Config.I.Cfg_RingSkillLevel_Data.findLast((each) => each.Min_Level <= level && level <= each.Max_Level);
  // The last non-zero attribute, multiplied by the level. Level 0 counts as 1, so a value of 5
  // gives 5 at level 0 and 15 at level 3.
  const D2 = (setOrZero({ AttrId: SkillIncId }).attrs.findLast(({ value }) => value)?.value ?? 0) * (level || 1);
  // `limit_D` is a ring level or a gear key, depending on `kind`.
  const { id: kind, num: limit_D } = String2Item(Unlock);
  const gear = Config.I.Cfg_WeddingRingGear_Data[limit_D];
  const byGear = gear
    ? { unlockType: UnlockType.gear, SkilAct: Config.I.GetCfgItemName(gear.ItemId) }
    : { unlockType: UnlockType.none, SkilAct: '' };
  return {
    Name,
    D1: Desc,
    D2,
    Desc: StringFormat(Desc, D2),
    SkilLV_Max: Max_Level,
    limit_D,
    skill_Up: cost?.Item_Id ?? '',
    ...(kind === BY_LEVEL ? { unlockType: UnlockType.level, SkilAct: `缘戒等级达到${limit_D}级` } : byGear),
  };
}

/**
 * Without a row for the next level, `Intimacy` is empty and `need_Num` is 0, which `roomStep`
 * reads as having nothing left to buy.
 */
export function roomValues({ Gear, Level }: Pick<S2CWeddingRoom, 'Gear' | 'Level'>) {
  const { Cfg_WeddingRoomGear_Data: gears, Cfg_WeddingRoomLevel_Data: levels } = Config.I;
  const { AnimId = '', ItemID = 0, Num = 0, Name = '' } = gears[Gear] ?? {};
  const [GetAttr, RoomAttr] = [gears[Gear], levels[Level]].map(setOrZero);
  return {
    AniId: AnimId,
    ItemId: ItemID,
    gearNum: Num,
    Name,
    GetAttr,
    RoomAttr,
    GerMax: rowsOf(gears).length,
    LevMax: rowsOf(levels).length,
    FV: GetAttr.fightValue + RoomAttr.fightValue,
    Intimacy: levels[Level + 1]?.Item ?? '',
    need_Num: levels[Level + 1]?.Num ?? 0,
  };
}
