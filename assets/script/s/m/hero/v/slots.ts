import { type Node, Sprite, type Vec2 } from '#engine';
import { setState } from '#m/uts/sprites';
import { CEquipM } from '#s/com/equip/CEquipM';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import { FuncType } from '#s/m/grade/FuncType';
import { HeroM } from '../HeroM';

/** The right corner tells how far a piece has been strengthened. */
export const PIECE_DOT: Vec2 = { x: -33, y: 33 };

/** Draws a hero's pieces into the four `PieceSlots`. With `needLink` a tap on a piece opens its information. */
export function showPieces(slots: readonly Node[], heroId: number, needLink: boolean): void {
  const firsts = HeroM.I.gDefaultEquip(heroId);
  for (const [at, slot] of slots.entries()) {
    const piece = CEquipM.I.gPartEquip(at + 1, FuncType.Hero, heroId);
    slot.need('nItem').active = Boolean(piece?.ItemId);
    slot.need('iDefault').active = slot.need('bAdd').active = !piece?.ItemId;
    if (piece?.ItemId) {
      const cell = slot.need('nItem/BgItem', BgItem);
      cell.fill({ IId: piece.ItemId, Id: piece.SItemId }, { ...BARE, needLink });
      cell.sLv1(piece.SL);
      cell.sRfn(piece.RL);
    } else {
      setItemIcon(slot.need('iDefault', Sprite), firsts[at]);
      setState(slot.need('iDefault', Sprite), true);
    }
  }
}
