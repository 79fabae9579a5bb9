import { INNER, OUTER } from '#look/domain/maps.list';
import type { Sample } from '#m/cfg/tables/index';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { range } from './growth';

const GRADES = 6;

/** While the mini map is covered, the grades of the land stand on it, from the middle outwards on two sides. */
export const Cfg_SmallMap: Sample<'Cfg_SmallMap_Data'> = [
  { Belong: SYStage.WY, plan: OUTER },
  { Belong: SYStage.NY, plan: INNER },
].flatMap(({ Belong, plan: { size, grades, reach } }) => {
  const rims = [0, ...grades, reach[0]];
  const middle = (size - 1) / 2;
  return range(GRADES).flatMap((ring) => {
    const radius = Math.round((rims[ring - 1] + rims[ring]) / 2);
    return [radius, -radius].map((x, side) => ({
      ...{ ID: 100 * Belong + 10 * ring + side, Belong, SIZE: 20, ShowLv: `${GRADES + 1 - ring}级` },
      Coordinate: JSON.stringify([[middle + x, middle]]),
    }));
  });
});
