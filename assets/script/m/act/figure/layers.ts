/** The drawing order of a figure's parts: when it faces the viewer, and when it faces away. */
export const LAYERS = {
  childFlash: [13, 14],
  dragon: [13, 13],
  marssoul: [12, 12],
  awaken: [11, 11],
  beast: [10, 10],
  soul: [9, 9],
  horseHead: [8, 4],
  wingMan: [7, 8],
  weapon: [7, 9],
  role: [6, 6],
  taoism: [5, 7],
  kingWing: [4, 8],
  wing: [3, 8],
  horse: [2, 5],
  fairy: [2, 3],
  trump: [2, 3],
  circle: [1, 2],
} as const;

export type PartName = keyof typeof LAYERS;
/** Every part but the body can be taken off. */
export type WornName = Exclude<PartName, 'role'>;

export const PART_NAMES = Object.keys(LAYERS) as PartName[];

/** Among the children of the figure itself. */
export const ORDER = { ground: 0, body: 10, headUp: 20, effect: 100 } as const;
