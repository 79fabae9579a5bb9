/** The towers, the grid exploration, the forest trial and the guide game. */
import { art, design, drawn, glow, glyph, goods, icon, item, nature, riches, skill, top } from '#look/make/index';
import { eaves, miniTile, room, speech, steppingStone, steps, tile, wall } from './towerPieces';

/**
 * Neither folder ends in a slash, so each key below has to bring its own.
 */
const TOWER = 'i/m/fuBen/tower';
const GRID = 'i/m/fuBen/mjtx';
/**
 * A scene, then the subjects of its stages. Chapter and stage are numbered from 1 by position: the
 * second row gives bg_2_1 with 2102 and bg_2_2 with 2114. A further subject in a row simply adds
 * another stage.
 */
const CHAPTERS = [
  ['jade', 2107, 2108],
  ['desert', 2102, 2114],
  ['frost', 2110, 2105],
] as const;
/**
 * Numbered by position, so the orb is img_dj3. New marks belong at the end, or the later ones
 * change their paths.
 */
const MARKS = [
  glyph('crossed-swords', 'red', 'gold'),
  goods.chest('red', 'gold'),
  riches.orb('blue'),
  riches.cash,
  goods.slips('jade'),
];
/**
 * Counted up from 115100, so the three land on 115100, 115101 and 115102; the underscore in the
 * number below does not reach the path.
 */
const BLESSINGS = [glyph('hearts', 'red'), glyph('crossed-swords', 'gold'), glyph('shield', 'silver')];
/**
 * Each line becomes one picture, img_talk1 and on, and speech makes the bubble as wide as its line
 * is long. These pictures therefore differ in width.
 */
const TALK = ['救命呀，我被困住了！', '别怕，我来救你！', '先打数字比你小的！'];

/**
 * Painters such as eaves, room and speech are handed to design uncalled, with their arguments
 * after them, so one painter serves several pictures: eaves in teal and in purple. The four tower
 * scenes are marked as const because map would otherwise see plain strings, which top's list of
 * scenes would not accept. The item 115100 and the first blessing share a number but not a folder,
 * so neither replaces the other.
 */
export default art({
  ...Object.fromEntries(
    (['heaven', 'moon', 'abyss', 'ember'] as const).map((vista) => [
      `${TOWER}/bg_${vista}`,
      top(vista, { size: [520, 590] }),
    ]),
  ),
  [`${TOWER}/xianT/bg_xtt01`]: top('autumn', { size: [480, 200] }),
  [`${TOWER}/xianT/bg_xtt02`]: top('spring', { size: [480, 200] }),
  [`${TOWER}/baoShi/btn_baoshita_guanqia`]: icon(riches.gem('blue'), 90),
  [`${TOWER}/baoShi/btn_baoshita_guanqia_2`]: icon(riches.gem('red'), 110),
  [`${TOWER}/eaves-teal`]: drawn(design(eaves, 'teal')),
  [`${TOWER}/eaves-purple`]: drawn(design(eaves, 'purple')),
  [`${TOWER}/wall`]: drawn(design(wall)),
  [`${TOWER}/steps`]: drawn(design(steps)),
  [`${TOWER}/lantern`]: icon(goods.lantern, 48),
  'e/fuben/ui_6420': glow('frame', '#ffd877', 160, 56),
  'e/fuben/ui_6422': glow('ring', '#ffd877', 110, 110),

  ...Object.fromEntries(
    CHAPTERS.flatMap(([vista, ...subjects], chapter) =>
      subjects.map((subject, stage) => [
        `${GRID}/bg_${chapter + 1}_${stage + 1}`,
        top(vista, { size: [590, 184], subject }),
      ]),
    ),
  ),
  ...Object.fromEntries(MARKS.map((mark, at) => [`${GRID}/img_dj${at + 1}`, icon(mark, 90)])),
  [`${GRID}/tile`]: drawn(design(tile)),
  [`${GRID}/img_ditu1`]: drawn(design(miniTile, '#3c5566')),
  [`${GRID}/img_ditu2`]: drawn(design(miniTile, '#8fd6b4')),
  'i/m/bag/itIcon/115100': item(goods.pill('blue')),

  'i/m/fuBen/xlsl/forest': top('jade', { size: [520, 640], air: 'fireflies' }),
  'i/m/fuBen/xlsl/stone': drawn(design(steppingStone)),
  'i/m/fuBen/xlsl/box': icon(goods.chest('red', 'gold'), 72),
  'i/m/fuBen/xlsl/elf': icon(nature.foxCub, 72),
  'i/m/fuBen/xlsl/blessing': icon(nature.lotus('pink'), 72),
  ...Object.fromEntries(BLESSINGS.map((mark, at) => [`i/m/sklIcn/sklIcn/${115_100 + at}`, skill(mark, 'green')])),

  'i/m/pata/room-red': drawn(design(room, 'red')),
  'i/m/pata/room-teal': drawn(design(room, 'teal')),
  ...Object.fromEntries(TALK.map((words, at) => [`i/m/pata/img_talk${at + 1}`, drawn(design(speech, words))])),
  'e/pata/Linghun': glow('halo', '#8fe6ff', 70, 70),
});
