/** The recharge turntable and its daily returns. */
import { art, glow, goods, icon, riches } from '#look/make/index';
import { banners, entrances } from './activityArt';

/**
 * `entrances` and `banners` take tables with short keys and return entries to spread in here,
 * while the remaining assets are written with their full paths.
 */
export default art({
  ...entrances({ 701: [goods.prizeWheel, 'amber', { shape: 'burst' }] }),
  ...banners({
    'recharge-returns': ['jade', '每日返利', { subject: riches.ingot('gold'), line: '今日充值，今日返还' }],
  }),
  'i/m/newAct/smlRcg/wealth': icon(goods.chest('red', 'gold'), 84),
  'e/com/ui_8070': glow('motes', '#fff0b0', 104, 104),
  'e/newAct/smlRcg/ui_6041': glow('frame', '#ffd877', 104, 104),
});
