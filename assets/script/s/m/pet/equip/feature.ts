import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { petForgeRoutes } from '#s/com/sharedRoutes';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import type { Pet2 } from '#types/proto';
import { PetBadge } from '../ids';
import { PetM } from '../PetM';
import { EquipTab, PetEquipBadge } from './ids';
import { PetEqM } from './PetEqM';
import { PetEqN } from './PetEqN';

/** It counts for one jump only. */
function viewedItem() {
  const item = PetEqM.I.getEquipByOnlyItemId(PetEqM.I.LinkToItemId)?.itemData;
  PetEqM.I.LinkToItemId = '';
  return item ? { id: item.Id, wearer: PetM.I.gPById(item.PetId) } : null;
}

export default {
  badges() {
    const on = [
      EId.On_Bag_Item_Change,
      EId.On_S2CAllPet2,
      EId.On_Pet_Update,
      EId.On_PetBPos,
      RoleM.I.getAttrEId('Level'),
    ];
    const ofFighters = (id: number, calls: (pet: Pet2) => boolean) => ({
      id,
      on,
      parent: PetBadge.Pet_Main,
      when: () => PetM.I.FgPet.some(calls),
    });
    return [
      ofFighters(RId.Red_PetEquipWear, ({ Id }) => PetEqM.I.getPetHasBestEquipParts(Id, true).length > 0),
      ofFighters(PetEquipBadge.Pet_EquipWork, (pet) => PetEqM.I.hasEquipRedDot(pet)),
    ];
  },
  routes: {
    [FuncType.PetEquip]() {
      const pet = PetM.I.viewed;
      if (pet) PetEqM.I.showDuanZao(pet, null, EquipTab.wear);
      else Views.Pet.Show();
    },
    ...petForgeRoutes<Pet2>({
      sortedPets: () => PetM.I.sort([...PetM.I.petLis]),
      viewedItem,
      showDuanZao: (...opening) => PetEqM.I.showDuanZao(...opening),
    }),
  },
  packets: () => PetEqN.I,
} satisfies Feature;
