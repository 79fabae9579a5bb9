import type { Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CEquipM } from '#s/com/equip/CEquipM';
import { EquipFuncId } from '#s/com/equip/kinds';
import { OwnedFairies } from '#s/m/fairy/OwnedFairies';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { BeastM } from '#s/m/role/beast/BeastM';
import { type ItemRow, ItemType } from './itemKinds';

type Owned = (row: ItemRow) => number;

const pets: Owned = ({ DetailId }) => PetM.I.ptByid(DetailId).length;
const never: Owned = () => 0;

const BY_TYPE: Keyed<Owned> = {
  [ItemType.Skin]: ({ DetailId }) => Number(Boolean(RoleM.I.gSkin(DetailId))),
  [ItemType.PetEgg]: pets,
  [ItemType.Fairy]: ({ DetailId }) => Number(OwnedFairies.I.hadAct(DetailId)),
  [ItemType.Pet]: pets,
  [ItemType.SwordSoul]: never,
  [ItemType.Emblem]: never,
};

const BY_DETAIL: Keyed<Owned> = {
  16: ({ DetailId }) => Number(Boolean(HeroM.I.gHero(DetailId))),
  18: ({ Id }) => Number(RahiM.I.hadActMPByItemId(Id)),
  19: ({ Id }) => Number(BeastM.I.itemUselessUnlock(Id)),
  21: () => Number(Boolean(CEquipM.I.gEquip(EquipFuncId.YJXT)?.CoreList.length)),
  24: never,
};

/** How many the role owns of what an item unlocks. Undefined for an item that unlocks nothing. */
export function ownedUnlocks(row: ItemRow): number | undefined {
  const owned = BY_TYPE[row.Type] ?? BY_DETAIL[row.DetailType];
  return owned?.(row);
}
