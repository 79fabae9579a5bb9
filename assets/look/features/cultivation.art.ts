/*
 * Maps picture paths to the recipes that draw them, for the cultivation realms, rebirth,
 * ascension, the pills and the VIP pages. Single pictures are plain entries; the rest come from
 * tables that each expands into entries, with a number counted from 1 worked into the path.
 * Figures are looked up in ROLES by id and handed to the painters of cultivationFigures, and the
 * skin names come from the VIP table. Several number ranges lie close together, so a longer table
 * can run into the pictures next to it.
 */
import { ROLES } from '#look/figures/cast/roles.list';
import { wordMark } from '#look/interface/parts/marks';
import { verse } from '#look/interface/parts/words';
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
  medal,
  riches,
  seal,
  skill,
  top,
  word,
} from '#look/make/index';
import { SHOWN_SKINS } from '#table/vip';
import { burning, cloudBank, furnace, lettering, meditating, pillar, soaring, spirit } from './cultivationFigures';

/**
 * Taken from art's own parameter, so the helper below follows if art changes what it accepts.
 */
type Lines = Parameters<typeof art>[0];
/**
 * Builds one object per line and merges them, a later one winning on a repeated key. The number
 * starts at 1, not 0, and the sums in the paths below rely on that. The declared result lets calls
 * be nested, as the orders and the pills do.
 */
const each = <Line>(lines: readonly Line[], make: (line: Line, number: number) => Lines): Lines =>
  Object.assign({}, ...lines.map((line, at) => make(line, at + 1)));

/**
 * The position gives the order, 1 to 3, and the place in roles gives the sex, 1 or 2, so the role
 * 1022 becomes figure_2_2. Swapping two ids would swap the figures.
 */
const ORDERS = [
  { roles: [1001, 1002], colour: '#7fe0a0', charm: 'pearl', sign: 'wind-hole', tone: 'green' },
  { roles: [1021, 1022], colour: '#7fc8ff', charm: 'crystal', sign: 'lotus', tone: 'blue' },
  { roles: [1061, 1062], colour: '#ffcf5a', charm: 'ray', sign: 'sun', tone: 'purple' },
] as const;

/**
 * Each row holds the font's file name, the ink of its letters and the colour of its two effects.
 * Five rows fill the effect numbers exactly: burning takes 6601 to 6605 and spirit 6606 to 6610. A
 * sixth row would make burning's 6606 clash with the first spirit, and its spirit would replace
 * the frame glow at 6611.
 */
const TIERS = [
  ['lvFont', 'green', '#4fdc8a'],
  ['lanFont', 'blue', '#4fb4ff'],
  ['ziFont', 'purple', '#c07aff'],
  ['chengFont', 'fire', '#ff8a3a'],
  ['huangFont', 'gold', '#ffd23c'],
] as const;
/**
 * The five rebirth fonts are cut from this one string. A caption set in them can count only on the
 * signs listed here, so new wording may need new signs.
 */
const SIGNS = '0123456789转重阶期·一二三炼气筑基金丹初中后圆满';

/**
 * The second entry is the stuff of the orb and the third the ink of its name; they are kept apart
 * because they differ in places, such as jade and green. The position gives the items 106351 to
 * 106354.
 */
const GODS = [
  ['青龙', 'jade', 'green'],
  ['白虎', 'white', 'white'],
  ['朱雀', 'red', 'fire'],
  ['玄武', 'blue', 'blue'],
] as const;

/**
 * The charms round a meditating figure grow with the order as 6 + 4 * order: 10, 14 and 18. The
 * pills, vases and gourds nest two counts in 106300 + 10 * type + level, so the red vase, type 2
 * and level 2, is 106322. They fill 106311 to 106333 and stay clear of the orbs above 106350. A
 * skill icon may share a number with an item, as 106311 does, since the folders differ. The VIP
 * names are numbered by position in SHOWN_SKINS, so a change of order in that table moves the
 * names to other files.
 */
export default art({
  'i/m/xiuXan/door/cloud': drawn(design(cloudBank)),
  'i/m/xiuXan/door/title': drawn(design(word, '问道修仙', 'gold', 92)),
  'i/m/xiuXan/door/verse': drawn(design(verse, ['天地玄黄 一念登仙'], 40)),
  'i/m/xiuXan/full': drawn(design(seal, '已满级')),

  'i/m/xiuXan/realm/top': top('sea', { size: [656, 520], zoom: 1, pan: 0.35, mirror: false, air: 'cranes' }),
  'i/m/xiuXan/realm/bg_jingjiejingyan_1': medal(2, { shape: 'disc', text: '日', size: 76 }),
  'i/m/xiuXan/realm/bg_jingjiejingyan_2': medal(4, { shape: 'disc', text: '修', size: 76 }),
  'i/m/xiuXan/realm/orderPrize': entrance(goods.chest('red', 'gold'), 'amber'),
  'i/m/xiuXan/realm/dayPrize': entrance(goods.pouch('red'), 'teal'),
  'i/m/xiuXan/realm/limited': drawn(design(wordMark, '限时', 'red')),
  'i/m/xiuXan/img_tupochenggong': drawn(design(word, '突破成功', 'gold', 76)),
  ...each(ORDERS, ({ roles, colour, charm, sign, tone }, order) => ({
    ...each(roles, (id, sex) => ({
      [`e/realm/figure_${order}_${sex}`]: meditating(ROLES[id], colour, {
        charm,
        colour,
        count: 6 + 4 * order,
        radius: 32,
      }),
    })),
    [`i/m/sklIcn/sklIcn/${106_300 + order}`]: skill(glyph(sign, 'white', 'gold'), tone),
  })),

  'i/m/xiuXan/rebirt/top': top('abyss', { size: [656, 400], zoom: 1, pan: 0.45, tint: '#30207a', air: 'stars' }),
  'i/m/xiuXan/rebirt/pillar': drawn(design(pillar)),
  'i/m/xiuXan/rebirt/pill': entrance(goods.pill('amber'), 'red'),
  'i/m/xiuXan/rebirt/step': medal(6, { shape: 'lotus', text: '转', size: 120 }),
  'i/m/xiuXan/rebirt/img_zhuanshengchenggong': drawn(design(word, '转生成功', 'fire', 76)),
  'e/rebirt/ui_6056': glow('rays', '#ffd877', 190),
  'e/rebirt/ui_6611': glow('frame', '#fff0b8', 176, 62),
  ...each(TIERS, ([font, ink, colour], tier) => ({
    [`f/rebirt/${font}`]: lettering(ink, SIGNS),
    [`e/rebirt/ui_${6600 + tier}`]: burning(colour),
    [`e/rebirt/ui_${6605 + tier}`]: spirit(ROLES[1011], colour),
  })),
  'i/m/sklIcn/sklIcn/106324': skill(glyph('fire-silhouette', 'gold', 'white'), 'red'),
  'i/m/sklIcn/sklIcn/106325': skill(glyph('sword-spin', 'white', 'gold'), 'purple'),

  'i/m/xiuXan/flyUp/top': top('heaven', { size: [656, 460], zoom: 1, pan: 0.15, mirror: false }),
  'i/m/xiuXan/flyUp/trial': banner('storm', '渡劫飞升', {
    size: [590, 230],
    subject: glyph('lightning-storm', 'gold', 'white'),
  }),
  'i/m/xiuXan/flyUp/img_fs_nan': soaring(ROLES[1061]),
  'i/m/xiuXan/flyUp/img_fs_nv': soaring(ROLES[1062]),
  'i/m/sklIcn/sklIcn/106311': skill(glyph('mountaintop', 'white', 'gold'), 'teal'),
  'i/m/sklIcn/sklIcn/106312': skill(glyph('feathered-wing', 'white', 'gold'), 'amber'),

  'i/m/bag/itIcon/73': item(goods.taiji),
  'i/m/bag/itIcon/106300': item(riches.orb('jade')),
  'i/m/bag/itIcon/106301': item(riches.shard('amber')),
  'i/m/bag/itIcon/106360': item(riches.flame('purple', 'white')),
  ...each(['green', 'red', 'blue'] as const, (stuff, type) =>
    each([goods.pill(stuff), goods.vase(stuff, 'gold'), goods.gourd(stuff)], (thing, level) => ({
      [`i/m/bag/itIcon/${106_300 + 10 * type + level}`]: item(thing),
    })),
  ),
  'i/m/xiaDan/top': top('autumn', { size: [656, 380], zoom: 1, pan: 0.3, mirror: false }),
  'i/m/xiaDan/godTop': top('ember', { size: [656, 600], zoom: 1, pan: 0.5 }),
  'i/m/xiaDan/furnace': drawn(design(furnace)),
  'e/xiaDan/ui_8231': glow('ring', '#ffe2a0', 200),
  'e/xiaDan/ui_8232': glow('rays', '#fff0b8', 340),
  ...each(GODS, ([name, stuff, ink], kind) => ({
    [`i/m/bag/itIcon/${106_350 + kind}`]: item(riches.orb(stuff)),
    [`e/prefab/shendan/sd_${kind}`]: icon(riches.orb(stuff), 130),
    [`i/m/xiaDan/font_${kind}`]: drawn(design(word, `${name}神丹`, ink, 46)),
  })),

  'i/m/vip/bg_vip': top('festival', { size: [656, 470], zoom: 1, pan: 0.5 }),
  'i/m/vip/bg_svip': top('moon', { size: [656, 470], zoom: 1, pan: 0.5, tint: '#6a30b0', air: 'lanterns' }),
  'i/m/vip/service': banner('heaven', '超级会员', {
    size: [590, 200],
    subject: goods.letter,
    line: '专属客服 一对一服务',
  }),
  'i/m/vip/font_VIP': drawn(design(word, 'VIP', 'gold', 48)),
  'i/m/vip/font_SVIP': drawn(design(word, 'SVIP', 'purple', 48)),
  'i/m/vip/title_vip': drawn(design(word, '贵宾专享', 'gold', 40)),
  'i/m/vip/title_svip': drawn(design(word, '至尊专享', 'purple', 40)),
  'i/m/vip/img_vip': medal(5, { subject: glyph('crown', 'gold', 'red'), size: 170 }),
  'i/m/vip/img_svip': medal(8, { subject: glyph('imperial-crown', 'gold', 'red'), size: 170 }),
  'i/m/vip/img_xinzeng': drawn(design(wordMark, '新增', 'red')),
  'i/m/vip/img_tisheng': drawn(design(wordMark, '提升', 'green')),
  'i/m/vip/dayGift': entrance(goods.gift('purple'), 'purple'),
  'i/m/vip/discount': entrance(riches.ingot('gold'), 'red'),
  'i/m/vip/contact': entrance(goods.letter, 'blue'),
  'i/com/g/img_vip2': drawn(design(word, 'VIP', 'gold', 28)),
  'i/com/g/img_svip1': drawn(design(word, 'SVIP', 'purple', 28)),
  ...each(SHOWN_SKINS, ({ skin }, level) => ({
    [`i/m/vip/name/${level}`]: drawn(design(word, skin.Name, 'white', 38)),
  })),
});
