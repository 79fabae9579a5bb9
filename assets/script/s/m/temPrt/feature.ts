/*
 * Hooks the team line-up into the game through its message class, its badge and the route to its
 * view. The badge is judged by what `TePtM` holds.
 */
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { LineUpFn } from './ids';
import { TePtM } from './TePtM';
import { TePtN } from './TePtN';

export default {
  packets: () => TePtN.I,
  badges: () => [
    {
      id: RId.TeamUnit_Red,
      // While the function is locked the badge stays out, even with empty positions.
      when: () => OpenLmtM.isOpen(LineUpFn.teamLineUp) && TePtM.I.hasVacancy(),
      on: [
        EId.On_TeamUnit_Change,
        EId.On_RoleAttr_Change,
        EId.On_S2CAllPet2,
        EId.On_PetAttrChg,
        EId.On_PetABattlePos,
        EId.On_Fairy_List,
      ],
    },
  ],
  routes: { [LineUpFn.teamLineUp]: () => Views.PetBSt.ShowLineUp() },
} satisfies Feature;
