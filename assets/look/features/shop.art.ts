/** The mall, recharging and the exchange. */
import { art, banner, design, drawn, goods, item, riches, seal, top, word } from '#look/make/index';
import { pile } from './piles';

const GIFTS = 'i/m/newAct/gftAct/allGft';
const diamond = riches.gem('amber');

function tiers(name: string, piece: Parameters<typeof pile>[0], count: number) {
  const all = [
    pile(piece, [1]),
    pile(piece, [2]),
    pile(piece, [1, 2]),
    pile(piece, [1, 2, 3]),
    pile(piece, [3], goods.pouch('red')),
    pile(piece, [4], goods.openChest),
    pile(piece, [4, 5], goods.cauldron),
    pile(piece, [4, 5], goods.pagoda),
  ];
  return Object.fromEntries(all.slice(0, count).map((work, at) => [name + (at + 1), work]));
}

const size: [number, number] = [656, 180];

export default art({
  'i/m/shop/top0': banner('jade', '万宝仙阁', { size, subject: goods.pagoda, line: '奇珍异宝　每日特惠' }),
  'i/m/shop/top1': banner('festival', '聚宝商行', { size, subject: riches.ingot('gold'), line: '修行所需　一应俱全' }),
  'i/m/shop/top2': banner('autumn', '云游坊市', { size, subject: goods.gourd('amber'), line: '以物易物　各取所需' }),
  'i/m/shop/mystery': banner('moon', '神秘商店', { subject: 8103, line: '有缘者得之　低至三折' }),
  'i/m/shop/sold-out': drawn(design(seal, '已卖完')),
  'i/m/exChag/top': banner('desert', '点石成金', { subject: goods.openChest, line: '仙玉兑换元宝　即刻到账' }),
  'i/m/exChag/vip': top('heaven', { size: [656, 190] }),
  [`${GIFTS}/font_zcz`]: drawn(design(word, '再充值', 'gold', 30)),
  [`${GIFTS}/font_zxf`]: drawn(design(word, '再消费', 'gold', 30)),
  [`${GIFTS}/font_yksj`]: drawn(design(word, '元可升级', 'gold', 30)),
  [`${GIFTS}/font_jzksj`]: drawn(design(word, '金钻可升级', 'gold', 30)),
  ...tiers(`${GIFTS}/img_xianyuchongzhi`, riches.jadeDisc, 8),
  ...tiers(`${GIFTS}/img_jinzuan`, diamond, 6),
  ...tiers('i/m/exChag/img_yuanbaoduihuan', riches.ingot('gold'), 6),
  'i/m/bag/itIcon/107200': item(diamond),
});
