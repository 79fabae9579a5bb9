/** What every start asks for, in that order, below the project's root and below that of the resources. */
import { RESOURCE_FOLDER } from './hashedNames';

const resource = (path: string) => `${RESOURCE_FOLDER}/${path}`;

/** The small pictures of a new player's lobby. */
export const FIRST_SHEET = resource('i/first.webp');

export const START_FILES = [
  '/client_json1/merge/advance.txt',
  '/msg1.json',
  ...['brush', 'serif', 'text'].map((name) => resource(`f/type/${name}.woff2`)),
  resource('i/m/login/loginView/logo.webp'),
  resource('i/login.webp'),
  FIRST_SHEET,
  '/subpackages1/aaa.js',
  '/subpackages1/bbb.js',
];

/**
 * Needed only once the player is logged in: the game's data, and what the main screen shows beside the first sheet. The
 * merged layouts are not among them, because a second visit takes those from the browser's database.
 */
export const LOBBY_FILES = [
  resource('0c89c921b.json'),
  ...[0, 1, 2, 3].map((number) => `/client_json1/cfg_${number}_data.txt`),
  ...[
    'i/unseen.webp',
    'e/prefab/zhandoupiaozi/bjZiFont.webp',
    'f/num/hurt.webp',
    'i/com/kit/frame-window-paper.webp',
    'e/player/ui_6049.webp',
    'e/plymsg/ui_8035.webp',
    'e/main/bottom/ui_6565.webp',
    'e/main/bottom/ui_6566.webp',
  ].map(resource),
];
