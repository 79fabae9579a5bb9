import { picture, recipes } from '#look/workshop/index';
import { paintLandscape } from './landscape';
import { VISTAS } from './vistas.list';

const SIZE = { width: 656, height: 1000 };
const SCALE = 1.5;
/** From nearer, and with more lake than in the wide painting: figures stand before it. */
const [VIEW, MORE_PITCH] = [1.3, 0.03];

const TALL = Object.fromEntries(Object.entries(VISTAS).map(([key, vista]) => [`${key}-tall`, vista]));

/** The same lands upright, for boxes that a wide painting would have to be blown up for. */
export default recipes('i/com/vista/', TALL, async ({ scene, mood }, path) => {
  const upright = { ...scene, view: VIEW, pitch: scene.pitch + MORE_PITCH };
  return picture(path, await paintLandscape(upright, mood, SCALE, SIZE), { format: 'jpeg', quality: 84, scale: SCALE });
});
