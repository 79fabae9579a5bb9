import { num2Word } from '#m/uts/numbers';
import { CardClass } from '#s/m/hdBook/ids';
import { RId } from '#s/m/redDot/RId';

export enum PavilionBadge {
  MulTre_Prize = 448_330,
}

/** The classes that the pavilion lists; one without cards is announced. */
export const FLOORS = [0, 1, 2, 3].map((above) => CardClass.firstFloor + above);

const floorOf = (cardClass: number) => Math.max(cardClass - CardClass.firstFloor + 1, 1);

export const floorTitle = (cardClass: number) => `${num2Word(floorOf(cardClass))}转宝阁`;
export const floorBadge = (cardClass: number) => RId.MulTre + floorOf(cardClass);
