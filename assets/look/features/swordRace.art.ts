/** The sects' flying sword race. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, entrance, glow, glyph, item, word } from '#look/make/index';
import { flyingSword, longSword, propEffect, sky } from './swordRaceThings';

/**
 * The three prefixes are glued straight onto what follows, so each has to carry its own ending. AT
 * and ITEM end in a slash, while FX stops at ui_ and takes a bare number: 8252 gives
 * e/yjfx/ui_8252.
 */
const AT = 'i/m/sect/yjfx/';
const FX = 'e/yjfx/ui_';
const ITEM = 'i/m/bag/itIcon/';

/**
 * A drawn entry hands over a painter with its arguments, while flyingSword and propEffect are
 * makers that get the path when they run. The sky's design is spread so that its storing can be
 * set beside it. JPEG keeps no transparency, which does no harm here because the first fill of sky
 * covers the whole canvas with opaque colours.
 */
export default art({
  [`${AT}sky`]: drawn({ ...design(sky), storing: { format: 'jpeg', quality: 74, scale: 1 } }),
  [`${AT}sword`]: drawn(design(longSword)),
  [`${AT}finish`]: drawn(design(word, '终点', 'gold', 44)),
  [`${AT}img_jibai`]: drawn(design(wordMark, '击败', 'green')),
  [`${AT}img_taopao`]: drawn(design(wordMark, '逃跑', 'ink')),
  [`${AT}img_tiaozhanzhong`]: drawn(design(wordMark, '挑战中', 'red')),

  [`${FX}8251`]: flyingSword(),
  [`${FX}8252`]: propEffect('strike'),
  [`${FX}8249`]: propEffect('miasma'),
  [`${FX}8253`]: propEffect('rush'),
  [`${FX}8255`]: propEffect('bubble'),
  [`${FX}8250`]: glow('rays', '#5fe0e0', 300),
  [`${FX}8257`]: glow('rays', '#ff8a4c', 130),

  [`${ITEM}961`]: item(glyph('magic-shield', 'blue', 'gold')),
  [`${ITEM}962`]: item(glyph('energy-sword', 'amber', 'silver')),
  [`${ITEM}963`]: item(glyph('poison-cloud', 'purple', 'green')),
  [`${ITEM}964`]: item(glyph('winged-sword', 'gold', 'silver')),

  'i/m/actNte/name_swordRace': drawn(design(word, '御剑飞行', 'gold', 48)),
  'i/m/actNte/icon_swordRace': entrance(glyph('winged-sword', 'gold', 'silver'), 'teal', { shape: 'octagon' }),
});
