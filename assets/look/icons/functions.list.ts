import type { MedalTone } from '#look/interface/parts/medallions';
import { glyph, type Icon } from './icon';
import * as gear from './things/gear.list';
import * as goods from './things/goods.list';
import * as nature from './things/nature.list';
import * as riches from './things/riches.list';

/** Stored bare as "i/com/fn/<key>" (86 px) and on a medallion as "i/com/medal/<key>" (74 px). */
export const FUNCTION_ICONS = {
  role: { name: '角色', tone: 'teal', icon: gear.robe(gear.AZURE) },
  bag: { name: '背包', tone: 'amber', icon: goods.pouch('teal') },
  realm: { name: '修仙', tone: 'blue', icon: glyph('meditation', 'paper', 'gold') },
  skill: { name: '功法', tone: 'teal', icon: goods.scroll('red') },
  treasure: { name: '法宝', tone: 'purple', icon: gear.sword(gear.AZURE) },
  forge: { name: '锻造', tone: 'red', icon: goods.hammer },
  pet: { name: '灵宠', tone: 'green', icon: nature.foxCub },
  grade: { name: '进阶', tone: 'blue', icon: glyph('feathered-wing', 'white', 'gold') },
  ally: { name: '助战', tone: 'pink', icon: nature.lotus('pink') },
  sect: { name: '仙盟', tone: 'amber', icon: goods.pagoda },
  stage: { name: '闯关', tone: 'red', icon: glyph('crossed-swords', 'silver', 'gold') },
  boss: { name: '首领', tone: 'purple', icon: glyph('dragon-head', 'jade', 'gold') },
  welfare: { name: '福利', tone: 'amber', icon: goods.gift('red') },
  secret: { name: '秘境', tone: 'blue', icon: glyph('crystal-growth', 'purple', 'blue') },
  arena: { name: '论道', tone: 'teal', icon: goods.taiji },
  shop: { name: '商城', tone: 'red', icon: riches.ingot('amber') },
  rank: { name: '排行', tone: 'purple', icon: glyph('trophy-cup', 'gold') },
  signIn: { name: '签到', tone: 'green', icon: glyph('calendar', 'paper', 'red') },
  recharge: { name: '首充', tone: 'red', icon: goods.openChest },
  mail: { name: '邮件', tone: 'blue', icon: goods.letter },
  idle: { name: '闭关', tone: 'purple', icon: goods.cauldron },
  task: { name: '任务', tone: 'green', icon: goods.book('blue') },
  activity: { name: '活动', tone: 'amber', icon: goods.lantern },
  wheel: { name: '转盘', tone: 'pink', icon: goods.prizeWheel },
  map: { name: '地图', tone: 'green', icon: goods.scroll('teal') },
  friends: { name: '好友', tone: 'teal', icon: glyph('three-friends', 'paper', 'gold') },
  chat: { name: '聊天', tone: 'teal', icon: glyph('chat-bubble', 'paper', 'teal') },
  horn: { name: '公告', tone: 'red', icon: goods.bell },
  settings: { name: '设置', tone: 'teal', icon: glyph('cog', 'gold', 'jade') },
  auto: { name: '自动', tone: 'amber', icon: goods.circling },
  fast: { name: '加速', tone: 'blue', icon: glyph('fast-forward-button', 'gold') },
  skip: { name: '跳过', tone: 'teal', icon: glyph('next-button', 'gold') },
  leave: { name: '退出', tone: 'red', icon: glyph('exit-door', 'gold', 'paper') },
  time: { name: '时间', tone: 'blue', icon: glyph('hourglass', 'gold', 'amber') },
  search: { name: '查看', tone: 'teal', icon: glyph('magnifying-glass', 'gold', 'white') },
} satisfies Record<string, { name: string; tone: MedalTone; icon: Icon }>;

/** The pictures "i/com/medal/<key>", with those that single features have added. */
export type MedalIcon = keyof typeof FUNCTION_ICONS | 'auction' | 'prize';

/** The fold-out of the bottom menu, stored as "i/m/main/bottom/<key>" (74 px). */
export const MENU_ICONS = {
  btn_zhandui: { name: '战队', icon: goods.flag('red') },
  btn_xianyuan: { name: '仙缘', icon: goods.pendant('pink') },
  btn_duobaoge: { name: '多宝阁', icon: goods.openChest },
  btn_tujian: { name: '图鉴', icon: goods.book('teal') },
  btn_shengwu: { name: '圣物', icon: riches.orb('amber') },
  btn_xiantong: { name: '仙童', icon: nature.peach },
  btn_yanjia: { name: '偃甲', icon: glyph('robot-golem', 'darkgold', 'jade') },
  btn_shenlong: { name: '神龙', icon: glyph('dragon-head', 'jade', 'gold') },
  btn_yingxiong: { name: '英雄', icon: gear.helmet(gear.AZURE) },
  btn_yishou: { name: '异兽', icon: glyph('tiger-head', 'amber', 'white') },
  btn_qimendunjia: { name: '奇门遁甲', icon: goods.taiji },
  btn_tianxian: { name: '天仙', icon: goods.fan },
  btn_zhanshen: { name: '战神', icon: gear.helmet(gear.BLAZING) },
  btn_chongwu: { name: '宠物', icon: glyph('fox-head', 'amber', 'white') },
  btn_xingpan: { name: '星图', icon: glyph('star-swirl', 'amber', 'blue') },
  btn_shanhaitl: { name: '山海', icon: goods.scroll('blue') },
} satisfies Record<string, { name: string; icon: Icon }>;

/** Small icons by path, with their size. */
export const SMALL_ICONS: Record<string, [icon: Icon, size: number]> = {
  'i/com/attr/hp': [glyph('hearts', 'red'), 26],
  'i/com/attr/atk': [glyph('broadsword', 'silver', 'gold'), 26],
  'i/com/attr/def': [glyph('shield', 'blue', 'gold'), 26],
  'i/com/attr/speed': [glyph('feather', 'white'), 26],
  'i/com/attr/crit': [riches.gem('amber'), 26],
  'i/com/attr/hit': [glyph('bullseye', 'red', 'paper'), 26],
  'i/com/attr/dodge': [glyph('whirlwind', 'jade'), 26],
  'i/com/attr/power': [riches.flame('red', 'amber'), 30],
  'i/com/g/img_jinyuanbao': [riches.jadeDisc, 38],
  'i/m/main/com/img_bangdingyuanbao': [riches.ingot('amber'), 38],
  'i/m/main/com/img_jinbi': [riches.ingot('silver'), 38],
  'i/m/plymsg/new/img_tianjing': [riches.gem('blue'), 34],
  'i/m/player/guwu_1': [goods.flag('green'), 32],
  'i/m/player/guwu_2': [goods.flag('blue'), 32],
  'i/m/player/guwu_3': [goods.flag('red'), 32],
  'i/m/login/dice': [goods.die, 64],
};
