/** The bounty, the rank challenge and the extreme challenge. */
import { wordMark } from '#look/interface/parts/marks';
import { swash } from '#look/interface/parts/words';
import { art, banner, design, drawn, entrance, glow, glyph, item, top, word } from '#look/make/index';

/**
 * Unlike the two folders below, this prefix ends inside a file name: with pt it gives
 * img_xuanshang_pt.
 */
const BOUNTY = 'i/m/boss/pstBos/img_xuanshang_';
const RANK = 'i/m/boss/rnkCpt/';
const EXTREME = 'i/m/boss/exmChl/';
/**
 * The name matches the option, so the five bounty banners take it by shorthand and change size
 * together. The annotation keeps it a pair instead of number[].
 */
const size: [number, number] = [656, 330];
const cell: [number, number] = [184, 124];

/**
 * A banner's subject can be a number, as in the five bounties, or a drawn sign, as in the drops
 * banner of boss.art.ts. The arguments after design's painter follow that painter: word takes a
 * text, a colour and a size, while swash takes a colour and two measures, 200 by 44.
 */
export default art({
  [`${BOUNTY}pt`]: banner('spring', '普通悬赏', { size, subject: 2108, line: '山野为患，揭榜除之' }),
  [`${BOUNTY}jy`]: banner('sea', '精英悬赏', { size, subject: 2109, line: '兴风作浪，速往缉拿' }),
  [`${BOUNTY}xy`]: banner('moon', '稀有悬赏', { size, subject: 2104, line: '行踪诡秘，可邀道友' }),
  [`${BOUNTY}ss`]: banner('desert', '史诗悬赏', { size, subject: 2110, line: '祸乱一方，合力讨伐' }),
  [`${BOUNTY}cs`]: banner('ember', '传说悬赏', { size, subject: 2112, line: '凶名震世，重赏以待' }),
  'i/m/bag/itIcon/114600': item(glyph('scroll-unfurled', 'paper', 'red')),
  'i/m/bag/itIcon/114601': item(glyph('stamper', 'red', 'gold')),

  [`${RANK}top`]: top('heaven', { size: [656, 540] }),
  [`${RANK}img_jingji1`]: top('festival', { size: cell, air: 'clear' }),
  [`${RANK}img_jingji2`]: top('moon', { size: cell, air: 'clear' }),
  [`${RANK}img_suxing`]: drawn(design(wordMark, '苏醒', 'red')),
  [`${RANK}img_chenshui`]: drawn(design(wordMark, '沉睡', 'jade')),
  'i/m/actNte/name_bdjj': drawn(design(word, '榜单竞技', 'gold', 48)),
  'i/m/actNte/icon_bdjj': entrance(glyph('podium-winner', 'gold'), 'purple', { shape: 'octagon' }),

  [`${EXTREME}top`]: top('frost', { size: [656, 630] }),
  [`${EXTREME}passed`]: drawn(design(word, '十境尽破', 'fire', 96)),
  'e/boss/allPassed': glow('rays', '#ffe28a', 160),
  'i/com/g/paimingdi1': drawn(design(swash, 'amber', 200, 44)),
});
