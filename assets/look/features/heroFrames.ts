import { type MaterialName, rim, Sprite } from '#look/interface/paint/index';

/** A bare rim, to lie on a card or a cell. */
export function cardBorder(width: number, height: number, material: MaterialName, thickness: number): Sprite {
  return new Sprite(width, height, 2).solid(rim(width, height, 5, thickness), { material, bevel: thickness / 2 });
}
