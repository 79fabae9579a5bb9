/** The divine domain's panels: menu, stages of the season, dungeons, first chest and guide book. */
import { art, design, drawn, entrance, glow, glyph, goods, icon, skill, thing, top } from '#look/make/index';
import { campFrame } from './domainMarks';

/**
 * The same folder as in the domain's map, whose names must not be repeated here.
 */
const DOMAIN = 'i/m/newAct/shenYu/';
/**
 * Returns a record with a single entry, which is why each call below is spread into the list. The
 * types of subject and tone are read from entrance itself, so they follow any change there and a
 * wrong tone fails to compile.
 */
const button = (
  name: string,
  subject: Parameters<typeof entrance>[0],
  tone: Parameters<typeof entrance>[1],
  text: string,
) => ({
  [`${DOMAIN}${name}`]: entrance(subject, tone, { text }),
});
/**
 * The common size of the five guide pictures. The cast keeps it a pair; otherwise it would widen
 * to number[]. Each page spreads it and adds its own subject.
 */
const GUIDE = { size: [540, 200] as [number, number] };

/**
 * The chest comes as two pictures, body and lid, both drawn in the same coordinates and at the
 * same size of 260. Their golden straps line up, about x 20 to 32 and 68 to 80, so a change to one
 * half has to be made in the other. The body's top edge is at y 34 and the lid's lower edge at 78.
 * The totem frames use the stone colours of the map's totems with the same numbers. The two arrows
 * share one shape and differ in colour alone.
 */
export default art({
  'e/newAct/honrFm/ui_8239': glow('frame', '#fff0b0', 250, 90),
  ...button('img_btn_saiji', glyph('laurels', 'gold', 'red'), 'red', '赛季'),
  ...button('img_btn_paihang', glyph('podium', 'gold', 'silver'), 'blue', '排行'),
  ...button('img_btn_shenwei', glyph('throne-king', 'gold', 'red'), 'purple', '神位'),
  ...button('img_btn_shenlong', glyph('dragon-head', 'jade', 'gold'), 'teal', '神龙'),
  ...button('img_btn_shengwu', glyph('crystal-shine', 'blue', 'gold'), 'purple', '圣物'),
  ...button('img_btn_shangdian', glyph('shop', 'red', 'gold'), 'amber', '商店'),
  ...button('img_huodong', glyph('party-popper', 'gold', 'red'), 'pink', '活动'),
  ...button('img_btn_diantang', glyph('greek-temple', 'paper', 'gold'), 'blue', '殿堂'),
  ...button('img_btn_shenyuzn', glyph('open-book', 'paper', 'red'), 'green', '指南'),
  ...button('img_btn_shenyuts', glyph('compass', 'gold', 'silver'), 'teal', '探索'),
  ...button('img_zhanbao', glyph('scroll-unfurled', 'paper', 'red'), 'red', '战报'),
  ...button('img_qidao', glyph('prayer', 'gold'), 'amber', '收益'),
  ...button('img_guixuzd', glyph('stone-tower', 'silver', 'red'), 'red', '关隘'),
  ...button('img_neiyu', glyph('magic-gate', 'gold', 'jade'), 'purple', '内域'),
  ...button('img_yundingtg', glyph('greek-temple', 'gold', 'blue'), 'blue', '天宫'),
  ...button('img_shenyu', glyph('laurels', 'gold', 'jade'), 'teal', '休战'),
  [`${DOMAIN}img_jiantou1`]: icon(glyph('plain-arrow', 'red'), 30),
  [`${DOMAIN}img_jiantou2`]: icon(glyph('plain-arrow', 'green'), 30),

  'i/m/sklIcn/sklIcn/640014': skill(glyph('castle', 'gold', 'red'), 'amber'),
  'i/m/sklIcn/sklIcn/641047': skill(glyph('prayer', 'gold'), 'purple'),
  'e/guanKa/ui_8042': glow('frame', '#52ff73', 300, 92),

  'i/com/g/img_ditubaoxiang': icon(goods.chest('wood', 'gold'), 84),
  'i/com/g/img_ditubaoxiang2': icon(goods.openChest, 84),

  [`${DOMAIN}totem_frame_1`]: drawn(design(campFrame, 'amber')),
  [`${DOMAIN}totem_frame_2`]: drawn(design(campFrame, 'purple')),
  [`${DOMAIN}totem_frame_3`]: drawn(design(campFrame, 'blue')),
  [`${DOMAIN}totem_frame_4`]: drawn(design(campFrame, 'gold')),

  [`${DOMAIN}img_xiangzidi`]: icon(
    thing(
      ['M12 34H88L84 92H16Z', 'wood', 7],
      ['M12 34H88L87 46H13Z', 'gold', 4],
      ['M20 40H31L33 92H24ZM80 40H69L67 92H76Z', 'gold', 4],
      ['M40 40H60V60C60 70 40 70 40 60Z', 'gold', 5],
      ['M50 46L56 54L50 62L44 54Z', 'red', 4],
    ),
    260,
  ),
  [`${DOMAIN}img_xiangzigai`]: icon(
    thing(
      ['M8 74C8 44 22 32 36 32H64C78 32 92 44 92 74Z', 'wood', 12],
      ['M20 74C20 52 24 38 31 33H41C35 42 32 56 32 74ZM80 74C80 52 76 38 69 33H59C65 42 68 56 68 74Z', 'gold', 4],
      ['M5 68H95V78H5Z', 'gold', 4],
    ),
    260,
  ),

  [`${DOMAIN}img_wanwuguixu`]: top('storm', { size: [656, 420], subject: 1062, air: 'embers' }),
  [`${DOMAIN}img_ydtg`]: top('heaven', { size: [656, 420], subject: 2109, air: 'cranes' }),

  [`${DOMAIN}guide/1`]: top('spring', { ...GUIDE, subject: goods.flag('red') }),
  [`${DOMAIN}guide/2`]: top('jade', { ...GUIDE, subject: glyph('greek-temple', 'gold', 'jade') }),
  [`${DOMAIN}guide/3`]: top('desert', { ...GUIDE, subject: glyph('stone-tower', 'silver', 'red') }),
  [`${DOMAIN}guide/4`]: top('moon', { ...GUIDE, subject: glyph('dragon-head', 'jade', 'gold') }),
  [`${DOMAIN}guide/5`]: top('heaven', { ...GUIDE, subject: glyph('laurels', 'gold', 'red') }),
});
