/** The formations that a player has activated, for the feature and for the fights. */
import { type Player, slice } from '#sandbox/feature';

export interface OwnedFormation {
  Lev: number;
  Star: number;
  DrugLevel: number;
  /** The positions that are open. */
  open: Set<number>;
}

export const formations = slice(() => ({ owned: new Map<number, OwnedFormation>(), inUse: 0 }));

/** The own side's entry of a fight's formations; none while none is in use. */
export const formationInUse = (player: Player) => [formations(player).inUse].filter(Boolean);
