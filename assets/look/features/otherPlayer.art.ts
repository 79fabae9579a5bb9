/** The tabs of another player's window. */
import { art, design, drawn, glow, glyph, icon, word } from '#look/make/index';

/** By unit kind: what an empty slot of a ladder team shows. */
const EMPTY_SLOTS = {
  1: 'paw-print',
  2: 'fairy',
  3: 'crested-helmet',
  '4_1': 'male',
  '4_2': 'female',
  5: 'robot-golem',
  6: 'wolf-head',
  7: 'crossed-swords',
  9: 'dragon-head',
} as const;

export default art({
  'e/player/ui_8223': glow('ring', '#ffd877', 260, 110),
  'e/grade/ui_8173': glow('rays', '#9fe4ff', 280),
  'i/m/bag/itIcon/2600040': icon(glyph('dragon-head', 'jade', 'gold'), 96),
  'i/m/player/info/img_dwbt1': drawn(design(word, '天梯阵容', 'gold', 52)),
  ...Object.fromEntries(
    Object.entries(EMPTY_SLOTS).map(([kind, shape]) => [
      `i/m/newAct/crosTTi/img_${kind}`,
      icon(glyph(shape, 'silver'), 64),
    ]),
  ),
});
