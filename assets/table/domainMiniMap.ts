import { INNER, OUTER } from '#look/domain/maps.list';
import type { Sample } from '#m/cfg/tables/index';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { range } from './rows';

const GRADES = 6;
/** Enough of them that one is in sight from every city. */
const SIDES = 8;

/** While the mini map is covered, the grades of the land stand on it, from the middle outwards on all sides. */
export const Cfg_SmallMap: Sample<'Cfg_SmallMap_Data'> = [
  { Belong: SYStage.WY, plan: OUTER },
  { Belong: SYStage.NY, plan: INNER },
].flatMap(({ Belong, plan: { size, grades, reach } }) => {
  const rims = [0, ...grades, reach[0]];
  const middle = (size - 1) / 2;
  return range(GRADES).flatMap((ring) => {
    const radius = (rims[ring - 1] + rims[ring]) / 2;
    return range(SIDES).map((side) => {
      const angle = (2 * Math.PI * side) / SIDES;
      const cell = [Math.cos(angle), Math.sin(angle)].map((part) => Math.round(middle + radius * part));
      return {
        ID: 1000 * Belong + 10 * ring + side,
        Belong,
        SIZE: 26,
        ShowLv: `${GRADES + 1 - ring}级`,
        Coordinate: JSON.stringify([cell]),
      };
    });
  });
});
