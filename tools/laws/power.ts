import type { Law } from './Law';

const CHOSEN_BY_THE_GAME = /一键|自动/;

/** Nothing that the game does by itself, or by one key, makes the role weaker. */
export const power: Law = {
  name: 'power',
  *onFall({ requests, from, to, finger }) {
    if (finger.hasJustTapped && !CHOSEN_BY_THE_GAME.test(finger.words)) return;
    yield `${requests.join(', ')} lowers the power from ${from} to ${to}`;
  },
};
