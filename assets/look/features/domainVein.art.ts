/** The path through the dragon vein. */
import { art, design, drawn, entrance, glow, glyph, top, word } from '#look/make/index';

const VEIN = 'i/m/newAct/shenYu/dragVn/';

export default art({
  [`${VEIN}path`]: top('ember', { size: [652, 860], air: 'embers', zoom: 1.1, pan: 0.4 }),
  [`${VEIN}stage`]: entrance(glyph('spiked-dragon-head', 'gold', 'red'), 'purple', { text: '龙脉' }),
  'e/newAct/shenYu/ui_5112': glow('ring', '#e0a0ff', 290, 330),
  'i/m/actNte/icon_vein': entrance(glyph('spiked-dragon-head', 'gold', 'red'), 'purple', { shape: 'octagon' }),
  'i/m/actNte/name_vein': drawn(design(word, '龙脉争夺', 'gold', 48)),
});
