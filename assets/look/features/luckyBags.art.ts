/** The lucky bags, the double wheel and the fireworks night. */
import { art, glyph, goods, icon, item, nature, riches, skeleton, wheel } from '#look/make/index';
import { banners } from './activityArt';
import { fireworkBurst } from './fireworkBursts';
import { remote } from './remote';

const FAIR = 'i/m/newAct/dqd/';

export default art({
  'i/m/bag/itIcon/120501': item(riches.token('gold')),
  'i/m/bag/itIcon/120502': item(nature.lotus('gold')),
  'i/m/bag/itIcon/120503': item(glyph('powder-bag', 'wood', 'red')),
  'i/m/bag/itIcon/120504': item(goods.scroll('pink')),
  'i/m/bag/itIcon/120505': item(riches.spiritStones('blue', 'purple', 'jade')),
  ...banners({ 'fair-bags': ['festival', '新春福袋', { subject: goods.pouch('red'), line: '福禄寿喜财，一袋皆有' }] }),
  [`${FAIR}bag-small`]: icon(goods.pouch('red'), 190),
  [`${FAIR}bag-gold`]: icon(goods.pouch('gold'), 190),
  [`${FAIR}bag-brocade`]: icon(goods.pouch('purple'), 190),
  [`${FAIR}bag-splendour`]: icon(goods.gift('red'), 190),
  [`${FAIR}wheel-outer`]: wheel(10, { wedges: ['red', 'paper'], rim: 'gold', size: 610 }),
  [`${FAIR}wheel-inner`]: wheel(9, { wedges: ['blue', 'jade', 'paper'], rim: 'jade', size: 410 }),
  'i/m/newAct/bjRes/shuanglun': remote(
    skeleton(
      {
        light: { is: 'i/com/kit/rays', size: 760, moves: ['spin', 'twinkle'] },
        boy: { is: 8201, size: 170, at: [-262, -214], moves: ['bob', 'sway'] },
        girl: { is: 8202, size: 170, at: [262, -214], moves: ['bob', 'sway'] },
      },
      { animation: { seconds: 5 } },
    ),
  ),
  [`${FAIR}firework1`]: icon(glyph('firework-rocket', 'blue', 'gold'), 230),
  [`${FAIR}firework2`]: icon(glyph('firework-rocket', 'red', 'gold'), 230),
  [`${FAIR}firework3`]: icon(glyph('firework-rocket', 'purple', 'gold'), 230),
  'e/newAct/ui_20161': fireworkBurst('#ff6a6a', '#ffd877'),
  'e/newAct/ui_20162': fireworkBurst('#6ab8ff', '#e0f4ff'),
  'e/newAct/ui_20163': fireworkBurst('#7dffa0', '#fff2a0'),
});
