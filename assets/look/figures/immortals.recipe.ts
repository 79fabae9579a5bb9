/** The people who fight for a role or against it, and the goddesses of the escort. */
import { picture, recipes } from '#look/workshop/index';
import { CARD_SHARPNESS, card } from './card';
import { COMPANIONS, FAIRY_CHILDREN, GODDESSES, HEAVENLY_FAIRIES, MERGED_FAIRIES } from './cast/fairies.list';
import { DEMON_LORDS, HEROES, TRANSFORMATIONS, WAR_GODS } from './cast/warriors.list';
import { idIn, storeFighter, storeFigure, storeHead } from './Figure';
import { momentsOf } from './moments';
import { enthroned, type Immortal, immortal } from './person/immortal';
import { centred, render } from './render/render';
import { MAP_SCALE, onMap, PANEL_SCALE, SHARPNESS, storeFrames } from './sheets';

const PETS = 'texture/action/pet/action_';
const RIDING = [...onMap('stand', 'p', true), ...onMap('run', 'o', true), ...onMap('attack', 'i', true)];
const GODDESS_CAMERA = { yaw: 30, pitch: 10, scale: 1.4 * SHARPNESS, samples: 2 };

/**
 * Backdrop and panel scale are settled for a whole list; look and folder then come from `recipes`.
 * Lists that name no scale, such as the companions, get PANEL_SCALE.
 */
const fighter =
  (backdrop: string, panelScale = PANEL_SCALE) =>
  (look: Immortal, folder: string) =>
    storeFighter(folder, immortal(look), backdrop, 'show', panelScale);

/**
 * Transformations and demon lords are merged by id, so their ids must differ, or the later entry
 * would replace the earlier. War gods also get riding sheets, and heroes a card whose file name
 * takes its id from the folder. For the goddesses just the time `t` is taken from each moment: the
 * view comes from GODDESS_CAMERA, not from the facing 'dr'. Their frames are centred as one set,
 * so all have to be rendered first.
 */
export default [
  ...recipes(PETS, COMPANIONS, fighter('#9a9ad8')),
  ...recipes(PETS, HEAVENLY_FAIRIES, fighter('#e8a8c8')),
  ...recipes(PETS, MERGED_FAIRIES, fighter('#d888c0')),
  ...recipes(PETS, FAIRY_CHILDREN, fighter('#f0c880', 2.2)),
  ...recipes(PETS, { ...TRANSFORMATIONS, ...DEMON_LORDS }, fighter('#c8705c', MAP_SCALE * 1.25)),
  ...recipes(PETS, WAR_GODS, (look, folder) => [
    fighter('#d89058', 1.6)(look, folder),
    storeFigure(folder, RIDING, (moment) => immortal(look)(moment).model),
  ]),
  ...recipes(PETS, HEROES, (look, folder) => [
    fighter('#88a8c8')(look, folder),
    picture(`i/m/hero/yx_${idIn(folder)}`, card(immortal(look), look.sky, Number(idIn(folder))), {
      scale: CARD_SHARPNESS,
      dither: 0.8,
    }),
  ]),
  ...recipes('e/shenNv/', GODDESSES, (look, path) => [
    storeFrames(
      path,
      centred(momentsOf('stand', 'dr').map(({ t }) => render(enthroned(look, look.petals, t), GODDESS_CAMERA))),
    ),
    storeHead(path, immortal(look), look.petals),
  ]),
];
