/*
 * Turns the icon lists into recipes, each of which paints its sprites and hands them to
 * `spriteFiles` under its path. Bare icons go straight to `drawIcon`, while skills and medallions
 * pass through their mounts. `FUNCTION_ICONS` is used twice, once bare and once on medallions.
 */
import { spriteFiles } from '#look/interface/paint/index';
import { recipe, recipes } from '#look/workshop/index';
import { drawIcon } from './drawIcon';
import { FUNCTION_ICONS, MENU_ICONS, SMALL_ICONS } from './functions.list';
import { GEAR_ICONS, ITEM_ICONS } from './items.list';
import { CELL_HALO, onMedallion, onTile } from './mounts';
import { SKILL_ICONS } from './skills.list';

/** Some fifty of these come with the main screen, before anybody can play. */
const LIGHT = { quality: 50, dither: 0.3 };

/**
 * Items and equipment share one folder, so their ids must not meet: items end at 608 and equipment
 * starts at 1001.
 */
export default [
  ...[...Object.values(ITEM_ICONS), ...GEAR_ICONS.flat()].map(({ id, icon }) =>
    recipe(`i/m/bag/itIcon/${id}`, icon, (_, path) => [
      spriteFiles(path, drawIcon(icon, 80, CELL_HALO)),
      spriteFiles(`${path}_h`, drawIcon(icon, 34)),
    ]),
  ),
  ...Object.values(SKILL_ICONS).map(({ id, icon, tone }) =>
    recipe(`i/m/sklIcn/sklIcn/${id}`, [icon, tone], (_, path) => spriteFiles(path, onTile(icon, tone))),
  ),
  ...recipes('i/com/fn/', FUNCTION_ICONS, ({ icon }, path) => spriteFiles(path, drawIcon(icon, 86), LIGHT)),
  ...recipes('i/com/medal/', FUNCTION_ICONS, ({ icon, tone }, path) =>
    spriteFiles(path, onMedallion(icon, tone), LIGHT),
  ),
  ...recipes('i/m/main/bottom/', MENU_ICONS, ({ icon }, path) => spriteFiles(path, drawIcon(icon, 74))),
  ...recipes('', SMALL_ICONS, ([icon, size], path) => spriteFiles(path, drawIcon(icon, size))),
];
