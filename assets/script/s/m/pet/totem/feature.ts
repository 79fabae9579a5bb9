/*
 * Declares the badges for awakening and for totems, each lit when its function is open and at
 * least one entry of its list can be acted on.
 */
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { awakeningList, canPayAwakening } from '../awaken/awakening';
import { PetBadge, PetFn } from '../ids';
import { totemList } from './totemRules';

/** Pet totems and awakening. */
export default {
  badges: () => [
    {
      id: PetBadge.Pet_Awakening,
      parent: RId.PET2,
      when: () => OpenLmtM.isOpen(PetFn.awakening) && awakeningList().some(canPayAwakening),
    },
    {
      id: PetBadge.Pet_Totems,
      parent: RId.PET2,
      // The cheap check comes first, so totemList, which works out every totem and its fitting
      // pets, is not run while the function is closed.
      when: () => OpenLmtM.isOpen(PetFn.totems) && totemList().some(({ RedS, RedSS }) => RedS || RedSS),
      on: [
        EId.On_RoleAttr_Change,
        EId.On_Bag_Item_Change,
        EId.On_PetAttrChg,
        EId.On_S2CAllPet2,
        EId.On_PetToTeChange,
        EId.On_PetToTeUnlock,
        EId.On_PetToTe_SFamy,
        EId.On_FamPetToTeUpd,
      ],
    },
  ],
} satisfies Feature;
