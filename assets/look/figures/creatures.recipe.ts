/** Monsters, bosses, pets and mounts. */
import { recipes } from '#look/workshop/index';
import { beast, mount } from './beast/beast';
import { BOSSES } from './cast/bosses.list';
import type { Creature } from './cast/Creature';
import { MONSTERS } from './cast/monsters.list';
import { MOUNTS } from './cast/mounts.list';
import { PETS } from './cast/pets.list';
import { person } from './person/person';
import { render } from './render/render';
import { inPanel, MAP_SCALE, ON_FOOT, onMap, storeSheets } from './sheets';

/** What lies further forward than this (head, neck, chest) is drawn once more, on top of the rider. */
const BEFORE_THE_RIDER = 12;

/**
 * Takes the panel scale first, so that each list can fix its own and leave creature and folder to
 * `recipes`. Whether a creature has a `kind` is asked twice, and both answers must agree: with one
 * it is a beast and parades in its panel, without one it is a person and shows itself.
 */
const creatureAt = (panelScale: number) => (creature: Creature, folder: string) =>
  storeSheets(
    folder,
    [...ON_FOOT, inPanel(['show_s'], 'kind' in creature ? 'parade' : 'show', false, panelScale)],
    (moment, camera) => render('kind' in creature ? beast(creature, moment) : person(creature, moment), camera),
  );

/**
 * Each mount is rendered twice from the same model. The horse sheets hold all of it, the horseHead
 * sheets just what lies beyond z 12: a point at z 15 is in both, one at z 12 in the first alone.
 * The head set leaves out show_i and each sheet whose first moment faces 'ur'.
 */
export default [
  // In panels all three come out about as tall as a role.
  ...recipes('texture/action/pet/action_', MONSTERS, creatureAt(1.8)),
  ...recipes('texture/action/pet/action_', BOSSES, creatureAt(MAP_SCALE * 1.25)),
  ...recipes('texture/action/pet/action_', PETS, creatureAt(3)),
  ...recipes('texture/action/horse/action_', MOUNTS, (species, folder) =>
    storeSheets(
      folder,
      [...onMap('stand', 'pi'), ...onMap('run', 'o'), inPanel(['show_i', 'show_p'], 'parade')],
      (moment, camera) => render(mount(species, moment), camera),
    ),
  ),
  ...recipes('texture/action/horseHead/action_', MOUNTS, (species, folder) =>
    storeSheets(
      folder,
      [...onMap('stand', 'pi'), ...onMap('run', 'o'), inPanel(['show_p'], 'parade')].filter(
        ({ moments }) => moments[0].facing !== 'ur',
      ),
      (moment, camera) => render(mount(species, moment), camera, { keep: ([, , z]) => z > BEFORE_THE_RIDER }),
    ),
  ),
];
