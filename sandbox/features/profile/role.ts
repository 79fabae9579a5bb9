/** A made-up player's own growth: gear, lines, sword souls, king suits, beasts and spirit companions. */
import { rowsOf } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { numbersOf } from '#m/uts/itemTexts';
import { LAMP_ITEM } from '#s/m/gem/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { shownAttrOf, ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { SpecialKind } from '#s/m/player/info/ids';
import { KingFn } from '#s/m/role/WZTZ/ids';
import { ringOf } from '#sandbox/features/marry/rings';
import { type Person, tables } from '#sandbox/services';
import { gearId } from '#table/items';
import { TREASURE_ITEM } from '#table/treasure';
import { countOf, firstOf, hasOpened, instanceOf, isBeginner, piecesFor, skinsFor, upTo } from './scale';

const PARTS = Array.from({ length: 10 }, (_, at) => at + 1);
/** The might from which a player trains a line, has gilded their gear, has king suits, and has forged divinely. */
const TRAINS = 0.3;
const GILDS = 0.6;
const CROWNED = 0.85;
const FORGES = 0.95;
const TOWER_FLOORS = 200;
const BEAST_GEAR = 14_101;

export const soulFloorOf = (who: Person) => (isBeginner(who) ? 0 : upTo(who, TOWER_FLOORS));

export const ringItemOf = ({ Gear }: { Gear: number }) => tables.Cfg_WeddingRingGear_Data[Gear]?.ItemId ?? 0;

/** The first parts carry the first soul. The pieces make the first suit. */
function refinementsOf(who: Person) {
  const Level = upTo(who, 3);
  const suits = rowsOf(tables.Cfg_Equip_Suit_Attr_SuitId_Data).filter(
    ({ SuitId }, _, [first]) => SuitId === first.SuitId,
  );
  return {
    EquipDuJins: PARTS.slice(0, 4).map((EquipPart) => ({ EquipPart, DuJinLevel: upTo(who, 5) })),
    EquipZhuHuns: { EquipZhuHunLevelInfos: PARTS.slice(0, 4).map((EquipPart) => ({ EquipPart, MingHunID: 1, Level })) },
    EquipJingLians: {
      EquipSuitInfos: suits.map(({ SuitId, EquipNum }) => ({ SuitId, SuitNum: EquipNum })),
      CurLevel: 1,
    },
  };
}

function kingsOf(who: Person) {
  if (who.might < CROWNED) return [];
  return firstOf(who, rowsOf(tables.Cfg_King_Suit_Data)).map(({ Id, Jades }, at) => {
    const pieces = piecesFor(who, KingFn.suit, Id);
    const jades = numbersOf(Jades)
      .slice(0, upTo(who, 4, at))
      .map((id) => instanceOf(who, id));
    const record = {
      Id,
      SuitLev: tables.Cfg_Item_Data[pieces[0]?.IId]?.Level,
      WingStar: jades.length === 4 ? 1 : 0,
      LifeLev: upTo(who, 3, at),
      LifePos: upTo(who, 4),
      KingEquipData: pieces.map(({ Id, EquipPart }) => ({ Pos: EquipPart, SItemId: Id })),
      KingWingData: jades.map(({ Id }, socket) => ({ Pos: socket + 1, SItemId: Id })),
    };
    return { record, items: [...pieces, ...jades] };
  });
}

export function gearOf(who: Person, ring = ringOf(who)) {
  const { might } = who;
  const quality = (part: number) => Math.max(1, Math.round(5 * might) - Number(part % 3 === 0));
  const forgeOf = (Part: number) => ({ Part, Level: upTo(who, 30), SteelLevel: upTo(who, 5), WashLevel: 1 });
  const kings = kingsOf(who);
  const treasures = [
    [SpecialKind.amulet, TREASURE_ITEM.amulet],
    [SpecialKind.pixiu, TREASURE_ITEM.pixiu],
    [SpecialKind.lamp, LAMP_ITEM],
  ];
  const specials = [
    ...treasures.slice(0, Math.round(treasures.length * might)),
    ...(ring.Gear ? [[SpecialKind.ring, ringItemOf(ring)]] : []),
  ];
  return {
    Items: PARTS.map((part) => ({
      ...instanceOf(who, gearId(Math.round(2 * might), part, quality(part))),
      Forge: isBeginner(who) ? null : forgeOf(part),
    })),
    ...(might >= GILDS && refinementsOf(who)),
    EquipShenDuan: might < FORGES ? [] : [{ Part: 1, Grade: 0, Level: 2 }],
    PlayerKingEquips: kings.map(({ record }) => record),
    KingItems: kings.flatMap(({ items }) => items),
    Specials: specials.map(([Pos, IId]) => ({ ...instanceOf(who, IId), Pos })),
  };
}

export function lineOf(who: Person, T: number) {
  const levels = tables.Cfg_Grade_Data[T];
  if (!levels || isBeginner(who) || !hasOpened(who, T)) return {};
  const L = upTo(who, countOf(levels), T % 3);
  const S = (who.UserId + T) % (countOf(levels[L]) - 1);
  const skill = (slot: number) => {
    const rows = [1, 2, 3, 4, 5].flatMap((level) => tables.Cfg_SkillGrade_Data[`${T}_${slot}_${level}`] ?? []);
    return rows.length > 0 && rows[0].OpenLevel <= L ? upTo(who, rows.length, slot) : 0;
  };
  const { skins, extensions, wornId } = skinsFor(who, T);
  const shown = shownAttrOf(T, 0, {});
  // The war god's class shows the war god himself, in what he wears.
  const look = T === FuncType.GodClass ? 0 : levels[L]?.[1]?.SkinId;
  const CurSkinId = (shown && who[shown]) || wornId || look;
  const Grade = {
    T,
    L,
    S,
    P: Math.floor((levels[L]?.[S]?.Total ?? 0) / 2),
    SK1: skill(1),
    SK2: skill(2),
    SK3: skill(3),
    SK4: skill(4),
    ...(who.might >= TRAINS && { M: levels[L]?.[S]?.PillCount, ZLLev: upTo(who, 15), ZLExp: 10 }),
    ...(who.might >= GILDS && { CLLev: upTo(who, 8), CLExp: 40 }),
    ...(T === FuncType.Horse && { TongLingLev: 1, TongLingStep: 1, TongLingFed: 1 }),
  };
  return { Grade, SkinInfo: skins, ZSData: extensions, CurSkinId, Equips: piecesFor(who, T) };
}

/** The worn looks that have a row of the skin table. */
export function looksOf(who: Partial<RoleAttrs>) {
  const ids = [who.Show_Role_Skin, who.Show_Horse_Skin, who.Show_Wing_Skin, who.Show_God_Skin];
  return ids.flatMap((SkinId = 0) => {
    const set = tables.Cfg_Attribute_Data[tables.Cfg_Skin_Data[SkinId]?.AttrId ?? 0];
    return set ? { SkinId, IsSuit: 0, FV: set.getAtttr('FightValue') } : [];
  });
}

/** Each open slot holds a soul of another kind. */
export function soulsOf(who: Person) {
  const floorOf = (conditionId: number) => tables.Cfg_LimitCondition_Data[conditionId]?.Param2 ?? 0;
  const slots = rowsOf(tables.Cfg_SwordSoul_Cell_Data).filter(
    (cell) => floorOf(cell.LimitConditionId) <= soulFloorOf(who),
  );
  let left = firstOf(who, rowsOf(tables.Cfg_SwordSoul_Data));
  const inlaid = slots.flatMap(({ Id: CellId, LimitCoreType }, at) => {
    const soul = left.findLast(({ CoreType }) => CoreType === LimitCoreType);
    left = left.filter((each) => each !== soul && (each.CoreType || each.AttrType !== soul?.AttrType));
    return soul ? { CellId, item: { ...instanceOf(who, soul.Id), Lev: upTo(who, 12, at) } } : [];
  });
  return {
    SwordSouls: { SwordSoulCells: inlaid.map(({ CellId, item }) => ({ CellId, ItemId: item.Id })) },
    Equips: inlaid.map(({ item }) => item),
  };
}

export function beastsOf(who: Person) {
  const rows = rowsOf(tables.Cfg_Beast);
  const owned = firstOf(who, rows);
  const Beasts = rows.map((row, at) => {
    const BeastId = row.Id;
    if (!owned.includes(row)) return { BeastId };
    const pieces = piecesFor(who, BEAST_GEAR, BeastId);
    const skills = rowsOf(tables.Cfg_BeastSkill).filter((skill) => skill.BeastId === BeastId);
    const sets = [row.Attr, ...pieces.map(({ IId }) => tables.Cfg_Item_Data[IId]?.AttrId ?? 0)];
    return {
      BeastId,
      IsUnlock: 1,
      IsAwaken: 1,
      IsWear: Number(row === owned.at(-1)),
      BeastStar: upTo(who, 3, at),
      Fv: worthOf(sets),
      Skills: skills.map(({ SkillId, MaxLevel }) => ({ SkillId, Level: upTo(who, MaxLevel, at) })),
      BeastEquips: pieces.map(({ EquipPart: Pos, IId: ItemId }) => ({
        Pos,
        ItemId,
        Star: upTo(who, 3),
        Level: upTo(who, 10, at),
      })),
    };
  });
  return { Beasts };
}

export const worthOf = (setIds: readonly (number | undefined)[]) =>
  setIds.reduce<number>((sum, id) => sum + (tables.Cfg_Attribute_Data[id ?? 0]?.getAtttr('FightValue') ?? 0), 0);

export function companionsOf(who: Person) {
  const rows = rowsOf(tables.Cfg_Zorvan_Data);
  const owned = firstOf(who, rows);
  const all = rows.map((row, at) => {
    const ObjId = row.Id;
    const Unlock = Number(owned.includes(row));
    const Level = Unlock * upTo(who, 30, at);
    const pieces = (Unlock ? piecesFor(who, FuncType.Zorvan, ObjId) : []).slice(0, upTo(who, 11, at));
    const skills = rowsOf(tables.Cfg_Zorvan_Skill_Data)
      .filter((skill) => skill.ObjId === ObjId)
      .map(({ Id: Part, SkillId: ZVSkillId, MaxLevel, Unlock: from }) => {
        const isOpen = Number(Unlock && Level >= from);
        return { Part, ObjId, ZVSkillId, Unlock: isOpen, Level: isOpen * upTo(who, MaxLevel, Part % 5) };
      });
    const record = {
      Zorvan: { ObjId, FuncId: FuncType.Zorvan, Level, Unlock },
      Equips: { EquipData: pieces.map(({ EquipPart, IId, Id }) => ({ Pos: EquipPart, ItemId: IId, SItemId: Id })) },
      Skills: skills.slice(0, -1),
      LWSkill: skills.slice(-1),
      LingWu: { ObjId, Unlock, Level: Unlock * upTo(who, 10, at) },
      LingDan: { DrugLevel: Unlock * upTo(who, 5) },
    };
    const none = { skins: [], extensions: [], wornId: 0 };
    const [skin, weapon] = [ZORVAN_SKINS, ZORVAN_WEAPONS].map((types) => (Unlock ? skinsFor(who, types[at]) : none));
    const looks = {
      [`ZV${ObjId}_Skin`]: skin.wornId,
      [`ZV${ObjId}_SkinInfo`]: skin.skins,
      [`LW${ObjId}_Skin`]: weapon.wornId,
      [`LW${ObjId}_SkinInfo`]: weapon.skins,
    };
    return {
      record,
      looks,
      extensions: skin.extensions,
      pieces: pieces.map((piece) => ({ ...piece, Star: upTo(who, 3) })),
    };
  });
  const linked = new Set(rowsOf(tables.Cfg_Zorvan_Skill_Data).map(({ RoleSkillId }) => RoleSkillId));
  return {
    ...Object.fromEntries(all.flatMap(({ looks }) => Object.entries(looks))),
    ZorvanList: all.map(({ record }) => record),
    ZVHSData: all.flatMap(({ extensions }) => extensions),
    Equips: all.flatMap(({ pieces }) => pieces),
    ActiveSkills: [...linked].filter(Boolean).map((I) => ({ I, L: upTo(who, 20) })),
  };
}
