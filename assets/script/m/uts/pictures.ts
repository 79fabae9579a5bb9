import { clamp } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM, Sex } from '#m/mgr/RoleM';

const TOP_QUALITY = 8;
const TOP_STAR = 6;
/** From here on the id of a head or frame is its picture's number times ten, plus one if it moves. */
const FLAGGED_PICTURES = 10_000_000;
/** By quality, from 1. */
const TIP_GROUNDS = ['lv', 'lan', 'zi', 'cheng', 'hong', 'jin', 'cai', 'fen', 'fen', 'fen', 'fen'];
const QUALITY_EFFECTS: Record<number, string | undefined> = {
  3: '6309',
  4: '6310',
  5: '6311',
  6: '6312',
  7: '6313',
  8: '6314',
};
const ATTRIBUTE_ICONS: Record<string, string | undefined> = { 1: 'hp', 2: 'atk', 3: 'def' };

/** The head of an item's popup. */
export const getBgImg = (quality: number) => `i/m/tips/bg_tips_${TIP_GROUNDS[quality - 1] ?? 'lv'}`;

/** The ground of a handbook card. */
export function getHBkBg(quality: number): string {
  return quality >= 2 && quality <= 7 ? `i/m/hdBook/tujian_${TIP_GROUNDS[quality - 1]}` : '';
}

export const gtAnimByQu = (quality: number) => QUALITY_EFFECTS[quality] ?? '';
/** The item frame; 0 gives the empty one. */
export const getBorderImg = (quality: number) => `i/com/kit/cell-${clamp(quality || 0, 0, TOP_QUALITY)}`;
export const gSkinR = (quality: number) => `i/com/quality/skin-${clamp(quality || 1, 1, TOP_QUALITY)}`;
/** A whole card. The corner of a hero's cell has the mark of `gSkinR`. */
export const gHeroQ = (quality: number) => `i/com/quality/hero-${clamp(quality || 1, 1, TOP_QUALITY)}`;
export const gRarity = (rarity: number) => `i/com/quality/rarity-${clamp(rarity || 1, 1, TOP_QUALITY)}`;

/** By type number or key ("Attr_1"); empty for an attribute that has no icon. */
export function gAttrIcon(key: number | string): string {
  const icon = ATTRIBUTE_ICONS[String(key).replace('Attr_', '')];
  return icon ? `i/com/attr/${icon}` : '';
}

/** The picture below "i/com/b/" for a slot that holds that many stars. */
export const gStarSpr = (stars: number) => `star-${clamp(stars, 0, TOP_STAR)}`;
export const gStarSpr1 = (stars: number) => `gem-${clamp(stars, 0, TOP_STAR)}`;

/** Picks from "male id|female id"; a lone id serves both. Without a sex, that of the own role counts. */
export function gtSkId(ids: number | string, sex: Sex | 0 = 0): string {
  const [male, female = male] = String(ids).split('|');
  return (sex || RoleM.I.getSex()) === Sex.Female ? female : male;
}

/** A head or a head frame, by row or by picture: its picture or effect, and whether it moves. An unknown id has no `AnimId`. */
export function JxZY(id: number | string): { AnimId: string; IsJd: number } {
  const row = Config.I.Cfg_HeadFrameSkin_Data[id];
  if (row?.Dynamic) return { AnimId: String(row.Dynamic), IsJd: 1 };
  if (row) return { AnimId: gtSkId(row.AnimId), IsJd: row.IsJd };
  const flagged = Number(id);
  if (flagged >= FLAGGED_PICTURES) return { AnimId: String(Math.floor(flagged / 10)), IsJd: flagged % 10 };
  return { AnimId: '', IsJd: 0 };
}
