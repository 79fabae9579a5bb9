/** The two figures that everybody takes on in the domain's dungeons. They never ride, and hold their weapon themselves. */
import { recipes } from '#look/workshop/index';
import { COMBATANTS } from './cast/combatants.list';
import { person } from './person/person';
import { render } from './render/render';
import { inPanel, ON_FOOT, storeSheets } from './sheets';

const SHEETS = [...ON_FOOT, inPanel(['foot_s', 'show_s'], 'show')];

export default [
  ...recipes('texture/action/role/action_', COMBATANTS, (look, folder) =>
    storeSheets(folder, SHEETS, (moment, camera) => render(person(look, moment), camera)),
  ),
];
