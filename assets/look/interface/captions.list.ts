/*
 * Turns tables of words into the named pictures a battle shows. The skill tables are each walked
 * twice, once for the lettering and once for the ground behind it, so a row's two pictures get
 * matching names and cannot drift apart. Paired skills take their number from their position, so
 * the third row gives zz_font_03 and zz_img_03, and inserting a row renames those after it. The
 * tables are spread into one record, where a repeated key silently replaces the earlier picture.
 */
import { onMedallion } from '#look/icons/mounts';
import { lotus } from '#look/icons/things/nature.list';
import { type Design, design, each, stored } from './paint';
import type { MedalTone } from './parts/medallions';
import { emblem, type Ink, swash, word } from './parts/words';

/** Words that rise over a fighter. */
export const FIGHT_WORDS: Record<string, [text: string, ink: Ink]> = {
  baoji: ['暴击', 'fire'],
  shanbi: ['闪避', 'blue'],
  lianji: ['连击', 'gold'],
  fanji: ['反击', 'fire'],
  fantan: ['反弹', 'purple'],
  xishou: ['吸收', 'blue'],
  dikang: ['抵抗', 'grey'],
  mianyi: ['免疫', 'gold'],
  hudun: ['护盾', 'gold'],
  zhiliao: ['治疗', 'green'],
  xixue: ['吸血', 'red'],
  fuhuo: ['复活', 'green'],
  zhaohuan: ['召唤', 'purple'],
  hunshui: ['昏睡', 'purple'],
  xuanyun: ['眩晕', 'gold'],
  zhongdu: ['中毒', 'green'],
  zhuoshao: ['灼烧', 'red'],
  bingdong: ['冰冻', 'blue'],
  chaofeng: ['嘲讽', 'red'],
  jiangong: ['减攻', 'grey'],
  pojia: ['破甲', 'fire'],
  weiya: ['威压', 'purple'],
  xt_smlj: ['生命链接', 'green'],
  xt_shzj: ['伤害转嫁', 'purple'],
  xt_gedang: ['格挡', 'blue'],
  StarSSLT: ['生死连同', 'red'],
  img_fantankz: ['反弹控制', 'purple'],
  img_shentongji: ['神通技', 'gold'],
  img_juexingji: ['觉醒技', 'fire'],
};

/** Each has its words as "sl_font_<key>" and their ground as "sl_img_<key>". */
export const DRAGON_SKILLS: [key: string, text: string, tone: MedalTone][] = [
  ['flzt', '飞龙在天', 'amber'],
  ['lzyy', '龙战于野', 'red'],
  ['bfql', '冰封千里', 'blue'],
  ['bfx', '暴风雪', 'blue'],
  ['ssbx', '生生不息', 'green'],
  ['zbww', '泽被万物', 'teal'],
  ['qszf', '千山之风', 'purple'],
  ['slez', '神龙恩泽', 'pink'],
  ['wctj', '万川天降', 'blue'],
  ['dbtx', '独步天下', 'red'],
];

/** "zz_font_0<n>" on "zz_img_0<n>", from 1. */
export const PAIRED_SKILLS: [text: string, tone: MedalTone][] = [
  ['同心协力', 'amber'],
  ['并肩破阵', 'red'],
  ['守望相助', 'teal'],
  ['双剑合璧', 'purple'],
];

/**
 * One helper gives the grounds the same stored scale, 1.25. The skill tables leave the size out,
 * so swash receives undefined for both measures and settles them itself; bg_stj and bg_jxj ask for
 * 560 by 120 instead.
 */
const ground = (tone: MedalTone, width?: number, height?: number) =>
  stored({ scale: 1.25 }, design(swash, tone, width, height));

/** The word pictures of a battle. */
export const CAPTIONS: Record<string, Design> = {
  ...each(Object.entries(FIGHT_WORDS), ([key, [text, ink]]) => [key, design(word, text, ink)]),
  ...each(DRAGON_SKILLS, ([key, text]) => [`sl_font_${key}`, design(word, text, 'gold', 56)]),
  ...each(DRAGON_SKILLS, ([key, , tone]) => [`sl_img_${key}`, ground(tone)]),
  ...each(PAIRED_SKILLS, ([text], at) => [`zz_font_0${at + 1}`, design(word, text, 'gold', 56)]),
  ...each(PAIRED_SKILLS, ([, tone], at) => [`zz_img_0${at + 1}`, ground(tone)]),
  img_tianxian1: design(onMedallion, lotus('pink'), 'teal', 128),
  bg_stj: ground('red', 560, 120),
  bg_jxj: ground('purple', 560, 120),
  els_oushu1: design(emblem, '偶', 'blue'),
  els_oushu2: design(word, '偶数', 'blue', 30),
  els_qishu1: design(emblem, '奇', 'red'),
  els_qishu2: design(word, '奇数', 'red', 30),
};
