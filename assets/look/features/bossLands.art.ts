/** Boss area, beast land and sky tower. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, goods, item, top } from '#look/make/index';

const BOSS = 'i/m/boss/';

/**
 * Each tab keeps its own subfolder, so the three pictures called top don't clash. The marks img_hp
 * and img_hl are a pair told apart by colour, jade for peace and red for chaos.
 */
export default art({
  [`${BOSS}bosAre/top`]: top('heaven', { size: [476, 470] }),
  [`${BOSS}bosAre/img_hp`]: drawn(design(wordMark, '和平', 'jade')),
  [`${BOSS}bosAre/img_hl`]: drawn(design(wordMark, '混乱', 'red')),
  [`${BOSS}bstLnd/top`]: top('sea', { size: [656, 400] }),
  [`${BOSS}ttBoss/top`]: top('moon', { size: [656, 450] }),
  'i/m/bag/itIcon/114400': item(goods.pill('blue')),
});
