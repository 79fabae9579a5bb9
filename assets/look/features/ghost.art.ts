/*
 * Builds a table from picture paths to drawings for the ghost, huanShen and wztz folders, together
 * with their bag items and skill icons. Small tables of gear, elements and kings are run through
 * one helper that numbers the rows from 1, and those numbers are added to fixed bases to form ids.
 * Row order is therefore part of the data: inserting or moving a row shifts the ids of the rows
 * after it. Single pictures are written out by hand between the generated groups.
 */
import { skinFigures } from '#look/figures/dyed';
import {
  art,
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
  word,
} from '#look/make/index';

/**
 * Each row may yield several path and picture pairs, which are flattened into one object. The
 * number handed to make starts at 1, so rows are read back with n - 1. If two pairs share a path,
 * the later one wins silently.
 */
const each = <Line, Made>(lines: readonly Line[], make: (line: Line, number: number) => [string, Made][]) =>
  Object.fromEntries(lines.flatMap((line, at) => make(line, at + 1)));

const { sword, pauldron, bracer, necklace, fingerRing, helmet, robe, belt, trousers, boots } = gear;
/**
 * The position here is the part number in three series: sword is 1 and boots 10, giving items
 * 106400 to 106409 in SPIRIT, 106500 to 106509 in ROYAL, and grey icons 1 to 10.
 */
const PARTS = [sword, pauldron, bracer, necklace, fingerRing, helmet, robe, belt, trousers, boots];
/**
 * Also dresses the sword and robe on the weapon and skin entrances, so recolouring it changes more
 * than the bag items.
 */
const SPIRIT: gear.Outfit = { cloth: 'jade', trim: 'white', metal: 'silver', blade: 'jade', jewel: 'purple' };
const ROYAL: gear.Outfit = { cloth: 'purple', trim: 'ink', metal: 'gold', blade: 'gold', jewel: 'red' };
const GREY: gear.Outfit = { cloth: 'paper', trim: 'paper', metal: 'paper', blade: 'paper', jewel: 'paper' };

/**
 * Columns are path name, backdrop, tone, material and four glyphs. Tone colours the skills and the
 * burst entrance, while material makes the orb and the item glyph; they differ only for tu. The
 * fourth glyph serves twice, as the last skill and as items 106475 to 106479.
 */
const ELEMENTS = [
  ['jin', 'autumn', 'amber', 'amber', ['pointy-sword', 'shatter', 'sword-array', 'energy-sword']],
  ['mu', 'jade', 'green', 'green', ['falling-leaf', 'lotus-flower', 'oak', 'wizard-staff']],
  ['shui', 'sea', 'blue', 'blue', ['big-wave', 'icicles-aura', 'vortex', 'crystal-ball']],
  ['huo', 'ember', 'red', 'red', ['fire-wave', 'fire-ring', 'burning-meteor', 'handheld-fan']],
  ['tu', 'desert', 'purple', 'wood', ['earth-crack', 'falling-rocks', 'mountaintop', 'stamper']],
] as const;

/**
 * The number from 1 to 3 gives skills 106451 to 106453. Items with the same numbers exist below
 * but lie in another folder, so they don't collide.
 */
const KINGS = [
  ['星辰', 'abyss', 'purple', 'polar-star'],
  ['皓月', 'frost', 'blue', 'moon'],
  ['大日', 'heaven', 'red', 'sun'],
] as const;

const ITEMS = 'i/m/bag/itIcon/';
const SKILLS = 'i/m/sklIcn/sklIcn/';

/**
 * Sums such as (106_399 + part) need their brackets, or the numbers would be joined on as text.
 * Element skills step by five but fill four: row 1 gives 106402 to 106405, row 2 starts at 106407.
 * The companion items read positions 0 to 4 of skinFigures, so that list needs at least five
 * figures. The five huanShen medals borrow their stone from ELEMENTS by position, so both lists
 * must keep one order. Wing levels are numbered from 0, hence n - 1.
 */
export default art({
  ...each(PARTS, (draw, part) => [
    [ITEMS + (106_399 + part), item(draw(SPIRIT))],
    [ITEMS + (106_499 + part), item(draw(ROYAL))],
    [`i/m/rolBtn/ui_icon_grey_equip_${part}`, icon(draw(GREY), 52)],
  ]),
  ...each(ELEMENTS, ([name, vista, tone, stuff, shapes], n) => [
    [`i/m/role/huanShen/bg_${name}`, top(vista, { size: [562, 480], zoom: 1 })],
    [`i/m/role/huanShen/img_${n === 5 ? '' : 'jiedian_'}${name}`, icon(riches.orb(stuff), 66)],
    [`i/m/role/ghost/head_zorvan/tx_zvfang/zvtx_${n}`, icon(`i/m/pHdIcn/${8500 + n}`, 68)],
    [
      `i/m/role/ghost/head_zorvan/tx_zvfang/zvtx_${n + 5}`,
      entrance(`i/m/pHdIcn/${8500 + n}`, tone, { shape: 'burst' }),
    ],
    [ITEMS + (106_469 + n), item(skinFigures('companion')[n - 1].id)],
    [ITEMS + (106_474 + n), item(glyph(shapes[3], stuff, 'gold'))],
    ...shapes.map((shape, at): [string, ReturnType<typeof skill>] => [
      SKILLS + (106_397 + 5 * n + at),
      skill(glyph(shape, 'white', 'gold'), tone),
    ]),
  ]),
  [`${ITEMS}106460`]: item(goods.pill('teal')),
  [`${ITEMS}106450`]: item(riches.flame('teal', 'white')),
  [`${ITEMS}106451`]: item(goods.slips('jade')),
  [`${ITEMS}106452`]: item(goods.talisman('white', 'blue')),
  [`${ITEMS}106453`]: item(riches.spiritStones('purple', 'blue', 'jade')),
  [`${ITEMS}106454`]: item(riches.ore('ink', 'teal')),
  [`${ITEMS}106455`]: item(glyph('incense', 'gold', 'red')),
  ...each(['img_wushengdi', 'di_mu', 'di_shui', 'di_huo', 'di_ditai'], (name, n) => [
    [`i/m/role/huanShen/${name}`, medal(1, { shape: 'disc', stone: ELEMENTS[n - 1][3], size: 80 })],
  ]),
  'i/m/role/ghost/forge': top('storm', { size: [432, 880], zoom: 1, air: 'embers' }),
  'i/m/role/ghost/level': entrance(glyph('upgrade', 'gold'), 'green'),
  'i/m/role/ghost/star': entrance(glyph('round-star', 'gold'), 'amber'),
  'i/m/role/ghost/weapon': entrance(sword(SPIRIT), 'blue'),
  'i/m/role/ghost/pill': entrance(goods.pill('amber'), 'teal'),
  'i/m/role/ghost/skin': entrance(robe(SPIRIT), 'pink'),
  'i/m/role/ghost/transform': entrance(glyph('aura', 'gold'), 'purple'),
  'i/m/role/huanShen/grade_1': medal(4, { shape: 'lotus', text: '灵', size: 96 }),
  'i/m/role/huanShen/grade_2': medal(7, { shape: 'lotus', text: '神', size: 96 }),
  'e/huanshen/8501': glow('ground', '#8fe8ff', 260),
  'e/huanshen/8502': glow('ground', '#ffc860', 300),

  ...each(KINGS, ([name, vista, tone, shape], n) => [
    [`i/m/role/wztz/bg_suit_${n}`, top(vista, { size: [562, 480], zoom: 1, air: 'stars' })],
    [`i/m/role/wztz/icon_${n}`, entrance(glyph(shape, 'gold'), tone, { shape: 'octagon' })],
    [`i/m/role/wztz/y_${n}`, drawn(design(word, `${name}之翼`, 'gold', 44))],
    [SKILLS + (106_450 + n), skill(glyph(shape, 'gold', 'white'), tone)],
  ]),
  ...each(['初羽', '灵羽', '神羽'], (name, n) => [
    [`i/m/role/wztz/wingLv_${n - 1}`, drawn(design(word, name, 'gold', 32))],
  ]),
  ...each(['jade', 'red', 'white', 'blue'] as const, (stone, n) => [
    [ITEMS + (106_599 + n), item(goods.pendant(stone))],
  ]),
  [`${ITEMS}106620`]: item(riches.ore('red', 'gold')),
  [`${ITEMS}106621`]: item(riches.shard('purple')),
  [`${ITEMS}106622`]: item(glyph('feathered-wing', 'gold', 'white')),
  'e/eqpDev/ui_6050': glow('ring', '#9ff0d0', 100),
});
