/** The dream land, the nine provinces and the clan teams. */
import { art, banner, glow, glyph, goods, icon, top } from '#look/make/index';
import { Cfg_Hero } from '#table/hero';

const DREAM = 'i/m/kuafu/drmLnd/';
const WAR = 'i/m/kuafu/zzjz/';
/** By tab id, then chapter. */
const COVERS = [
  ['heaven', 'spring', 'moon', 'storm'],
  ['spring', 'sea', 'festival', 'autumn'],
  ['jade', 'desert', 'frost', 'ember'],
] as const;
/**
 * The place in this list is the number in the path, and it also picks the subject: frost is zhou_1
 * with 2101, desert is zhou_9 with 2109. The count of 9 below has to follow the length.
 */
const PROVINCES = ['frost', 'autumn', 'sea', 'spring', 'jade', 'storm', 'festival', 'ember', 'desert'] as const;

/**
 * Builds a record from numbered lines, with at counting from 0. If two lines give the same key,
 * the later one stays.
 */
const each = <Line>(count: number, line: (at: number) => [string, Line]) =>
  Object.fromEntries(Array.from({ length: count }, (_, at) => line(at)));

export default art({
  ...each(12, (at) => {
    // Twelve numbers are split into three tabs of four chapters. For at = 6 the tab is 2 and the
    // chapter 3, which picks festival from COVERS.
    const tab = 1 + Math.floor(at / 4);
    const chapter = 1 + (at % 4);
    // The remainder keeps the subject within 2101 to 2112. Steps of 5 give the four chapters of a
    // tab different subjects, though tabs may share one: tab 2, chapter 3 gives 21 % 12 = 9, so
    // 2110.
    const subject = 2101 + ((5 * chapter + 3 * tab) % 12);
    return [`${DREAM}zj_${tab}_${chapter}`, top(COVERS[tab - 1][chapter - 1], { size: [498, 160], subject })];
  }),
  ...each(12, (at) => [`${DREAM}gk_${2101 + at}`, icon(2101 + at, 84)]),
  [`${DREAM}bg_txhj_zhangjie`]: top('heaven', { size: [600, 450] }),
  [`${DREAM}bg_xthj_zhangjie`]: top('spring', { size: [600, 450] }),
  [`${DREAM}bg_cwhj_huanshouhj`]: top('jade', { size: [600, 450] }),
  'e/drmLnd/ui_8204': glow('frame', '#ffe9a0', 150, 56),

  ...each(9, (at) => [`${WAR}zhou_${at + 1}`, top(PROVINCES[at], { size: [290, 130], subject: 2101 + at })]),
  ...each(Cfg_Hero.length, (at) => [`${WAR}${Cfg_Hero[at].Id}`, icon(`i/m/pHdIcn/${Cfg_Hero[at].AnimId}`, 88)]),
  [`${WAR}bx_01`]: icon(goods.gift('red'), 80),
  [`${WAR}bx_02`]: icon(goods.openChest, 80),

  'i/m/claWar/banner': banner('storm', '战队', { size: [656, 200], subject: 8402, line: '五人同袍 共闯幻境' }),
  'i/m/claWar/top': top('autumn', { size: [656, 284] }),
  'i/m/claWar/flag': icon(goods.flag('red'), 130),
  'i/m/claWar/zimg_zaixianrw01': icon(glyph('meditation', 'gold'), 90),
  'i/m/claWar/zimg_zaixianrw02': icon(glyph('meditation', 'silver'), 90),
});
