import { begonia, design, downward, rim, Sprite, sprites } from './paint';

/** Lacquer in a gold rim: the ground of an item's popup. */
function popupGround(): Sprite {
  const side = 120;
  return new Sprite(side, side, 12)
    .sliced(30)
    .fill(begonia(side, side, 10, 1), downward(0, side, ['#123c46', '#0b252e']))
    .stroke(begonia(side, side, 8, 9), 1, 'rgba(241,212,138,.28)')
    .solid(rim(side, side, 10, 5), { material: 'gold', bevel: 2.5, line: 1.4, shadow: [4, 2] });
}

export default sprites('i/m/tips/', { panel: design(popupGround) });
