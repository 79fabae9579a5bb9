/** The sect's beast park, and the pasture that several servers share. */
import { wordMark } from '#look/interface/parts/marks';
import {
  art,
  design,
  drawn,
  entrance,
  glow,
  glyph,
  goods,
  icon,
  item,
  nature,
  riches,
  skill,
  top,
  word,
} from '#look/make/index';

const AT = 'i/m/sect/zoo/';
const ITEM = 'i/m/bag/itIcon/';
const words = (text: string, size = 44) => drawn(design(word, text, 'gold', size));
const octagon = { shape: 'octagon' } as const;
const event = (
  key: string,
  name: string,
  subject: Parameters<typeof entrance>[0],
  tone: 'red' | 'teal' | 'purple',
) => ({
  [`i/m/actNte/name_${key}`]: words(name, 48),
  [`i/m/actNte/icon_${key}`]: entrance(subject, tone, octagon),
});

export default art({
  [`${AT}bg_lsy`]: top('spring', { size: [652, 620], air: 'petals' }),
  [`${AT}bg_kflsy`]: top('jade', { size: [652, 620], air: 'fireflies', mirror: true }),
  'i/m/sect/yjym/bg_yjym': top('abyss', { size: [652, 620], tint: '#602070' }),
  [`${AT}btn_lsy`]: icon(nature.foxCub, 92),
  [`${AT}btn_kflsy`]: icon(glyph('wolf-trap', 'silver', 'gold'), 92),
  [`${AT}btn_yjym1`]: icon(glyph('magic-gate', 'silver'), 92),
  [`${AT}btn_yjym2`]: icon(glyph('magic-gate', 'purple', 'gold'), 92),
  [`${AT}img_xuanzezhubu`]: words('选择捕捉道具', 36),
  [`${AT}img_xuanzeyoubu`]: words('选择诱捕道具', 36),
  [`${AT}img_zaixia`]: words('争夺区在下方', 30),
  [`${AT}img_zaishang`]: words('争夺区在上方', 30),
  [`${AT}king`]: drawn(design(wordMark, '兽王', 'red', 20)),

  'e/zoo/ui_6581': glow('ring', '#ffd860', 110),
  'e/zoo/ui_8259': glow('ring', '#b060ff', 110),
  'e/zoo/ui_6573': glow('ground', '#ffc040', 120),
  'e/zoo/ui_8104': glow('rays', '#80ffd0', 170),
  'e/zoo/ui_8180': glow('ring', '#70ffb0', 84),
  'e/zoo/ui_8181': glow('motes', '#80ffd0', 90, 40),
  'e/zoo/ui_8182': glow('motes', '#ffd070', 90, 40),
  'e/zoo/ui_8183': glow('halo', '#ffc040', 90),

  [`${ITEM}116150`]: item(nature.herb('green', 'amber')),
  [`${ITEM}116151`]: item(nature.peach),
  [`${ITEM}116152`]: item(goods.pill('purple')),
  [`${ITEM}116153`]: item(riches.token('green')),
  [`${ITEM}116154`]: item(glyph('wolf-trap', 'silver')),
  [`${ITEM}116155`]: item(glyph('wolf-trap', 'blue', 'silver')),
  [`${ITEM}116156`]: item(glyph('wolf-trap', 'gold', 'red')),
  [`${ITEM}116157`]: item(glyph('fishing-net', 'gold', 'silver')),
  [`${ITEM}2400001`]: item(goods.chest('red', 'gold')),
  [`${ITEM}2400002`]: item(goods.chest('purple', 'gold')),
  [`${ITEM}2400003`]: item(goods.chest('teal', 'silver')),
  [`${ITEM}2400004`]: item(goods.chest('wood', 'silver')),
  'i/m/sklIcn/sklIcn/116150': skill(riches.token('red'), 'amber'),
  'i/m/sklIcn/sklIcn/116151': skill(glyph('eye-target', 'gold'), 'teal'),

  ...event('parkBeast', '神兽破封', glyph('dragon-head', 'gold'), 'red'),
  ...event('seizing', '天降珍宠', nature.foxCub, 'teal'),
  ...event('rareBeast', '珍兽BOSS', glyph('wolf-howl', 'gold'), 'purple'),
});
