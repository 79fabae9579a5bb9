import { RoleM } from '#m/mgr/RoleM';
import { CEquipM } from '#s/com/equip/CEquipM';
import { EquipFuncId } from '#s/com/equip/kinds';
import { OwnedFairies } from '#s/m/fairy/OwnedFairies';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { BeastM } from '#s/m/role/beast/BeastM';
import { BagM } from './BagM';
import { type ItemRow, ItemType } from './itemKinds';

type Owned = (row: ItemRow) => number;

const one = (found: unknown) => (found ? 1 : 0);
const pets: Owned = ({ DetailId }) => PetM.I.ptByid(DetailId).length;
const never: Owned = () => 0;

/** How many the role owns of what an item unlocks. Nothing for an item that unlocks nothing. */
export function ownedRuleOf({ Type, DetailType, DetailId }: ItemRow): Owned | undefined {
  const byType: Partial<Record<number, Owned>> = {
    [ItemType.Pet]: pets,
    [ItemType.Fairy]: (row) => one(OwnedFairies.I.hadAct(row.DetailId)),
    [ItemType.Skin]: (row) => one(RoleM.I.gSkin(row.DetailId)?.Id),
    [ItemType.PetEgg]: DetailId ? pets : undefined,
  };
  const byDetail: Partial<Record<number, Owned>> = {
    16: () => one(HeroM.I.gHero(Number(DetailId))),
    18: ({ Id }) => one(RahiM.I.hadActMPByItemId(Id)),
    19: ({ Id }) => one(BeastM.I.itemUselessUnlock(Id)),
    21: () => one(CEquipM.I.gEquip(EquipFuncId.YJXT)?.CoreList.length),
  };
  const rule = byType[Type] ?? byDetail[DetailType];
  if (rule) return rule;
  if (Type === ItemType.Emblem) return ({ Id }) => one(BagM.I.Items2[Id]?.length);
  return Type === ItemType.SwordSoul || Type === ItemType.PetEgg || DetailType === 24 ? never : undefined;
}
