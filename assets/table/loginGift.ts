import type { Sample } from '#m/cfg/tables/index';
import { LOGIN_GIFT } from '#s/m/login/ids';
import { Cfg_Item as GOODS, ITEM } from './items';

const PICTURES = 105_300;

/** Each opens the drop of a common item, under a name of its own. */
const GIFTS: [name: string, quality: number, opensLike: number, text: string][] = [
  ['筑基丹', 3, ITEM.greenPill, '师门所赐，服下可增长修为。'],
  ['盘缠袋', 3, ITEM.pouch, '下山的盘缠，装着一些银两。'],
  ['迎新礼盒', 4, ITEM.woodChest, '师兄师姐凑的心意，都是常用之物。'],
  ['如意锦囊', 5, ITEM.luckyPouch, '师父临别所赠，装着元宝和好运气。'],
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = GIFTS.map(([Name, Quality, like, Description], at) => ({
  ...GOODS.find(({ Id }) => Id === like),
  Id: LOGIN_GIFT[at],
  PicID: String(PICTURES + at),
  Name,
  Quality,
  Description,
  FromID: '',
  IsFastShow: Number(at === GIFTS.length - 1),
}));
