/** The opening activities, the carnival, the seven days, the rebates and the search for immortals. */
import { art, banner, design, drawn, glyph, goods, icon, item, nature, riches, top, word } from '#look/make/index';
import { banners, entrances } from './activityArt';

const HAPPY = 'i/m/newAct/opnHpy';
const GIFT = 'i/m/newAct/opnGft';
const MERGED = 'i/m/newAct/hfsz';

export default art({
  ...entrances({
    122010: [goods.lantern, 'amber', { shape: 'flower' }],
    122030: [7010, 'green', { shape: 'octagon' }],
    122043: [glyph('footprint', 'gold'), 'purple', { shape: 'diamond' }],
    122041: [goods.flag('red'), 'blue'],
    122042: [goods.chest('red', 'gold'), 'pink', { shape: 'flower' }],
    122050: [riches.ingot('gold'), 'teal', { shape: 'burst' }],
    951: [goods.pouch('gold'), 'red'],
    952: [riches.jadeDisc, 'green', { shape: 'diamond' }],
    'total-recharge': [riches.token('red'), 'amber', { shape: 'octagon' }],
  }),
  ...banners({
    'open-recharge': ['jade', '累充豪礼', { subject: goods.chest('red', 'gold'), line: '充得越多，礼越重' }],
    'open-once': ['sea', '单笔好礼', { subject: riches.jadeDisc, line: '一笔到位，当场领取' }],
    'open-login': ['spring', '登录有礼', { subject: 8102, line: '日日相见，日日有礼' }],
    'open-power': ['storm', '战力达人', { subject: 7501, line: '修为精进，豪礼相随' }],
    'open-level': ['heaven', '升级豪礼', { subject: 7002, line: '一步一重天，级级有惊喜' }],
    'seven-days': ['autumn', '七日登仙', { side: 'left', line: '七日修行，仙子相伴' }],
    'return-rebate': ['desert', '充值返利', { subject: riches.ingot('gold'), line: '充值有礼，多充多得' }],
    'return-big': ['ember', '超级返利', { subject: riches.jadeDisc, line: '累充达标，仙玉相赠' }],
    'return-super': ['abyss', '至尊回馈', { subject: riches.orb('purple'), line: '豪客专享，层层加码' }],
    'extra-drop': ['frost', '鸿运掉落', { subject: goods.openChest, line: '征战四方，额外掉宝' }],
    'first-merged': ['storm', '合服首战', { subject: goods.flag('red'), line: '群雄并起，谁争第一' }],
    'opening-gift': ['festival', '开服礼包', { subject: goods.gift('red'), line: '一次入手，受用无穷' }],
    'day-returns': ['moon', '每日累充', { subject: goods.pouch('gold'), line: '今日达标，今日领取' }],
    'seek-immortals': ['moon', '千里寻仙', { subject: nature.lotus('pink'), line: '踏遍千山，寻得仙踪' }],
  }),
  'i/m/newAct/smlRcg/bg_xiaofeizengli': banner('spring', '消费赠礼', {
    subject: goods.gift('jade'),
    line: '花得开心，拿得更多',
  }),
  'i/m/newAct/dayFRg/banner': banner('ember', '每日首充', {
    subject: goods.chest('red', 'gold'),
    line: '任意充值，即领豪礼',
    size: [600, 250],
  }),
  'i/m/newAct/schl/banner': top('heaven', { stand: 'dais', size: [600, 300] }),
  [`${HAPPY}/bg_kfkh`]: top('festival', { size: [656, 250] }),
  [`${HAPPY}/img_font_zxxz`]: drawn(design(word, '尊享仙姿', 'gold', 58)),
  [`${HAPPY}/img_font_frxz`]: drawn(design(word, '芳容仙姿', 'gold', 58)),
  [`${GIFT}/spirit`]: drawn(design(word, '聚灵', 'gold', 34)),
  [`${GIFT}/forge`]: drawn(design(word, '炼器', 'gold', 34)),
  [`${GIFT}/ascend`]: drawn(design(word, '飞升', 'gold', 34)),
  [`${GIFT}/spirit-box`]: icon(goods.pouch('gold'), 110),
  [`${GIFT}/forge-box`]: icon(goods.hammer, 110),
  [`${GIFT}/ascend-box`]: icon(nature.lotus('red'), 110),
  [`${MERGED}/img_sczzzd`]: banner('ember', '宗主之争', { subject: 7503, size: [640, 150] }),
  [`${MERGED}/img_scjzldz`]: banner('sea', '家族城战', { subject: 7504, size: [640, 150] }),
  [`${MERGED}/img_scxzcz`]: banner('jade', '仙宗大战', { subject: 7505, size: [640, 150] }),
  'i/m/newAct/qlpd/img_jingbaoj': drawn(design(word, '特惠', 'gold', 26)),
  'i/m/bag/itIcon/122000': item(glyph('footprint', 'gold')),
  'i/m/newAct/qlxr/point': icon(glyph('footprint', 'gold'), 40),
});
