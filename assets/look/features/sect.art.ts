/** The sect: gate, home scene, hall, skills, contest, mountains and bounties. */
import { wordMark } from '#look/interface/parts/marks';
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
  item,
  medal,
  nature,
  riches,
  skill,
  top,
  word,
} from '#look/make/index';
import { altar, building, cloudBank, doorLeaf, garden, peaks, postTitle } from './sectScenes';

const AT = 'i/m/sect/';
const each = <Entry, Line>(entries: readonly Entry[], lines: (entry: Entry, at: number) => Record<string, Line>) =>
  Object.assign({}, ...entries.map(lines)) as Record<string, Line>;

const POSTS = [
  ['宗主', 'red'],
  ['惜败宗主', 'pink'],
  ['尊者', 'amber'],
  ['长老', 'purple'],
  ['护法', 'blue'],
] as const;
const FLAGS = [
  ['hong', 'red'],
  ['cheng', 'amber'],
  ['zi', 'purple'],
  ['lan', 'blue'],
] as const;
const PEAKS = [
  ['#2f6f9c', 'amber'],
  ['#2f7f86', 'red'],
  ['#5a5c9c', 'purple'],
  ['#3c8458', 'teal'],
  ['#8c6a3c', 'blue'],
] as const;
const SKILLS = [
  [nature.lingzhi, 'green'],
  [glyph('broadsword', 'silver'), 'blue'],
  [goods.bell, 'amber'],
  [riches.flame('red', 'amber'), 'red'],
  [riches.gem('blue'), 'teal'],
  [goods.talisman('paper', 'purple'), 'purple'],
  [goods.taiji, 'teal'],
  [goods.scroll('gold'), 'pink'],
] as const;

export default art({
  [`${AT}home`]: top('sea', { size: [720, 1280], air: 'clear', mirror: true }),
  [`${AT}door`]: drawn({ ...design(doorLeaf), storing: { format: 'jpeg', quality: 70, scale: 1 } }),
  [`${AT}cloud`]: drawn(design(cloudBank)),
  [`${AT}house_hall`]: drawn(design(building, [66, 46], 'amber', 'pink')),
  [`${AT}house_family`]: drawn(design(building, [56], 'teal', 'pink')),
  [`${AT}house_skills`]: drawn(design(building, [38, 31, 24], 'blue', 'green')),
  [`${AT}house_altar`]: drawn(design(altar)),
  [`${AT}house_park`]: drawn(design(garden)),
  [`${AT}top_skills`]: top('moon', { size: [656, 520] }),
  [`${AT}top_contest`]: top('storm', { size: [656, 660], air: 'clear', tint: '#b06030' }),
  [`${AT}top_mountains`]: top('sea', { size: [656, 820], air: 'clear' }),
  [`${AT}top_reputation`]: banner('autumn', '仙宗声望', {
    subject: riches.token('purple'),
    line: '为仙宗效力，声望可兑换珍宝',
  }),
  [`${AT}top_bounty`]: banner('desert', '仙宗悬赏', {
    subject: goods.scroll('red'),
    line: '派遣伙伴，离线也能领取赏金',
  }),

  [`${AT}img_zongzhuIcn`]: drawn(design(word, '宗主', 'gold', 40)),
  [`${AT}img_zongzhu`]: drawn(design(word, '现任宗主', 'gold', 52)),
  [`${AT}img_zuzhang`]: drawn(design(word, '族长', 'gold', 40)),
  [`${AT}img_shenshou`]: drawn(design(word, '护宗神兽', 'gold', 52)),
  [`${AT}img_sheng`]: medal(7, { shape: 'disc', text: '胜', size: 72 }),
  [`${AT}img_bai`]: medal(2, { shape: 'disc', text: '败', size: 72 }),
  [`${AT}jz_jyjc`]: icon(goods.book('blue'), 72),
  [`${AT}jz_jqjc`]: icon(glyph('beams-aura', 'gold'), 72),
  [`${AT}box`]: icon(goods.chest('red', 'gold'), 84),
  'i/com/medal/auction': entrance(glyph('gavel', 'gold'), 'purple'),
  [`${AT}way_contest`]: icon(glyph('crown', 'gold'), 84),
  [`${AT}way_beast`]: icon(nature.fang, 84),
  [`${AT}way_trial`]: icon(goods.pagoda, 84),
  [`${AT}way_bounty`]: icon(goods.scroll('red'), 84),
  [`${AT}way_shop`]: icon(goods.pouch('teal'), 84),
  [`${AT}way_reputation`]: icon(riches.token('purple'), 84),
  [`${AT}master`]: entrance(goods.book('red'), 'amber', { shape: 'flower' }),
  ...each([...'虚霄碧灵玄天'], (text, at) => ({
    [`${AT}zh_sect_${at}`]: medal(3 + at, { shape: 'lotus', text, size: 84 }),
  })),
  ...each([...'仁义礼智信勇'], (text, at) => ({ [`${AT}zh_fam_${at}`]: medal(2 + at, { text, size: 72 }) })),
  ...each(POSTS, ([text, material], at) => ({
    [`${AT}job_${at + 1}`]: drawn(design(wordMark, text, material)),
    [`e/sect/title_${at + 1}`]: postTitle(text, material),
  })),
  ...each(FLAGS, ([name, cloth]) => ({ [`${AT}sect/di_${name}`]: icon(goods.flag(cloth), 44) })),
  ...each(PEAKS, ([tint, tiles], at) => ({ [`${AT}montan/peak_${at + 1}`]: drawn(design(peaks, tint, tiles)) })),
  ...each([...'壹贰叁肆伍陆柒'], (text, at) => ({
    [`${AT}montan/img_xszd_${at + 1}`]: drawn(design(word, text, 'gold', 24)),
  })),
  ...each([7, 5, 4, 2], (tier, at) => ({
    [`${AT}montan/img_Q_${at + 1}`]: medal(tier, { shape: 'disc', text: ' ', size: 56 }),
  })),
  ...each(SKILLS, ([sign, tone], at) => ({ [`i/m/sklIcn/secIcn/${at + 1}`]: skill(sign, tone) })),

  'i/m/bag/itIcon/71': item(riches.token('purple')),
  'i/m/bag/itIcon/116000': item(goods.book('teal')),
  'i/m/actNte/name_sectContest': drawn(design(word, '宗主争夺', 'gold', 48)),
  'i/m/actNte/icon_sectContest': entrance(glyph('crown', 'gold'), 'red', { shape: 'octagon' }),
  'e/sect/ui_6401': glow('motes', '#ffe08a', 110),
  'e/sect/ui_6404': glow('ring', '#ffd877', 84),
  'e/sect/ui_6407': glow('halo', '#ff6a3c', 150),
  'e/sect/ui_6409': glow('rays', '#fff0b0', 90),
  'e/sect/ui_6410': glow('frame', '#ffe08a', 236, 76),
});
