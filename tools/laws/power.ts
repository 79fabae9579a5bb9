import type { Finger } from './Finger';
import type { Law } from './Law';

const CHOSEN_BY_THE_GAME = /一键|自动/;
const TAKES_OFF = /卸|清|下阵/;

/** What comes of a request now is not the player's own choice. */
export const isLeftToTheGame = ({ hasJustTapped, words }: Finger) =>
  !hasJustTapped || (CHOSEN_BY_THE_GAME.test(words) && !TAKES_OFF.test(words));

/** Nothing that the game does by itself, or by one key, makes the role weaker. */
export const power: Law = {
  name: 'power',
  *onFall({ requests, from, to, putsOn, finger }) {
    if (finger.hasJustTapped || putsOn) yield `${requests.join(', ')} lowers the power from ${from} to ${to}`;
  },
};
