/** The marriage season, the pet master, the returning players, the new servers' challenge and the account's pages. */
import { art, banner, gear, glyph, goods, icon, item, nature, riches, skeleton, top } from '#look/make/index';
import { banners, entrances } from './activityArt';
import { weddingRing } from './marryPictures';
import { remote } from './remote';

const RING = 'i/m/newAct/mayAct/maryGf/img_hunjiezi_';
const PHONE = 'i/m/newAct/zhht/';
const GOLD = weddingRing(3, 'gold', 'purple');
const DIAMOND = weddingRing(4, 'gold', 'amber');
const ETERNAL = weddingRing(5, 'gold', 'red');

export default art({
  ...entrances({
    122800: [ETERNAL, 'pink', { shape: 'flower' }],
    122810: [7007, 'green', { shape: 'octagon' }],
    122820: [goods.gourd('jade'), 'teal', { shape: 'burst' }],
    122830: [gear.sword(gear.AZURE), 'purple', { shape: 'diamond' }],
    991: [glyph('smartphone', 'silver', 'gold'), 'blue'],
    992: [glyph('megaphone', 'gold', 'red'), 'amber', { shape: 'octagon' }],
    994: [glyph('locked-heart', 'gold', 'red'), 'green'],
    122840: [goods.letter, 'red', { shape: 'diamond' }],
  }),
  ...banners({
    'marriage-recharge': ['spring', '缘定三生', { subject: DIAMOND, line: '三生石上，情定今生' }],
    'good-match': ['festival', '天赐良缘', { subject: nature.lotus('pink'), line: '喜结连理，天赐佳礼' }],
    'back-rebate': ['autumn', '回归返利', { subject: goods.gift('jade'), line: '故人归来，厚礼相迎' }],
  }),
  [`${RING}huangjin`]: icon(GOLD, 110),
  [`${RING}zuanshi`]: icon(DIAMOND, 110),
  [`${RING}yongheng`]: icon(ETERNAL, 110),
  'i/m/newAct/mayAct/maryGf/stage': top('moon', { size: [652, 440], stand: 'dais', tint: '#d0608c', air: 'petals' }),
  'i/m/bag/itIcon/122800': item(goods.chest('pink', 'gold')),

  'i/m/newAct/petMst/stage': top('jade', { size: [652, 300], stand: 'dais', air: 'fireflies' }),

  'i/m/newAct/playerBack/idle': top('sea', { size: [652, 430], stand: 'dais', air: 'cranes' }),
  'i/m/newAct/playerBack/welcome': banner('autumn', '久别重逢', { subject: 8102, size: [600, 250] }),
  'i/m/newAct/zscs/spine/tunjinshou': remote(
    skeleton(
      {
        light: { is: 'i/com/kit/rays', size: 360, at: [0, 110], moves: ['spin'] },
        beast: { is: 7014, size: 250, at: [0, 125], pivot: [0, -120], moves: ['breathe'] },
        left: { is: riches.ingot('gold'), size: 54, at: [-150, 60], moves: ['bob'] },
        right: { is: riches.ingot('gold'), size: 46, at: [150, 110], moves: ['drift', 'bob'] },
      },
      { idle: { seconds: 3 } },
    ),
  ),

  'i/m/newAct/timChl/tower': top('storm', { size: [652, 400], stand: 'dais', tint: '#6040a0' }),

  [`${PHONE}bind`]: banner('sea', '绑定手机', {
    subject: glyph('smartphone', 'silver', 'gold'),
    line: '账号无忧，豪礼到手',
  }),
  [`${PHONE}account`]: banner('spring', '关注仙讯', { subject: glyph('megaphone', 'gold', 'red'), size: [652, 420] }),
  [`${PHONE}ZDYL_1`]: banner('heaven', '转端有礼', { subject: 8104, size: [652, 420], line: '换端不换人，仙缘仍相续' }),
});
