/** The own souls, in the lists and orders that the pages show. */
import { Config } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { getQualityColorString } from '#m/uts/colors';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { WORN } from '#s/m/bag/itemKinds';
import { isExpSoul } from './rules';

/** By kind, from 1. */
const KIND_MARKS = ['gong', 'kong', 'fu', 'fu2', 'qu'];

/** The parts of a slot's lock code. */
export const LOCK = { level: 1, quality: 2, day: 11 };

export const kindMark = (kind = 0) => (KIND_MARKS[kind - 1] ? `i/m/dragon/img_jjiaob_${KIND_MARKS[kind - 1]}` : '');
export const soulRow = ({ itemData }: HeldItem) => Config.I.Cfg_SL_Soul_Data[itemData.IId];
export const kindOf = (soul: HeldItem) => soulRow(soul)?.SoulType ?? 0;
export const qualityOf = ({ itemData, cfg_Item }: HeldItem) => itemData.Quality || cfg_Item.Quality;
export const isInlaid = ({ itemData }: HeldItem) => itemData.Pos === WORN;
export const isMaterial = ({ itemData }: HeldItem) => isExpSoul(Config.I, itemData.IId);
export const allSouls = (table = BagM.I.getEquipedDragonSoul()) => Object.values(table) as HeldItem[];
export const isBetter = (a: HeldItem, b: HeldItem) =>
  (qualityOf(a) - qualityOf(b) || a.itemData.Lev - b.itemData.Lev) > 0;

/** Ascending by the first key that differs. */
function sortedBy(souls: HeldItem[], keys: (soul: HeldItem) => number[]): HeldItem[] {
  const keyed = souls.map((soul) => ({ soul, keys: keys(soul) }));
  keyed.sort((a, b) => a.keys.map((key, at) => key - b.keys[at]).find(Boolean) ?? 0);
  return keyed.map(({ soul }) => soul);
}

export const gSortBagList = (table = BagM.I.getEquipedDragonSoul()) =>
  sortedBy(allSouls(table), (soul) => [
    -isInlaid(soul),
    -soul.cfg_Item.Quality,
    -soul.itemData.Lev,
    kindOf(soul),
    soulRow(soul)?.SkillId ?? 0,
  ]);

const spareSouls = () => allSouls().filter((soul) => !isInlaid(soul) && !isMaterial(soul));

export const gFenJSoulFromBag = () =>
  sortedBy(spareSouls(), ({ cfg_Item, itemData }) => [cfg_Item.Quality, cfg_Item.Id, itemData.Lev]);

export const gTunSSoulFromBag = () =>
  sortedBy(allSouls(), (soul) => [
    -isInlaid(soul),
    soulRow(soul)?.Sort ?? 0,
    soul.cfg_Item.Quality,
    soul.itemData.Lev,
    soul.cfg_Item.Id,
  ]);

/** One stack of each experience soul, the smallest first. */
export function gNewTunSSoulFromBag(): HeldItem[] {
  const stacks = new Map(allSouls().flatMap((soul) => (isMaterial(soul) ? [[soul.itemData.IId, soul] as const] : [])));
  return sortedBy([...stacks.values()], (soul) => [soulRow(soul)?.OutExp ?? 0]);
}

/** What could go into a slot, the best first. */
export const gDrgInList = () => sortedBy(spareSouls().filter(kindOf), (soul) => [-qualityOf(soul), -soul.itemData.Lev]);

/** The same by kind. */
export function gDrgInMap(): Partial<Record<number, HeldItem[]>> {
  const groups: Partial<Record<number, HeldItem[]>> = {};
  for (const soul of gDrgInList()) groups[kindOf(soul)] = [...(groups[kindOf(soul)] ?? []), soul];
  return groups;
}

export function gSoulMaxLevAndQua(): { lev: number; qua: number } {
  const souls = allSouls().filter((soul) => !isMaterial(soul));
  return { lev: Math.max(0, ...souls.map(({ itemData }) => itemData.Lev)), qua: Math.max(0, ...souls.map(qualityOf)) };
}

/** 0 for no lock, else the sum of its parts of `LOCK`. */
export function drgSoulLockLimitTips(pos: number, showMsg = false): number {
  const { OpenDay = 0, SoulLev = 0, SoulQuality = 0 } = Config.I.Cfg_SL_Soulkong[pos] ?? {};
  const code = (SoulLev && LOCK.level) + (SoulQuality && LOCK.quality);
  if (!code) return 0;
  if (showMsg) {
    const quality = getQualityColorString(SoulQuality);
    const term = [
      `任意龙魂升到${SoulLev}级及以上解锁`,
      `获得任意${quality}品质及以上龙魂解锁(非经验龙魂)`,
      `任意${quality}品质及以上龙魂升到${SoulLev}级解锁`,
    ][code - 1];
    const { lev, qua } = gSoulMaxLevAndQua();
    const early = lev >= SoulLev && qua >= SoulQuality ? `开服${OpenDay}天解锁` : `开服${OpenDay}天，${term}`;
    MsgToast.Show(Game.I.UnionServerOpenAge < OpenDay ? early : term);
  }
  return code + (OpenDay && LOCK.day);
}
