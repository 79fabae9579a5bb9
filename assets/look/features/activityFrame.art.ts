/*
 * Lists the pictures of the feast and of the frame round activities: lobby icons, banners, offers,
 * page headers, written words and notice pages. Each entry pairs the path of a picture with the
 * call that makes it, and art receives them all as one object. Lobby icons and banners go through
 * the shared helpers, which add the folder; the other paths are written out.
 */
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
  nature,
  riches,
  seal,
  top,
  word,
} from '#look/make/index';
import { banners, entrances } from './activityArt';

/**
 * The place in the list, counted from 1, numbers both pictures of an offer: the first pair gives
 * offer-icon1 and offer-text1. Moving a line therefore changes which offer shows it. A subject is
 * either a drawn thing or a figure's number.
 */
const OFFERS = [
  [goods.talisman('gold', 'red'), '战力护符 战力飙升'],
  [riches.ingot('gold'), '招财貔貅 财源广进'],
  [7014, '招财猫到 好运连连'],
  [riches.token('blue'), '尊享月卡 天天领玉'],
  [riches.token('red'), '主角光环 一次永享'],
  [goods.gift('red'), '六元首充礼包'],
  [goods.openChest, '提升VIP 尊享特权'],
] as const;
/**
 * Spread into the three notice pages. Without the cast, size would widen to a plain number array
 * and lose its fixed pair.
 */
const PAGE = { size: [580, 660] as [number, number] };

/**
 * Should two entries share a path, the later one would win without a word, since all are merged
 * into one object.
 */
export default art({
  ...entrances({
    119001: [goods.flag('red'), 'amber', { shape: 'burst' }],
    119002: [goods.lantern, 'red', { shape: 'flower' }],
    119003: [goods.prizeWheel, 'purple', { shape: 'octagon' }],
    119004: [goods.die, 'teal', { shape: 'octagon' }],
    119005: [glyph('trophy-cup', 'gold'), 'blue', { shape: 'flower' }],
    119006: [glyph('firework-rocket', 'gold', 'red'), 'green'],
    119007: [goods.gift('red'), 'pink', { shape: 'burst' }],
    119008: [riches.ingot('gold'), 'red', { shape: 'octagon' }],
    119014: [goods.flag('blue'), 'teal'],
    119015: [goods.bell, 'pink', { shape: 'burst' }],
  }),
  ...banners({
    'feast-tasks': ['festival', '仙缘盛典', { subject: 7014, line: '完成任务，赢取自选珍宝' }],
    'feast-gifts': ['heaven', '仙缘礼包', { subject: goods.gift('red'), line: '低至二折，限量抢购' }],
    'feast-shop': ['moon', '仙缘兑换', { subject: nature.lotus('pink'), line: '镇妖符换珍稀材料' }],
    'feast-jump': ['ember', '降妖除魔', { subject: 7003, line: '闯关获胜，奖励不断' }],
  }),
  ...Object.fromEntries(
    OFFERS.flatMap(([subject, text], at) => [
      [`i/m/newAct/com/offer-icon${at + 1}`, icon(subject, 92)],
      [`i/m/newAct/com/offer-text${at + 1}`, drawn(design(word, text, 'gold', 38))],
    ]),
  ),
  'i/m/newAct/com/bg_banner02': top('abyss', { size: [656, 120] }),
  'i/m/newAct/com/jump': top('autumn', { size: [656, 324], subject: 2003 }),
  'i/m/newAct/com/sold-out': drawn(design(seal, '已售罄')),
  'i/m/newAct/com/empty-log': icon(goods.scroll('gold'), 128),
  'i/m/main/city/font_shouqi': drawn(design(word, '收起', 'gold', 22)),
  'i/m/main/city/font_zhankai': drawn(design(word, '展开', 'gold', 22)),
  'i/m/newAct/actNotice/icon/feast': entrance(glyph('scroll-unfurled', 'paper', 'red'), 'amber', {
    shape: 'diamond',
    text: '公告',
  }),
  'i/m/newAct/actNotice/title/feast': drawn(design(word, '仙缘盛典', 'gold', 42)),
  'i/m/newAct/actNotice/feast1': banner('festival', '仙缘盛典', {
    ...PAGE,
    subject: 7014,
    line: '任务、礼包、兑换，好礼不停',
  }),
  'i/m/newAct/actNotice/feast2': banner('heaven', '仙缘礼包', {
    ...PAGE,
    subject: goods.gift('red'),
    line: '每日见面礼免费领',
  }),
  'i/m/newAct/actNotice/feast3': banner('moon', '仙缘兑换', {
    ...PAGE,
    subject: nature.lotus('pink'),
    line: '镇妖符换九品莲台',
  }),
  'e/newAct/ui_1': glow('ring', '#ffd877', 76),
});
