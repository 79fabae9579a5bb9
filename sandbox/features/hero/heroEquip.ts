/*
 * Forges, strengthens and refines a hero's pieces by changing, in place, the slots that giveHero
 * made for him; a slot without an ItemId is still empty. Making, improving and refining pay first,
 * and a refusal tag from pay leaves the piece as it was. After a success tellPieces sends all of
 * the hero's slots to the client.
 */
import { FuncType } from '#s/m/grade/FuncType';
import { partRow } from '#s/m/hero/rules';
import { feature, grant, type Player, pay, raise, TAG, tables } from '#sandbox/services';
import { HERO_ITEM, HERO_TAG, REFINE_EXP } from '#table/hero';
import type { C2SEquipForge, EquipData } from '#types/proto';
import { heroOf, piecesOf, tellPieces } from './heroes';

const IN_ONE_GO = 2;

const wornBy = (player: Player, heroId: number) => piecesOf(player, heroId).filter(({ ItemId }) => ItemId);

function told(player: Player, heroId: number, tag: number): number {
  if (!tag) tellPieces(player, heroId);
  return tag;
}

function make(player: Player, heroId: number, itemId: number): EquipData | number {
  const piece = piecesOf(player, heroId).find(({ Pos }) => Pos === tables.Cfg_Item_Data[itemId]?.EquipPart);
  const row = tables.Cfg_EquipUnLock_D[`${FuncType.Hero}_${heroId}_${piece?.Pos}`];
  // Only an empty slot can be filled, and only with the very item that the row names for this hero
  // and part.
  if (!piece || piece.ItemId || row?.ItemId !== itemId) return TAG.failed;
  const made = { ItemId: itemId, SItemId: `hero-${heroId}-${piece.Pos}` };
  // A refusal tag is truthy and ends the expression; after a payment it goes on to Object.assign,
  // which returns the piece itself. forge tells the two apart by their type.
  return pay(player, [row.CostItem, row.CostMoney]) || Object.assign(piece, made);
}

function improve(player: Player, heroId: number, instance: string): EquipData | number {
  const piece = wornBy(player, heroId).find(({ SItemId }) => SItemId === instance);
  if (!piece) return HERO_TAG.noPiece;
  const next = tables.Cfg_EquipQuality_D[piece.ItemId];
  if (!next) return TAG.atTop;
  if (piece.SL < next.StrengthSLev) return HERO_TAG.weak;
  // Only the ItemId changes, so SItemId, SL and RL stay with the piece.
  return pay(player, next.CostItem) || Object.assign(piece, { ItemId: next.ItemId });
}

function forge(player: Player, { ObjId, ItemId, SItemId }: C2SEquipForge) {
  if (!heroOf(player, ObjId)) return HERO_TAG.inactive;
  const piece = SItemId ? improve(player, ObjId, SItemId) : make(player, ObjId, ItemId);
  if (typeof piece === 'number') return piece;
  tellPieces(player, ObjId);
  return { Id: piece.SItemId, IId: piece.ItemId, N: 1 };
}

/** Without a part: always the weakest piece next, for as long as the bag lasts. */
function strengthen(player: Player, heroId: number, part: number): number {
  const pieces = wornBy(player, heroId).filter(({ Pos }) => !part || Pos === part);
  if (pieces.length === 0) return HERO_TAG.noPiece;
  const once = () => {
    // Sorted anew for every step, since the last one may have changed which is weakest. The filter
    // has made a copy, so the stored order of the slots stays.
    const [weakest] = pieces.sort((a, b) => a.SL - b.SL);
    return raise(player, weakest, 'SL', {
      step: (level) => partRow(tables.Cfg_EquipStrength_D, heroId, weakest.Pos, level + 1),
      cost: (row) => row.NeedItem,
    });
  };
  const tag = once();
  // With a part there is one step only. Without one the steps go on until the first refusal, which
  // is not reported: the tag of the first step is the answer.
  for (let stop = tag || part; !stop; ) stop = once();
  return told(player, heroId, tag);
}

function refine(player: Player, heroId: number, part: number, mode: number): number {
  const piece = wornBy(player, heroId).find(({ Pos }) => Pos === part);
  if (!piece) return HERO_TAG.noPiece;
  const next = partRow(tables.Cfg_EquipRefine_D, heroId, part, piece.RL + 1);
  if (!next) return TAG.atTop;
  if (piece.SL < next.StrengthSLev) return HERO_TAG.weak;
  const once = () => {
    const tag = pay(player, `${HERO_ITEM.sand}:1`);
    if (!tag) piece.RLExp += REFINE_EXP;
    return tag;
  };
  const tag = once();
  for (let stop = tag; mode === IN_ONE_GO && !stop && piece.RLExp < next.MaxExp; ) stop = once();
  // One level at most for each request, and the surplus is kept: at 110 with a MaxExp of 100, 10
  // remain.
  if (piece.RLExp >= next.MaxExp) {
    piece.RL = next.Level;
    piece.RLExp = piece.RLExp - next.MaxExp;
  }
  return told(player, heroId, tag);
}

/** The four pieces of each hero: forging, strengthening and refining. */
export default feature({
  client: 's/m/hero',
  onVeteran: (player) => grant(player, `${HERO_ITEM.iron}:999|${HERO_ITEM.whetstone}:999|${HERO_ITEM.sand}:999`),
  equipment: {
    // A hero's pieces are forged onto him, and never lie in the bag.
    [FuncType.Hero]: {
      wear: () => TAG.failed,
      combine: () => TAG.failed,
      tell: tellPieces,
      forge,
      strengthen,
      refine,
    },
  },
});
