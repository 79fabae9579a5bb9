/** Three spare pieces of one star become one of the next. */
import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { needOf, starRows } from './equipRows';
import { PARTS } from './kinds';

const PIECES_NEEDED = 3;

export interface UpInfo {
  /** The item that results. */
  tId: number;
  /** The instances that can serve. */
  nItems: string[];
  /** The extra material, how much is needed and how much is held. */
  nItem: number;
  nNum: number;
  own: number;
}

export function piecesOf(funcId: number, objId = 0, side: 'un' | 'on' = 'un'): HeldItem[] {
  const pieces = Object.values(BagM.I.equipedPetA[side]);
  return pieces.filter(({ cfg_Item }) => cfg_Item.ObjType === funcId && cfg_Item.ObjId === objId);
}

/** By part: the highest star owned in that quality, worn or not. */
export function gPartStar(quality: number, funcId: number, objId = 0): Keyed<number> {
  const stars: Keyed<number> = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };
  for (const { cfg_Item: row } of [...piecesOf(funcId, objId), ...piecesOf(funcId, objId, 'on')]) {
    if (row.Quality === quality) stars[row.EquipPart] = Math.max(stars[row.EquipPart] ?? 0, row.Star);
  }
  return stars;
}

function materials(quality: number, star: number, part: number, funcId: number): Omit<UpInfo, 'tId'> {
  const fits = ({ cfg_Item: row }: HeldItem) =>
    row.Quality === quality && row.EquipPart === part && row.Star === star - 1;
  const extra = needOf(starRows(funcId).find((row) => row.Quality === quality && row.Star === star)?.Item);
  const nItems = piecesOf(funcId)
    .filter(fits)
    .map(({ itemData }) => itemData.Id);
  return { nItems, nItem: extra?.i ?? 0, nNum: extra?.n ?? 0, own: extra ? BagM.I.getNumByIId(extra.i) : 0 };
}

export function gUpStarInfo(quality: number, star: number, part: number, funcId: number): UpInfo {
  const result = rowsOf(Config.I.Cfg_Item_Data).find(
    (row) => row.ObjType === funcId && row.Quality === quality && row.EquipPart === part && row.Star === star,
  );
  return { tId: result?.Id ?? 0, ...materials(quality, star, part, funcId) };
}

function readyPart(quality: number, star: number, funcId: number): number | undefined {
  if (!starRows(funcId).some((row) => row.Quality === quality && row.Star === star)) return undefined;
  return PARTS.find((part) => {
    const { nItems, nNum, own } = materials(quality, star, part, funcId);
    return nItems.length >= PIECES_NEEDED && own >= nNum;
  });
}

export function rStarUp2(quality: number, star: number, funcId: number): boolean {
  return readyPart(quality, star, funcId) !== undefined;
}

/** The lowest star that can be reached now. */
export function gNextUp(quality: number, funcId: number): number | undefined {
  const stars = starRows(funcId).map(({ Star }) => Star);
  return stars.sort((a, b) => a - b).find((star) => rStarUp2(quality, star, funcId));
}

export function rStarUp3(quality: number, funcId: number): boolean {
  return gNextUp(quality, funcId) !== undefined;
}

/** The part to suggest, counted from 0. */
export function gNextRec(quality: number, star: number, funcId: number): number {
  return (readyPart(quality, star, funcId) ?? 1) - 1;
}

/** The bag holds the pieces for a star, whether or not the extra material. */
export function canStarShow(funcId: number): boolean {
  return starRows(funcId).some(({ Quality, Star }) =>
    PARTS.some((part) => materials(Quality, Star, part, funcId).nItems.length >= PIECES_NEEDED),
  );
}
