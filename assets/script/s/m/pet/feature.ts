import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { PetBadge, PetFn } from './ids';
import { PetTab } from './kinds';
import { PetM } from './PetM';
import { PetN } from './PetN';

export default {
  models() {
    const pets = PetM.I;
    LobbyPlugs.I.due.tuteng = () => pets.TotemPushState;
  },
  badges: () => [
    {
      id: PetBadge.Pet_Deploy,
      parent: RId.PET2,
      when: () => PetM.I.refreshTxRed(),
      on: [EId.On_S2CAllPet2, EId.On_PetAttrChg, RoleM.I.getAttrEId('Level'), RoleM.I.getAttrEId('VipLevel')],
    },
  ],
  routes: {
    [FuncType.Pet]: () => Views.Pet.Show(),
    [PetFn.skills]: () => Views.Pet.Show(PetTab.skills),
    [PetFn.devour]: () => Views.Pet.Show(PetTab.devour),
    [PetFn.awakening]: () => Views.Pet.Show(PetTab.awakening),
    [PetFn.totems]: ({ param2 }) => Views.Pet.Show(PetTab.totems, Number(param2) || 0),
  },
  packets: () => PetN.I,
} satisfies Feature;
