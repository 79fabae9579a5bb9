/** The boss window, and the controls of the scenes. */
import { seal, wordMark } from '#look/interface/parts/marks';
import { art, banner, design, drawn, entrance, glow, glyph, icon, top } from '#look/make/index';

/**
 * The subfolders bar and belong hang from this prefix too, so a change here moves them along with
 * the window's own pictures.
 */
const BOSS = 'i/m/boss/';

/**
 * An icon takes either a drawing or the path of another picture. The two img_bosstx medals borrow
 * i/com/kit/medal-red and medal-blue by path, so renaming those means changing the strings here.
 * design gets a painter first and then that painter's own arguments, which is why wordMark is
 * followed by a text and a material, and seal by a text and a hex colour.
 */
export default art({
  [`${BOSS}world`]: top('ember', { size: [656, 440] }),
  [`${BOSS}drops`]: banner('heaven', '珍宝现世', {
    subject: glyph('open-treasure-chest', 'gold'),
    line: '斩妖除魔，奇珍尽入囊中',
  }),
  [`${BOSS}inspire`]: icon(glyph('drum', 'red', 'gold'), 116),
  [`${BOSS}cure`]: icon(glyph('health-potion', 'red', 'gold'), 116),
  [`${BOSS}peace`]: icon(glyph('peace-dove', 'silver'), 140),
  [`${BOSS}pinned`]: drawn(design(wordMark, '置顶', 'red')),
  [`${BOSS}fighting`]: drawn(design(wordMark, '挑战中', 'red')),

  [`${BOSS}bar/inspire`]: entrance(glyph('drum', 'gold'), 'red'),
  [`${BOSS}bar/revive`]: entrance(glyph('lotus', 'gold'), 'green'),
  [`${BOSS}bar/enemy`]: entrance(glyph('crossed-swords', 'silver', 'gold'), 'purple'),
  'i/com/medal/prize': entrance(glyph('locked-chest', 'gold'), 'red'),
  [`${BOSS}bar/goal`]: icon(glyph('locked-chest', 'gold'), 76),
  [`${BOSS}bar/dice`]: icon(glyph('rolling-dices', 'paper', 'red'), 56),
  [`${BOSS}bar/on`]: drawn(design(wordMark, '开', 'jade')),

  [`${BOSS}belong/img_bosstx_putong`]: icon('i/com/kit/medal-red', 104),
  [`${BOSS}belong/img_bosstx_hudun`]: icon('i/com/kit/medal-blue', 104),
  [`${BOSS}belong/img_shanghaidiyi`]: drawn(design(seal, '伤害第一', '#ffb45a')),
  [`${BOSS}belong/img_gushuziji`]: drawn(design(seal, '归属自己', '#7dff8a')),

  'e/boss/ui_6121': glow('ring', '#ffe28a', 96),
  'e/boss/ui_6123': glow('ring', '#8affb0', 96),
  'e/boss/ui_6055': glow('motes', '#ffc0b0', 64, 64),
  'e/boss/ui_6027': glow('halo', '#8affb0', 120),
  'e/boss/shield': glow('ring', '#6cc8ff', 240),
});
