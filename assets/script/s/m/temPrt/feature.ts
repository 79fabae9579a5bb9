import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { LineUpFn } from './ids';
import { TePtM } from './TePtM';
import { TePtN } from './TePtN';

export default {
  packets: () => TePtN.I,
  badges: () => [{ id: RId.TeamUnit_Red, when: () => OpenLmtM.isOpen(LineUpFn.teamLineUp) && TePtM.I.hasVacancy() }],
  routes: { [LineUpFn.teamLineUp]: () => Views.PetBSt.ShowLineUp() },
} satisfies Feature;
