/*
 * Collects the pictures of the beast windows: form titles, buttons, name plates, cards, eggs,
 * skill books, skills and materials. Rows of the lists are turned into numbered paths, mostly as a
 * base number plus the position, so rows may be added at an end but not reordered without moving
 * pictures to other numbers. Icons go through the light makers of rahiIcons.ts, and the plates
 * come from rahiPlates.ts.
 */
import { art, card, design, drawn, entrance, glow, glyph, goods, nature, riches, seal, word } from '#look/make/index';
import { cardBorder } from './heroFrames';
import { lightIcon, lightItem, lightSkill } from './rahiIcons';
import { plateGround, platePieces } from './rahiPlates';

/**
 * Name, subject of the first form and plate material. Row 0 becomes beast 1 with figure 7601 and
 * quality 4, and row 3 becomes beast 4 with figure 7604 and quality 7.
 */
const ALIENS = [
  ['狰', 7007, 'purple'],
  ['蛊雕', 7012, 'amber'],
  ['夔牛', 7006, 'red'],
  ['鸣蛇', 7004, 'darkgold'],
] as const;
/**
 * Matched by position to ALIENS, so a further beast needs a further colour here.
 */
const PLATE_GLOWS = ['#d9a0ff', '#ffd070', '#ff8a70', '#fff0a0'];
const CARDS = [
  ['moon', 7701],
  ['ember', 7702],
  ['sea', 7703],
  ['heaven', 7706],
] as const;

/**
 * Skill icons numbered from 111381, now up to 111390. A fifteenth row would reach 111395, which
 * SKILLS already holds, and the entry from SKILLS would win because it is spread later.
 */
const BOOKS = [
  ['muscle-up', 'green'],
  ['claw-slashes', 'green'],
  ['scale-mail', 'green'],
  ['sprout', 'green'],
  ['mountains', 'blue'],
  ['broken-shield', 'blue'],
  ['castle', 'blue'],
  ['heart-plus', 'red'],
  ['pointy-sword', 'red'],
  ['meditation', 'red'],
] as const;

/**
 * Keyed by the number in the skill icon's path. The entries 111305 to 111308 also lend their signs
 * to the plate items of the four beasts, so changing one of those signs changes both pictures.
 */
const SKILLS = {
  111301: ['claw-slashes', 'purple'],
  111302: ['feather', 'teal'],
  111303: ['lightning-storm', 'blue'],
  111304: ['sound-waves', 'amber'],
  111305: ['tiger-head', 'red'],
  111306: ['eagle-emblem', 'green'],
  111307: ['bull', 'purple'],
  111308: ['snake', 'red'],
  111309: ['armor-vest', 'amber'],
  111351: ['moon', 'teal'],
  111352: ['lion', 'red'],
  111353: ['big-wave', 'blue'],
  111354: ['snowflake-2', 'blue'],
  111355: ['fox-head', 'pink'],
  111356: ['falling-star', 'purple'],
  111363: ['angel-wings', 'teal'],
  111364: ['wolf-howl', 'purple'],
  111365: ['fox-tail', 'red'],
  111366: ['fire', 'amber'],
  111395: ['lotus-flower', 'green'],
} as const;

/**
 * Some numbers equal those in SKILLS, but these go to i/m/bag/itIcon/ and the skills to
 * i/m/sklIcn/sklIcn/, so the paths do not clash.
 */
const MATERIALS = {
  111301: glyph('meat', 'red', 'paper'),
  111302: nature.fang,
  111303: riches.gem('red'),
  111304: goods.pouch('purple'),
  111305: riches.spiritStones('purple', 'blue', 'gold'),
  111306: goods.chest('purple', 'gold'),
  111351: goods.pill('blue'),
  111352: goods.vase('teal', 'gold'),
  111353: riches.shard('pink'),
  111354: nature.lotus('purple'),
  111355: goods.scroll('blue'),
  111356: riches.orb('red'),
};

/**
 * The eggs appear twice under one number, as an item and as a picture of size 130: 111361 is jade,
 * 111362 blue and 111363 gold. Items 111371 to 111376 show the figures 7701 to 7706, of which the
 * cards use four.
 */
export default art({
  'i/m/rahi/img_mcxt': drawn(design(word, '萌宠形态', 'gold', 30)),
  'i/m/rahi/img_msxt': drawn(design(word, '猛兽形态', 'gold', 30)),
  'i/m/rahi/images/state_1': drawn(design(word, '萌宠', 'gold', 24)),
  'i/m/rahi/images/state_2': drawn(design(word, '猛兽', 'gold', 24)),
  'i/m/rahi/btn_fight': entrance(glyph('crossed-swords', 'gold'), 'red'),
  'i/m/rahi/btn_master': entrance(goods.hammer, 'purple'),
  'i/m/rahi/huanShou/btn_study': entrance(goods.book('red'), 'teal'),
  'i/m/rahi/huanShou/btn_refine': entrance(goods.cauldron, 'red'),
  'i/m/rahi/huanShou/img_zhenshou': drawn(design(word, '珍兽', 'gold', 28)),
  'i/m/rahi/huanShou/img_lingshou': drawn(design(word, '灵兽', 'gold', 28)),
  'i/m/rahi/huanShou/img_shengshou': drawn(design(word, '圣兽', 'gold', 28)),
  'i/m/rahi/huanShou/jp': drawn(design(seal, '极品')),
  'i/m/rahi/huanShou/fnt_cjjh': drawn(design(word, '超级进化', 'gold', 72)),
  'e/rahi/ui_8215': glow('ground', '#ffe08a', 100, 80),
  'e/com/ui_8009': glow('frame', '#ffe08a', 60),
  ...Object.fromEntries([
    ...ALIENS.flatMap(([name, cub, material], at) => {
      const id = at + 1;
      const figure = 7601 + at;
      const quality = 4 + at;
      // The key of the pieces entry names no file: `platePieces` ignores it and writes under the
      // path passed as its first argument, giving rahi_1_1 and so on. The cast on the SKILLS
      // lookup only satisfies the type checker. An id that is absent from SKILLS would throw here
      // when the table is built.
      return [
        [`i/m/rahi/rahi_${id}`, lightIcon(`i/m/pHdIcn/${figure}`, 72)],
        [`i/m/rahi/pieces_${id}`, platePieces(`i/m/rahi/rahi_${id}`, figure, material)],
        [`i/m/rahi/images/rahi${id}_1`, lightIcon(cub, 60)],
        [`i/m/rahi/images/rahi${id}_2`, lightIcon(figure, 60)],
        [`i/m/rahi/mp_name_${id}`, drawn(design(word, name, 'gold', 26))],
        [`i/m/rahi/bg_mp_${quality}`, drawn(design(plateGround, material))],
        [`i/m/rahi/mp_bd_${quality}`, drawn(design(cardBorder, 116, 156, quality === 4 ? 'silver' : 'gold', 3))],
        [`e/rahi/ui_${8217 + at}`, glow('glint', PLATE_GLOWS[at], 36, 48)],
        [
          `i/m/bag/itIcon/mp_${id}`,
          lightItem(riches.token(material), glyph(SKILLS[(111305 + at) as 111305][0], 'gold')),
        ],
      ];
    }),
    ...CARDS.map(([vista, figure], at) => [
      `i/m/rahi/huanShou/phbook/${at + 1}`,
      card(vista, figure, { size: [228, 310] }),
    ]),
    ...[1, 2, 3, 4, 5, 6].map((kind) => [`i/m/bag/itIcon/${111370 + kind}`, lightItem(7700 + kind)]),
    ...(['jade', 'blue', 'gold'] as const).flatMap((shell, at) => [
      [`i/m/bag/itIcon/${111361 + at}`, lightItem(nature.egg(shell))],
      [`i/m/rahi/huanShou/egg_${111361 + at}`, lightIcon(nature.egg(shell), 130)],
    ]),
    ...(['green', 'blue', 'red'] as const).map((tone, at) => [
      `i/m/bag/itIcon/hs_book_${3 + at}`,
      lightItem(goods.book(tone)),
    ]),
    ...BOOKS.flatMap(([sign, tone], at) => [
      [`i/m/sklIcn/sklIcn/${111381 + at}`, lightSkill(glyph(sign, 'white'), tone)],
    ]),
    ...Object.entries(SKILLS).map(([id, [sign, tone]]) => [
      `i/m/sklIcn/sklIcn/${id}`,
      lightSkill(glyph(sign, 'white'), tone),
    ]),
    ...Object.entries(MATERIALS).map(([id, thing]) => [`i/m/bag/itIcon/${id}`, lightItem(thing)]),
  ]),
});
