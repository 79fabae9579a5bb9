/** The pattern that the surface shader lays over a face's colour, and the number by which it knows it. */
export const MATERIALS = {
  plain: 0,
  roofTile: 1,
  leaf: 2,
  wood: 3,
  masonry: 4,
  rock: 5,
  lattice: 6,
  plaster: 7,
  awning: 8,
  glow: 9,
  blade: 10,
  waterfall: 11,
  cloud: 12,
  gold: 13,
  bark: 14,
  bracket: 15,
  /** Paving that follows the face, as on a bridge. */
  deck: 16,
  /** Paving that follows the map, so that it runs on from thing to thing. */
  paving: 17,
  ground: 20,
  water: 21,
} as const;

export type Material = keyof typeof MATERIALS;
