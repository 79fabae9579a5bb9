/*
 * Gives pet equipment its item icons and its window pictures. Every part is crossed with every
 * outfit, and the item number is computed from the two positions, so the order of both lists
 * decides which picture an item gets. Materials and window art follow with fixed paths.
 */
import { art, gear, glyph, goods, icon, item, riches, top } from '#look/make/index';

/** By quality: cloth, trim, metal and jewel. */
const OUTFITS = [
  ['green', 'wood', 'silver', 'jade'],
  ['blue', 'ink', 'silver', 'white'],
  ['purple', 'ink', 'silver', 'pink'],
  ['amber', 'wood', 'gold', 'teal'],
  ['red', 'ink', 'gold', 'amber'],
  ['white', 'amber', 'gold', 'red'],
  ['pink', 'teal', 'gold', 'purple'],
] as const;
/**
 * The position is added to the item number, so a reorder would give existing items another shape.
 */
const PARTS = [gear.helmet, gear.pauldron, gear.bracer, gear.necklace];
const paw = glyph('paw-print', 'gold');

/**
 * An item number is 109400 + 4 * quality + part: the bracer (part 2) of the amber outfit (quality
 * 3) is 109414. Seven outfits end at 109427. Ten would fill the numbers up to 109439, and an
 * eleventh would reach 109440, where the entries written below replace it.
 */
export default art({
  ...Object.fromEntries(
    PARTS.flatMap((shape, part) => [
      [`i/m/bag/itIcon/${90200021 + part}`, icon(shape(gear.PLAIN), 80)],
      ...OUTFITS.map(([cloth, trim, metal, jewel], quality) => [
        `i/m/bag/itIcon/${109400 + 4 * quality + part}`,
        item(shape({ cloth, trim, metal, jewel, blade: metal }), paw),
      ]),
    ]),
  ),
  'i/m/bag/itIcon/109440': item(riches.ore('ink', 'teal'), paw),
  'i/m/bag/itIcon/109441': item(glyph('animal-hide', 'wood', 'gold')),
  'i/m/bag/itIcon/2020099': item(glyph('round-star', 'amber', 'gold'), paw),
  'i/m/bag/itIcon/109442': item(riches.gem('pink'), paw),
  'i/m/bag/itIcon/109443': item(riches.shard('purple'), paw),
  'i/m/bag/itIcon/109444': item(goods.talisman('amber', 'red'), paw),
  'i/m/bag/itIcon/109445': item(goods.pendant('red'), paw),
  'i/m/bag/itIcon/109446': item(riches.token('red'), glyph('anvil', 'silver')),
  'i/m/pet/equip/forge': top('ember', { size: [590, 200], air: 'embers' }),
  'i/m/pet/equip/stars': top('moon', { size: [380, 300], air: 'stars' }),
  'i/m/pet/equip/compose': top('frost', { size: [380, 300], air: 'fireflies' }),
  'i/com/rich/img_attr_up': icon(glyph('upgrade', 'green'), 22),
});
