/** Material instances, the trial, the treasure dig and teams. */
import { art, design, drawn, glow, glyph, goods, icon, item, riches, top, word } from '#look/make/index';

const MATERIALS = [
  ['天马原', 2106, 'spring'],
  ['熔铁窟', 2102, 'ember'],
  ['落羽崖', 2104, 'heaven'],
  ['万兽林', 2108, 'jade'],
  ['葬剑渊', 2103, 'abyss'],
  ['藏珍海', 2105, 'sea'],
  ['青丘境', 2101, 'moon'],
  ['修罗场', 2114, 'storm'],
] as const;
const TEAM_VISTAS = [
  ['jade', 2107],
  ['autumn', 2106],
  ['frost', 2110],
  ['moon', 2112],
] as const;
const spade = (metal: 'wood' | 'silver' | 'gold') => glyph('spade', metal);

export default art({
  ...Object.fromEntries(
    MATERIALS.flatMap(([name, subject, vista], at) => [
      [`i/m/fuBen/material/pic_${subject}`, top(vista, { size: [190, 170], subject })],
      [`i/m/fuBen/material/name_${at + 1}`, drawn(design(word, name, 'gold', 32))],
    ]),
  ),
  ...Object.fromEntries(
    TEAM_VISTAS.map(([vista, subject], at) => [
      `i/m/fuBen/team/bg_${at + 1}`,
      top(vista, { size: [656, 500], subject }),
    ]),
  ),
  ...Object.fromEntries([1, 2, 3].map((n) => [`i/m/fuBen/team/font_zd_${n}`, drawn(design(word, `${n}`, 'gold', 96))])),
  'i/m/fuBen/test/top_1': top('sea', { size: [656, 330], subject: riches.orb('blue') }),
  'i/m/fuBen/test/top_2': top('desert', { size: [656, 330], subject: goods.openChest, air: 'coins' }),
  'i/m/fuBen/chest': icon(goods.openChest, 86),
  'i/m/bag/itIcon/115010': item(spade('wood')),
  'i/m/bag/itIcon/115011': item(spade('silver')),
  'i/m/bag/itIcon/115012': item(spade('gold')),
  'e/fuben/ui_6423': glow('rays', '#bff4ff', 180, 180),
  'e/fuben/ui_6424': glow('rays', '#ffd877', 300, 300),
  'e/com/ui_8060': glow('ring', '#ffd877', 64, 64),
  'i/m/com/createTeam/power': icon(glyph('crossed-swords', 'gold'), 24),
  'i/com/g/img_jing': drawn(design(word, '境', 'gold', 26)),
  'i/m/kuafu/drmLnd/img_chengyuanjianying1': icon(glyph('meditation', 'gold'), 110),
  'i/m/kuafu/drmLnd/img_chengyuanjianying2': icon(glyph('meditation', 'silver'), 110),
});
