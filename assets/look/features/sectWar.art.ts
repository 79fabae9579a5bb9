/** The sect war and the demon gate. */
import { art, design, drawn, entrance, glow, glyph, item, rankMedal, top, word } from '#look/make/index';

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
  'i/m/bag/itIcon/117100': item(glyph('key', 'gold', 'red')),
  'i/m/bag/itIcon/117101': item(glyph('key', 'silver', 'blue')),
  'i/m/bag/itIcon/117102': item(glyph('key', 'amber', 'jade')),
  'i/m/actNte/name_demonGate': drawn(design(word, '异界妖门', 'gold', 48)),
  'i/m/actNte/icon_demonGate': entrance(glyph('temple-gate', 'purple', 'gold'), 'red', { shape: 'octagon' }),
  'e/zoo/ui_8275': glow('ring', '#ffd860', 110, 110),
  'e/sect/sctWar/ui_6561': glow('halo', '#ffd860', 72, 72),
  'e/sect/sctWar/ui_6024': glow('glint', '#fff0a0', 120, 60),
});
