/** Rankings, mail, the growth guide, the login gift, settings and the lobby's small popups. */
import { wordMark } from '#look/interface/parts/marks';
import { art, banner, design, drawn, glow, glyph, goods, icon, item, seal, top, word } from '#look/make/index';

/**
 * Keys go into the path and values into the lettering, with 榜 added when drawn: zhanli gives
 * font_zhanli reading 战力榜. Leave that ending out of new values, or it would appear twice.
 */
const RANKINGS = {
  zhanli: '战力',
  zhuangbei: '装备',
  dengji: '等级',
  chongwu: '宠物',
  jingjie: '境界',
  zhuansheng: '转生',
  zuoqi: '坐骑',
  guangwu: '光武',
  yuyi: '羽翼',
  fabao: '法宝',
  tianxian: '天仙',
  zhanshen: '战神',
  xiantong: '仙童',
  yanjia: '偃甲',
  yingxiong: '英雄',
  yishou: '异兽',
  xianzong: '仙宗',
};
/**
 * One word serves as both target name and source name, so a new entry needs a picture of that name
 * under i/com/medal. The gem is written separately below because its source is called secret.
 */
const WAYS = ['forge', 'pet', 'grade', 'skill', 'role', 'stage', 'idle', 'task', 'bag', 'boss', 'rank', 'shop', 'mail'];
/**
 * The head number can't be worked out from the id: 105311 shows head-3 and 105313 shows head-7.
 * That is why the pairs are spelled out.
 */
const HEAD_ITEMS = { 105311: 'head-3', 105312: 'head-5', 105313: 'head-7' };
const FRAME_ITEMS = { 105321: 'frame-2', 105322: 'frame-3', 105323: 'frame-4' };
/**
 * Position numbers two series with different starts: jade, the second, is bubble-2 but bag item
 * 105331. The material colours both the sample bubble and the item's glyph, so the two match.
 */
const BUBBLES = ['paper', 'jade', 'red', 'amber'] as const;
/**
 * Joins the first head and the first frame with the two groups above, eight bag items in total.
 * Each is drawn from the picture of that name under i/m/roleHead. An id repeated in a later group
 * would replace the earlier one.
 */
const PORTRAITS = { 105310: 'head-1', 105320: 'frame-1', ...HEAD_ITEMS, ...FRAME_ITEMS };

/**
 * Some of the lettering carries full-width spaces at both ends, as in the sample bubbles and
 * btn_1; they are part of the text handed to wordMark, so trimming them changes what is drawn.
 * Several paths differ from their neighbours in how they are made: img_shengli is lettering while
 * img_shibai is a seal in its own grey. Bubbles land in i/com/g and their items in the bag folder,
 * though one loop makes both.
 */
export default art({
  'i/m/mainRk/server': top('heaven', { size: [656, 380] }),
  'i/m/mainRk/cross': top('moon', { size: [656, 380], air: 'stars' }),
  'i/m/mainRk/worshipped': drawn(design(seal, '已膜拜')),
  ...Object.fromEntries(
    Object.entries(RANKINGS).map(([key, name]) => [
      `i/m/mainRk/font_${key}`,
      drawn(design(word, `${name}榜`, 'gold', 48)),
    ]),
  ),

  'i/m/mail/top': banner('sea', '飞鹤传书', { subject: goods.letter, size: [656, 190], air: 'cranes' }),
  'i/m/mail/unread': drawn(design(wordMark, '新邮件', 'red', 22)),
  'i/m/mail/waiting': drawn(design(wordMark, '可领取', 'green', 22)),
  'i/m/mail/img_shengli': drawn(design(word, '胜', 'gold', 64)),
  'i/m/mail/img_shibai': drawn(design(seal, '败', '#5a6470')),

  'i/m/iWant/top': top('autumn', { size: [656, 340] }),
  ...Object.fromEntries(WAYS.map((way) => [`i/m/iWant/${way}`, icon(`i/com/medal/${way}`, 88)])),
  'i/m/iWant/gem': icon('i/com/medal/secret', 88),

  'i/m/login/gift': banner('festival', '登录有礼', { subject: goods.gift('red'), line: '道友初来，见面有礼' }),
  'i/m/bag/itIcon/105300': item(goods.pill('amber')),
  'i/m/bag/itIcon/105301': item(goods.pouch('teal')),
  'i/m/bag/itIcon/105302': item(goods.gift('blue')),
  'i/m/bag/itIcon/105303': item(goods.pouch('purple')),
  'i/m/bag/itIcon/105304': item(goods.slips('jade')),

  'i/m/set/top': top('spring', { size: [656, 200] }),
  'i/m/set/wardrobe': top('jade', { size: [656, 300], air: 'fireflies' }),
  'i/m/set/assistant': banner('frost', '游戏助手', { subject: 8001, size: [590, 170] }),
  'i/m/set/naming': top('spring', { size: [590, 380], stand: 'dais', air: 'petals' }),
  'i/m/set/in-use': drawn(design(wordMark, '使用中', 'green', 24)),
  'i/m/set/not-owned': drawn(design(wordMark, '未激活', 'red', 24)),
  'i/m/set/at-top': drawn(design(seal, '已满星')),
  'i/m/set/lihui_nan': icon(1001, 260),
  'i/m/set/lihui_nv': icon(1002, 260),
  'i/m/set/sound-on': icon(glyph('speaker', 'gold'), 34),
  'i/m/set/sound-off': icon(glyph('speaker-off', 'silver'), 34),
  'e/set/ui_8184': glow('ring', '#8fe8ff', 150, 150),
  ...Object.fromEntries(
    Object.entries(PORTRAITS).map(([id, name]) => [`i/m/bag/itIcon/${id}`, item(`i/m/roleHead/${name}`)]),
  ),
  ...Object.fromEntries(
    BUBBLES.flatMap((stuff, at) => [
      [`i/com/g/bubble-${at + 1}`, drawn(design(wordMark, '　道友，幸会！　', stuff, 26))],
      [`i/m/bag/itIcon/${105330 + at}`, item(glyph('chat-bubble', stuff))],
    ]),
  ),

  'i/m/main/gkRwd/title': drawn(design(word, '闯关送好礼', 'gold', 56)),
  'i/m/main/gkRwd/desc': drawn(design(word, '达成目标 免费领取', 'gold', 30)),
  'i/m/main/gkRwd/name': drawn(design(wordMark, '鎏金宝箱', 'red', 24)),
  'i/m/main/gkRwd/gift': drawn(design(wordMark, '入门礼包', 'red', 24)),
  'i/m/main/gkRwd/go': drawn(design(word, '前往', 'gold', 34)),
  'i/m/main/push/first': drawn(design(word, '首充送豪礼', 'gold', 34)),
  'i/m/main/push/now': drawn(design(wordMark, '立即查看', 'red', 18)),
  'i/m/liveStreaming/btn_1': drawn(design(wordMark, '　领取　', 'amber', 24)),
  'i/m/liveStreaming/btn_2': drawn(design(wordMark, '未达成', 'silver', 24)),
});
