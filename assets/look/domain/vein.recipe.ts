/** The dragon vein on the domain's map: a crater of crystals between crags. */
import { picture, recipe, resize } from '#look/workshop/index';
import { SPRING } from '../maps/world/moods';
import { cutOut, type Group } from './cutOut';

const SCALE = 1.5;
const PATH = 'i/m/newAct/shenYu/build/5117';

/** The picture's middle lies 108 above the ground's, because its marker hangs on the cell above. */
const VEIN: Group = {
  box: [-240, -330, 240, 114],
  things: [
    ['terrace', 0, 0, { radius: 128 }],
    ['peak', -0.62, -0.62, { size: 1.25 }],
    ['peak', -1.05, 0.2, { size: 0.72, turn: 70 }],
    ['peak', 0.2, -1.05, { size: 0.72, turn: 130 }],
    ['violetCrystal', 0.02, 0.02, { size: 1.7, level: 15 }],
    ['crystal', -0.35, 0.75, { size: 1, turn: 20, level: 15 }],
    ['crystal', 0.75, -0.35, { size: 1, turn: 50, level: 15 }],
    ['lion', 0.4, 0.98, { size: 0.6, level: 15 }],
    ['lion', 0.98, 0.4, { size: 0.6, level: 15 }],
    ['censer', 0.72, 0.72, { size: 0.6, level: 15 }],
  ],
};

export default [
  recipe(PATH, VEIN, async () => {
    const [cut] = await cutOut([VEIN], SPRING, SCALE);
    const [, top, , bottom] = VEIN.box;
    const flat = await resize(cut, cut.width, Math.round((bottom - top) * SCALE));
    return picture(PATH, flat, { scale: SCALE, quality: 88 });
  }),
];
