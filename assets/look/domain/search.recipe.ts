/** The exploration's sites on the domain's map: soul wells by their progress, and what can be collected. */
import { type Recipe, recipe, resize, sheet } from '#look/workshop/index';
import { SPRING } from '../maps/world/moods';
import { cutOut, type Group } from './cutOut';
import { FINDS, WELLS } from './search.list';

const SCALE = 1.5;
const FOLDER = 'e/newAct/shenYu';

/** Numbered from `first`, as the tables name effects. */
const sites = (first: number, groups: readonly Group[]): Recipe =>
  recipe(`${FOLDER}/ui_${first}`, groups, async () => {
    const cuts = await cutOut(groups, SPRING, SCALE);
    const sheets = await Promise.all(
      cuts.map(async (cut, index) => {
        const [, top, , bottom] = groups[index].box;
        const image = await resize(cut, cut.width, Math.round((bottom - top) * SCALE));
        return sheet(`${FOLDER}/ui_${first + index}`, [{ name: '0', image }], { scale: SCALE, quality: 88 });
      }),
    );
    return sheets.flat();
  });

export default [sites(6331, WELLS), sites(6341, FINDS)];
