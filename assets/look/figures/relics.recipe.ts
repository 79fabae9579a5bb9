/** What floats beside a figure or is laid over it: treasures, souls, wingmen, auras, the king's suits and wings. */
import { recipes } from '#look/workshop/index';
import {
  CHILD_LIGHTS,
  KING_SUITS,
  KING_WINGS,
  SOULS,
  SPIRIT_WEAPONS,
  TREASURES,
  WAR_SOULS,
  WINGMEN,
} from './cast/relics.list';
import { storeFigure, storeHead } from './Figure';
import { forged, type Weapon } from './gear/weapons';
import { type Wings, wingsOn } from './gear/wings';
import { FACINGS, LOOP_FRAMES, type Moment, momentsOf } from './moments';
import { orbit } from './ornament/marvels';
import { staged } from './person/person';
import { poseOf } from './person/poses';
import { skeletonOf } from './person/rig';
import { type Aura, aura, wearer } from './relic/auras';
import { type Trinket, trinket } from './relic/treasures';
import { centred, render } from './render/render';
import { inPanel, onMap, ROLE_SHEETS, SHARPNESS, type SheetPlan, storeFrames, storeSheets } from './sheets';
import { ease, TAU } from './solid/scalar';
import { rotation, turnedAbout } from './solid/vector';

/**
 * Pairs the lists of treasures, souls, wings and auras with the functions that draw and store
 * them. Each of these takes an entry and a place to store it, builds a model for every moment and
 * hands it to a store, or renders it first when it needs a camera or a mask of its own. The sheet
 * plans here are shared, so changing one alters several kinds of picture.
 */
const STANDING = [...onMap('stand', 's'), inPanel(['show_s'], 'show')];
/**
 * Lowering a trinket by this puts its middle on the pivot. It is also the centre of the head
 * picture, whose radius of 20 covers heights from 3 to 43.
 */
const TRINKET_MIDDLE = 23;
const ALONE = inPanel(['solo_s'], 'show', false, 4.4);

/** Shown alone it is centred on the pivot, as a weapon is. */
const trinketIn = (plans: SheetPlan[], alone?: SheetPlan) => (entry: Trinket, folder: string) => [
  storeFigure(folder, plans, ({ t }) => trinket(entry, t)),
  storeFigure(folder, alone ? [alone] : [], ({ t }) => trinket(entry, t).placed({ at: [0, -TRINKET_MIDDLE, 0] })),
  storeHead(folder, () => ({ model: trinket(entry, 0), head: { at: [0, TRINKET_MIDDLE, 0], radius: 20 } }), '#8fa8e0'),
];

const over = (height: number) => (entry: Aura, folder: string) =>
  storeSheets(folder, STANDING, ({ t }, camera) => render(aura(entry, t), camera, { behind: wearer(height) }));

/** `spread` runs from 0, folded away, to 1. */
function kingWings(wings: Wings, moment: Moment, spread = 1) {
  // The wings hang on the skeleton of the same moment, so they follow the body through every pose.
  const skeleton = skeletonOf(poseOf(moment));
  const pair = (length: number, fan: Wings['fan'], more: Partial<Wings> = {}) =>
    wingsOn(skeleton, { ...wings, length: length * spread, span: wings.span * spread, fan, ...more });
  // A second pair, 0.7 as long and fanned lower. Its count and rise win over those of the entry
  // because `more` is spread last.
  const lower = pair(wings.length * 0.7, [-1.45, -0.75], { count: 3, rise: -0.5 });
  return staged(pair(wings.length, wings.fan).with(lower), moment);
}

function spiritWeapon(weapon: Weapon, path: string) {
  // The height a weapon is tilted about, and its scale, both by kind.
  const [middle, scale] = weapon.kind === 'fan' ? [12, 2.2] : weapon.kind === 'sword' ? [28, 1.3] : [10, 1];
  // The stars join after the weapon is tilted and scaled, so their circle stays level and keeps
  // its size.
  const shots = momentsOf('show', 'show').map(({ t }) => {
    const tilted = turnedAbout([0, middle, 0], rotation(0, 0, -0.5), [0, Math.sin(t * TAU) * 1.5, 0]);
    const stars = orbit({ charm: 'star', colour: weapon.colour, count: 4, scale: 0.7 }, 26, t * TAU);
    const camera = { ...FACINGS.show, scale: 2.4 * SHARPNESS, samples: 2 };
    return render(
      forged(weapon)
        .placed({ ...tilted, scale })
        .with(stars),
      camera,
    );
  });
  return storeFrames(path, centred(shots));
}

/**
 * Wingmen pass no plan for standing alone, so that store gets an empty list. In the wings' panel
 * the spread starts from -0.3, so they are already partly open in the first frame; adding one
 * frame's share lets a moment of 1 - 1 / LOOP_FRAMES reach the full spread of 1.
 */
export default [
  ...recipes(
    'texture/action/trump/action_',
    TREASURES,
    trinketIn([...onMap('stand', 's', false, ['dr']), inPanel(['show_s'], 'show')], ALONE),
  ),
  ...recipes('texture/action/soul/action_', SOULS, trinketIn(STANDING, ALONE)),
  ...recipes(
    'texture/action/wingman/action_',
    WINGMEN,
    trinketIn([...onMap('stand', 's'), inPanel(['show_s'], 'parade', false, 3.6)]),
  ),
  ...recipes('texture/action/marssoul/action_', WAR_SOULS, over(125)),
  ...recipes('texture/action/childflash/action_', CHILD_LIGHTS, over(80)),
  ...recipes('texture/action/taoism/action_', KING_SUITS, (entry, folder) =>
    storeFigure(folder, STANDING, ({ t }) => aura(entry, t)),
  ),
  ...recipes('texture/action/wing/action_', KING_WINGS, (wings, folder) => [
    storeFigure(folder, ROLE_SHEETS, (moment) => kingWings(wings, moment)),
    storeFigure(folder, [inPanel(['show_u'], 'show')], (moment) =>
      kingWings(wings, moment, ease(-0.3, 1, moment.t + 1 / LOOP_FRAMES)),
    ),
  ]),
  ...recipes('e/role/ghost/', SPIRIT_WEAPONS, spiritWeapon),
];
