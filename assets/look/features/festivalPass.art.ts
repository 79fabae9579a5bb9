/** The festival pass: its tokens, grounds and celebrations. */
import { art, glow, glyph, goods, icon, riches, top } from '#look/make/index';
import { banners, entrances } from './activityArt';

const SEASON = 'i/m/newAct/fsPass/';
const STAGE = 'i/m/newAct/zscs/zsbz/';

export default art({
  ...entrances({
    122600: [riches.token('gold'), 'red', { shape: 'burst' }],
    122603: [goods.chest('red', 'gold'), 'purple', { shape: 'octagon' }],
  }),
  ...banners({ 'pass-tasks': ['jade', '升级任务', { subject: riches.token('gold'), line: '完成任务，快速升级' }] }),
  [`${SEASON}bg`]: top('festival', { stand: 'dais', air: 'lanterns' }),
  [`${SEASON}stage`]: top('heaven', { size: [590, 310], air: 'petals' }),
  [`${SEASON}img_deng`]: icon(glyph('star-medal', 'gold', 'red'), 200),
  [`${SEASON}img_lingpai`]: icon(riches.token('teal'), 200),
  [`${SEASON}img_jinlingpai`]: icon(riches.token('gold'), 200),
  [`${SEASON}expBox`]: icon(goods.openChest, 120),
  [`${STAGE}bg`]: top('abyss', { stand: 'dais', air: 'coins' }),
  [`${STAGE}img_dengji_s`]: icon(glyph('star-medal', 'gold', 'purple'), 200),
  [`${STAGE}img_ptbz`]: icon(goods.chest('wood', 'silver'), 200),
  [`${STAGE}img_rybz`]: icon(goods.chest('red', 'gold'), 200),
  'e/newAct/fsPass/ui_8154': glow('rays', '#ffd877', 620, 620),
  'e/newAct/fsPass/ui_8119': glow('rays', '#c890ff', 620, 620),
});
