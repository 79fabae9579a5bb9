import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { PetBadge } from './ids';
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
  packets: () => PetN.I,
} satisfies Feature;
