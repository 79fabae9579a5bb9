/** What the information popup says of a piece, section by section. */
import { Config, rowsOf } from '#m/cfg/Config';
import { decimals } from '#m/uts/numbers';
import { StringFormat, StringFormatArray } from '#m/uts/placeholders';
import { Attr, type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { ItemData_C } from '#s/m/bag/BagM';
import type { ItemData, Pet2 } from '#types/proto';
import { PetM } from '../../../PetM';
import { type EffectRow, type Master, ratiosOf, type SuitRow } from '../../EquipFormulas';
import { SHARE_KEYS } from '../../ids';
import { PetEqIndex } from '../../PetEqIndex';
import { PetEqM } from '../../PetEqM';

/**
 * What the popup cannot learn from the piece alone. All fields are optional: without them the
 * wearer is looked up among one's own pets and no rise is shown.
 */
export interface PieceExtras {
  /** All pieces of the wearer, its species and its master, where it is another player's pet. */
  ItemDatas?: readonly ItemData[];
  PetIId?: number;
  RoleMD?: Master;
  /** The active rows, as a chat message names them. Several keys in one text are joined by "|". */
  PESuitKey?: string | readonly string[];
  PEEffectKey?: string;
  /** The piece before a raise, to compare with. */
  oldItemDataC?: ItemData_C;
  /** The additional attributes of a forge preview. */
  string?: string;
}

export interface Section {
  title: string;
  /** 0 while it is not active. */
  quality: number;
  text: string;
}

const ACTIVE = '#46ff69';
export const IDLE = '#9aa5a5';
const ATTR_NAMES = ['生命', '攻击', '防御'];
/**
 * The number of pieces that counts as complete for an exclusive effect, one for each of a pet's
 * parts.
 */
const FULL_SET = 4;

const paint = (color: string, text: string) => `<color=${color}>${text}</c>`;
const qualityOf = (item: ItemData) => PetEqM.I.formulas.qualityOf(item);
/**
 * Only a gain gets a mark; an equal or lower value gives '', so callers can append the result
 * without a check.
 */
const riseMark = (rise: number, unit = '') =>
  rise > 0 ? `  <img src="img_attr_up"/> ${paint(ACTIVE, `+${decimals(rise, 2)}${unit}`)}` : '';

/** A set line by line, each with its rise over the line in the same place of `old`. */
export function GetAttrUpColorStr(old: Attribute | undefined, now: Attribute, color: string, sign: string): string {
  const write = ({ name, value, isPer, ext }: Attr, at: number) => {
    // A percentage is written into the placeholder of its name, with the absolute amount in
    // brackets if there is one. Other attributes are name, sign and value in a row.
    const words = isPer ? StringFormat(name, `${value}%${ext ? `(${ext})` : ''}`) : name + sign + value;
    // Lines are compared by position. An old 120 against a new 150 marks +30; a line with no old
    // counterpart is compared with itself, so it gets no mark.
    return paint(color, words) + riseMark(value - (old?.attrs[at]?.value ?? value), isPer ? '%' : '');
  };
  return now.attrs.map(write).join('\n');
}

export function baseText(item: ItemData, { oldItemDataC }: PieceExtras): string {
  const old = oldItemDataC?.itemData;
  return GetAttrUpColorStr(
    old ? PetEqM.I.getEquipBaseAttr(old) : undefined,
    PetEqM.I.getEquipBaseAttr(item),
    '#ffffff',
    '：',
  );
}

function additionsOf(item: ItemData, master?: Master): Attribute {
  const { fix, per } = PetEqM.I.getAddFixedAttrData(item);
  const set = AttrModel.I.SetAttribute(fix);
  // SHARE_KEYS and ATTR_NAMES must stay in the same order, since the index in one picks the name
  // in the other. Entries with other keys are left out.
  for (const entry of per.filter(({ k }) => SHARE_KEYS.includes(k))) {
    const name = `${ATTR_NAMES[SHARE_KEYS.indexOf(entry.k)]}：{0}`;
    const ext = String(PetEqM.I.getAddPerNumber(entry, master).v);
    // The share is stored in hundredths of a percent: 250 is shown as 2.5%. The bracketed amount
    // depends on the master's attributes.
    set.attrs.push(new Attr({ name, ext, value: entry.v / 100, isPer: true }));
  }
  return set;
}

export function additionText(item: ItemData, { oldItemDataC, RoleMD }: PieceExtras): string {
  const old = oldItemDataC?.itemData;
  // The old set is built without a master. That affects only the amounts in brackets, not the
  // values from which the rise is taken.
  return GetAttrUpColorStr(old ? additionsOf(old) : undefined, additionsOf(item, RoleMD), '#da940c', '：');
}

/** The pieces that are worn together with this one and share its suit or its effect. In a comparison it stands alone. */
function fellows(item: ItemData, extras: PieceExtras, field: 'PESuitId' | 'PEEffectId'): ItemData[] {
  if (extras.oldItemDataC) return [item];
  // An empty list counts like a missing one, and the pieces of one's own pet are used instead.
  const worn = extras.ItemDatas?.length ? extras.ItemDatas : PetEqM.I.wornBy(PetM.I.gPById(item.PetId));
  return worn.filter((other) => other[field] === item[field]);
}

/**
 * Ratios are hundredths of a percent, so 1500 against an old 1200 reads 15% with a rise of 3%.
 * Without a pet the absolute amounts are left out.
 */
function suitRowText(row: SuitRow, old: SuitRow | undefined, pet: Pet2 | undefined, color: string): string {
  const ratios = ratiosOf(row);
  const amounts = pet && PetEqM.I.formulas.suitGain(pet, ratios);
  // A zero ratio yields an empty array, which flatMap drops, while the index still points to the
  // right name for the others.
  const lines = ratios.flatMap((ratio, at) => {
    const rise = riseMark(old ? (ratio - ratiosOf(old)[at]) / 100 : 0, '%');
    return ratio
      ? paint(color, `宠物${ATTR_NAMES[at]}+${ratio / 100}%${amounts ? `(${amounts[at]})` : ''}`) + rise
      : [];
  });
  const attrs = GetAttrUpColorStr(
    old && AttrModel.GetAttrPet(old.AttrId),
    AttrModel.GetAttrPet(row.AttrId),
    color,
    '+',
  );
  const indent = `\n${'\u3000'.repeat(3)}  `;
  // Splitting an empty attribute text gives one '' entry; the filter removes it so that no blank
  // indented line remains.
  return paint(color, `${row.Num}件套：`) + [...lines, ...attrs.split('\n')].filter(Boolean).join(indent);
}

export function suitSection(item: ItemData, extras: PieceExtras): Section | undefined {
  const byQuality = Config.I.Cfg_PetEquip_Suit[item.PESuitId];
  // Brings a single key, a joined text or a list into one flat list: 'a|b' becomes a and b.
  const keys = [extras.PESuitKey ?? []].flat().flatMap((key) => key.split('|'));
  const named = rowsOf(byQuality)
    .flat()
    .filter(({ Key }) => keys.includes(Key));
  const worn = fellows(item, extras, 'PESuitId');
  // A row named by a chat message decides first, then the quality the worn pieces reach together,
  // and last the piece's own quality, which still lets an inactive suit be described.
  const quality = named[0]?.Quality || PetEqM.I.getCanActiveSuitQuality(worn.map(qualityOf)) || qualityOf(item);
  const rows = byQuality?.[quality] ?? [];
  const last = rows.at(-1);
  if (!last) return undefined;
  // A chat message may come without the pieces, so the count is raised to the highest Num among
  // the named rows.
  const count = Math.max(worn.length, ...named.map(({ Num }) => Num));
  const old = extras.oldItemDataC?.itemData;
  const oldRows = old ? byQuality?.[qualityOf(old)] : undefined;
  const pet = item.Pet2?.Id ? item.Pet2 : extras.RoleMD ? undefined : PetM.I.gPById(item.PetId);
  // Rows must be in rising order of Num. With rows for 2 and 4 pieces and 3 worn, the title reads
  // 3/4, the first row is lit and the second is grey; the title takes its colour as soon as the
  // first row is reached.
  return {
    title: `${last.Name}（${count}/${last.Num}）`,
    quality: count >= rows[0].Num ? quality : 0,
    text: rows.map((row, at) => suitRowText(row, oldRows?.[at], pet, count >= row.Num ? ACTIVE : IDLE)).join('\n'),
  };
}

/**
 * The data row uses an underscore where the skill id has a colon: '12:3' is looked up as '12_3'. A
 * missing row gives no parameters.
 */
const parametersOf = ({ SkillId }: EffectRow) =>
  Config.I.Cfg_SkillData2_Data[SkillId.replace(':', '_')]?.Cparam.split('|') ?? [];

export function effectSection(item: ItemData, extras: PieceExtras): Section | undefined {
  const index = PetEqIndex.I;
  const byQuality = Config.I.Cfg_PetEquip_ExclusiveEffect[item.PEEffectId];
  const named = rowsOf(byQuality).find(({ Key }) => Key && Key === extras.PEEffectKey);
  const worn = fellows(item, extras, 'PEEffectId');
  // A named row counts as a full set. Otherwise the piece itself counts, even when it is not worn
  // and no fellows are found.
  const count = named ? FULL_SET : Math.max(worn.length, 1);
  // The joint quality applies only when all four pieces share the effect; with fewer, the row of
  // this piece's own quality is shown.
  const joint = worn.length === FULL_SET ? PetEqM.I.getCanActiveSuitQuality(worn.map(qualityOf)) : 0;
  const row = named ?? index.getCfgEffect(item.PEEffectId, joint || qualityOf(item));
  if (!row) return undefined;

  const need = index.getSpecialEffectNeedCount();
  const beast = named?.PetId ?? extras.PetIId ?? PetM.I.gPById(item.PetId)?.IId;
  // Enough pieces are not sufficient: the wearer must also be of the species that the effect row
  // names. With no known species the section stays grey.
  const isActive = count >= need && beast === row.PetId;
  const old = extras.oldItemDataC?.itemData;
  const oldRow = old && index.getCfgEffect(item.PEEffectId, qualityOf(old));
  // Only the first parameter is compared, and a missing one counts as 0. First parameters of 12
  // and 10 give a rise of 2%.
  const rise = oldRow ? Number(parametersOf(row)[0] ?? 0) - Number(parametersOf(oldRow)[0] ?? 0) : 0;
  const template = Config.I.Cfg_Skill_Data[row.SkillId.split(':')[0]]?.SkillDesc ?? '';
  // The leading '' fills index 0, so the first parameter stands at index 1 of the array that fills
  // the template.
  const words = paint(isActive ? ACTIVE : IDLE, `在战斗中，${StringFormatArray(template, ['', ...parametersOf(row)])}`);
  return {
    title: `${row.Name}（${count}/${need}）`,
    quality: isActive ? row.Quality : 0,
    text: `${words}${riseMark(rise, '%')}\n神兽<color=#ff933d>${row.Desc}</c>穿戴生效`,
  };
}
