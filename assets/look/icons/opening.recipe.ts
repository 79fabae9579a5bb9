import { spriteFiles } from '#look/interface/paint/index';
import { recipes } from '#look/workshop/index';
import { drawIcon } from './drawIcon';
import { FUNCTION_ICONS } from './functions.list';

const { idle, wheel, auto, pet, forge, boss, grade, secret, realm, arena, sect, map } = FUNCTION_ICONS;

/** The large icons with which a new function is announced. */
export default recipes(
  'i/m/funOpn/',
  { idle, wheel, auto, pet, forge, boss, grade, secret, realm, arena, sect, map },
  ({ icon }, path) => spriteFiles(path, drawIcon(icon, 180)),
);
