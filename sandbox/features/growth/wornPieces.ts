/** Equipment whose only record is the bag: a piece is worn while its `Pos` says so. */
import { WORN } from '#s/m/bag/itemKinds';
import { type Held, itemsOf, type Player, tables, tellItems } from '#sandbox/services';

export const itemRow = ({ IId }: Held) => tables.Cfg_Item_Data[IId];
export const partOf = (piece: Held) => itemRow(piece)?.EquipPart ?? 0;
export const isWorn = ({ Pos }: Held) => Pos === WORN;

/** Worn or not. */
export const piecesOf = (player: Player, type: number, owner: number) =>
  itemsOf(player).filter((piece) => itemRow(piece)?.ObjType === type && itemRow(piece)?.ObjId === owner);

/** Puts on the best of the pieces for each part. Answers whether anything changed. */
export function wearBest(player: Player, pieces: Held[], rank: (piece: Held) => number): boolean {
  const changed = [...new Set(pieces.map(partOf))].flatMap((part) => {
    const rivals = pieces.filter((piece) => partOf(piece) === part);
    const worn = rivals.filter(isWorn);
    const [best] = rivals.toSorted((a, b) => rank(b) - rank(a));
    if (worn.some((piece) => rank(piece) >= rank(best))) return [];
    for (const piece of worn) piece.Pos = 0;
    best.Pos = WORN;
    return [...worn, best];
  });
  tellItems(player, changed);
  return changed.length > 0;
}
