/*
 * Draws the pictures of the bag and of the beasts: headers, item icons and skill icons. The
 * beasts' entries are computed from their place in the list, which sets figure, item and skill ids
 * together, while the single items at the end are written out by id.
 */
import { art, glow, glyph, goods, icon, item, riches, skill, top } from '#look/make/index';

const ICONS = 'i/m/bag/itIcon/';
/**
 * Skills have a folder of their own, so their numbers may repeat those of items, as 107401 does.
 */
const SKILLS = 'i/m/sklIcn/sklIcn/';
/** By beast: its colour, and the shape of its awakening. */
const BEASTS = [
  ['green', 'teal', 'big-wave'],
  ['blue', 'blue', 'bordered-shield'],
  ['purple', 'purple', 'cobra'],
  ['amber', 'amber', 'wolf-howl'],
  ['red', 'red', 'sea-dragon'],
] as const;
/**
 * Used in two ways: every beast gets all five parts as items, and the part at its own place as a
 * skill. Ids step by 5 for each beast, so the purple one's flaming claw is 107400 + 10 + 3 =
 * 107413, and a sixth part would collide with the next beast's first.
 */
const PARTS = ['scale-mail', 'bull-horns', 'beast-eye', 'flaming-claw', 'fangs'];

export default art({
  'i/m/bag/top-melt': top('ember', { size: [656, 220], subject: goods.cauldron, air: 'embers' }),
  'i/m/bag/top-break': top('frost', { size: [656, 150], subject: goods.hammer }),
  'i/m/bag/top-combine': top('spring', { size: [432, 780] }),
  'i/m/bag/top-refine': top('jade', { size: [656, 380] }),
  'i/m/bag/cauldron': icon(goods.cauldron, 220),
  'e/bag/ui_6528': glow('rays', '#ff9a3c', 120),
  'i/m/role/beast/top': top('abyss', { size: [524, 620], air: 'fireflies' }),
  'i/m/role/beast/top-star': top('storm', { size: [432, 780], mirror: true }),

  ...Object.fromEntries(
    BEASTS.flatMap(([stuff, tone, shape], at) => [
      [`i/m/role/beast/${at + 1}`, icon(7501 + at, 104)],
      [`i/m/role/beast/figure-${7501 + at}`, icon(7501 + at, 260)],
      [`${ICONS}${107_430 + at}`, item(7501 + at)],
      [`${ICONS}${107_435 + at}`, item(goods.chest(stuff, 'gold'))],
      [`${SKILLS}${107_410 + 10 * at}`, skill(glyph(shape, 'gold'), tone)],
      [`${SKILLS}${107_401 + at}`, skill(glyph(PARTS[at], 'white'), tone)],
      ...PARTS.map((part, index) => [`${ICONS}${107_400 + 5 * at + index}`, item(glyph(part, stuff, 'gold'))]),
    ]),
  ),
  [`${ICONS}107440`]: item(glyph('drop', 'red')),
  [`${ICONS}107441`]: item(glyph('scroll-unfurled', 'paper', 'red')),
  [`${ICONS}107442`]: item(riches.flame('purple', 'white')),
  [`${ICONS}107443`]: item(glyph('falling-star', 'red', 'gold')),
  [`${ICONS}107444`]: item(glyph('shattered-glass', 'purple')),
  [`${ICONS}107445`]: item(goods.gift('purple')),
  [`${ICONS}107460`]: item(goods.lantern),
  [`${ICONS}107461`]: item(goods.pouch('green')),
  [`${ICONS}107462`]: item(goods.fan),
  [`${ICONS}107463`]: item(goods.flag('red')),
  [`${ICONS}107464`]: item(goods.bell),
});
