import { Config, rowsOf } from '#m/cfg/Config';
import { num2Word } from '#m/uts/numbers';
import { CardClass } from '#s/m/hdBook/ids';
import { RId } from '#s/m/redDot/RId';

export enum PavilionBadge {
  MulTre_Prize = 448_330,
}

const LEAST_FLOORS = 4;

/** The classes that the pavilion lists; one without cards is announced. */
export function pavilionFloors(): number[] {
  const highest = Math.max(...rowsOf(Config.I.Cfg_PhotoBook).map(({ Class }) => Class));
  const length = Math.max(LEAST_FLOORS, highest - CardClass.firstFloor + 1);
  return Array.from({ length }, (_, above) => CardClass.firstFloor + above);
}

const floorOf = (cardClass: number) => Math.max(cardClass - CardClass.firstFloor + 1, 1);

export const floorTitle = (cardClass: number) => `${num2Word(floorOf(cardClass))}转宝阁`;
export const floorBadge = (cardClass: number) => RId.MulTre + floorOf(cardClass);
