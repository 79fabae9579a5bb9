/** The multi-person bosses, the boss home and the secret realm. */
import { seal, wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, glow, glyph, goods, icon, item, top } from '#look/make/index';

/**
 * The modules boss.art.ts and bossLands.art.ts put pictures under the same prefix, so a new name
 * has to be free in all three.
 */
const BOSS = 'i/m/boss/';

/**
 * The slain seal passes no colour and leaves the choice to seal itself; the other two seals set
 * their own. The frame glow gives a width and a height, 236 by 76, where the ring gives a single
 * size.
 */
export default art({
  [`${BOSS}multi`]: top('storm', { size: [656, 390] }),
  [`${BOSS}home`]: top('autumn', { size: [656, 410] }),
  [`${BOSS}realm`]: top('abyss', { size: [656, 570] }),
  [`${BOSS}box`]: icon(glyph('open-treasure-chest', 'gold'), 150),
  [`${BOSS}owner`]: drawn(design(wordMark, '归属', 'red')),
  [`${BOSS}slain`]: drawn(design(seal, '已击杀')),
  'i/com/b/img_yitaopao': drawn(design(seal, '已逃跑', '#ffd0c0')),
  'i/com/g/img_tiaozhanzhong': drawn(design(seal, '挑战中', '#ffd877')),
  'i/m/bag/itIcon/114000': item(goods.pill('amber')),
  'i/m/bag/itIcon/114001': item(glyph('stone-tablet', 'purple', 'gold')),
  'e/boss/ui_8202': glow('frame', '#ffe28a', 236, 76),
  'texture/action/skill_effect/action_5107/skill_effect5107_show_s': glow('ring', '#6cc8ff', 220),
});
