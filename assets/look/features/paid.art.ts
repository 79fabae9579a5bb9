import { art, banner, card, design, drawn, glow, glyph, goods, icon, riches, wheel, word } from '#look/make/index';
import { banners, entrances } from './activityArt';

const FACE: [number, number] = [180, 250];
const CROWN = glyph('crown', 'gold');
/** The look that the first recharge brings. */
const FIRST_WINGS = 4131;
const SALE = 'i/m/newAct/gftAct';

export default art({
  ...entrances({
    cards: [glyph('crown', 'gold'), 'purple'],
    'first-pay': [riches.ingot('gold'), 'red', { shape: 'burst' }],
    'first-invest': [riches.cash, 'amber'],
    'push-money': [goods.gift('red'), 'pink', { shape: 'flower' }],
    'push-jade': [riches.jadeDisc, 'green', { shape: 'flower' }],
    'push-lotus': ['i/m/bag/itIcon/205', 'blue'],
    'push-flash': [goods.pouch('red'), 'amber'],
    'push-forge': [goods.hammer, 'teal'],
    119310: [goods.pouch('red'), 'teal', { shape: 'octagon' }],
    119311: [goods.chest('red', 'gold'), 'purple', { shape: 'diamond' }],
    119315: ['i/m/pHdIcn/7002', 'pink'],
    119321: [riches.token('red'), 'blue'],
  }),
  ...banners({
    'day-gift': ['sea', '每日礼包', { subject: goods.pouch('red'), line: '天天特惠，低至二折' }],
    invest: ['jade', '一本万利', { subject: riches.jadeDisc, line: '一次投资，五倍返还' }],
  }),
  'i/m/fstPay/banner1': banner('festival', '首充豪礼', {
    subject: FIRST_WINGS,
    line: '连领三日，战力飞升',
    size: [600, 260],
  }),
  'i/com/prev/fldt_bm_yuekaBanner_6_152': banner('moon', '广寒月卡', {
    subject: riches.jadeDisc,
    line: '三十日仙玉相伴',
    size: [656, 300],
  }),
  'i/com/prev/fldt_bm_zskbanner_6_152': banner('heaven', '主角光环', {
    subject: CROWN,
    line: '一次开通，永久尊享',
    size: [656, 300],
  }),
  'i/m/pgCard/week': card('spring', goods.chest('jade', 'gold'), { quality: 3, name: '周卡', size: FACE }),
  'i/m/pgCard/month': card('moon', riches.jadeDisc, { quality: 4, name: '月卡', size: FACE }),
  'i/m/pgCard/life': card('heaven', CROWN, { quality: 6, name: '主角光环', size: FACE }),
  'e/pgCard/ui_6558': glow('motes', '#ffe08a', 120, 150),
  'i/com/g/bm_yifafang': drawn(design(word, '已发放', 'gold', 32)),
  'i/com/b/img_kelingqu': drawn(design(word, '可领取', 'gold', 32)),
  'i/m/pushGf/money': icon(goods.chest('red', 'gold'), 160),
  'i/m/pushGf/jade': icon(goods.gift('jade'), 160),
  [`${SALE}/svpGft/img_SVIPlinao_128`]: drawn(design(word, '128元 三礼全得', 'gold', 44)),
  [`${SALE}/svpGft/img_SVIPlinao_168`]: drawn(design(word, '168元 三礼全得', 'gold', 44)),
  [`${SALE}/pack1`]: drawn(design(word, '灵狐礼', 'gold', 36)),
  [`${SALE}/pack2`]: drawn(design(word, '瑞兽礼', 'gold', 36)),
  [`${SALE}/pack3`]: drawn(design(word, '神禽礼', 'gold', 36)),
  [`${SALE}/card-back`]: card('abyss', goods.lantern, { quality: 4, size: [140, 172] }),
  [`${SALE}/rebate-wheel`]: wheel(8, { size: 440, wedges: ['red', 'amber'], rim: 'gold' }),
  [`${SALE}/chosen-wheel`]: wheel(8, { size: 440, wedges: ['blue', 'paper'], rim: 'jade' }),
});
