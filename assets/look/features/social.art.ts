/** Chat, friends, the player's card and the luck encounters. */
import { wordMark } from '#look/interface/parts/marks';
import { art, banner, design, drawn, glow, glyph, goods, icon, riches, top, word } from '#look/make/index';
import { FACES, lacquerPanel } from './chatPictures';

const VIP = [
  riches.ingot('gold'),
  goods.gift('red'),
  glyph('rose', 'red', 'green'),
  glyph('crown', 'gold'),
  glyph('thumb-up', 'amber'),
  glyph('hearts', 'pink'),
  glyph('firework-rocket', 'red', 'gold'),
  glyph('teapot', 'jade', 'gold'),
];
const STICKERS = ['大佬', '求带', '恭喜', '多谢', '来战', '告辞'];
const PETS = [7001, 7002, 7003, 7004, 7005, 7006];
const BUBBLES = ['teal', 'blue', 'red', 'wood'] as const;
const ENCOUNTERS = [
  ['桃林遗宝', top('spring', { size: [590, 400], subject: goods.openChest, air: 'petals' })],
  ['古洞仙丹', top('jade', { size: [590, 400], subject: goods.cauldron, air: 'fireflies' })],
  ['云台天书', top('heaven', { size: [590, 400], subject: goods.scroll('jade'), air: 'cranes' })],
] as const;

const emoji = <Work>(group: number, works: Work[]) =>
  Object.fromEntries(works.map((work, at) => [`i/m/newCht/emoji${group}/${at + 1}`, work]));

export default art({
  ...emoji(
    1,
    FACES.map((face) => icon(face, 68)),
  ),
  ...emoji(
    2,
    VIP.map((subject) => icon(subject, 72)),
  ),
  ...emoji(
    3,
    STICKERS.map((text) => drawn(design(word, text, 'gold', 52))),
  ),
  ...emoji(
    4,
    PETS.map((figure) => icon(figure, 80)),
  ),
  ...Object.fromEntries(
    BUBBLES.map((stuff, at) => [`i/com/g/${3_113_001 + at}`, drawn(design(lacquerPanel, 80, 44, stuff, -0.34))]),
  ),
  'i/m/newCht/bg_qiecuo': drawn(design(lacquerPanel, 80, 44, 'red', -0.34)),
  'i/m/newCht/bg_lt_yeqian01': drawn(design(lacquerPanel, 72, 102, 'amber', 0.08)),
  'i/m/newCht/bg_lt_yeqian02': drawn(design(lacquerPanel, 68, 98, 'teal', -0.06)),
  'i/m/newCht/img_sheng': drawn(design(wordMark, '胜', 'amber', 24)),
  'i/m/newCht/img_bai': drawn(design(wordMark, '败', 'ink', 24)),
  'e/newCht/ui_8010': glow('motes', '#ffd877', 44, 34),
  'i/m/newCht/block': icon(glyph('cancel', 'silver'), 26),

  'i/m/friend/top-enemies': banner('storm', '快意恩仇', {
    subject: glyph('crossed-swords', 'silver', 'red'),
    size: [656, 180],
  }),
  'i/m/friend/top-blacklist': banner('frost', '眼不见为净', {
    subject: glyph('cancel', 'silver'),
    size: [656, 180],
  }),
  'i/m/friend/top': banner('spring', '仙途知己', {
    subject: goods.gift('red'),
    size: [656, 180],
    air: 'petals',
  }),
  'i/m/player/info/card': top('autumn', { size: [656, 590], air: 'leaves' }),

  ...Object.fromEntries(
    ENCOUNTERS.flatMap(([name, scene], at) => [
      [`i/m/qYuan/scene${at + 1}`, scene],
      [`i/m/qYuan/title${at + 1}`, drawn(design(word, name, 'gold', 56))],
      [`i/m/qYuan/btnArry/name${at + 1}`, drawn(design(wordMark, name, 'red', 17))],
    ]),
  ),
});
