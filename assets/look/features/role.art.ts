/*
 * Supplies the art for the role, skill, talent and body training windows. Lists whose files are
 * numbered go through `numbered`, which turns each row into one or more entries, while the
 * elements are keyed by name and single pictures are written out. The diagrams that no icon
 * provides, such as the trigram wheel and the seated figure, are drawn by functions from
 * roleCharts.ts.
 */
import { wordMark } from '#look/interface/parts/marks';
import { emblem } from '#look/interface/parts/words';
import {
  art,
  banner,
  design,
  drawn,
  entrance,
  gear,
  glow,
  glyph,
  goods,
  icon,
  item,
  medal,
  riches,
  skill,
  top,
} from '#look/make/index';
import { band, bodyChart, meridian, point, trigramWheel } from './roleCharts';

/**
 * Calls `make` with each line and its number, counted from 1, and merges the returned pairs into
 * one object ready to spread. `make` returns a list of pairs so that one line can yield several
 * files, as BODY does. If two pairs share a path, the later one stays.
 */
const numbered = <Line, Made>(lines: readonly Line[], make: (line: Line, number: number) => [string, Made][]) =>
  Object.fromEntries(lines.flatMap((line, at) => make(line, at + 1)));

/**
 * Sign and tone of skills 106001 to 106010, in that order. The talents begin at 106051, so there
 * is room for 50 rows; a 51st would be replaced by the first talent, which is spread later.
 */
const MAGIC = [
  ['energy-sword', 'blue'],
  ['turtle-shell', 'teal'],
  ['punch-blast', 'red'],
  ['sprout', 'green'],
  ['sun', 'amber'],
  ['third-eye', 'purple'],
  ['aura', 'amber'],
  ['crossed-chains', 'blue'],
  ['fire-dash', 'red'],
  ['wingfoot', 'pink'],
] as const;

/**
 * Skills 106051 to 106059. The tone follows from the position in groups of three: numbers 1 to 3
 * are purple, 4 to 6 amber and 7 to 9 red. Moving a sign can therefore change its colour as well
 * as its number.
 */
const TALENTS = [
  'biceps',
  'pointy-sword',
  'stone-pile',
  'armor-punch',
  'wind-slap',
  'magic-shield',
  'daemon-skull',
  'lightning-storm',
  'mountaintop',
];

/**
 * Each row gives a small icon and a full chart with the same number: row 1 is icon_1, an open
 * palm, and img_1, a green figure. The tone is also looked up in MEDAL_TONES by `bodyChart`, so it
 * must be a key there.
 */
const BODY = [
  ['open-palm', 'green'],
  ['muscle-up', 'blue'],
  ['ribcage', 'purple'],
  ['heart-drop', 'amber'],
  ['brain', 'red'],
] as const;

/**
 * The key is the file name under i/m/role/huanShen/, and the value is the sign drawn and its
 * colour.
 */
const ELEMENTS = {
  jin: ['金', 'amber'],
  mu: ['木', 'green'],
  shui: ['水', 'blue'],
  huo: ['火', 'red'],
  tu: ['土', 'wood'],
} as const;

/**
 * The numbers of skills and items are separate: 106051 is a talent in i/m/sklIcn/sklIcn/ and a
 * vase in i/m/bag/itIcon/. The two `point` pictures are the lit and unlit state of the same dot.
 */
export default art({
  'i/m/role/role/stage': top('moon', { size: [656, 720], zoom: 1, pan: 0.56, mirror: false }),
  'i/m/role/role/card': top('spring', { size: [590, 470], zoom: 1, pan: 0.5 }),
  'i/m/role/role/wheel': drawn(design(trigramWheel)),
  'i/m/role/role/band': drawn(design(band, '#0a2630', 420, 42)),
  'i/m/role/role/img_nanxing': icon(glyph('male', 'blue'), 32),
  'i/m/role/role/img_nvxing': icon(glyph('female', 'pink'), 32),
  'e/role/aura': glow('ground', '#ffe2a0', 280),
  'e/role/treasure': glow('rays', '#ffd877', 110),

  'i/m/role/entry/bYR': entrance(glyph('jewel-crown', 'gold', 'red'), 'red'),
  'i/m/role/entry/bSZ': entrance(gear.robe(gear.BLAZING), 'pink'),
  'i/m/role/entry/Bt_XZhuan': entrance(glyph('kimono', 'white', 'gold'), 'blue'),
  'i/m/role/entry/Bt_DYao': entrance(goods.gourd('amber'), 'green'),
  'i/m/role/entry/bKing': entrance(gear.helmet(gear.BLAZING), 'amber'),
  'i/m/role/entry/Bt_QinXin': entrance(glyph('winged-sword', 'silver', 'gold'), 'purple'),
  'i/m/role/entry/bRing': icon(gear.fingerRing(gear.BLAZING), 72),
  'i/m/role/entry/sheet': icon(goods.scroll('teal'), 56),
  'i/m/role/entry/card': icon(riches.token('jade'), 56),
  'i/m/role/entry/medals': medal(5, { size: 64 }),
  'i/m/role/entry/btn_yueka': entrance(glyph('moon', 'gold'), 'blue', { shape: 'octagon' }),
  'i/m/role/entry/btn_lifeka': entrance(glyph('imperial-crown', 'gold', 'red'), 'red', { shape: 'octagon' }),

  'i/m/skill/skill/top': top('jade', { size: [656, 600], zoom: 1, pan: 0.3, mirror: false }),
  'i/m/skill/skill/fnt__dan': drawn(design(wordMark, '单', 'blue')),
  'i/m/skill/skill/fnt_qun': drawn(design(wordMark, '群', 'red')),
  'i/com/b/img_suo': skill(glyph('padlock', 'silver'), 'teal'),
  ...Object.fromEntries(
    Object.entries(ELEMENTS).map(([name, [sign, stuff]]) => [
      `i/m/role/huanShen/${name}`,
      drawn(design(emblem, sign, stuff, 34)),
    ]),
  ),
  'e/com/ui_8006': glow('ring', '#ffe2a0', 150),
  'e/com/ui_6032': glow('rays', '#ffd877', 170),
  'e/eqpDev/ui_6052': glow('rays', '#fff0b8', 110),

  'i/m/skill/magic/top': banner('abyss', '十方仙术', { size: [656, 176], subject: goods.book('purple') }),
  ...numbered(MAGIC, ([shape, tone], n) => [
    [`i/m/sklIcn/sklIcn/${106_000 + n}`, skill(glyph(shape, 'white', 'gold'), tone)],
  ]),

  'i/m/skill/talent/top': top('abyss', { size: [656, 716], zoom: 1, pan: 0.5, tint: '#2848b0', air: 'stars' }),
  ...numbered(TALENTS, (shape, n) => [
    [
      `i/m/sklIcn/sklIcn/${106_050 + n}`,
      skill(glyph(shape, 'gold', 'white'), n > 6 ? 'red' : n > 3 ? 'amber' : 'purple'),
    ],
  ]),
  'i/m/bag/itIcon/106050': item(glyph('shiny-apple', 'amber', 'jade')),

  'i/m/skill/lianti/top': top('storm', { size: [656, 600], zoom: 1, pan: 0.55, air: 'fireflies' }),
  'i/m/skill/lianti/line': drawn(design(meridian)),
  'i/com/b/ui_kfbz_bm_dian01': drawn(design(point, true)),
  'i/com/b/ui_kfbz_bm_dian02': drawn(design(point, false)),
  ...numbered(BODY, ([shape, tone], n) => [
    [`i/m/skill/lianti/icon_${n}`, icon(glyph(shape, 'paper', 'gold'), 74)],
    [`i/m/skill/lianti/img_${n}`, drawn(design(bodyChart, tone))],
  ]),
  'i/m/bag/itIcon/106051': item(goods.vase('jade', 'gold')),
});
