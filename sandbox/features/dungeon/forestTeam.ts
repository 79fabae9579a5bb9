/** The team that a player sends into the forest, whose life carries over from fight to fight. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { FULL_LIFE, PET_POSITIONS } from '#s/m/fuBen/xlsl/ids';
import { fairySkills, presentFairyId, recordsOf, rowOf, shareOf } from '#sandbox/features/fairy/fairies';
import { fairyStrength } from '#sandbox/features/fairy/fighter';
import { heroSkills, heroStrength } from '#sandbox/features/hero/fighter';
import { heroes, heroWorth } from '#sandbox/features/hero/heroes';
import { petSkills } from '#sandbox/features/pet/equipment';
import { formulas, petsOf } from '#sandbox/features/pet/pets';
import { alienStrength, aliens, alienWorth, beastSkills } from '#sandbox/features/rahi/beasts';
import { attrs, type Combatant, type Learnt, type Player, slice, sumOf, TAG, tables } from '#sandbox/services';
import { FOREST_TAG } from '#table/forest';
import type { C2SJunglePlace } from '#types/proto';

const SEATS = [
  ...PET_POSITIONS.map((Pos) => ({ UnitType: UNIT_TYPE.Pet, Pos })),
  ...[UNIT_TYPE.PetA, UNIT_TYPE.Alien, UNIT_TYPE.Hero].map((UnitType) => ({ UnitType, Pos: 1 })),
];
const keyOf = ({ Id, IdStr }: { Id: number; IdStr?: string }) => IdStr || (Id ? `${Id}` : '');

const state = slice(() => ({
  isSetUp: false,
  seats: SEATS.map((seat) => ({ ...seat, key: '', HpPercent: FULL_LIFE })),
}));

interface Partner {
  Id: number;
  IdStr?: string;
  Quality?: number;
  PetType?: number;
  Fv: number;
  fights?: boolean;
  name?: string;
  /** Without the skin that it wears. */
  look?: number | string;
  SkinId?: number;
  /** With both it fights, the same wherever it does. */
  strength(): Figures;
  skills(): Learnt[];
}

type Figures = Pick<Combatant, 'hp' | 'atk' | 'def'>;

/** What the best partners come to that the player could send, one for each seat. */
export function bestTeamOf(player: Player): Figures & { Fv: number } {
  const best = SEATS.flatMap(({ UnitType, Pos }) => {
    const partners = partnersOf(player, UnitType).sort((a, b) => b.Fv - a.Fv);
    return partners[Pos - 1] ?? [];
  });
  const sum = { Fv: 0, hp: 0, atk: 0, def: 0 };
  for (const partner of best) {
    const { hp, atk, def } = partner.strength();
    sum.Fv += partner.Fv;
    sum.hp += hp;
    sum.atk += atk;
    sum.def += def;
  }
  return sum;
}

/** All of a kind that the player has, each with the fight value that its page shows. */
export function partnersOf(player: Player, type: UNIT_TYPE): Partner[] {
  const { Show_HeroId, Show_Alien_Id } = attrs(player);
  if (type === UNIT_TYPE.Pet)
    return petsOf(player).map((pet) => ({
      Id: pet.IId,
      IdStr: pet.Id,
      Quality: pet.Q,
      PetType: pet.PetType,
      Fv: formulas.worth([pet.H, pet.A, pet.D]),
      fights: pet.B > 0,
      name: tables.Cfg_Pet2_D[pet.IId]?.Name,
      look: formulas.figureOf(pet.IId, pet.PetType),
      strength: () => ({ hp: pet.H, atk: pet.A, def: pet.D }),
      skills: () => petSkills(player, pet),
    }));
  if (type === UNIT_TYPE.PetA)
    return recordsOf(player).map((fairy) => ({
      Id: fairy.Id,
      Quality: rowOf(fairy.Id)?.Quality,
      Fv: sumOf(shareOf(player, fairy)).FightValue,
      fights: fairy.B > 0,
      name: fairy.N,
      look: (tables.Cfg_PetAMerge_Data[fairy.Id] ?? rowOf(fairy.Id))?.AnimId,
      SkinId: fairy.M ? attrs(player).Show_MergePetA_Skin : 0,
      strength: () => fairyStrength(player, fairy),
      skills: () => fairySkills(player, fairy),
    }));
  if (type === UNIT_TYPE.Hero)
    return [...heroes(player).owned.values()].map((hero) => ({
      Id: hero.Id,
      Fv: heroWorth(player, hero),
      fights: hero.Id === Show_HeroId,
      name: tables.Cfg_Hero[hero.Id]?.Name,
      look: tables.Cfg_Hero[hero.Id]?.AnimId,
      SkinId: attrs(player)[`Show_Hero${hero.Id as 1}_Skin`],
      strength: () => heroStrength(player, hero),
      skills: () => heroSkills(player, hero),
    }));
  return [...aliens(player).values()].map((beast) => ({
    Id: beast.Id,
    Fv: alienWorth(player, beast),
    fights: beast.Id === Show_Alien_Id,
    name: tables.Cfg_Alien[beast.Id]?.Name,
    look: String(tables.Cfg_Alien[beast.Id]?.AnimId).split('|')[0],
    strength: () => alienStrength(player, beast),
    skills: () => beastSkills(player, beast),
  }));
}

export const dressedLook = ({ look, SkinId = 0 }: Partner) =>
  Number(tables.Cfg_Skin_Data[SkinId]?.AnimId) || Number(look);

/** Until the player has chosen or fought, the seats are those of the partners who fight beside the role. */
function seatsOf(player: Player) {
  const own = state(player);
  for (const seat of own.isSetUp ? [] : own.seats) {
    const partner = partnersOf(player, seat.UnitType).filter(({ fights }) => fights)[seat.Pos - 1];
    seat.key = partner ? keyOf(partner) : '';
  }
  for (const seat of own.seats)
    if (seat.UnitType === UNIT_TYPE.PetA && seat.key) seat.key = `${presentFairyId(player, Number(seat.key))}`;
  return own.seats;
}

/** From now on the team is the player's own, whoever fights beside the role. */
export function keepTeam(player: Player): void {
  seatsOf(player);
  state(player).isSetUp = true;
}

export function membersOf(player: Player) {
  return seatsOf(player).flatMap((seat) => {
    const partner = partnersOf(player, seat.UnitType).find((one) => keyOf(one) === seat.key);
    if (!partner) return [];
    const life = seat.HpPercent / FULL_LIFE;
    const fighter: Combatant = {
      ...partner.strength(),
      life,
      name: partner.name ?? '',
      kind: seat.UnitType,
      look: dressedLook(partner),
      skills: partner.skills(),
    };
    return { seat, fighter, record: { ...partner, ...seat, Fv: Math.round(partner.Fv) } };
  });
}

/** An empty pet position is left out: the client knows which are open. */
export function lineUpOf(player: Player) {
  const members = membersOf(player);
  const vacant = seatsOf(player).filter(
    (seat) =>
      seat.UnitType !== UNIT_TYPE.Pet &&
      !members.some((one) => one.seat === seat) &&
      partnersOf(player, seat.UnitType).length,
  );
  return [...members.map(({ record }) => record), ...vacant];
}

export function healAll(player: Player): void {
  for (const seat of state(player).seats) seat.HpPercent = FULL_LIFE;
}

export function placeUnit(player: Player, unit: C2SJunglePlace): number {
  const seats = seatsOf(player).filter(({ UnitType }) => UnitType === unit.UnitType);
  const seat = seats.find(({ Pos }) => Pos === unit.Pos);
  const key = keyOf(unit);
  if (!seat) return TAG.failed;
  const isOwned = (wanted: string) => partnersOf(player, seat.UnitType).some((one) => keyOf(one) === wanted);
  if (key && (!isOwned(key) || seats.some((one) => one.key === key))) return TAG.failed;
  // Whoever follows a partner that has left the player meanwhile takes over the wounds, and can be cured.
  if (seat.HpPercent < FULL_LIFE && isOwned(seat.key)) return FOREST_TAG.wounded;
  keepTeam(player);
  seat.key = key;
  return TAG.done;
}
