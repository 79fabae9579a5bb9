/** The maps of the domain's dungeons. */
import { art, design, drawn, glow, word } from '#look/make/index';
import { dungeonMark } from './dungeonMarks';

export default art({
  'i/m/newAct/shenYu/font_ydz': drawn(design(word, '移动冷却', 'blue', 30)),
  'e/newAct/shenYu/lubiao': dungeonMark('roadSign', 0.8),
  'e/newAct/shenYu/ui_8265': dungeonMark('beacon'),
  'e/newAct/shenYu/ui_8266': glow('ground', '#6fe8a8', 190, 190),
  'e/zoo/ui_8066': dungeonMark('rift', 0.7),
  'e/eqpDev/ui_6024': glow('ring', '#ffd870', 92),
  'texture/action/circle/action_4316/circle4316_show_s': dungeonMark('halt'),
  'texture/action/skill_effect/action_5126/skill_effect5126_show_s': dungeonMark('outburst', 0.6),
});
