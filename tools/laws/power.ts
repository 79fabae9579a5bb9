import type { Law } from './Law';

const CHOSEN_BY_THE_GAME = /一键|自动/;
const TAKES_OFF = /卸|清/;

/** Nothing that the game does by itself, or by one key, makes the role weaker. */
export const power: Law = {
  name: 'power',
  *onFall({ requests, from, to, putsOn, finger }) {
    const { words } = finger;
    const isChosen = finger.hasJustTapped ? CHOSEN_BY_THE_GAME.test(words) && !TAKES_OFF.test(words) : putsOn;
    if (!isChosen) return;
    yield `${requests.join(', ')} lowers the power from ${from} to ${to}`;
  },
};
