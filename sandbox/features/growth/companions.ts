import { type Player, slice } from '#sandbox/feature';

const battle = slice(() => ({ companion: 0 }));

/** The spirit companion that stands by the role in a fight, or 0. */
export const companionInBattle = (player: Player) => battle(player).companion;

export function sendToBattle(player: Player, companion: number): void {
  battle(player).companion = companion;
}
