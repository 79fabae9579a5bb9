/** The activities of the divine domain's season: sign-in, wishes, recharges, pass and tasks. */
import { art, banner, design, drawn, glyph, goods, icon, item, riches, top } from '#look/make/index';
import { dayCard } from './dayCard';

/**
 * Shared start of the season's paths, also used by the domain's map and panels, so all three write
 * to one folder and their names must not clash.
 */
const DOMAIN = 'i/m/newAct/shenYu/';

/**
 * Banners carry a title and a line of text, while the pass is a bare scene. Both day cards come
 * from dayCard: false gives the plain wooden one, true the lit golden one for today. They share
 * one size, so either can stand in the same place.
 */
export default art({
  [`${DOMAIN}signIn`]: banner('spring', '神域签到', { subject: goods.gift('red'), line: '每日登录，天天有礼' }),
  [`${DOMAIN}wishes`]: banner('moon', '许愿争锋', {
    subject: glyph('dragon-head', 'jade', 'gold'),
    line: '许愿越多，排名越高',
  }),
  [`${DOMAIN}recharges`]: banner('festival', '累充豪礼', {
    subject: riches.ingot('gold'),
    line: '赛季累计充值，好礼不断',
  }),
  [`${DOMAIN}seasonTasks`]: banner('heaven', '赛季任务', {
    subject: glyph('laurels', 'gold', 'red'),
    line: '完成阶段任务，领取赛季大奖',
  }),
  [`${DOMAIN}shop`]: banner('jade', '神域商店', { subject: goods.openChest, line: '圣物精华，换取奇珍' }),
  'i/m/bag/itIcon/2502013': item(glyph('sprint', 'gold', 'red')),
  'i/m/bag/itIcon/2502019': item(glyph('wingfoot', 'blue', 'gold')),
  'i/m/bag/itIcon/2502030': item(glyph('feather', 'green', 'gold')),
  [`${DOMAIN}pass`]: top('ember', { stand: 'dais', air: 'fireflies' }),
  [`${DOMAIN}passToken`]: icon(riches.token('red'), 200),
  [`${DOMAIN}bg_qiandao`]: drawn(design(dayCard, false)),
  [`${DOMAIN}bg_qiandao2`]: drawn(design(dayCard, true)),
});
