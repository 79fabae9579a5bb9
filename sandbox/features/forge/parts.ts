/** What the forge keeps of a player, and what that is worth. */
import { rowsOf } from '#m/cfg/Config';
import { str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { PARTS, SUIT_STEPS } from '#s/m/eqpDev/kinds';
import { activeIds } from '#s/m/skill/magic/needs';
import { type Player, slice } from '#sandbox/feature';
import { gearShare, type Held, wornGear } from '#sandbox/features/bag';
import { attrs } from '#sandbox/features/role';
import { type Share, sumOf } from '#sandbox/features/strength';
import type { Learnt } from '#sandbox/fight/Combatant';
import { tables } from '#sandbox/services/tables';
import { ProtoId, type WashAttr } from '#types/proto';

const SOUL_LEVELS_PER_SUIT_LEVEL = 10;

/**
 * The state of a part before anything is done to it. The wash level and the soul's id start at 1,
 * the other levels at 0.
 */
const blank = (Part: number) => ({
  Part,
  Level: 0,
  SteelLevel: 0,
  WashLevel: 1,
  WashAttrs: [] as WashAttr[],
  Stones: [] as number[],
  soul: { EquipPart: Part, MingHunID: 1, Level: 0 },
  gilding: { EquipPart: Part, DuJinLevel: 0 },
  divine: { Part, Level: 0, Grade: 0 },
});

export type ForgedPart = ReturnType<typeof blank>;

/**
 * Kept per player, one record for each of PARTS and in that order, whether or not a piece is worn
 * there.
 */
export const forgedParts = slice(() => PARTS.map(blank));

/**
 * A worn piece without a row in the item table is dropped here, so the callers need not check for
 * it.
 */
const wornRows = (player: Player) => wornGear(player).flatMap(({ IId }) => tables.Cfg_Item_Data[IId] ?? []);

/** The row of the piece that is worn on a part. */
export const pieceOn = (player: Player, part: number) => wornRows(player).find(({ EquipPart }) => EquipPart === part);

/**
 * A bare part gets the caps of rebirth 0.
 */
export const capsOn = (player: Player, part: number) => tables.Cfg_EquipReborn_Data[pieceOn(player, part)?.Reborn ?? 0];

/**
 * The level that all parts have reached. A bare part counts as 0 whatever was developed on it, so
 * levels of 12, 9 and 15 give 9, but 0 as soon as one of the three pieces is taken off.
 */
function lowest(player: Player, field: 'Level' | 'SteelLevel'): number {
  const worn = wornRows(player).map(({ EquipPart }) => EquipPart);
  return Math.min(...forgedParts(player).map((part) => (worn.includes(part.Part) ? part[field] : 0)));
}

/**
 * Takes the last row within reach, which is the highest only while the table is sorted by rising
 * level. Below the first row there is none.
 */
function masterOf(player: Player) {
  const reached = lowest(player, 'Level');
  return rowsOf(tables.Cfg_EquipStrengthSuit_Data).findLast(({ Level }) => Level <= reached);
}

export function tellParts(player: Player, Parts: readonly ForgedPart[]): void {
  player.send(ProtoId.S2CEquipPos_ID, { Parts: [...Parts], MasterLevel: masterOf(player)?.Id });
}

/** A soul suit has the level that enough of the soul's parts reach. */
function soulSuits(player: Player) {
  return tables.Cfg_Equip_ZhuHun_Suit_Data.flatMap(({ SuitId, MingHunID, EquipNum, AttrId, SkillID }) => {
    // A part that holds another soul counts as 0, so it cannot help this suit.
    const levels = forgedParts(player).map(({ soul }) => (soul.MingHunID === MingHunID ? soul.Level : 0));
    // Sorted from high to low, the entry at EquipNum is the level that so many parts have at
    // least. For levels 5, 4, 2 and 0 and a suit of three it is 2. With too few parts it is 0 or
    // undefined, and the suit is left out.
    const Level = levels.toSorted((a, b) => b - a)[EquipNum - 1];
    return Level > 0 ? { SuitID: SuitId, Level, setId: str2Array(AttrId)[Level - 1]?.b, SkillID } : [];
  });
}

/**
 * Only souls that have been raised at least once are listed.
 */
export function soulsOf(player: Player) {
  const cast = forgedParts(player).filter(({ soul }) => soul.Level > 0);
  return { EquipZhuHunLevelInfos: cast.map(({ soul }) => soul), EquipZhuHunSuitInfos: soulSuits(player) };
}

/** For each step, the best suit of which enough pieces are worn. */
function wornSuits(worn: readonly ItemRow[]) {
  const suits = rowsOf(tables.Cfg_Equip_Suit_Attr_SuitId_Data);
  // Better pieces also count for lesser suits, since rebirth and star only have to be at least
  // those of the suit. The last match wins, so the rows must run from the weakest suit to the
  // strongest. A step without a match adds nothing.
  return SUIT_STEPS.flatMap((step) => {
    const countFor = (suit: (typeof suits)[number]) =>
      worn.filter(({ Reborn, Star }) => Reborn >= suit.Reborn && Star >= suit.StarNum).length;
    return suits.findLast((suit) => suit.EquipNum === step && countFor(suit) >= step) ?? [];
  });
}

/**
 * The level sums the souls of all parts, bare ones too, and rounds down: 37 soul levels make level
 * 3.
 */
export function wornSuitsOf(player: Player) {
  const best = wornSuits(wornRows(player));
  const soulLevels = forgedParts(player).reduce((sum, { soul }) => sum + soul.Level, 0);
  return {
    EquipSuitInfos: best.map(({ SuitId, EquipNum }) => ({ SuitId, SuitNum: EquipNum })),
    CurLevel: Math.floor(soulLevels / SOUL_LEVELS_PER_SUIT_LEVEL),
  };
}

/** The soul suits, and the magic of the parts that the divine forge has strengthened. */
export function forgedSkills(player: Player): Learnt[] {
  const magic = activeIds(attrs(player)).map((id) => tables.Cfg_RoleGodSkill[id]?.SkillId);
  // A part counts only if the skill of its divine grade is among the active magic. Par1 is a share
  // of WHOLE, so a quarter of WHOLE gives a factor of 1.25.
  const strengthened = forgedParts(player).flatMap(({ Part, divine }) => {
    const { SkillId: id = 0, Par1 = 0 } = tables.Cfg_Equip_ShenDuanGrade_Data[Part]?.[divine.Grade] ?? {};
    return magic.includes(id) ? { id, factor: 1 + Par1 / WHOLE } : [];
  });
  return [...soulSuits(player).map(({ SkillID }) => ({ id: SkillID })), ...strengthened];
}

/** The fight value of the piece alone. */
export const pieceWorth = ({ IId = 0, Attr = [] }: Partial<Held>) =>
  sumOf([tables.Cfg_Item_Data[IId]?.AttrId, Attr.map(({ k, v }) => ({ [`Attr_${k}`]: v }))]).FightValue;

/** Whether it is worth more than the piece that is worn in its place. */
export function isBetter(player: Player, piece: Partial<Held>): boolean {
  const part = tables.Cfg_Item_Data[piece.IId ?? 0]?.EquipPart;
  const rival = wornGear(player).find(({ IId }) => tables.Cfg_Item_Data[IId]?.EquipPart === part);
  // A bare place is worth 0, and a piece of equal worth is not better.
  return pieceWorth(piece) > (rival ? pieceWorth(rival) : 0);
}

/** What the worn pieces are worth with all that is developed on their parts: what their popups add up to. */
export function gearWorth(player: Player): number {
  // Souls are left out by setting their level to 0. This is done on copies, because the records
  // are the player's own state.
  const parts = forgedParts(player).map((part) => ({ ...part, soul: { ...part.soul, Level: 0 } }));
  const suit = sumOf(refiningSuit(player)).FightValue;
  const shares = [gearShare(player), parts.map((part) => partShare(player, part))];
  // The suit's worth is split evenly over the parts and rounded down for each. With 10 parts, a
  // worth of 1234 would add 1230.
  return sumOf(shares).FightValue + PARTS.length * Math.floor(suit / PARTS.length);
}

/**
 * The suit follows the least refined part, so one bare part drops it to what level 0 allows.
 */
function refiningSuit(player: Player): number | undefined {
  const tier = lowest(player, 'SteelLevel');
  return tables.Cfg_Equip_SteelSuit_Data.findLast(({ Level }) => Level <= tier)?.Attr;
}

/**
 * Everything developed on a part rests while the part is bare: the share is undefined, but the
 * levels stay in the record and count again with the next piece.
 */
function partShare(player: Player, part: ForgedPart): Share {
  const { Part, soul, gilding, divine } = part;
  const piece = wornGear(player).find(({ IId }) => tables.Cfg_Item_Data[IId]?.EquipPart === Part);
  if (!piece) return undefined;
  const extra = piece.Attr?.map(({ k, v }) => ({ [`Attr_${k}`]: v }));
  // A row covers a range of divine levels: its base counts once, its other attributes once for
  // each level above the lowest. If the range starts at 10, level 13 gives the base and three
  // times the rest.
  const range = tables.Cfg_Equip_ShenDuanLv_AwardId[`${Part}_${divine.Level}`];
  // Refining adds a fraction of what the piece itself has, from its row and its own attributes,
  // not of the other developments. The fight value of that inner sum is set to 0, so that it is
  // not carried into the scaled one.
  const refined = (tables.Cfg_Equip_Steel_Data[part.SteelLevel]?.AttrAdd ?? 0) / WHOLE;
  return [
    extra,
    sumOf(tables.Cfg_EquipPart_Data[Part]?.StrengthAttrId, part.Level),
    sumOf({ ...sumOf([tables.Cfg_Item_Data[piece.IId]?.AttrId, extra]), FightValue: 0 }, refined),
    part.WashAttrs.map(({ k, v }) => ({ [`Attr_${k}`]: v })),
    part.Stones.map((gem) => tables.Cfg_Item_Data[gem]?.AttrId),
    tables.Cfg_Equip_ZhuHun_Data[soul.MingHunID]?.[soul.Level]?.AttrId,
    tables.Cfg_Equip_DuJin_Attr_Data[`${Part}_${gilding.DuJinLevel}`]?.AttrId,
    range && [range.BaseAttrId, sumOf(range.AttrId, divine.Level - range.MinLev)],
    tables.Cfg_Equip_ShenDuanGrade_Data[Part]?.[divine.Grade]?.AttrId,
  ];
}

export function forgeShare(player: Player): Share {
  const { EquipSuitInfos, CurLevel } = wornSuitsOf(player);
  // The soul levels strengthen only the worn suits: a percentage of a twentieth of WHOLE
  // multiplies their attributes by 1.05.
  const bonus = (tables.Cfg_Equip_Suit_Upgrade_Key_Data[CurLevel]?.AttrPercent ?? 0) / WHOLE;
  return [
    forgedParts(player).map((part) => partShare(player, part)),
    masterOf(player)?.AttrId,
    refiningSuit(player),
    soulSuits(player).map(({ setId }) => setId),
    EquipSuitInfos.map(({ SuitId }) => sumOf(tables.Cfg_Equip_Suit_Attr_SuitId_Data[SuitId]?.AttrId, 1 + bonus)),
  ];
}
