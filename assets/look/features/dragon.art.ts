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
import { entrances } from './activityArt';

const DRAGON = glyph('dragon-head', 'gold', 'jade');

/** By kind of soul: its mark, its letter, its tone, its sign and its skill. */
const KINDS = [
  ['gong', '攻', 'red', 'dragon-breath', 14101],
  ['kong', '控', 'blue', 'snowflake-2', 14121],
  ['fu', '辅', 'green', 'lotus-flower', 14141],
  ['fu2', '护', 'teal', 'big-wave', 14151],
  ['qu', '驱', 'purple', 'tornado', 14161],
] as const;

const SKILLS = {
  111250: ['fire-breath', 'red'],
  111251: ['lightning-storm', 'purple'],
  111252: ['waterfall', 'blue'],
  111260: ['dragon-head', 'red'],
  111261: ['beast-eye', 'amber'],
  111262: ['dorsal-scales', 'teal'],
  111263: ['dragon-spiral', 'blue'],
} as const;

const ITEMS = {
  111250: nature.egg('amber'),
  111251: DRAGON,
  111252: goods.vase('teal', 'white'),
  111253: goods.vase('purple', 'silver'),
  111254: goods.vase('amber', 'red'),
  111255: glyph('dorsal-scales', 'gold'),
  111256: riches.spiritStones('blue', 'purple', 'silver'),
  111257: glyph('round-star', 'gold', 'red'),
  111258: glyph('two-coins', 'gold', 'red'),
  111259: riches.shard('purple'),
  111260: riches.flame('green', 'white'),
  111261: riches.flame('blue', 'white'),
  111262: riches.flame('purple', 'white'),
};

const WORDS = {
  img_gongjicf: ['攻击触发', 'gold'],
  img_gongjicf_1: ['攻击触发', 'blue'],
  img_siwwangcf: ['危急触发', 'green'],
  img_hhks: ['回合开始', 'blue'],
  img_hhjs: ['回合结束', 'purple'],
  font_dengjijs: ['等级解锁', 'white'],
  font_pinzhijs: ['品质解锁', 'white'],
  font_kftsjs: ['开服天数', 'white'],
} as const;

const TIERS = ['silver', 'jade', 'gold'] as const;

export default art({
  'i/m/dragon/sky': top('sea', { size: [656, 470], zoom: 1 }),
  'i/m/dragon/stars': top('moon', { size: [656, 520], zoom: 1, tint: '#2a3a90', air: 'stars' }),
  'i/m/dragon/altar': top('abyss', { size: [656, 690], zoom: 1 }),
  'i/m/dragon/wish': top('heaven', { size: [656, 720], zoom: 1 }),
  'i/m/dragon/btn_preview': entrance(glyph('crossed-swords', 'gold'), 'red'),
  'i/m/dragon/btn_bag': entrance(goods.pouch('purple'), 'blue'),
  'i/m/dragon/btn_exchange': entrance(riches.shard('purple'), 'teal'),
  'i/m/dragon/btn_combine': entrance(goods.cauldron, 'teal'),
  'i/m/dragon/btn_book': entrance(goods.scroll('red'), 'amber'),
  'i/m/dragon/img_kaiqirdian': entrance(riches.flame('silver', 'white'), 'blue'),
  'i/m/dragon/img_guanbird': entrance(riches.flame('amber', 'white'), 'red'),
  'i/m/dragon/img_rediankq': drawn(design(word, '热点已开启', 'fire', 40)),
  'e/guanKa/ui_6552': glow('ring', '#ffd877', 84, 84),
  'i/m/funOpn/dragon': icon(DRAGON, 110),
  ...entrances({ 1130: [nature.egg('amber'), 'purple'], 62001: [DRAGON, 'red'] }),
  ...Object.fromEntries([
    ...Object.entries(WORDS).map(([name, [text, ink]]) => [`i/m/dragon/${name}`, drawn(design(word, text, ink, 25))]),
    ...Object.entries(ITEMS).map(([id, thing]) => [`i/m/bag/itIcon/${id}`, item(thing)]),
    ...Object.entries(SKILLS).map(([id, [sign, tone]]) => [
      `i/m/sklIcn/sklIcn/${id}`,
      skill(glyph(sign, 'gold'), tone),
    ]),
    ...(['blue', 'green', 'red'] as const).map((glass, at) => [
      `i/com/g/dragon_node${at}`,
      icon(riches.orb(glass), 60),
    ]),
    ...KINDS.flatMap(([mark, letter, tone, sign, skillId], kind) => [
      [`i/m/dragon/img_jjiaob_${mark}`, drawn(design(word, letter, tone === 'teal' ? 'gold' : tone, 28))],
      [`i/m/sklIcn/sklIcn/${skillId}`, skill(glyph(sign, 'gold'), tone)],
      ...TIERS.map((metal, tier) => [
        `i/m/bag/itIcon/${111_270 + 3 * kind + tier}`,
        item(glyph((['sea-dragon', 'dragon-spiral', 'dragon-head'] as const)[tier], tone, metal)),
      ]),
    ]),
  ]),
});
