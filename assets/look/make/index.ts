/** All that a list in `features/` needs: see ../README.md. */
export { FACETED, glyph, inlay, thing, tilted } from '../icons/icon';
export * as gear from '../icons/things/gear.list';
export * as goods from '../icons/things/goods.list';
export * as nature from '../icons/things/nature.list';
export * as riches from '../icons/things/riches.list';
export { design } from '../interface/paint/design';
export { seal } from '../interface/parts/marks';
export { word } from '../interface/parts/words';
export { glow } from './glow';
export { drawn, entrance, icon, item, skill } from './icons';
export { medal, rankMedal } from './medal';
export { banner, card, top } from './paintings';
export { floating, skeleton } from './skeleton';
export { art } from './Work';
export { wheel } from './wheel';
