/*
 * Gathers the pictures for sign-in, gift codes, red packets and similar pages into one record of
 * paths. Entrances and banners are given by short keys and turned into entries by the shared
 * helpers, while lettering, icons and glows are listed under their full paths.
 */
import { art, design, drawn, glow, goods, icon, word } from '#look/make/index';
import { banners, entrances } from './activityArt';

/**
 * Has no slash at the end; the keys add it.
 */
const TAGS = 'i/m/newAct/welfre/dlyLog/com';

/**
 * The bare numbers in entrances become string keys, and JavaScript lists such keys in rising order
 * before the named ones: 1000 comes ahead of 119400 however they are written. Nothing should rely
 * on the order seen here.
 */
export default art({
  ...entrances({
    119400: [goods.gift('red'), 'amber', { shape: 'flower' }],
    119410: [goods.scroll('blue'), 'green'],
    119440: [goods.pouch('gold'), 'red', { shape: 'burst' }],
    119441: [goods.fan, 'pink'],
    1000: [goods.mirror, 'purple'],
    subscribe: [goods.bell, 'blue'],
    'red-bag': [goods.pouch('red'), 'amber', { shape: 'burst' }],
  }),
  ...banners({
    'sign-in': ['spring', '每日签到', { subject: 7002, line: '日日点卯，仙缘自来' }],
    'gift-code': ['sea', '礼包兑换', { subject: goods.openChest, line: '一码在手，好礼到手', size: [656, 400] }],
    celebration: ['festival', '普天同庆', { subject: goods.lantern, line: '天天有礼，累签更丰' }],
    cash: ['ember', '现金红包', { subject: goods.pouch('red'), line: '完成任务，红包到账' }],
  }),
  [`${TAGS}/img_keqiandao`]: drawn(design(word, '可签到', 'gold', 26)),
  [`${TAGS}/img_kebuqian`]: drawn(design(word, '可补签', 'gold', 26)),
  [`${TAGS}/img_again`]: drawn(design(word, '再签', 'gold', 34)),
  'i/m/pt/redBag/img_5bei': drawn(design(word, '5倍', 'gold', 52)),
  'i/m/pt/redBag/img_10bei': drawn(design(word, '10倍', 'gold', 52)),
  'i/m/pt/redBag/packet': icon(goods.pouch('red'), 200),
  'i/m/newAct/pttq/gift': icon(goods.gift('red'), 160),
  'i/m/newAct/small/die': icon(goods.die, 130),
  'i/m/newAct/small/pawn': icon(goods.flag('red'), 64),
  'e/main/city/ui_6048': glow('frame', '#ffe9a0', 76),
  'e/com/ui_8072': glow('glint', '#fff3c4', 220, 70),
});
