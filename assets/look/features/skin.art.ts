import { skinFigures } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
import { art, glow, glyph, icon, item } from '#look/make/index';

const STEPS = ['green', 'jade', 'blue', 'purple', 'pink', 'red', 'gold'] as const;
const TIERS = { star: 'round-star', moon: 'moon', sun: 'sun' };
const STAR_SIZE = 36;

const KINDS = ['role', 'mount', 'wing', 'weapon', 'treasure'] as const;
const looks = [...KINDS.flatMap(rosterOf), ...KINDS.flatMap(skinFigures)].filter(
  ({ kind, id }) => kind !== 'role' || id > 1002,
);

export default art({
  'e/prefab/xt_jj_kejihuo/xt_jj_kejihuo': glow('frame', '#ffe9a0', 166, 70),
  'i/com/b/skinUp/star0': icon(glyph(TIERS.star, 'ink'), STAR_SIZE),
  ...Object.fromEntries(
    Object.entries(TIERS).flatMap(([tier, shape]) =>
      STEPS.map((material, at) => [`i/com/b/skinUp/${tier}${at + 1}`, icon(glyph(shape, material), STAR_SIZE)]),
    ),
  ),
  ...Object.fromEntries(looks.map(({ id }) => [`i/m/bag/itIcon/skin_${id}`, item(id)])),
});
