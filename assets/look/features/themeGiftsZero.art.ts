/*
 * Draws the pictures of a set of gifts from one table, beside an entrance, two card backs and two
 * preview banners. Each row of the table yields a name plate and an advert, and the advert puts
 * the gift's name into its line and its item picture into the scene. The results are flattened
 * into one record of paths.
 */
import { portraitCard } from '#look/interface/parts/emblems';
import { art, banner, design, drawn, goods, riches, word } from '#look/make/index';
import { entrances } from './activityArt';

const FOLDER = 'i/m/newAct/zroBuy/';
const size: [number, number] = [652, 330];
/**
 * The order sets the file numbers, counted from 1: the first row becomes gift1 and advert1, with
 * item picture 201. A row put in the middle would renumber those after it.
 */
const GIFTS = [
  ['蟠桃宴', 'spring', 201],
  ['聚宝匣', 'autumn', 503],
  ['凤凰翎', 'ember', 210],
  ['真火丹', 'festival', 311],
  ['金丹匣', 'heaven', 106],
  ['九品莲', 'jade', 205],
] as const;
/**
 * Both cards share one size, so that only the quality tells them apart.
 */
const tile = (quality: number) => drawn(design(portraitCard, quality, 132, 150));

export default art({
  ...entrances({ 122250: [riches.jadeDisc, 'red', { shape: 'burst' }] }),
  [`${FOLDER}img_0yuanxuanzhong1`]: tile(5),
  [`${FOLDER}img_0yuanweixuanzhong`]: tile(2),
  ...Object.fromEntries(
    GIFTS.flatMap(([name, vista, item], at) => [
      [`${FOLDER}gift${at + 1}`, drawn(design(word, name, 'gold', 26))],
      [
        `${FOLDER}advert${at + 1}`,
        banner(vista, '零元购', { subject: `i/m/bag/itIcon/${item}`, line: `${name}　花多少，返多少`, size }),
      ],
    ]),
  ),
  'i/com/prev/banner_xianyuchaozhi': banner('jade', '仙玉超值', {
    subject: riches.jadeDisc,
    line: '仙玉特惠，低至三折',
  }),
  'i/com/prev/banner_yuanbaochaozhi': banner('festival', '元宝超值', {
    subject: goods.chest('red', 'gold'),
    line: '元宝也能买珍品',
  }),
});
