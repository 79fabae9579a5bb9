import { PARTNER_SKINS, SUIT_GEAR_FIGURES, skinFigures } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
import { art, design, drawn, entrance, glyph, goods, icon, item, medal, seal, top } from '#look/make/index';
import { EVERY_DRESS } from '#table/suitDresses';

const size = [656, 590] as const;
/** They tell the grades apart from the fourth on, when the medal can't become richer. */
const STONES = ['blue', 'green', 'purple', 'amber', 'teal', 'red', 'jade'] as const;
const emblems = (path: string, shape: 'shield' | 'disc' | 'star' | 'lotus', text: string) =>
  Object.fromEntries(
    Array.from({ length: 10 }, (_, at) => [
      path + (at + 1),
      medal(Math.min(4 + 2 * at, 8), { shape, text, size: 96, stone: STONES[at - 3] }),
    ]),
  );

/** A suit's icon is named after its first item and shows its man. */
const suitIcons = EVERY_DRESS.map(([, [man]], at) => [`i/m/role/taoZhu/pagMod/${108_200 + 4 * at}`, icon(man, 82)]);
const suitItems = EVERY_DRESS.flatMap(([, [man]]) =>
  [man, man + 1].map((id) => [`i/m/bag/itIcon/skin_${id}`, item(id)]),
);

const partners = (['warGod', 'mergedFairy', 'fairyChild', 'mecha', 'dragon', 'wingman'] as const).flatMap(rosterOf);
const partnerItems = [
  ...partners,
  ...rosterOf('hero'),
  ...PARTNER_SKINS,
  ...skinFigures('fairyChild'),
  ...SUIT_GEAR_FIGURES,
].map(({ id }) => [`i/m/bag/itIcon/skin_${id}`, item(id)]);

export default art({
  'i/com/prev/bg_pifu1_banner': top('sea', { size, zoom: 1, pan: 0.3 }),
  'i/com/prev/bg_pifu1_banner2': top('storm', { size, zoom: 1, air: 'clear' }),
  'i/m/fayBoy/bg_xiantongpifu': top('jade', { size, zoom: 1 }),
  'i/m/skin/fashion': top('spring', { size, zoom: 1, pan: 0.4 }),
  'i/m/skin/suits': top('autumn', { size, zoom: 1, pan: 0.3 }),
  'i/m/skin/regal': top('frost', { size, zoom: 1, pan: 0.3 }),
  'i/m/skin/outfits': top('moon', { size, zoom: 1, pan: 0.5 }),
  'i/m/skin/glory': top('ember', { size, zoom: 1, pan: 0.5 }),
  'i/m/skin/extension': top('abyss', { size, zoom: 1, pan: 0.4 }),
  'i/com/g/btn_zhanshen_pifu_huanhua': entrance(glyph('kimono', 'gold'), 'pink'),
  'i/m/skin/btn_tuoxia': entrance(glyph('hanger', 'silver'), 'teal'),
  'i/m/hero/saint/img_wushengdi': icon(glyph('sun', 'gold'), 124),
  'i/m/bag/itIcon/2200502': item(goods.pill('pink'), glyph('kimono', 'gold')),
  'i/m/bag/itIcon/108051': item(glyph('crystal-growth', 'pink', 'gold')),
  'i/m/skin/soul': entrance(glyph('fire-bottle', 'gold'), 'blue'),
  'i/m/skin/spirit': entrance(goods.pill('pink'), 'purple'),
  'i/com/b/img_yijihuo': drawn(design(seal, '已激活', '#17741a')),
  'i/com/b/img_weijihuo': drawn(design(seal, '未激活')),
  ...emblems('i/m/mars/img_biaoshi', 'star', '变'),
  ...emblems('i/m/fairy/h_', 'lotus', '仙'),
  ...emblems('i/m/yanJia/h_', 'shield', '甲'),
  ...emblems('i/m/hero/saint/d_', 'disc', '圣'),
  ...Object.fromEntries([...suitIcons, ...suitItems, ...partnerItems]),
});
