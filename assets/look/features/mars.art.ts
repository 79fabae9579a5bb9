/** War gods and formations. */
import { grownFigures } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
import { stored } from '#look/interface/paint/index';
import { art, design, drawn, entrance, glow, glyph, goods, icon, item, riches, top, word } from '#look/make/index';
import { MIRRORED } from '#s/m/qmdj/ids';
import { PLACES } from '#s/m/qmdj/places';
import { formationChart, formationToken } from './formationCharts';
import { GOD_CLASSES } from './warGodTitles.list';

const STAGE = { size: [656, 524], zoom: 1 } as const;
const SKY = { size: [656, 560], zoom: 1, air: 'stars' } as const;
const TONES = ['blue', 'amber', 'green', 'teal', 'purple', 'red', 'pink', 'green'] as const;
const SKIN_NAMES = {
  1116101: '真武大帝',
  1116111: '流云雷霆战神',
  1116112: '赤霞六臂天王',
  1116113: '九霄巨灵战神',
  1116201: '玄甲战犀',
  1116211: '赤甲战犀',
  1116212: '金鬃狻猊',
};

const name = (text: string) => drawn(design(word, text, 'gold', 34));

export default art({
  'i/com/prev/bg_zhanshen_banner': top('storm', { ...STAGE, air: 'embers' }),
  'i/m/mars/top_mount': top('desert', { ...STAGE, air: 'clear' }),
  'i/m/mars/top_class': top('festival', { ...STAGE, air: 'cranes' }),
  'i/m/mars/bg_1116111': top('moon', { ...SKY, tint: '#2848b0' }),
  'i/m/mars/bg_1116112': top('abyss', { ...SKY, tint: '#a02848' }),
  'i/m/mars/bg_1116113': top('abyss', { ...SKY, tint: '#5030a8' }),
  'i/m/mars/img_xingbian': drawn(design(word, '星图圆满', 'gold', 84)),
  'i/m/mars/star': icon(glyph('round-star', 'amber'), 62),
  'e/mars/ui_8273': glow('rays', '#ffe2a0', 120),
  'e/mars/ui_8274': glow('motes', '#bcd8ff', 420),
  ...Object.fromEntries([
    ...Object.entries(SKIN_NAMES).map(([id, text]) => [`i/m/mars/name_${id}`, name(text)]),
    ...GOD_CLASSES.map((text, at) => [`i/m/grade/title_11163_${at + 1}`, name(text)]),
    ...[...rosterOf('fairy'), ...grownFigures('fairy')].map((figure) => [
      `i/m/grade/name_${figure.id}`,
      name(figure.name),
    ]),
    ...[3111, 3102, 8021, 8022].map((figure, at) => [`i/m/bag/itIcon/${110_330 + at}`, item(figure)]),
  ]),
  'i/m/bag/itIcon/2030100': item(8301),
  'i/m/bag/itIcon/110300': item(goods.pill('red'), glyph('crossed-swords', 'gold')),
  'i/m/bag/itIcon/110306': item(goods.pill('amber'), glyph('horseshoe', 'gold')),
  'i/m/bag/itIcon/110312': item(riches.token('red')),
  'i/m/bag/itIcon/110318': item(goods.pill('blue'), glyph('lotus', 'pink')),
  'i/m/bag/itIcon/110340': item(glyph('crested-helmet', 'gold', 'red')),
  'i/m/bag/itIcon/110341': item(glyph('star-swirl', 'blue', 'gold')),

  'i/m/qmdj/top': top('jade', { size: [656, 560], zoom: 1, tint: '#184860', air: 'fireflies' }),
  'i/m/qmdj/soul': top('moon', { size: [540, 196], subject: goods.taiji, air: 'stars' }),
  'i/m/qmdj/btn_tips': entrance(goods.scroll('teal'), 'amber'),
  'i/m/qmdj/btn_po': entrance(goods.pill('purple'), 'teal'),
  'i/m/qmdj/btn_hun': entrance(goods.taiji, 'purple'),
  'e/qmdj/ui_6301': glow('halo', '#ffe2a0', 130),
  'e/qmdj/ui_6050': glow('ring', '#fff0b8', 170),
  'i/m/bag/itIcon/110360': item(glyph('flying-flag', 'red', 'gold')),
  'i/m/bag/itIcon/110361': item(goods.pill('purple'), goods.taiji),
  ...Object.fromEntries(
    PLACES.flatMap((places, at) => [
      [
        `i/m/qmdj/img_fazhen${at}`,
        drawn(stored({ scale: 1.5 }, design(formationChart, places, TONES[at], at, MIRRORED.includes(at)))),
      ],
      [`i/m/bag/itIcon/${110_350 + at}`, item(design(formationToken, places, TONES[at]))],
    ]),
  ),
});
