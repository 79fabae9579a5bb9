import {
  art,
  card,
  design,
  drawn,
  entrance,
  glow,
  glyph,
  goods,
  icon,
  item,
  medal,
  nature,
  riches,
  skill,
  top,
  word,
} from '#look/make/index';

const CARD = [186, 250] as const;
const SHAPES = ['disc', 'gem', 'lotus', 'shield', 'star'] as const;
const grades = [...'清净灵洗婴天物劫金无'].map((text, at) => [
  `i/m/fayBoy/poten/qian_${at + 1}`,
  medal(Math.min(3 + at, 8), { shape: SHAPES[at % SHAPES.length], text, size: 96 }),
]);

const toys = (
  [
    [glyph('paper-windmill', 'green', 'gold'), 'spring'],
    [glyph('shuttlecock', 'pink', 'gold'), 'sea'],
    [glyph('spinning-top', 'amber', 'red'), 'jade'],
    [glyph('drum', 'red', 'gold'), 'autumn'],
    [glyph('linked-rings', 'silver', 'gold'), 'frost'],
    [glyph('kite', 'blue', 'gold'), 'heaven'],
    [glyph('tiger-head', 'amber', 'red'), 'ember'],
    [goods.lantern, 'festival'],
    [glyph('paper-crane', 'white', 'red'), 'moon'],
  ] as const
).flatMap(([toy, vista], at) => [
  [`i/m/fayBoy/toyIcn/${110_230 + at}`, card(vista, toy, { size: CARD })],
  [`i/m/bag/itIcon/${110_230 + at}`, item(toy)],
]);

const drugs = (
  [
    ['长生果', nature.egg('red'), 'green'],
    ['赤阳芝', nature.lingzhi, 'amber'],
    ['玄玉莲', nature.lotus('blue'), 'teal'],
    ['破障草', nature.herb('purple', 'gold'), 'pink'],
  ] as const
).flatMap(([name, plant, tone], at) => [
  [`i/m/bag/itIcon/${110_220 + at}`, item(plant)],
  [`i/m/fayBoy/drug/ground_${at + 1}`, medal(5, { shape: 'lotus', stone: tone, size: 136 })],
  [`i/m/fayBoy/drug/name_${at + 1}`, drawn(design(word, name, 'gold', 28))],
]);

const skills = [
  skill(glyph('ring', 'gold'), 'amber'),
  skill(glyph('wind-hole', 'red'), 'pink'),
  skill(riches.flame('red', 'gold'), 'amber'),
  skill(glyph('circling-fish', 'gold'), 'blue'),
  skill(glyph('angel-wings', 'white'), 'teal'),
  skill(nature.lotus('pink'), 'purple'),
  skill(glyph('spinning-top', 'gold'), 'green'),
  skill(riches.flame('purple', 'gold'), 'red'),
  skill(glyph('circling-fish', 'pink'), 'purple'),
  skill(nature.peach, 'green'),
  skill(goods.book('white'), 'blue'),
  skill(goods.pendant('pink'), 'red'),
  skill(goods.gourd('gold'), 'teal'),
].map((picture, at) => [`i/m/sklIcn/sklIcn/${110_201 + at}`, picture]);

export default art({
  'i/m/fayBoy/garden': top('spring', { size: [656, 600], zoom: 1, pan: 0.7, air: 'petals' }),
  'i/m/fayBoy/herbs': top('jade', { size: [656, 600], zoom: 1, pan: 0.8, air: 'fireflies' }),
  'i/m/fayBoy/toyBox': top('festival', { air: 'lanterns' }),
  'i/m/fayBoy/poten/sky': top('moon', { size: [656, 700], zoom: 1, pan: 0.2, air: 'stars' }),
  'i/m/fayBoy/cauldron': icon(goods.cauldron, 200),
  'i/m/fayBoy/master': medal(6, { shape: 'star', subject: glyph('toy-mallet', 'gold'), size: 130 }),
  'i/m/fayBoy/btn_pifu': entrance(glyph('kimono', 'pink', 'gold'), 'purple', { shape: 'flower' }),
  'i/m/fayBoy/font_jichujineng': drawn(design(word, '基础技能', 'gold', 26)),
  'i/m/fayBoy/font_tianfujineng': drawn(design(word, '天赋技能', 'gold', 26)),
  'i/m/fayBoy/poten/img_qian': medal(5, { shape: 'gem', text: '潜', size: 40 }),
  'i/m/bag/itIcon/110202': item(glyph('wrapped-sweet', 'amber', 'red')),
  'i/m/bag/itIcon/110203': item(glyph('honey-jar', 'gold', 'amber')),
  'i/m/bag/itIcon/110204': item(nature.peach),
  'i/m/bag/itIcon/110205': item(glyph('padlock', 'gold', 'red')),
  'i/m/bag/itIcon/110206': item(goods.vase('white', 'pink')),
  'i/m/bag/itIcon/110239': item(glyph('paint-bucket', 'red', 'gold')),
  'e/fayBoy/kejihuo': glow('halo', '#ffd877', 130, 70),
  'e/fayBoy/base': glow('ring', '#ffe6a0', 110),
  'e/fayBoy/ui_9106': glow('rays', '#ffd877', 150),
  'e/fayBoy/ui_9107': glow('glint', '#fff3c8', 130, 30),
  'e/fayBoy/ui_9108': glow('halo', '#9fe8ff', 130),
  'e/hdBook/ui_8032': glow('frame', '#ff6a5a', 200, 264),
  'e/hdBook/ui_8033': glow('frame', '#ffd877', 200, 264),
  'e/hdBook/ui_8034': glow('frame', '#d9a0ff', 200, 264),
  'e/medal/ui_7101': glow('rays', '#ffe6a0', 380),
  'e/story/ui_6081': glow('motes', '#ffd877', 200, 260),
  ...Object.fromEntries([...grades, ...toys, ...drugs, ...skills]),
});
