/** A ladder of places: people, and robots between them. The role stands among them, at a place of its own. */
import { type Person, person } from '#sandbox/services';

interface Ladder {
  places: number;
  /** Strongest first. */
  people: readonly Person[];
  firstRobot: number;
}

/** The others, best first. Robots fill the gaps, and are as strong as their place. */
export function founders({ places, people, firstRobot }: Ladder): Person[] {
  const seated = new Map(people.map((who, at) => [Math.max(at, Math.round(places * (1 - who.might) ** 2)), who]));
  const [best] = people;
  return Array.from({ length: places }, (_, at) => {
    const might = 1 - Math.sqrt(at / places);
    const share = places ** (might - 1);
    const strength = (['Hp', 'Atk', 'Def', 'FightValue'] as const).map((name) => [
      name,
      Math.round(best[name] * share),
    ]);
    return seated.get(at) ?? { ...person(firstRobot + at), ...Object.fromEntries(strength), might };
  });
}

const indexOf = (own: number, rank: number) => rank - (rank > own ? 2 : 1);

export const holderAt = (others: readonly Person[], own: number, rank: number): Person | undefined =>
  rank === own ? undefined : others[indexOf(own, rank)];

/** The role takes a better place, and its holder the role's. */
export function takePlace(others: Person[], own: number, rank: number): void {
  const [beaten] = others.splice(rank - 1, 1);
  others.splice(own - 2, 0, beaten);
}
