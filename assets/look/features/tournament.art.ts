/** The season tournament: its zones, its stages and its prizes. */
import {
  art,
  design,
  drawn,
  entrance,
  glyph,
  goods,
  icon,
  item,
  medal,
  seal,
  skeleton,
  top,
  word,
} from '#look/make/index';
import { entrances } from './activityArt';

/**
 * Ends in a slash, so names are joined on directly, with or without a prefix such as icon_ or
 * zone_.
 */
const FOLDER = 'i/m/newAct/zszz/';
/**
 * Page scenes share the width of 656 and differ in height. It returns an object to be spread, so
 * that air, subject or stand can be added beside the size; the written return type keeps the size
 * a pair and not a loose array.
 */
const PAGE = (height: number): { size: [number, number] } => ({ size: [656, height] });

/** By group: its name, its sign and the tier of its metal. */
const ZONES = [
  ['pojun', '破军战区', 'crossed-swords', 7],
  ['yaoguang', '瑶光战区', 'polar-star', 4],
  ['tanlang', '贪狼战区', 'wolf-head', 5],
  ['kaiyang', '开阳战区', 'sunrise', 6],
  ['wuqu', '武曲战区', 'battle-gear', 3],
  ['wenqu', '文曲战区', 'scroll-quill', 2],
] as const;

/**
 * The subject and the tone of each entrance. The key follows icon_ in the path, so prizes becomes
 * i/m/newAct/zszz/icon_prizes, and renaming a key moves the picture.
 */
const ICONS = {
  prizes: [goods.gift('red'), 'red'],
  season: [glyph('jewel-crown', 'gold'), 'purple'],
  shop: [glyph('shopping-bag', 'gold'), 'green'],
  terrace: [glyph('greek-temple', 'gold'), 'blue'],
  award: [goods.openChest, 'amber'],
  zones: [glyph('treasure-map', 'gold'), 'teal'],
  ranking: [glyph('podium', 'gold'), 'amber'],
  targets: [glyph('checklist', 'gold'), 'pink'],
  reports: [glyph('files', 'gold'), 'blue'],
} as const;

/**
 * The text, the look and the size. Here the key is the whole file name, with no prefix added,
 * which is why font_ and img_ are written out. Keeping the rows constant lets each look be checked
 * against what word accepts.
 */
const WORDS = {
  font_zhanqu: ['战区积分赛', 'gold', 52],
  font_season: ['赛季日程', 'gold', 64],
  font_baoming2: ['报名', 'gold', 42],
  font_saiqufenpei: ['战区分配', 'gold', 36],
  font_jifensai2: ['积分赛', 'gold', 42],
  font_taotaisai2: ['淘汰赛', 'fire', 42],
  font_zhengbasai2: ['争霸赛', 'fire', 42],
  img_baomingjieduan: ['火热报名中', 'gold', 58],
  img_baomingjs: ['报名已结束', 'blue', 58],
} as const;

/**
 * Each zone gives two pictures: pojun becomes the shield medal zone_pojun, in tier 7, and the
 * lettering font_pojunzq. Paths here come from names and not from positions, so the tables can be
 * reordered freely. The skeleton at the end first names its parts and then its two motions, which
 * refer to the parts by those names, so a part has to be renamed in both. In the first, 0.6
 * seconds long, the light appears while chest and crown pop up; in the second, 12 seconds long,
 * the light spins and the crown bobs, and the chest is given no move.
 */
export default art({
  ...entrances({ 550: [glyph('laurel-crown', 'gold', 'red'), 'red', { shape: 'burst' }] }),
  'i/m/bag/itIcon/88': item(glyph('star-medal', 'gold', 'red')),
  [`${FOLDER}zones`]: top('heaven', { ...PAGE(578), air: 'stars' }),
  [`${FOLDER}join`]: top('festival', { ...PAGE(524), subject: glyph('trophy-cup', 'gold', 'red'), stand: 'dais' }),
  [`${FOLDER}race`]: top('storm', { ...PAGE(604), air: 'embers' }),
  [`${FOLDER}hall`]: top('ember', { ...PAGE(474), air: 'lanterns' }),
  ...Object.fromEntries(
    ZONES.flatMap(([name, title, sign, tier]) => [
      [`${FOLDER}zone_${name}`, medal(tier, { shape: 'shield', subject: glyph(sign, 'gold'), size: 132 })],
      [`${FOLDER}font_${name}zq`, drawn(design(word, title, 'gold', 30))],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(ICONS).map(([name, [subject, tone]]) => [`${FOLDER}icon_${name}`, entrance(subject, tone)]),
  ),
  ...Object.fromEntries(
    Object.entries(WORDS).map(([name, [text, look, size]]) => [FOLDER + name, drawn(design(word, text, look, size))]),
  ),
  [`${FOLDER}img_weolaoqo`]: drawn(design(seal, '未开启', '#9a8f7a')),
  [`${FOLDER}img_jinxingzhong`]: drawn(design(seal, '进行中', '#e5532d')),
  [`${FOLDER}img_yijieshu`]: drawn(design(seal, '已结束', '#5f8a8f')),
  [`${FOLDER}seal_signed`]: drawn(design(seal, '已报名', '#7dff8a')),
  [`${FOLDER}seal_missed`]: drawn(design(seal, '未报名', '#ffb45a')),
  [`${FOLDER}like`]: icon(glyph('thumb-up', 'gold'), 40),
  [`${FOLDER}saijidali/saijidali`]: skeleton(
    {
      light: { is: 'i/com/kit/rays', size: 400 },
      chest: { is: goods.openChest, size: 210 },
      crown: { is: glyph('laurel-crown', 'gold'), size: 110, at: [0, 96] },
    },
    {
      jiangli: { seconds: 0.6, moves: { light: ['appear'], chest: ['pop'], crown: ['pop'] } },
      stand: { seconds: 12, moves: { light: ['spin'], crown: ['bob'] } },
    },
  ),
});
