/** The divine domain's map: operations, marks of the camps, words. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, entrance, glow, glyph, item, medal, word } from '#look/make/index';
import { black, bubble, cellFrame, landMark, pointer } from './domainMarks';

/**
 * Every name here is added straight after this slash. Icons and effects that belong to other
 * folders spell out their whole path instead.
 */
const DOMAIN = 'i/m/newAct/shenYu/';
/**
 * Golden lettering that differs only in text and size. Each call below passes its own size, from
 * 24 for a small label to 64 for the large titles, so a change of the default leaves them as they
 * are.
 */
const words = (text: string, size = 44) => drawn(design(word, text, 'gold', size));

/**
 * Arguments after the function in design go to that function: pointer and bubble get 92 as their
 * size, landMark its colour. The four camps are tied together by number and colour: totem_1 has an
 * amber stone and totem_name_1 amber lettering, and the panels' totem_frame_1 is amber too; 2 is
 * purple, 3 blue and 4 gold. Recolouring a camp means changing all three. The four land marks
 * share one shape and differ only in their fill.
 */
export default art({
  [`${DOMAIN}font_qwsy`]: words('前往神域', 64),
  [`${DOMAIN}font_fhxj`]: words('返回仙界', 64),
  [`${DOMAIN}font_dyjd`]: words('第一阶段', 26),
  [`${DOMAIN}font_dejd`]: words('第二阶段', 26),
  [`${DOMAIN}font_dsjd`]: words('第三阶段', 26),
  [`${DOMAIN}font_shenshouab`]: words('暗黑苍龙', 28),
  [`${DOMAIN}font_shenshounz`]: words('怒炎朱雀', 28),
  [`${DOMAIN}font_shenshouds`]: words('大地玄武', 28),
  [`${DOMAIN}font_shenshouzq`]: words('裂空白虎', 28),
  [`${DOMAIN}dragVn/font_longmai`]: words('龙脉', 24),

  [`${DOMAIN}btn_gongji`]: entrance(glyph('crossed-swords', 'silver', 'gold'), 'red', { text: '攻击' }),
  [`${DOMAIN}btn_qiangzhan`]: entrance(glyph('sword-clash', 'gold', 'red'), 'purple', { text: '抢占' }),
  [`${DOMAIN}btn_fenxiang`]: entrance(glyph('talk', 'paper', 'gold'), 'blue', { text: '分享' }),
  [`${DOMAIN}btn_qidao`]: entrance(glyph('prayer', 'gold'), 'amber', { text: '祈祷' }),
  [`${DOMAIN}btn_shuoming`]: entrance(glyph('scroll-unfurled', 'paper', 'red'), 'teal', { text: '说明' }),
  [`${DOMAIN}btn_zhanling`]: entrance(glyph('flying-flag', 'red', 'gold'), 'green', { text: '占领' }),
  [`${DOMAIN}btn_fangqi`]: entrance(glyph('exit-door', 'silver', 'wood'), 'pink', { text: '放弃' }),

  [`${DOMAIN}totem_1`]: medal(4, { subject: glyph('whirlwind', 'white', 'gold'), metal: 'gold', stone: 'amber' }),
  [`${DOMAIN}totem_2`]: medal(4, { subject: glyph('flower-emblem', 'pink', 'gold'), metal: 'gold', stone: 'purple' }),
  [`${DOMAIN}totem_3`]: medal(4, { subject: glyph('snowflake-1', 'white', 'silver'), metal: 'silver', stone: 'blue' }),
  [`${DOMAIN}totem_4`]: medal(4, { subject: glyph('moon', 'paper', 'gold'), metal: 'gold', stone: 'gold' }),
  [`${DOMAIN}totem_name_1`]: drawn(design(wordMark, '风', 'amber', 20)),
  [`${DOMAIN}totem_name_2`]: drawn(design(wordMark, '花', 'purple', 20)),
  [`${DOMAIN}totem_name_3`]: drawn(design(wordMark, '雪', 'blue', 20)),
  [`${DOMAIN}totem_name_4`]: drawn(design(wordMark, '月', 'gold', 20)),

  [`${DOMAIN}minimap`]: entrance(glyph('treasure-map', 'paper', 'red'), 'teal'),
  [`${DOMAIN}altars`]: entrance(glyph('greek-temple', 'gold', 'jade'), 'purple'),
  [`${DOMAIN}position`]: entrance(glyph('throne-king', 'gold', 'red'), 'red'),
  [`${DOMAIN}bag`]: entrance(glyph('swap-bag', 'wood', 'gold'), 'amber'),
  [`${DOMAIN}home`]: entrance(glyph('castle', 'gold', 'red'), 'amber'),
  [`${DOMAIN}frame`]: drawn(design(cellFrame)),
  'i/com/g/img_black': drawn(design(black)),
  [`${DOMAIN}pointer`]: drawn(design(pointer, 92)),
  [`${DOMAIN}shenyudi`]: drawn(design(bubble, 92)),
  [`${DOMAIN}img_chengse`]: drawn(design(landMark, '#fd9f18')),
  [`${DOMAIN}img_zise`]: drawn(design(landMark, '#d135ed')),
  [`${DOMAIN}img_lanse`]: drawn(design(landMark, '#00a3e8')),
  [`${DOMAIN}img_huang`]: drawn(design(landMark, '#ffe125')),
  [`${DOMAIN}seal_FengYin`]: drawn(design(wordMark, '封印中', 'purple', 18)),
  [`${DOMAIN}seal_JieFeng`]: drawn(design(wordMark, '解封中', 'amber', 18)),
  [`${DOMAIN}seal_YiJieFeng`]: drawn(design(wordMark, '已解封', 'jade', 18)),
  'i/m/bag/itIcon/18101': item(glyph('lotus', 'pink', 'gold')),
  'i/m/bag/itIcon/18110': item(glyph('running-shoe', 'gold', 'red')),

  'e/newAct/shenYu/ui_6320': glow('ring', '#b08cff', 190, 150),
  'e/newAct/shenYu/ui_8247': glow('ground', '#7ce8ff', 170, 170),
  'e/newAct/shenYu/occupy': glow('ground', '#ffe28a', 170, 170),
});
