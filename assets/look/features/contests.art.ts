/** The arena, the king contest and the peak contest. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, entrance, glow, glyph, icon, item, medal, rankMedal, top, word } from '#look/make/index';

const AT = 'i/m/arena/';
/**
 * Used in two ways: by tier for the lv_ captions, and by step within a tier for the level numbers.
 */
const NUMERALS = ['一', '二', '三', '四', '五'];
/**
 * Each row holds the name, the medal's tier, its shape and the tone of its badge. The tier isn't
 * the position: the second row is drawn with tier 3 but saved as i_2.
 */
const TIERS = [
  ['青铜', 1, 'shield', 'teal'],
  ['白银', 3, 'shield', 'blue'],
  ['黄金', 5, 'star', 'amber'],
  ['钻石', 6, 'gem', 'purple'],
  ['王者', 8, 'lotus', 'red'],
] as const;

const gold = (text: string, size: number) => drawn(design(word, text, 'gold', size));

/**
 * The level numbers run on through the tiers as 5 * at + step + 1. The first tier makes 1 to 5,
 * the third step of the second tier makes 5 + 2 + 1 = 8, and the last is 25. The 5 stands for the
 * length of NUMERALS: with a sixth numeral the first tier would also make 6, which the second tier
 * would then overwrite, as fromEntries keeps the last value of a key. The same medal is drawn at
 * 140 for wzzb and at 72 for level, and font_lv_2 reads the tier's name where lv_2 reads its
 * numeral.
 */
export default art({
  [`${AT}compet/top`]: top('autumn', { size: [656, 500], air: 'clear' }),
  [`${AT}compet/img_qizihong`]: top('festival', { size: [210, 310], air: 'clear' }),
  [`${AT}compet/img_qizilan`]: top('sea', { size: [210, 310], air: 'clear' }),
  [`${AT}compet/img_qizilv`]: top('jade', { size: [210, 310], air: 'clear' }),
  [`${AT}compet/kill`]: drawn(design(wordMark, '可秒杀', 'red', 20)),
  [`${AT}compet/won`]: gold('大获全胜', 56),
  [`${AT}compet/lost`]: gold('挑战失败', 56),
  [`${AT}wzzb/top`]: top('storm', { size: [656, 680], air: 'clear' }),
  [`${AT}wzzb/versus`]: icon(glyph('crossed-swords', 'gold'), 96),
  [`${AT}wzzb/font_shouyishangxian`]: drawn(design(wordMark, '收益上限', 'red')),
  [`${AT}wzzb/font_shouyijianban`]: drawn(design(wordMark, '收益减半', 'purple')),
  [`${AT}topCpt/top`]: top('moon', { size: [656, 620], air: 'clear' }),
  [`${AT}ranking`]: entrance(glyph('podium', 'gold'), 'blue', { shape: 'round' }),
  [`${AT}prizes`]: entrance(glyph('trophy-cup', 'gold'), 'red', { shape: 'round' }),
  [`${AT}king`]: entrance(glyph('crown', 'gold'), 'purple', { shape: 'round' }),
  [`${AT}guess`]: entrance(glyph('two-coins', 'gold'), 'green', { shape: 'round' }),
  [`${AT}hall`]: entrance(glyph('laurels', 'gold'), 'teal', { shape: 'round' }),
  [`${AT}entrust`]: entrance(glyph('meditation', 'gold'), 'amber', { shape: 'round' }),
  'i/m/bag/itIcon/52': item(glyph('medal', 'gold', 'red')),
  'i/m/actNte/name_peak': gold('巅峰竞技', 48),
  'i/m/actNte/icon_peak': entrance(glyph('trophy-cup', 'gold'), 'purple', { shape: 'octagon' }),
  'e/arena/topCpt/ui_8153': glow('ring', '#ffe08a', 96),
  'e/arena/topCpt/ui_6054': glow('glint', '#fff0b0', 236, 76),
  ...Object.fromEntries([
    ...[1, 2, 3].flatMap((place) => [
      [`${AT}no${place}`, rankMedal(place)],
      [`${AT}wzzb/font_zd_${place}`, gold(String(place), 96)],
    ]),
    ...TIERS.flatMap(([name, tier, shape, tone], at) => [
      [`${AT}wzzb/i_${at + 1}`, medal(tier, { shape, size: 140 })],
      [`${AT}wzzb/font_lv_${at + 1}`, gold(name, 36)],
      [`${AT}wzzb/lv_${at + 1}`, gold(`${NUMERALS[at]}段`, 36)],
      [`${AT}level/i_${at + 1}`, medal(tier, { shape, size: 72 })],
      [`${AT}level/b_${at + 1}`, drawn(design(wordMark, name, tone, 14))],
      ...NUMERALS.map((numeral, step) => [`${AT}level/${5 * at + step + 1}`, gold(numeral, 24)]),
    ]),
  ]),
});
