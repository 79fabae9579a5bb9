/** The items of the smaller magic circles, each with a sign of its diagram. */
import { art, glyph, item } from '#look/make/index';

export default art({
  'i/m/bag/itIcon/circle_4211': item(glyph('peaks', 'gold')),
  'i/m/bag/itIcon/circle_4212': item(glyph('crossed-swords', 'red')),
  'i/m/bag/itIcon/circle_4213': item(glyph('lotus-flower', 'pink')),
  'i/m/bag/itIcon/circle_4214': item(glyph('moon', 'silver')),
  'i/m/bag/itIcon/circle_4215': item(glyph('knot', 'pink')),
  'i/m/bag/itIcon/circle_4216': item(glyph('snowflake-2', 'blue')),
  'i/m/bag/itIcon/circle_4217': item(glyph('linden-leaf', 'green')),
  'i/m/bag/itIcon/circle_4218': item(glyph('paw-print', 'green')),
  'i/m/bag/itIcon/circle_4219': item(glyph('cog', 'gold')),
  'i/m/bag/itIcon/circle_4220': item(glyph('abacus', 'blue')),
  'i/m/bag/itIcon/circle_4221': item(glyph('flower-star', 'red')),
  'i/m/bag/itIcon/circle_4222': item(glyph('falling-star', 'gold')),
  'i/m/bag/itIcon/circle_4223': item(glyph('orbit', 'blue')),
  'i/m/bag/itIcon/circle_4224': item(glyph('magic-gate', 'purple')),
});
