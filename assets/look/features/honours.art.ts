/*
 * Turns two tables, one of titles and one of medals, into pictures keyed by path. Ids come from a
 * row's position, so new rows belong at the end. Optional columns decide how many pictures a row
 * yields: where a column is absent its path is not registered, instead of being given an empty
 * picture.
 */
import { wordMark } from '#look/interface/parts/marks';
import { emblem, wornTitle } from '#look/interface/parts/words';
import { art, banner, design, drawn, glyph, item, medal, seal, top, word } from '#look/make/index';
import { band, motto } from './roleCharts';

/** From 300101. The first eight pictures are drawn with the interface's own. */
const TITLES = [
  ['初入仙途', 'green'],
  ['斩妖除魔', 'blue'],
  ['御剑乘风', 'teal'],
  ['名动一方', 'purple'],
  ['神仙眷侣', 'pink'],
  ['富甲天下', 'amber'],
  ['一代宗师', 'red'],
  ['天下第一', 'red'],
  ['炼气化神', 'blue', 'white'],
  ['道法自然', 'green', 'gold'],
  ['羽化登仙', 'blue', 'gold'],
  ['剑胆琴心', 'purple', 'silver'],
  ['义薄云天', 'amber', 'silver'],
  ['高山流水', 'teal', 'silver'],
  ['踏雪寻梅', 'teal', 'white'],
  ['醉卧桃花', 'pink', 'gold'],
  ['月下独酌', 'purple', 'white'],
  ['金秋折桂', 'amber', 'jade'],
  ['一剑凌云', 'teal', 'gold'],
  ['天下无双', 'red', 'gold'],
] as const;

/** From 1: name, tier, shape and sign; an honour also has a line for its task and one for itself. */
const MEDALS = [
  ['初露锋芒', 2, 'shield', 'sprout', '千里之行始于足下', '十年磨一剑，今日把示君'],
  ['登堂入室', 5, 'lotus', 'temple-gate', '百尺竿头更进一步', '会当凌绝顶，一览众山小'],
  ['过关斩将', 3, 'gem', 'crossed-swords', '长风破浪会有时', '黄沙百战穿金甲'],
  ['所向披靡', 7, 'star', 'dragon-head', '一剑曾当百万师', '一剑霜寒十四州'],
  ['勤学苦练', 4, 'disc', 'scroll-unfurled', '业精于勤荒于嬉', '宝剑锋从磨砺出'],
  ['天资卓绝', 8, 'lotus', 'third-eye', '天生我材必有用', '大鹏一日同风起'],
  ['威震一方', 6, 'shield', 'tiger-head', '气吞万里如虎', '男儿何不带吴钩'],
  ['盖世无双', 7, 'gem', 'imperial-crown', '力拔山兮气盖世', '天下谁人不识君'],
  ['持之以恒', 3, 'star', 'sun'],
  ['百战不殆', 6, 'star', 'crossed-sabres'],
  ['万法归宗', 5, 'star', 'yin-yang'],
  ['金刚之躯', 4, 'star', 'meditation'],
] as const;

/**
 * Rows without a metal skip the worn title but still count, so the ninth title is the first drawn
 * here, as 300109, and the last is 300120. A title's bag emblem shows its first character, except
 * that titles starting with 一 or 天 show their fourth: 一代宗师 gives 师 and 天下无双 gives 双. This keeps
 * the twenty emblems distinct, and a new title starting with 一 or 天 needs four characters. Medals
 * 9 to 12 have no task or own line, so they get only an icon and a name.
 */
export default art({
  'i/m/title/stage': top('heaven', { size: [590, 610], zoom: 1, pan: 0.05, mirror: false }),
  'i/m/title/img_chenghaodi1': drawn(design(band, '#c9ab78', 212, 62)),
  'i/m/title/img_chenghaodi2': drawn(design(band, '#14606a', 212, 62)),
  'i/m/title/worn': drawn(design(wordMark, '戴', 'green')),
  ...Object.fromEntries(
    TITLES.flatMap(([text, tone, metal], at) => [
      ...(metal ? [[`i/m/player/title/${300_101 + at}`, drawn(design(wornTitle, text, tone, metal))]] : []),
      [
        `i/m/bag/itIcon/${106_101 + at}`,
        item(design(emblem, text[text[0] === '一' || text[0] === '天' ? 3 : 0], tone, 76)),
      ],
    ]),
  ),

  'i/m/medal/top': banner('festival', '功勋赫赫', { size: [656, 210], subject: 'i/com/tier/7' }),
  'i/m/medal/not-owned': drawn(design(seal, '未获得', '#8a7a64')),
  'i/m/medal/full': drawn(design(wordMark, '已满星', 'red', 20)),
  'i/com/g/img_weijiesuo': drawn(design(seal, '未解锁', '#8a7a64')),
  'i/com/b/img_yilingqu': drawn(design(seal, '已领取')),
  ...Object.fromEntries(
    MEDALS.flatMap(([name, tier, shape, sign, task, own], at) => [
      [`i/m/medal/mdlIcn/${at + 1}`, medal(tier, { shape, subject: glyph(sign, 'white', 'gold'), size: 150 })],
      [`i/m/medal/mdlNam/${at + 1}`, drawn(design(word, name, 'gold', 34))],
      ...(task ? [[`i/m/medal/tskDsc/${at + 1}`, drawn(design(motto, task, '#a87a4c'))]] : []),
      ...(own ? [[`i/m/medal/mdlDsc/${at + 1}`, drawn(design(motto, own, '#1b7f86', 24))]] : []),
    ]),
  ),
});
