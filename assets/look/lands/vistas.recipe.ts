import { picture, recipes } from '#look/workshop/index';
import { paintLandscape } from './landscape';
import { VISTAS } from './vistas.list';

const SIZE = { width: 800, height: 400 };
const SCALE = 1.25;

/** Other pictures are cut from these, so they are stored finer than a backdrop. */
export default recipes('i/com/vista/', VISTAS, async ({ scene, mood }, path) =>
  picture(path, await paintLandscape(scene, mood, SCALE, SIZE), { format: 'jpeg', quality: 84, scale: SCALE }),
);
