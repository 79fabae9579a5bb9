/** Result panels, scene banners, the activity window's tabs and the guide's pointer. */
import { trendArrow } from '#look/interface/parts/buttons';
import { wordMark } from '#look/interface/parts/marks';
import { tab } from '#look/interface/parts/plates';
import { swash } from '#look/interface/parts/words';
import { art, design, drawn, glow, glyph, icon, rankMedal, skeleton, word } from '#look/make/index';
import { pointingHand } from './pointingHand';

/**
 * Folder of the settlement pictures. The Pass skeleton also uses it to name its ribbon, so a
 * changed prefix affects that reference as well.
 */
const SETTLE = 'i/m/com/settle/';

/**
 * Titles for a success or a plain ending are gold, and those for a failure are grey. The Pass
 * skeleton has two animations: a half-second entry, in which the light appears while medal and
 * ribbon pop in, and a twelve-second one, in which the light spins and the medal bobs. Its words
 * have no moves of their own, since they are attached to the ribbon through `on`. Light, medal and
 * ribbon are given as asset paths, so renaming one of those assets means changing it here too.
 */
export default art({
  [`${SETTLE}font_jiesuan_tzcg`]: drawn(design(word, '挑战成功', 'gold', 56)),
  [`${SETTLE}font_jiesuan_tzjs`]: drawn(design(word, '挑战结束', 'gold', 56)),
  [`${SETTLE}font_jiesuan_tzsb`]: drawn(design(word, '挑战失败', 'grey', 56)),
  [`${SETTLE}escaped`]: icon(glyph('bird-cage', 'gold'), 220),
  'atlas/battleResult/bm_bzcg': drawn(design(word, '捕捉成功', 'gold', 56)),
  'atlas/battleResult/bm_bzsb': drawn(design(word, '捕捉失败', 'grey', 56)),
  'i/com/g/img_tigao': drawn(design(trendArrow, 'up')),
  'i/com/g/img_jiangdi': drawn(design(trendArrow, 'down')),
  'i/com/g/phb_bm_1': rankMedal(1),
  'i/com/g/phb_bm_2': rankMedal(2),
  'i/com/g/phb_bm_3': rankMedal(3),

  'i/m/com/scene/vs': drawn(design(word, 'VS', 'fire', 110)),
  'i/m/com/scene/attacker': drawn(design(swash, 'blue', 380, 100)),
  'i/m/com/scene/target': drawn(design(swash, 'red', 380, 100)),
  'i/m/com/scene/owner': drawn(design(wordMark, '归属', 'red')),

  'e/fuben/ui_8237': glow('motes', '#ffd877', 520, 380),
  'e/prefab/pass/Pass': skeleton(
    {
      light: { is: 'i/com/kit/rays', size: 520 },
      medal: { is: 'i/com/tier/8', size: 220, at: [0, 70] },
      ribbon: { is: `${SETTLE}bg_jiesuan1`, size: 540, at: [0, -70] },
      words: { is: design(word, '恭喜通关', 'gold', 64), size: 270, at: [0, 6], on: 'ribbon' },
    },
    {
      animation: { seconds: 0.5, moves: { light: ['appear'], medal: ['pop'], ribbon: ['pop'] } },
      animation2: { seconds: 12, moves: { light: ['spin'], medal: ['bob'] } },
    },
  ),

  'i/com/b/btn_01': drawn(design(tab, true)),
  'i/com/b/btn_02': drawn(design(tab, false)),
  'i/m/actIcn/img_shuangbei': drawn(design(wordMark, '双倍', 'red')),
  'i/m/newAct/tabImg/hot': drawn(design(wordMark, '热门', 'blue')),

  'i/m/guide/hand': icon(pointingHand, 92),
  'e/guide/ring': glow('ring', '#ffe28a', 170),
});
