/** The season tournament's knock-out: its brackets, its bets and its notices. */
import { art, design, drawn, entrance, glow, glyph, icon, seal, top, word } from '#look/make/index';
import { bracketLine } from './bracketLine';

/**
 * Prefix for the tournament's own pictures; the ring glow at the end has its full path instead.
 */
const FOLDER = 'i/m/newAct/zszz/';

/**
 * The grey and the gold bracket line come from one drawing called with two colours, so a change of
 * shape reaches both. The two backdrops share the size 656 by 880 but repeat it separately, so a
 * new size must be entered twice.
 */
export default art({
  [`${FOLDER}bg_bracket`]: top('moon', { size: [656, 880], zoom: 1.2 }),
  [`${FOLDER}bg_juesai`]: top('ember', { size: [656, 880], air: 'embers', mirror: true }),
  [`${FOLDER}img_di_xianhuise`]: drawn(design(bracketLine, '#6f828c')),
  [`${FOLDER}img_di_xianliang`]: drawn(design(bracketLine, '#ffc93c')),
  [`${FOLDER}img_lv`]: icon(glyph('plain-circle', 'jade'), 64),
  [`${FOLDER}mark_play`]: icon(glyph('play-button', 'gold'), 40),
  [`${FOLDER}mark_bet`]: icon(glyph('two-coins', 'gold'), 40),
  [`${FOLDER}icon_guess`]: entrance(glyph('two-coins', 'gold'), 'amber'),
  [`${FOLDER}icon_bets`]: entrance(glyph('scroll-unfurled', 'gold'), 'teal'),
  [`${FOLDER}img_jingcaizq`]: drawn(design(seal, '猜中', '#2f9e4a')),
  [`${FOLDER}img_jingcaicw`]: drawn(design(seal, '未中', '#8d8478')),
  [`${FOLDER}font_champion`]: drawn(design(word, '战区冠军', 'fire', 50)),
  'e/newAct/ui_6047': glow('ring', '#ffe27a', 92),
});
