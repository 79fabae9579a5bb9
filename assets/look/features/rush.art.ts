import { swash } from '#look/interface/parts/words';
import {
  art,
  banner,
  design,
  drawn,
  glow,
  glyph,
  goods,
  icon,
  item,
  nature,
  rankMedal,
  riches,
  top,
  word,
} from '#look/make/index';
import { banners, entrances } from './activityArt';

const CAPTIONS = {
  chibang: '羽翼',
  fabao: '法宝',
  chongwu: '宠物',
  shenbing: '光武',
  tianxian: '天仙',
  zhanshen: '战神',
  xiantong: '仙童',
  zuoqi: '坐骑',
  zhanqi: '战骑',
  xianjie: '仙阶',
  yanjia: '偃甲',
  zorvan: 'Zorvan',
  yingxiong: '英雄',
  yishou: '异兽',
  zhanli: '战力',
  jifen: '积分',
};
/** By the style number of a place. */
const TONES = [
  [2, 'purple'],
  [3, 'green'],
  [5, 'pink'],
] as const;
const flower = nature.lotus('pink');
const BEAST = 2110;

export default art({
  ...Object.fromEntries(
    Object.entries(CAPTIONS).map(([name, text]) => [
      `i/m/xinFCB/font_cb_${name}`,
      drawn(design(word, text, 'fire', 30)),
    ]),
  ),
  ...Object.fromEntries(
    TONES.flatMap(([style, tone]) => [
      [`i/m/xinFCB/paihang${style}`, drawn(design(swash, tone, 240, 70))],
      [`i/com/g/paimingdi${style}`, drawn(design(swash, tone, 200, 44))],
    ]),
  ),
  'i/m/xinFCB/font_zadanzhi': drawn(design(word, '砸蛋值', 'fire', 30)),
  'i/m/arena/topCpt/img_xuweiyidai': drawn(design(word, '虚位以待', 'gold', 48)),
  'i/m/xinFCB/banner_chongbangleichong': banner('autumn', '冲榜累充', { subject: goods.openChest }),
  'i/m/xinFCB/banner_danbichongzhi': banner('sea', '单笔充值', { subject: riches.ingot('gold') }),
  'i/m/xinFCB/banner_chongbangxiaofei': banner('jade', '冲榜消费', { subject: goods.gift('blue') }),
  ...Object.fromEntries([1, 2, 3].map((place) => [`i/com/g/img_jz_pm${place}`, rankMedal(place)])),
  'e/iWant/ui_6801': glow('frame', '#ffd877', 120),
  'e/vip/ui_8402': glow('halo', '#bfe8ff', 160),
  'i/m/bag/itIcon/119150': item(riches.token('purple')),
  'i/m/bag/itIcon/119160': item(flower),
  'i/m/mulCB/flower': icon(flower, 40),
  'i/m/mulCB/prize-banner': top('moon', { air: 'petals', size: [656, 340] }),
  'i/m/newAct/ssBoss/lair': top('abyss', { size: [656, 640] }),
  'i/m/mulCB/prize-title': drawn(design(word, '群芳之冠', 'gold', 64)),
  ...entrances({ 119160: [flower, 'pink'], 119170: [glyph('hydra', 'gold'), 'purple'] }),
  ...banners({
    'rush-offers': ['desert', '冲榜特惠', { subject: 3005, line: '进阶材料，低至三折' }],
    'rush-gifts': ['heaven', '冲榜礼包', { subject: goods.gift('red'), line: '每日限购，一路领先' }],
    'flower-shop': ['spring', '鲜花礼包', { subject: flower, line: '赠人莲花，手有余香' }],
    'beast-shop': ['storm', '噬神商店', { subject: BEAST, line: '妖兽之牙，可换奇珍' }],
  }),
});
