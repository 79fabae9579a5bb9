import { drawIcon } from '#look/icons/drawIcon';
import type { Icon } from '#look/icons/icon';
import { CELL_HALO, onTile } from '#look/icons/mounts';
import {
  around,
  begonia,
  circle,
  type Design,
  move,
  outward,
  polygon,
  rays,
  type Shape,
  Sprite,
  spriteFiles,
  star,
} from '#look/interface/paint/index';
import { MEDAL_TONES, type MedalTone, medallion } from '#look/interface/parts/medallions';
import { inked } from '#look/interface/parts/words';
import { drawSubject, type Subject } from './subject';
import { maker } from './Work';

/** Any sprite of the interface: a word, a seal, a part of one's own. */
export const drawn = maker((path, { draw, args, storing }: Design) => spriteFiles(path, draw(...args), storing));

/** A subject on nothing. */
export const icon = maker(async (path, subject: Subject, size: number = 86) =>
  spriteFiles(path, await drawSubject(subject, size)),
);

export const skill = maker((path, sign: Icon, tone: MedalTone) => spriteFiles(path, onTile(sign, tone)));

/** Both sizes of an item's picture. `mark` is a small icon in its corner, as on a shard or a token of somebody. */
export const item = maker((path, subject: Subject, mark?: Icon) =>
  Object.entries({ [path]: 80, [`${path}_h`]: 34 }).map(async ([name, size]) => {
    const isIcon = typeof subject === 'object' && !('draw' in subject);
    const sprite = isIcon
      ? drawIcon(subject, size, size === 80 ? CELL_HALO : undefined)
      : new Sprite(size, size, 4).centre(await drawSubject(subject, size));
    if (mark) sprite.centre(drawIcon(mark, Math.round(size * 0.45)), size * 0.78, size * 0.78);
    return spriteFiles(name, sprite);
  }),
);

const SIDE = 74;
const MIDDLE = SIDE / 2;

/** Each is about 100 across, round the origin. */
const PLATES = {
  flower: [circle(0, 0, 38), ...around(0, 0, 6, () => 31).map(([x, y]) => circle(x, y, 22))],
  burst: star(0, 0, 56, 44, 12),
  diamond: move(move(begonia(86, 86, 9), { x: -43, y: -43 }), { turn: Math.PI / 4 }),
  octagon: move(polygon(around(0, 0, 8, () => 53)), { turn: Math.PI / 8 }),
} satisfies Record<string, Shape>;

function plate(shape: Shape, tone: MedalTone): Sprite {
  const placed = (size: number) => move(shape, { x: MIDDLE, y: MIDDLE, scale: size / 100 });
  const face = new Sprite(SIDE, SIDE, 12).fill(
    placed(SIDE - 10),
    outward(MIDDLE, MIDDLE * 0.75, 2, MIDDLE * 1.15, MEDAL_TONES[tone]),
  );
  face.blended({ mode: 'source-atop' }, () => face.fill(rays(MIDDLE, MIDDLE, 14, SIDE, 8), '#fffff028'));
  return new Sprite(SIDE, SIDE, 12)
    .solid(placed(SIDE), { material: 'gold', bevel: 3, shadow: [6, 3] })
    .layer(face.canvas, { colour: '#3a1c0c', blur: 2 });
}

interface Entrance {
  shape?: 'round' | keyof typeof PLATES;
  /** Up to four characters across its foot, where the button has no label of its own. */
  text?: string;
}

/** A button of the lobby, 74 across like those of "i/com/medal". */
export const entrance = maker(
  async (path, subject: Subject, tone: MedalTone, { shape = 'round', text }: Entrance = {}) => {
    const button = shape === 'round' ? medallion(tone) : plate(PLATES[shape], tone);
    button.centre(await drawSubject(subject, SIDE * (typeof subject === 'number' ? 0.92 : 0.76)), MIDDLE, SIDE * 0.44);
    if (text) button.text(text, MIDDLE, SIDE - 4, inked('gold', 'serif', 21));
    return spriteFiles(path, button, { quality: 50, dither: 0.3 });
  },
);
