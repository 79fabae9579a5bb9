/** The items of the partners' magic circles. */
import { art, glyph, item } from '#look/make/index';

export default art({
  'i/m/bag/itIcon/circle_4211': item(glyph('yin-yang', 'gold')),
  'i/m/bag/itIcon/circle_4212': item(glyph('pentacle', 'red')),
  'i/m/bag/itIcon/circle_4213': item(glyph('lotus-flower', 'pink')),
  'i/m/bag/itIcon/circle_4214': item(glyph('frozen-ring', 'silver')),
  'i/m/bag/itIcon/circle_4215': item(glyph('yin-yang', 'pink')),
  'i/m/bag/itIcon/circle_4216': item(glyph('snowflake-2', 'blue')),
  'i/m/bag/itIcon/circle_4217': item(glyph('lotus', 'green')),
  'i/m/bag/itIcon/circle_4218': item(glyph('pentacle', 'green')),
  'i/m/bag/itIcon/circle_4219': item(glyph('frozen-ring', 'gold')),
  'i/m/bag/itIcon/circle_4220': item(glyph('yin-yang', 'blue')),
  'i/m/bag/itIcon/circle_4221': item(glyph('lotus-flower', 'red')),
  'i/m/bag/itIcon/circle_4222': item(glyph('pentacle', 'gold')),
});
