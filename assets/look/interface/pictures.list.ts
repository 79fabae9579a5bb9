import { AZURE, sword } from '#look/icons/things/gear.list';
import * as goods from '#look/icons/things/goods.list';
import { peach } from '#look/icons/things/nature.list';
import * as riches from '#look/icons/things/riches.list';
import { type Design, design, each, type MaterialName, stored } from './paint';
import { button } from './parts/buttons';
import { cell, qualityBand } from './parts/cells';
import { captioned, hoard, portraitCard, sexSign, skillRim, stageEmblem } from './parts/emblems';
import { gemMark, lock, starMark, wordMark } from './parts/marks';
import { headRing } from './parts/medallions';
import { headingLine, ribbon, titlePlate } from './parts/plates';
import { cloudBank, footShadow } from './parts/scenery';
import { emblem, logo, verse, word, wornTitle } from './parts/words';

export const GAME_LOGO = stored({ scale: 1.5, quality: 50, dither: 0.2 }, design(logo, '碧山问仙', '一剑入青云'));

/** By quality, from 1: how it is spelt in paths, what it is called, and its stuff. */
export const GRADES: [spelt: string, name: string, material: MaterialName][] = [
  ['lv', '凡', 'green'],
  ['lan', '良', 'blue'],
  ['zi', '珍', 'purple'],
  ['cheng', '极', 'amber'],
  ['hong', '绝', 'red'],
  ['jin', '仙', 'gold'],
  ['cai', '神', 'jade'],
  ['fen', '圣', 'pink'],
];

/** An empty star, then one colour for each round of stars. */
export const STAR_ROUNDS: MaterialName[] = ['silver', 'amber', 'blue', 'purple', 'red', 'pink', 'jade', 'gold'];

/** "i/m/player/realm/<n>", from 1. */
export const REALMS = ['炼气', '筑基', '金丹', '元婴', '化神', '炼虚', '合体', '大乘', '渡劫', '真仙'];

/** "i/m/player/title/<id>", from 300101. */
export const TITLES = [
  ['初入仙途', 'green', 'silver'],
  ['斩妖除魔', 'blue', 'silver'],
  ['御剑乘风', 'teal', 'gold'],
  ['名动一方', 'purple', 'gold'],
  ['神仙眷侣', 'pink', 'white'],
  ['富甲天下', 'amber', 'gold'],
  ['一代宗师', 'red', 'jade'],
  ['天下第一', 'red', 'gold'],
] as const;

/** "i/m/guanKa/title/<n>" and "i/m/guanKa/desc/<n>", from 1. */
export const CHAPTERS = [
  ['桃源溪谷', '桃花十里人家近', '一溪流水送仙踪'],
  ['流萤幻林', '紫叶含光迷去路', '流萤引客入仙林'],
  ['云海仙台', '云海千重开玉阙', '长风万里上瑶台'],
  ['落英涧', '涧底春深花自落', '山中日暮鹤归来'],
  ['迷雾妖林', '古木遮天藏鬼魅', '孤灯照夜剑光寒'],
  ['凌霄天阶', '九万天阶连北斗', '一身剑气入青云'],
];

/** Pictures that code and tables ask for by a path of their own. */
export const PICTURES: Record<string, Design> = {
  'i/m/login/loginView/logo': GAME_LOGO,
  'i/m/login/loginView/splash': GAME_LOGO,
  'i/m/login/sex-1': design(sexSign, 'male'),
  'i/m/login/sex-2': design(sexSign, 'female'),
  'i/com/b/btn_biaoqian1': design(button, 'paper', 'm'),
  'i/com/b/btn_biaoqian2': design(button, 'red', 'm'),
  'i/m/welcom/bg': stored(
    { scale: 1.5 },
    design(hoard, [
      [goods.gourd('amber'), 130, 196, 110],
      [goods.scroll('teal'), 434, 196, 110],
      [goods.openChest, 280, 166, 170],
      [riches.ingot('amber'), 186, 246, 72],
      [peach, 376, 240, 76],
    ]),
  ),

  ...each(GRADES, ([spelt], at) => [`i/m/tips/bg_tips_${spelt}`, stored({ scale: 1.5 }, design(qualityBand, at + 1))]),
  ...each(GRADES.slice(1, 7), ([spelt], at) => [`i/m/hdBook/tujian_${spelt}`, design(portraitCard, at + 2)]),
  ...each(GRADES, (_, at) => [`i/com/quality/hero-${at + 1}`, design(portraitCard, at + 1)]),
  ...each(GRADES, ([, name, stuff], at) => [`i/com/quality/skin-${at + 1}`, design(wordMark, `${name}品`, stuff, 20)]),
  ...each(GRADES, ([, name, stuff], at) => [`i/com/quality/rarity-${at + 1}`, design(emblem, name, stuff)]),
  ...each(GRADES, (_, at) => [`i/com/b/sk_${at + 1}`, design(skillRim, at + 1)]),
  'i/com/b/zbbg_bai': design(cell, 0),
  'i/com/b/img_suo2': design(lock),

  ...each(STAR_ROUNDS.slice(0, 7), (stuff, round) => [`i/com/b/star-${round}`, design(starMark, stuff)]),
  ...each(STAR_ROUNDS.slice(0, 7), (stuff, round) => [`i/com/b/gem-${round}`, design(gemMark, stuff)]),
  'i/com/b/star1': design(starMark, 'silver'),
  'i/com/b/star2': design(starMark, 'amber'),
  ...each(['green', ...STAR_ROUNDS.slice(2)] as const, (stuff, at) => [
    `i/com/b/img_star${at + 1}`,
    design(starMark, stuff),
  ]),

  'i/com/g/img_font_xin': design(wordMark, '新', 'red'),
  'i/com/g/img_gth': design(emblem, '!', 'red', 36),
  'i/com/g/img_gailv': design(wordMark, '概率', 'blue'),
  'i/com/g/img_bidiao': design(wordMark, '必掉', 'red'),
  'i/com/g/img_stbd': design(wordMark, '首通', 'red'),
  'i/com/g/img_vip': design(wordMark, 'VIP', 'amber'),
  'i/com/g/img_svip': design(wordMark, 'SVIP', 'purple'),
  'i/com/g/img_order': design(wordMark, '　　　', 'red', 20),
  'i/com/g/btn_xianyuduihuan': design(captioned, riches.jadeDisc, '仙玉兑换', 105, 91),
  'i/com/g/bg_yun': stored({ scale: 0.75 }, design(cloudBank)),
  ...each(['amber', 'silver', 'wood'] as const, (stuff, at) => [
    `i/com/g/paiming${at + 1}`,
    design(emblem, `${at + 1}`, stuff),
  ]),
  'atlas/common/atlas/ui_szlb_bm_gantanhao': design(emblem, '!', 'amber', 30),
  'atlas/common/atlas/img_huawen': design(headingLine, 96),
  'i/m/xinFCB/chongbang': design(wordMark, '冲榜', 'red'),

  ...each(['gold', 'red', 'jade', 'purple'] as const, (stuff, at) => [
    `i/m/roleHead/frame-${at + 1}`,
    design(headRing, stuff),
  ]),
  'i/m/roleHead/3112001': design(headRing, 'wood'),
  ...each(TITLES, ([text, tone, metal], at) => [
    `i/m/player/title/${300_101 + at}`,
    design(wornTitle, text, tone, metal),
  ]),
  ...each(REALMS, (name, at) => [`i/m/player/realm/${at + 1}`, design(wordMark, name, GRADES[Math.min(at, 7)][2])]),
  ...each([...'一二三四五六七八九十'], (number, at) => [
    `i/m/fairy/f_${at + 1}`,
    design(wordMark, `${number}阶`, 'pink'),
  ]),
  'i/m/player/shadow_1': stored({ format: 'full', scale: 1 }, design(footShadow)),
  'i/m/newAct/shenYu/font_qianwang': design(word, '可前往', 'gold', 34),

  'i/m/main/stage': stored({ quality: 50, dither: 0.3 }, design(stageEmblem, '闯关', sword(AZURE))),
  'i/m/main/stage-plate': design(titlePlate, 'red', 196, 44),
  ...each(CHAPTERS, ([name], at) => [`i/m/guanKa/title/${at + 1}`, design(word, name, 'gold', 72)]),
  ...each(CHAPTERS, ([, ...lines], at) => [`i/m/guanKa/desc/${at + 1}`, design(verse, lines)]),

  'i/m/com/settle/bg_jiesuan1': design(ribbon, 'red', 520, 92),
  'i/m/com/settle/bg_jiesuan2': design(ribbon, 'teal', 520, 92),
  'i/m/com/settle/font_xilianchenggong': design(word, '洗炼成功', 'gold', 56),
  'i/m/com/settle/font_gongxihuode': design(word, '恭喜获得', 'gold', 56),
  'i/m/com/settle/font_shengli': design(word, '战斗胜利', 'gold', 56),
  'i/m/com/settle/font_shibai': design(word, '战斗失败', 'grey', 56),
};
