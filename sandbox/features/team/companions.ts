/** Who comes along with the player into team fights. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { fighterOf } from '#sandbox/features/pet/fighter';
import { lineUp } from '#sandbox/features/pet/lineUp';
import { petsOf } from '#sandbox/features/pet/pets';
import { type Combatant, companionsOf, type Player } from '#sandbox/services';

/** How many partners come along into a team fight. */
export const PLACES = { captain: 3, member: 2 };

/** A pet is lined up by its id, and any other partner by its kind. The fairy boys are one. */
const TYPES: Partial<Record<UNIT_TYPE, FuncType>> = {
  [UNIT_TYPE.PetA]: FuncType.Fairy,
  [UNIT_TYPE.Warrior]: FuncType.Warrior,
  [UNIT_TYPE.SoulBoy]: FuncType.FairyBoy,
  [UNIT_TYPE.YanJia]: FuncType.YanJia,
  [UNIT_TYPE.Alien]: FuncType.YIShow,
  [UNIT_TYPE.Hero]: FuncType.Hero,
};
const placeIdOf = ({ id, kind = UNIT_TYPE.Monster }: Combatant) => id ?? String(TYPES[kind]);

/** Those that are lined up for team fights, also a pet that rests otherwise. Without a line-up the strongest come along. */
export function companionsInTeam(player: Player, isCaptain: boolean): Combatant[] {
  const places = isCaptain ? PLACES.captain : PLACES.member;
  const companions = companionsOf(player);
  const partners = companions.filter(({ kind }) => kind !== UNIT_TYPE.Dragon);
  const strongest = partners.toSorted((a, b) => b.hp * b.atk - a.hp * a.atk).map(placeIdOf);
  const { units } = lineUp(player);
  const chosen = units.length
    ? units.filter(({ Pos }) => Pos <= places).map(({ Id }) => Id)
    : [...new Set(strongest)].slice(0, places);
  const resting = petsOf(player).filter(({ Id, B }) => !B && chosen.includes(Id));
  // The dragon hovers above its master, and takes no place.
  const present = companions.filter((who) => who.kind === UNIT_TYPE.Dragon || chosen.includes(placeIdOf(who)));
  return [...present, ...resting.map((pet) => fighterOf(player, pet))];
}
