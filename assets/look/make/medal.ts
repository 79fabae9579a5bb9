/*
 * Paints a medal by stacking solid parts on one sprite, from the back to the front: rays, ribbons,
 * wings, crown, body, then the emblem in the middle. The tier decides which parts appear and gives
 * the default metal and stone, which the options can override. A ranking medal is the same
 * painting with tier, shape and colours chosen from the place.
 */
import {
  around,
  circle,
  type MaterialName,
  move,
  pair,
  polygon,
  ruyi,
  type Shape,
  Sprite,
  spriteFiles,
  star,
} from '#look/interface/paint/index';
import { inked } from '#look/interface/parts/words';
import { drawSubject, type Subject } from './subject';
import { maker } from './Work';

/** Each is about 60 across, round the origin. */
const BODIES = {
  shield: 'M0 -33Q12 -25 28 -26Q32 16 0 35Q-32 16 -28 -26Q-12 -25 0 -33Z',
  disc: circle(0, 0, 30),
  star: star(0, 0, 35, 28, 8),
  gem: polygon(around(0, 0, 6, () => 34)),
  lotus: [circle(0, 0, 25), ...around(0, 0, 8, () => 22).map(([x, y]) => circle(x, y, 11.5))],
} satisfies Record<string, Shape>;

/** Metal and stone, from the lowest tier to the highest. */
const TIERS: [metal: MaterialName, stone: MaterialName][] = [
  ['darkgold', 'wood'],
  ['silver', 'teal'],
  ['gold', 'green'],
  ['silver', 'blue'],
  ['gold', 'purple'],
  ['gold', 'amber'],
  ['gold', 'red'],
  ['white', 'pink'],
];

const FEATHER = 'M0 0Q-14 -10 -38 -7Q-30 6 -14 7Q-5 7 0 0Z';
const RIBBON = 'M-4 10L-12 50L-19 42L-29 45L-19 6Z';

interface Medal {
  shape?: keyof typeof BODIES;
  /** One or two characters. */
  text?: string;
  subject?: Subject;
  metal?: MaterialName;
  stone?: MaterialName;
  size?: number;
}

/** Tiers 1 to 8: each gains on the one below, in ribbons, feathers, a crown and rays. */
export const medal = maker(async (path, tier: number, options: Medal = {}) => {
  // Must come before the defaults below, which index the same row. A fraction such as 2.5 finds no
  // row either and is refused.
  if (!TIERS[tier - 1]) throw new Error(`a medal's tier is 1 to ${TIERS.length}, not ${tier}`);
  const {
    shape = 'shield',
    text,
    subject,
    metal = TIERS[tier - 1][0],
    stone = TIERS[tier - 1][1],
    size = 120,
  } = options;
  const [sprite, middle] = [new Sprite(size, size, Math.ceil(size * 0.08)), size / 2];
  // Without wings, the body has the room to itself.
  const scale = size / (tier < 3 ? 104 : 120);
  // Parts are drawn in their own units round the origin; this moves them to the middle and scales
  // bevel and shadow along, while the outline never gets thinner than 1.
  const add = (part: Shape, material: MaterialName, bevel: number, faceted = false) =>
    sprite.solid(move(part, { x: middle, y: middle, scale }), {
      material,
      bevel: bevel * scale,
      faceted,
      line: Math.max(1, scale * 1.2),
      shadow: [2 * scale, scale],
    });

  if (tier >= 7) add(star(0, 0, 57, 30, 12), metal, 5, true);
  if (tier >= 2) add(pair(RIBBON, 0), stone, 4);
  // Counts down so that feather 0, the largest, is painted last and overlaps the others. Tier 3
  // starts at 1 and gets two feathers a side, tier 6 and above start at 4 and get five; below 3
  // the loop never runs.
  for (let feather = tier < 3 ? -1 : Math.min(tier - 2, 4); feather >= 0; feather--) {
    const place = { x: -21, y: feather * 4 - 4, turn: 0.75 - feather * 0.36, scale: 1.14 - feather * 0.09 };
    add(pair(move(FEATHER, place), 0), tier >= 6 && feather % 2 ? stone : metal, 4);
  }
  if (tier >= 5) add(ruyi(0, -38, 28, 4.4), metal, 2);
  add(BODIES[shape], metal, 4);
  add(move(BODIES[shape], { scale: 0.78 }), stone, 11, shape === 'gem');
  // Jade replaces red on a red stone, where a red gem would not stand out.
  if (tier >= 4) add(star(0, 32, 8, 5.5, 4), stone === 'red' ? 'jade' : 'red', 5, true);

  // A subject wins over text, and with neither a plain star fills the middle.
  if (subject) sprite.centre(await drawSubject(subject, 42 * scale));
  else if (text)
    sprite.text(text, middle, middle - scale, inked('white', 'serif', Math.round(scale * (text.length > 1 ? 21 : 32))));
  else add(star(0, 0, 16, 7), metal, 7, true);
  return spriteFiles(path, sprite);
});

/** A place in a ranking: gold, silver and bronze with wings, the others plain. */
export function rankMedal(place: number, size = 72) {
  const honours: Medal[] = [
    { metal: 'gold', stone: 'red' },
    { metal: 'silver', stone: 'blue' },
    { metal: 'darkgold', stone: 'green' },
  ];
  // Places 1, 2 and 3 become tiers 5, 4 and 3. From place 4 on it is tier 1, and spreading the
  // absent honours adds nothing, so that tier's own metal and stone remain.
  return medal(place <= 3 ? 6 - place : 1, { shape: 'star', text: String(place), size, ...honours[place - 1] });
}
