/** What the tables say about a partner's equipment. Rows of object 0 serve every object that has none of its own. */
import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { type ItemRow, ItemType } from '#s/m/bag/itemKinds';
import { EquipFuncId } from './kinds';

/** An item and a count. */
export interface Need {
  i: number;
  n: number;
}

const { TXHT } = EquipFuncId;

function rowFor<Row>(rows: Keyed<Row>, funcId: number, objId: number, ...rest: number[]): Row | undefined {
  return rows[[funcId, objId, ...rest].join('_')] ?? rows[[funcId, 0, ...rest].join('_')];
}

export function needOf(cost: string | undefined): Need | undefined {
  const { id, num } = String2Item(cost);
  return id && num > 0 ? { i: id, n: num } : undefined;
}

/** The item of the first, and the smallest count of all. */
export function leastNeed(needs: readonly (Need | undefined)[]): Need | undefined {
  const given = needs.filter((need) => need !== undefined);
  return given[0] && { i: given[0].i, n: Math.min(...given.map(({ n }) => n)) };
}

export function gPartCfg(funcId: number, objId: number, part: number) {
  return rowFor(Config.I.Cfg_EquipUnLock_D, funcId, objId, part);
}

/** The stage that opens the part, as chapter and number. */
export function partLimit(part: number, funcId: number = TXHT) {
  const row = gPartCfg(funcId, 0, part);
  return row?.Param1 ? row : undefined;
}

/** The item whose sources an empty part shows; 0 for none. */
export function gPartItem(part: number, funcId: number): number {
  return gPartCfg(funcId, 0, part)?.ItemId ?? 0;
}

export function gEquipSuit(level: number, funcId: number, objId = 0) {
  return rowFor(Config.I.Cfg_EquipSuit_D, funcId, objId, level);
}

export function gSth(level: number, part: number, funcId: number = TXHT, objId = 0) {
  return rowFor(Config.I.Cfg_EquipStrength_D, funcId, objId, part, level);
}

/** The cost of reaching the level. */
export function gSthNeed(funcId: number, objId: number, part: number, level: number): Need | undefined {
  return needOf(gSth(level, part, funcId, objId)?.NeedItem);
}

export function gPartSthAttr(level: number, part: number, funcId: number = TXHT, objId = 0): Attribute {
  return AttrModel.GetAttribute(gSth(level, part, funcId, objId)?.AttrId ?? 0);
}

export function gJLCfg(level: number, part: number, funcId: number, objId = 0) {
  return rowFor(Config.I.Cfg_EquipRefine_D, funcId, objId, part, level);
}

/** What the piece becomes at the next quality. */
export function gNextQEquip(_funcId: number, _objId: number, itemId: number) {
  return Config.I.Cfg_EquipQuality_D[itemId];
}

export function gStoneNeedQ(socket: number): { Quality: number; Star: number } {
  return Config.I.Cfg_EquipMosaic_D[socket] ?? { Quality: 0, Star: 0 };
}

export function opensSocket(piece: Pick<ItemRow, 'Quality' | 'Star'> | undefined, socket: number): boolean {
  const need = gStoneNeedQ(socket);
  return !!piece && (piece.Quality > need.Quality || (piece.Quality === need.Quality && piece.Star >= need.Star));
}

/** Its `NeedItem` is the cost of reaching the level. */
export function gStoneLvInfo(level: number, funcId: number, objId = 0) {
  return rowFor(Config.I.Cfg_EquipMosaicLevel_D, funcId, objId)?.[level];
}

export function gStoneMaxLv(funcId: number): number {
  return rowsOf(rowFor(Config.I.Cfg_EquipMosaicLevel_D, funcId, 0)).at(-1)?.Level ?? 0;
}

export function gStoneAttr(stone: ItemRow, level: number): Attribute {
  const set = AttrModel.GetAttribute(stone.AttrId);
  const factor = gStoneLvInfo(level, TXHT)?.AttrInc;
  return factor ? set.mul(factor / WHOLE) : set;
}

/** The plainest stone for the socket; 0 for none. */
export function gMinStone(socket: number): number {
  const stones = rowsOf(Config.I.Cfg_Item_Data).filter((row) => row.Type === ItemType.Rune && row.EquipPart === socket);
  return stones.sort((a, b) => a.Quality - b.Quality)[0]?.Id ?? 0;
}

export function starRows(funcId: number) {
  return rowFor(Config.I.Cfg_EquipStars_D, funcId, 0) ?? [];
}

const rising = (values: number[]) => [...new Set(values)].sort((a, b) => a - b);

export function gStarQList(funcId: number): number[] {
  return rising(starRows(funcId).map(({ Quality }) => Quality));
}

export function gMaxStar(funcId: number): number {
  return Math.max(0, ...starRows(funcId).map(({ Star }) => Star));
}

export function gBreakQList(kind: number): number[] {
  return rising((Config.I.Cfg_EquipBreak_D[kind] ?? []).map(({ Quality }) => Quality));
}
