/*
 * Lists ways to open the beast page and its popups directly, each pairing a query for the starting
 * state with a function that shows the view.
 */
import type { Sample, Samples } from '#m/ui/samples';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { RoleTab } from '../ids';
import { RoleUI } from '../v/window/RoleUI';
import { BeastM } from './BeastM';
import { BeastPieceMode } from './kinds';
import { BeaUps } from './v/BeaUps';
import { BestGt } from './v/BestGt';
import { BsAwST } from './v/BsAwST';
import { BsSkUp } from './v/BsSkUp';
import { InfEqpB } from './v/InfEqpB';

/**
 * Shared by the samples that need the awake state; BeastLocked leaves that query out to show the
 * page without it.
 */
const awake = (open: () => void): Sample => ({ query: { veteran: 1, beast: 'awake' }, open });

export default {
  Beast: awake(() => RoleUI.Show(RoleTab.beasts)),
  BeastLocked: { query: { veteran: 1 }, open: () => RoleUI.Show(RoleTab.beasts) },
  BeaUps: awake(() => BeaUps.Show(1)),
  BestGt: awake(() => BestGt.Show(1)),
  BsAwST: awake(() => BsAwST.Show(1)),
  BsSkUp: awake(() => BsSkUp.Show(1, 2)),
  InfEqpB: awake(() => InfEqpB.Show(wrapItem({ IId: BeastM.I.gPartEquip(1, 1), Star: 2 }), BeastPieceMode.worn, 3)),
} satisfies Samples;
