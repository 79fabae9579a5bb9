/** How every view draws a piece, its wearer and its stars. */
import type { Node, Sprite } from '#engine';
import { setSprite, setState } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE, type CellOptions } from '#s/com/item/cellOptions';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { ItemData, Sent } from '#types/proto';
import { PetM } from '../../../PetM';
import { PetEqIndex } from '../../PetEqIndex';

/**
 * Starts from the BARE options, so a caller names only what it wants beyond them. Without an item
 * the lock is switched off, which clears it from a cell that showed a locked piece before.
 */
export function showPiece(cell: BgItem, item: Sent<ItemData> | undefined, options: Partial<CellOptions>): void {
  cell.fill(item, { ...BARE, ...options });
  cell.sLock(!!item?.Lock);
}

export function showWearer(head: PetHed, petId = ''): void {
  const pet = PetM.I.gPById(petId);
  head.node.active = !!pet;
  if (pet) head.setdat(pet);
}

/** The grey picture of an empty part. */
export function showPartIcon(icon: Sprite, part: number): void {
  setSprite(icon, PetEqIndex.I.getIconPathByPart(part));
  setState(icon, true);
}

/**
 * With lit = 3 the children at 0, 1 and 2 get the lit picture and the rest the unlit one.
 */
export function showStars(row: Node, lit: number): void {
  for (const [at, star] of row.children.entries()) setSprite(star.$Sprite, `i/com/kit/star-${at < lit ? 'on' : 'off'}`);
}
