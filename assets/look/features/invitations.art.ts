/** The invitations. */
import { art, banner, glyph, goods, icon, item } from '#look/make/index';
import { entrances } from './activityArt';

/**
 * Prefix of the ten pictures in this folder; the bag item and the entrance sit outside it.
 */
const INVITE = 'i/m/newAct/yqyl/';

/**
 * The names don't tell how a picture is made: bg_hyzl and bg_fytz are banners with a subject and a
 * line, just like the two named banner. A subject may be a number or a drawn thing, and both forms
 * appear here.
 */
export default art({
  'i/m/bag/itIcon/120506': item(glyph('bowen-knot', 'red', 'gold')),
  ...entrances({ 63000: [goods.letter, 'pink', { shape: 'flower' }] }),
  [`${INVITE}banner_lxdl`]: banner('spring', '邀请有礼', { subject: 8103, line: '呼朋唤友，共踏仙途' }),
  [`${INVITE}banner_mrfx`]: banner('sea', '每日分享', { subject: 8104, line: '一日一分享，好礼天天有' }),
  [`${INVITE}bg_hyzl`]: banner('heaven', '好友助力', { subject: goods.openChest, line: '众人拾柴，重宝在前' }),
  [`${INVITE}bg_fytz`]: banner('jade', '风雨同舟', { subject: 8106, line: '同舟共济，返利共享' }),
  [`${INVITE}step1`]: icon(goods.letter, 74),
  [`${INVITE}step2`]: icon(glyph('team-upgrade', 'jade', 'gold'), 74),
  [`${INVITE}step3`]: icon(goods.gift('red'), 74),
  [`${INVITE}partner`]: icon(glyph('linked-rings', 'gold', 'red'), 150),
  [`${INVITE}B_WXFrid`]: icon(glyph('conversation', 'green', 'paper'), 140),
  [`${INVITE}B_WXQuan`]: icon(glyph('photo-camera', 'amber', 'paper'), 140),
});
