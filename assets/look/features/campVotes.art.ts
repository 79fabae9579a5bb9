/** The worship, the camp votes, the anniversary cake and the wish tree. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, glyph, goods, icon, item, medal, skeleton, top, word } from '#look/make/index';
import { banners, entrances } from './activityArt';
import { cake, heart, tablet, wishTree } from './anniversaryThings.list';
import { remote } from './remote';

const FAIRY = 8108;
/**
 * The light's and the fairy's places are worked out from this height, so the fairy can be resized
 * by this one number. The two hearts have fixed places and would have to be moved by hand.
 */
const HEIGHT = 420;
/**
 * Half the height, [0, 210]. The fairy stands here with a pivot of [0, -210]; the two offsets
 * cancel out, so she breathes from the base line and not from her middle.
 */
const UP = [0, HEIGHT / 2] as const;

/**
 * In the skeleton, a part's source may be a path, a number or a drawing. The first object names
 * the parts and their standing moves, the second the actions. The move lists of jiangli are
 * matched by part name, so renaming light, fairy, left or right must be done in both. The stand
 * action gives only a length. The entrance 122404 is the cake, while the item icon of the same
 * number is a drum. The wish tablets are numbered by position, red as wish-1 to purple as wish-4,
 * so reordering the colours renumbers the files.
 */
export default art({
  ...entrances({ 122404: [cake, 'pink'] }),
  'i/m/bag/itIcon/122400': item(glyph('flowers', 'pink', 'green')),
  'i/m/bag/itIcon/122401': item(glyph('incense', 'wood', 'amber')),
  'i/m/bag/itIcon/122402': item(goods.gourd('jade')),
  'i/m/bag/itIcon/122403': item(glyph('sparkles', 'amber', 'gold')),
  'i/m/bag/itIcon/122404': item(glyph('drum', 'red', 'gold')),
  'i/m/bag/itIcon/122405': item(glyph('firework-rocket', 'red', 'gold')),
  'i/m/bag/itIcon/122406': item(glyph('ticket', 'red', 'gold')),
  'i/m/bag/itIcon/122407': item(glyph('cupcake', 'white', 'pink')),
  'i/m/bag/itIcon/122408': item(glyph('cherry', 'red', 'green')),
  'i/m/bag/itIcon/122409': item(glyph('candle-flame', 'red', 'amber')),

  'i/m/newAct/bjys/shrine': top('heaven', { size: [656, 560], stand: 'dais' }),
  'i/m/newAct/bjys/heart': icon(heart('pink'), 150),
  'i/m/newAct/bjys/heart-empty': icon(heart('silver'), 150),
  'i/m/newAct/bjRes/yaochi': remote(
    skeleton(
      {
        light: { is: 'i/com/kit/rays', size: 460, at: UP, moves: ['spin', 'pulse'] },
        fairy: { is: FAIRY, size: HEIGHT, at: UP, pivot: [0, -HEIGHT / 2], moves: ['breathe'] },
        left: { is: heart('pink'), size: 44, at: [-120, 330], moves: ['bob', 'twinkle'] },
        right: { is: heart('red'), size: 34, at: [128, 280], moves: ['drift', 'twinkle'] },
      },
      {
        stand: { seconds: 3 },
        jiangli: {
          seconds: 1.6,
          moves: { light: ['burst'], fairy: ['pulse', 'sway'], left: ['rise', 'vanish'], right: ['rise', 'vanish'] },
        },
      },
    ),
  ),

  'i/com/rich/camp_1': medal(3, { subject: glyph('island', 'gold'), shape: 'disc', size: 44 }),
  'i/com/rich/camp_2': medal(5, { subject: glyph('peaks', 'gold'), shape: 'disc', size: 44 }),
  'i/m/newAct/rdbp/arena': top('autumn', { size: [656, 500] }),
  'i/m/newAct/rdbp/lead': drawn(design(wordMark, '领先', 'gold', 24)),
  'i/m/newAct/rdbp/mine': drawn(design(wordMark, '我方', 'green', 24)),
  'i/m/newAct/rdbp/versus': drawn(design(word, '对决', 'gold', 46)),

  ...banners({ homecoming: ['jade', '回归狂欢', { subject: goods.gift('red'), line: '故人归来，仙缘再续' }] }),

  'i/m/newAct/annive/stage': top('moon', { size: [656, 540] }),
  'i/m/newAct/annive/spark': icon(glyph('crossed-swords', 'gold', 'silver'), 70),
  'i/m/newAct/annive/party': top('festival', { size: [656, 540] }),
  'i/m/newAct/annive/cake': icon(cake, 330),
  'i/m/newAct/annive/grove': top('spring', { size: [656, 940] }),
  'i/m/newAct/annive/tree': icon(wishTree, 620),
  ...Object.fromEntries(
    (['red', 'jade', 'blue', 'purple'] as const).map((frame, at) => [
      `i/m/newAct/annive/wish-${at + 1}`,
      icon(tablet(frame), 190),
    ]),
  ),
});
