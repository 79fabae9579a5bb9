/** The family and its arena, the god beast and the honours. */
import { wordMark } from '#look/interface/parts/marks';
import {
  art,
  banner,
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

const AT = 'i/m/sect/fam/';

const SKILLS = [
  [116_050, glyph('hearts', 'red'), 'pink'],
  [116_051, glyph('crossed-swords', 'silver'), 'red'],
  [116_052, glyph('shield', 'gold'), 'blue'],
  [116_053, glyph('crown', 'gold'), 'purple'],
  [116_060, nature.lingzhi, 'teal'],
  [116_061, riches.flame('red', 'amber'), 'amber'],
  [116_062, riches.gem('amber'), 'green'],
  [116_063, riches.gem('blue'), 'blue'],
  [116_064, goods.taiji, 'purple'],
  [116_070, goods.gift('red'), 'amber'],
  [116_071, nature.fang, 'red'],
  [116_072, goods.bell, 'teal'],
  [116_073, riches.flame('blue', 'teal'), 'purple'],
] as const;

export default art({
  [`${AT}top_home`]: top('spring', { size: [656, 440] }),
  [`${AT}top_list`]: banner('spring', '结义成族', { subject: goods.flag('red'), line: '加入家族，共享技能与光环' }),
  [`${AT}top_donate`]: banner('jade', '众志成城', { subject: riches.ingot('gold'), line: '捐献可提升家族等级' }),
  [`${AT}top_arena`]: top('desert', { size: [656, 640], air: 'clear' }),
  [`${AT}top_beast`]: top('jade', { size: [656, 660] }),
  [`${AT}top_honour`]: top('heaven', { size: [656, 900], air: 'clear' }),
  [`${AT}top_champion`]: top('festival', { size: [656, 900], air: 'clear' }),
  [`${AT}arena`]: icon(glyph('crossed-swords', 'gold'), 84),
  [`${AT}vacant`]: icon(glyph('meditation', 'silver'), 160),
  [`${AT}halo`]: icon(glyph('sun', 'gold'), 76),
  [`${AT}summon`]: entrance(goods.flag('red'), 'teal', { shape: 'round' }),
  [`${AT}auto`]: entrance(glyph('crossed-swords', 'silver'), 'red', { shape: 'round' }),
  [`${AT}leave`]: entrance(glyph('exit-door', 'gold'), 'blue', { shape: 'round' }),
  'i/m/sect/icon_zuzhang': drawn(design(wordMark, '族长', 'red')),
  'i/m/sect/icon_zuwei': drawn(design(wordMark, '副族长', 'purple')),
  'i/m/sect/icon_zuyuan': drawn(design(wordMark, '族员', 'blue')),
  'i/m/sect/img_zhaohuantishi2': drawn(design(word, '可召唤同门助战', 'gold', 24)),
  'i/m/sect/img_zhaohuantishi3': drawn(design(word, '有人通过后可召唤', 'gold', 24)),
  'i/m/bag/itIcon/116050': item(riches.token('green')),
  'i/m/actNte/name_godBeast': drawn(design(word, '神兽试炼', 'gold', 48)),
  'i/m/actNte/icon_godBeast': entrance(nature.fang, 'teal', { shape: 'octagon' }),
  'e/boss/ui_8065': glow('ring', '#8cf0d8', 96),
  'e/sect/ui_6415': glow('halo', '#ffb050', 110),
  'e/sect/ui_6416': glow('ring', '#fff0b0', 110),
  'e/sect/ui_6419': glow('rays', '#ffe08a', 130),
  'e/newAct/honrFm/ui_8155': glow('glint', '#fff0b0', 236, 76),
  ...Object.fromEntries(SKILLS.map(([id, sign, tone]) => [`i/m/sklIcn/sklIcn/${id}`, skill(sign, tone)])),
  ...Object.fromEntries(
    ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十'].map((step, at) => [
      `i/m/player/realm1/xianjie_${`${at + 1}`.padStart(2, '0')}`,
      drawn(design(wordMark, `仙阶${step}重`, 'purple')),
    ]),
  ),
});
