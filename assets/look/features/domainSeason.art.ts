/** The divine domain's season: its entrances, god positions and goods. */
import { art, entrance, glyph, item, medal } from '#look/make/index';

/** From the heavenly soldier to the divine emperor. */
const POSITIONS = [
  'spears',
  'crossed-swords',
  'star-swirl',
  'sun',
  'crown',
  'winged-sword',
  'dragon-head',
  'throne-king',
];

/**
 * A position's place in the list sets both its file number and the first argument of its medal:
 * 'spears' makes shenwei_1 with medal 1, 'throne-king' shenwei_8 with medal 8. Inserting one in
 * the middle would renumber all that follow, so the order must stay from lowest to highest.
 */
export default art({
  'i/m/actIcn/450': entrance(glyph('greek-temple', 'gold', 'red'), 'purple'),
  'i/m/actIcn/451': entrance(glyph('party-popper', 'gold', 'red'), 'red'),
  ...Object.fromEntries(
    POSITIONS.map((subject, at) => [
      `i/m/newAct/shenYu/shenwei_${at + 1}`,
      medal(at + 1, { subject: glyph(subject, 'white', 'gold') }),
    ]),
  ),
  'i/m/bag/itIcon/78': item(glyph('medal', 'gold', 'red')),
  'i/m/bag/itIcon/2501002': item(glyph('crystal-shine', 'blue', 'gold')),
  'i/m/bag/itIcon/2501011': item(glyph('run', 'green', 'gold')),
  'i/m/bag/itIcon/2501012': item(glyph('run', 'red', 'gold')),
  'i/m/bag/itIcon/2501101': item(glyph('locked-chest', 'gold', 'purple')),
  'i/m/bag/itIcon/2502017': item(glyph('hunting-horn', 'wood', 'gold')),
});
