import { setItemIcon } from '#s/com/item/itemIcon';
import type { HeadOptions, PetHed } from '#s/com/pet/v/PetHed';
import type { Pet2 } from '#types/proto';
import { isUniversal } from '../../awaken/awakening';

/** A pet, or the universal item that stands in for one. */
export function showMaterial(head: PetHed, material: Pet2, options: HeadOptions = {}): void {
  const isItem = isUniversal(material.Id);
  const look = { showName: true, showLevel: !isItem, showPaizi: true, isCZ: true, isLock: true, changeName: isItem };
  head.setdat(material, { ...look, ...options }, 0, 0, material.N);
  if (isItem) setItemIcon(head.pt_Hed, material.IId);
}
