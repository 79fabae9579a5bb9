import iconSet from '@iconify-json/game-icons/icons.json';
import { tilted } from '#look/icons/icon';
import { move } from '#look/interface/paint/shapes';

const [, outline] = / d="([^"]+)"/.exec(iconSet.icons.pointing.body) ?? [];
const GLYPH_BOX = 512;

/** Its finger points to the upper left: what it shows lies there, and the hand covers what comes after. */
export const pointingHand = tilted(Math.PI, [move(outline ?? '', { scale: 100 / GLYPH_BOX }), 'gold', 6]);
