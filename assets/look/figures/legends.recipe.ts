/** Grown pets, beasts of legend, the dragon, war mounts and mechas. */
import { recipes, sheet } from '#look/workshop/index';
import { PET_FORMS, YOUNG_PETS } from './cast/grownPets.list';
import {
  ALIEN_BEASTS,
  DRAGONS,
  FIERCE_BEASTS,
  GREAT_BOSSES,
  ILLUSION_BEASTS,
  MECHAS,
  WAR_MOUNTS,
} from './cast/legends.list';
import { idIn, storeFighter, storeFigure, storeHead } from './Figure';
import { type Legend, legendary, saddled } from './legend/legend';
import { mecha } from './legend/mecha';
import { phantom } from './legend/phantom';
import { centred, render } from './render/render';
import { inPanel, MAP_SCALE, ON_FOOT, onMap, sheetPath, storeSheets } from './sheets';

/**
 * Shared by the pet, boss and mecha lists and by the dragon's second set of sheets, so an id must
 * not occur in two of them.
 */
const PETS = 'texture/action/pet/action_';
/** As for the mounts of roles. */
const BEFORE_THE_RIDER = 12;
/**
 * The mount and its head layer are both drawn from these plans, so that their frames match one for
 * one.
 */
const RIDDEN = [...onMap('stand', 'pi'), ...onMap('run', 'o')];
/** A phantom is soft anyway. */
const PHANTOM_SHARPNESS = 1;

/**
 * The outer call fixes backdrop and panel scale for a whole list; the inner one is what runs for
 * an entry and its folder.
 */
const fighter = (backdrop: string, panelScale: number) => (legend: Legend, folder: string) =>
  storeFighter(folder, legendary(legend), backdrop, 'parade', panelScale);

/**
 * The sheet's scale has to be the sharpness that `phantom` drew with, so both take the same
 * constant. Frames are named by their index, '0' to '15', in playing order.
 */
function fierceBeast(legend: Legend, folder: string) {
  const figure = legendary(legend);
  const frames = centred(phantom(figure, PHANTOM_SHARPNESS)).map((image, i) => ({ name: `${i}`, image }));
  return [
    sheet(sheetPath(folder, 'dr_s'), frames, { scale: PHANTOM_SHARPNESS, dither: 0.3 }),
    storeFigure(folder, [inPanel(['show_s'], 'parade')], (moment) => figure(moment).model),
    storeHead(folder, figure, '#a86078'),
  ];
}

/** With a seat of its own in a fight, the dragon is asked for like any other fighter. */
function dragon(legend: Legend, folder: string) {
  // The id is cut from the dragon's own folder and put behind the pet prefix, which gives a second
  // set beside the first.
  const asFighter = storeFigure(PETS + idIn(folder), ON_FOOT, (moment) => legendary(legend)(moment).model);
  return [fighter('#6fa8d8', 2)(legend, folder), asFighter];
}

/**
 * The horseHead layer draws the mount again but keeps just what has z above 12, the part in front
 * of the rider. Its filter looks at the first moment of a plan, so a plan must not mix facings.
 */
export default [
  ...recipes('texture/action/beast/action_', FIERCE_BEASTS, fierceBeast),
  ...recipes(PETS, YOUNG_PETS, fighter('#8fcf9a', 3)),
  ...recipes(PETS, PET_FORMS, fighter('#8fcf9a', 2.6)),
  ...recipes(PETS, ALIEN_BEASTS, fighter('#c8905c', 1.9)),
  ...recipes(PETS, ILLUSION_BEASTS, fighter('#8f8fe0', 2.2)),
  ...recipes(PETS, GREAT_BOSSES, fighter('#c8705c', MAP_SCALE * 1.25)),
  ...recipes(PETS, MECHAS, (entry, folder) => storeFighter(folder, mecha(entry), '#8fa8b8', 'show', 1.8)),
  ...recipes('texture/action/dragon/action_', DRAGONS, dragon),
  ...recipes('texture/action/horse/action_', WAR_MOUNTS, (legend, folder) => [
    storeFigure(folder, [...RIDDEN, inPanel(['show_i', 'show_p'], 'parade')], (moment) => saddled(legend, moment)),
    storeHead(folder, legendary(legend), '#d89058'),
  ]),
  ...recipes('texture/action/horseHead/action_', WAR_MOUNTS, (legend, folder) =>
    storeSheets(
      folder,
      RIDDEN.filter(({ moments }) => moments[0].facing === 'dr'),
      (moment, camera) => render(saddled(legend, moment), camera, { keep: ([, , z]) => z > BEFORE_THE_RIDER }),
    ),
  ),
];
