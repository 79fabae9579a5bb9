/** The fairies, the merged fairy and her equipment. */
import { rosterOf } from '#look/figures/roster';
import {
  art,
  design,
  drawn,
  entrance,
  glow,
  glyph,
  goods,
  icon,
  item,
  riches,
  skill,
  top,
  word,
} from '#look/make/index';
import { RANK_NAMES } from './fairyRanks.list';

const STAGE = { size: [656, 560], zoom: 1 } as const;
const PART_SIGNS = ['fairy-wand', 'tiara', 'kimono', 'belt', 'skirt', 'sonic-shoes'];
const RUNE_TONES = ['red', 'blue', 'green', 'gold', 'amber'] as const;

const fairies = rosterOf('heavenlyFairy');
const head = (id: number) => `i/m/pHdIcn/${id}`;

export default art({
  'i/m/fairy/top': top('spring', { ...STAGE, pan: 0.7, mirror: true, air: 'petals' }),
  'i/m/fairy/top_merge': top('heaven', { ...STAGE, pan: 0.3, mirror: true, air: 'cranes' }),
  'i/m/fairy/top_gear': top('sea', { ...STAGE, pan: 0.7, mirror: true, air: 'clear' }),
  'i/m/fairy/top_night': top('moon', { ...STAGE, pan: 0.2, mirror: true, air: 'stars' }),
  'i/m/fairy/top_stars': top('frost', { size: [424, 760], zoom: 1, air: 'stars' }),
  'i/m/fairy/btn_fight': entrance(glyph('crossed-swords', 'silver', 'gold'), 'red'),
  'i/m/fairy/btn_share': entrance(glyph('scroll-quill', 'paper', 'gold'), 'blue'),
  'i/m/fairy/btn_awaken': entrance(glyph('third-eye', 'gold'), 'purple'),
  'i/m/fairy/btn_bond': entrance(glyph('linked-rings', 'gold'), 'pink'),
  'e/fairy/ui_8152': glow('rays', '#ffe9a0', 300),
  'i/m/sklIcn/sklIcn/110001': skill(glyph('fluffy-swirl', 'white', 'pink'), 'pink'),
  'i/m/sklIcn/sklIcn/110002': skill(glyph('aura', 'gold', 'white'), 'green'),
  'i/m/sklIcn/sklIcn/110003': skill(glyph('third-eye', 'white', 'gold'), 'purple'),
  'i/m/bag/itIcon/110000': item(glyph('water-flask', 'blue', 'gold')),
  'i/m/bag/itIcon/110020': item(goods.pill('blue')),
  'i/m/bag/itIcon/110026': item(glyph('crystal-ball', 'purple', 'gold')),
  'i/m/bag/itIcon/110040': item(glyph('rolled-cloth', 'pink', 'gold')),
  'i/m/bag/itIcon/110041': item(riches.spiritStones('amber', 'gold', 'white')),
  'i/m/bag/itIcon/110042': item(glyph('powder', 'purple', 'gold')),
  ...Object.fromEntries([
    ...[...fairies, ...rosterOf('mergedFairy')].map(({ id }) => [`i/m/fayIcn/${id}`, icon(head(id), 96)]),
    ...fairies.flatMap(({ id }, at) => [
      [`i/m/bag/itIcon/${110_001 + at}`, item(head(id))],
      [`i/m/bag/itIcon/${110_011 + at}`, item(head(id), glyph('puzzle', 'jade'))],
    ]),
    ...PART_SIGNS.flatMap((sign, at) => [
      [`i/m/fairy/${at + 1}`, icon(glyph(sign, 'paper'), 64)],
      [`i/m/bag/itIcon/fairy_${at + 1}_1`, item(glyph(sign, 'jade', 'silver'))],
      [`i/m/bag/itIcon/fairy_${at + 1}_2`, item(glyph(sign, 'pink', 'gold'))],
    ]),
    ...[...'一二三四五六七八九十'].map((text, at) => [
      `i/m/fairy/c_${at + 1}`,
      entrance(glyph('lotus', 'white', 'pink'), 'pink', { shape: 'flower', text }),
    ]),
    ...RANK_NAMES.map((name, at) => [`i/m/grade/name_fairy_${at + 1}`, drawn(design(word, name, 'gold', 34))]),
    ...RUNE_TONES.flatMap((tone, at) => [
      [`i/m/bag/itIcon/${110_171 + at}`, item(glyph('rune-stone', tone, 'silver'))],
      [`i/m/fairy/wx_${at + 1}`, icon(glyph(['flame', 'drop', 'pine-tree', 'two-coins', 'peaks'][at], 'paper'), 56)],
    ]),
  ]),
});
