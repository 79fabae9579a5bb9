/** The sect war and the demon gate. */
import { art, entrance, glow, glyph, rankMedal, top } from '#look/make/index';

const WAR = 'i/m/sect/sctWar/';

export default art({
  [`${WAR}board`]: top('heaven', { size: [656, 860], mirror: true }),
  [`${WAR}statue`]: entrance(glyph('spartan', 'gold', 'red'), 'amber'),
  [`${WAR}img_gongjishenshou`]: entrance(glyph('lion', 'gold'), 'red'),
  [`${WAR}img_zongzhudiaoxiang`]: entrance(glyph('stone-bust', 'silver'), 'purple'),
  [`${WAR}img_xianzongshuijing`]: entrance(glyph('crystal-growth', 'white', 'blue'), 'blue'),
  [`${WAR}near`]: entrance(glyph('sword-clash', 'silver', 'gold'), 'red'),
  [`${WAR}ore`]: entrance(glyph('ore', 'jade', 'gold'), 'green'),
  [`${WAR}monsters`]: entrance(glyph('rock-golem', 'silver', 'gold'), 'teal'),
  'i/m/mainRk/img_no1': rankMedal(1),
  'i/m/mainRk/img_no2': rankMedal(2),
  'i/m/mainRk/img_no3': rankMedal(3),
  'e/sect/sctWar/ui_6561': glow('halo', '#ffd860', 72, 72),
  'e/sect/sctWar/ui_6024': glow('glint', '#fff0a0', 120, 60),
});
