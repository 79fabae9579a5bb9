/** The partners that go with the player into team fights. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { type Combatant, type Player, slice } from '#sandbox/services';

export interface LinedUp {
  Id: string;
  Type: number;
  Pos: number;
}

export const lineUp = slice(() => ({ units: [] as LinedUp[] }));

const offers = new Map<number, (player: Player) => unknown>();

/** Lets a kind of partner other than pets join; `hasOne` says whether the player has one that fights. */
export function offerPartner(type: FuncType, hasOne: (player: Player) => unknown): void {
  offers.set(type, hasOne);
}

export const hasPartner = (player: Player, type: number) => Boolean(offers.get(type)?.(player));

export const isLinedUp = (player: Player, petId: string) =>
  lineUp(player).units.some(({ Id, Type }) => Type === FuncType.Pet && Id === petId);

/** Nothing is sent: the client does the same when it hears of a reset. */
export function leaveLineUp(player: Player, unitId: string): void {
  lineUp(player).units = lineUp(player).units.filter(({ Id }) => Id !== unitId);
}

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

/** Of the player's companions, those that are lined up for team fights. Without a line-up the strongest come along. */
export function companionsInTeam(player: Player, companions: Combatant[], isCaptain: boolean): Combatant[] {
  const places = isCaptain ? PLACES.captain : PLACES.member;
  const partners = companions.filter(({ kind }) => kind !== UNIT_TYPE.Dragon);
  const strongest = partners.toSorted((a, b) => b.hp * b.atk - a.hp * a.atk).map(placeIdOf);
  const { units } = lineUp(player);
  const chosen = units.length
    ? units.filter(({ Pos }) => Pos <= places).map(({ Id }) => Id)
    : [...new Set(strongest)].slice(0, places);
  // The dragon hovers above its master, and takes no place.
  return companions.filter((who) => who.kind === UNIT_TYPE.Dragon || chosen.includes(placeIdOf(who)));
}
