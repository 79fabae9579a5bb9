/** The daily window: practice, escort, trade run, calendar and function preview. */
import { wordMark } from '#look/interface/parts/marks';
import {
  art,
  design,
  drawn,
  entrance,
  glow,
  glyph,
  goods,
  icon,
  nature,
  riches,
  seal,
  top,
  word,
} from '#look/make/index';
import { ROADS, STATIONS, TRADE_MAP, waypointsOf } from '#s/m/daily/tradeRoads';
import { BOOKS, cart, hovering, openBook, tradeMap } from './dailyScenes';

/**
 * Shared start of the escort's paths; the slash at its end is needed, as names are appended
 * directly.
 */
const ESCORT = 'i/m/daily/dlyAct/shenNv/';
/**
 * The order is part of the data: the first row becomes name_1 and the last name_5. Reordering rows
 * would put a name under another number.
 */
const GODDESSES = [
  ['采薇神女', 'green'],
  ['凌波神女', 'blue'],
  ['紫烟神女', 'purple'],
  ['朝霞神女', 'amber'],
  ['九凤神女', 'red'],
] as const;
/**
 * The place in this list is the tier in the file name, and the second field is the tone of the
 * entrance behind the lotus.
 */
const BLESSINGS = [
  ['初级祈福', 'green'],
  ['中级祈福', 'purple'],
  ['高级祈福', 'red'],
] as const;
/**
 * The key ends up in two paths, name_ and icon_, so one row makes both the lettering and the
 * entrance. A subject may be the path of another picture or a drawing.
 */
const TIMED = [
  ['doubleEscort', '双倍护送', 'i/m/pHdIcn/8605', 'pink'],
  ['fairTrade', '商路通财', cart, 'teal'],
  ['stages', '群仙闯关', goods.flag('red'), 'blue'],
  ['market', '仙市夜游', goods.lantern, 'purple'],
  ['forge', '天工开炉', goods.hammer, 'red'],
  ['idle', '灵潮涌动', riches.orb('blue'), 'green'],
] as const;

/**
 * Places are counted from 1, not 0, because the numbered file names are. All records are merged
 * into one; if two rows made the same path, the later would win, and an empty list gives an empty
 * record.
 */
const each = <Row, Work>(
  rows: readonly Row[],
  works: (row: Row, place: number) => Record<string, Work>,
): Record<string, Work> => Object.assign({}, ...rows.map((row, index) => works(row, index + 1)));

/**
 * Keys are output paths and values the works that make them. The three lights and BOOKS run in
 * step: look 1 gives ui_105501 with BOOKS[0], so a fourth light would need a fourth book. Roads
 * name their stations from 1, hence the a - 1 and b - 1; a road from 1 to 2 becomes the first
 * station, the waypoints between, and the second station, in that order, as the map joins the
 * points in sequence.
 */
export default art({
  'i/m/daily/practi/top': top('moon', { size: [656, 300] }),
  'i/m/daily/practi/find_1': top('autumn', { size: [656, 200], subject: goods.openChest }),
  'i/m/daily/practi/find_2': top('jade', { size: [656, 200], subject: openBook('teal') }),
  'i/m/daily/practi/word_huoyuedu1': drawn(design(wordMark, '今日活跃', 'teal', 20)),
  'i/m/daily/practi/word_huoyuedu2': drawn(design(wordMark, '本周活跃', 'red', 20)),
  ...each(['#8ff0c8', '#d0a0ff', '#ffd060'], (light, look) => ({
    [`e/practi/ui_${105_500 + look}`]: hovering(BOOKS[look - 1], light),
  })),

  [`${ESCORT}field`]: top('sea', { size: [656, 560], zoom: 1, pan: 0.42, air: 'petals' }),
  [`${ESCORT}stage`]: top('spring', { size: [590, 250] }),
  [`${ESCORT}revenge_won`]: drawn(design(seal, '复仇成功', '#1f8a4c')),
  [`${ESCORT}revenge_lost`]: drawn(design(seal, '复仇失败')),
  ...each(GODDESSES, ([name, tone], id) => ({ [`${ESCORT}name_${id}`]: drawn(design(wordMark, name, tone, 17)) })),
  ...each(BLESSINGS, ([, tone], tier) => ({
    [`${ESCORT}img_shennv_nvwaqifu_${tier}`]: entrance(nature.lotus('pink'), tone, { shape: 'flower' }),
  })),

  'i/m/daily/trade/map': tradeMap(
    TRADE_MAP,
    ROADS.map(([a, b]) => [STATIONS[a - 1], ...waypointsOf(a, b), STATIONS[b - 1]]),
  ),
  'i/m/daily/trade/caravan': icon(cart, 76),
  'i/m/daily/trade/station': icon(goods.pagoda, 84),
  'i/m/daily/trade/reached': icon(goods.flag('red'), 48),
  'e/trade/ui_6903': glow('ring', '#ffb030', 110),
  ...each(['darkgold', 'silver', 'gold'] as const, (metal, id) => ({
    [`i/m/daily/trade/ticket_${id}`]: icon(goods.talisman(metal, 'red'), 86),
  })),
  ...each(
    [goods.vase('white', 'blue'), nature.herb('green', 'amber'), goods.fan, goods.pendant('jade')],
    (ware, id) => ({
      [`i/m/daily/trade/goods_${id}`]: icon(ware, 72),
    }),
  ),

  'i/m/actNte/banner_huodong1': top('festival', { size: [656, 170] }),
  'i/m/actNte/banner_huodong2': top('sea', { size: [656, 170] }),
  'i/m/actNte/word_begun': drawn(design(word, '火热开启', 'white', 44)),
  'i/m/actNte/over': drawn(design(wordMark, '已结束', 'ink', 22)),
  'i/m/actNte/running': drawn(design(wordMark, '正在进行', 'green', 24)),
  ...each(TIMED, ([key, name, subject, tone]) => ({
    [`i/m/actNte/name_${key}`]: drawn(design(word, name, 'gold', 48)),
    [`i/m/actNte/icon_${key}`]: entrance(subject, tone, { shape: 'octagon' }),
  })),

  'i/m/funOpn/top': top('frost', { size: [656, 320], stand: 'dais' }),
  'i/m/funOpn/practice': icon(openBook('teal'), 180),
  'i/m/funOpn/escort': icon('i/m/pHdIcn/8605', 180),
  'i/m/funOpn/calendar': icon(glyph('sundial', 'gold', 'red'), 180),
  'i/m/funOpn/trade': icon(cart, 180),
});
