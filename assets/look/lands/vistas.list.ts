import { rgb } from '#look/interface/paint/colour';
import { DAY, DUSK, NIGHT, SNOW } from './moods.list';
import type { Mood, Scene } from './scene';

/** Colours with blanks between them. */
interface Pigments {
  /** Foot, middle, crown. */
  rock?: string;
  /**
   * Low, high.
   */
  moss?: string;
  /**
   * Low, high.
   */
  air?: string;
  /** Low, middle, high, and the sun's halo. */
  sky?: string;
  /**
   * Shade, the plain colour, light.
   */
  blossom?: string;
  /**
   * Near, far.
   */
  water?: string;
  /**
   * Shade, light.
   */
  cloud?: string;
  /**
   * A single colour.
   */
  rim?: string;
}

/**
 * Gives the colours in a string their names by position, so the order here must match the order in
 * which the strings are written. The type demands an entry for every group and accepts only names
 * that a Mood has. The key light, the fill light and the sun's disc are in no group, so a
 * repainted mood keeps those of its base.
 */
const PIGMENTS: Record<keyof Pigments, (keyof Mood)[]> = {
  rock: ['rockFoot', 'rockMiddle', 'rockCrown'],
  moss: ['mossLow', 'mossHigh'],
  air: ['airLow', 'airHigh'],
  sky: ['skyLow', 'skyMiddle', 'skyHigh', 'halo'],
  blossom: ['blossomShade', 'blossom', 'blossomLight'],
  water: ['waterNear', 'waterFar'],
  cloud: ['cloudShade', 'cloudLight'],
  rim: ['rimLight'],
};

/**
 * Makes a new mood from a base and leaves the base as it was, which matters because several lands
 * start from the same DAY. A group that is left out keeps its base colours, and so do the last
 * names of a group whose string has too few colours.
 */
function repainted(base: Mood, pigments: Pigments): Mood {
  // Each group becomes pairs of name and colour. The moss of spring, "#7fb458 #3f9a70", gives
  // mossLow and mossHigh, and the first is 127, 180, 88 divided by 255, about 0.50, 0.71, 0.35.
  // The flattening goes one level deep, so the pairs themselves stay whole. Put exactly one blank
  // between colours: a second one yields an empty piece that takes up a name. A string must not
  // hold more colours than its group has names, or the surplus ends up under the key "undefined".
  const changes = Object.entries(pigments).flatMap(([group, colours]: [string, string]) =>
    colours.split(' ').map((hex, i) => [PIGMENTS[group as keyof Pigments][i], rgb(hex).map((part) => part / 255)]),
  );
  // The changes come last so that they win over the base.
  return { ...base, ...Object.fromEntries(changes) };
}

/** The frame is 30 wide at z 24, where it reaches from the water to a height of 14. What a scene lacks lies behind the eye. */
function seen(seed: number, scene: Partial<Scene>): Scene {
  // The width follows from the view: a picture 400 high sees 1.6 * 400 / 1280 = 0.5 at distance 1.
  // From the eye at z -6 to z 24 is 30, so the frame is 15 high there and, at 800 by 400, 30 wide.
  // The single entries at z -90 keep the lists from being empty, because their lengths become
  // array sizes in the shaders and GLSL has no arrays of size 0. The given scene is spread last,
  // and a list in it replaces the default list whole: naming one cloud drops both of these.
  return {
    seed,
    eye: [0, 5, -6],
    pitch: 0.03,
    view: 1.6,
    sun: [-0.42, 0.66, -0.52],
    disc: [0, 0, -1],
    peaks: [[0, -90, 1, 1]],
    terraces: [[0, -90, 1, 1]],
    buildings: [{ at: [0, 0, -90, 1], storeys: 1 }],
    islands: [[0, 0, -90, 1]],
    trees: [{ at: [0, 0, -90, 1] }],
    falls: [[0, -90, 1, 1, 1]],
    clouds: [
      [60, 3, 2.6, 0.85],
      [100, 14, 5, 0.8],
    ],
    ...scene,
  };
}

/**
 * The x, y, z and size of a thing, taken from the islands because scene.ts does not export its own
 * name for it.
 */
type Spot = Scene['islands'][number];
/**
 * Shortens lists of trees that differ in nothing but their spots. The result is a plain array, so
 * it can be the whole list of a scene or be spread into one beside pines, as in spring.
 */
const blossoms = (...spots: Spot[]) => spots.map((at) => ({ at, blossom: true }));
/**
 * Leaves the blossom flag out, which the painter passes to the shaders as 0.
 */
const pines = (...spots: Spot[]) => spots.map((at) => ({ at }));

/** Wide paintings, each of another land and hour, stored as "i/com/vista/<key>". Page tops, banners and cards are cut from them. */
export const VISTAS = {
  spring: {
    mood: repainted(DAY, { sky: '#ffe9e0 #b4e0e4 #58a8d0 #fff4d8', air: '#fdeee6 #bfe4e6', moss: '#7fb458 #3f9a70' }),
    scene: seen(1.7, {
      peaks: [
        [-19, 44, 12, 5],
        [-8, 62, 11, 6],
        [22, 56, 15, 6],
        [8, 84, 17, 8],
        [-32, 80, 22, 8],
      ],
      terraces: [
        [-7.5, 18, 1.1, 6.4],
        [9.5, 23, 1.2, 5.6],
      ],
      buildings: [
        { at: [-6.4, 1.2, 17.5, 1.25], storeys: 2, turn: 0.4 },
        { at: [9, 1.3, 23.5, 0.95], storeys: 1, hall: true, turn: -0.3 },
      ],
      trees: [
        ...blossoms(
          [-10, 3.2, 16.5, 1.6],
          [-3.4, 2.4, 19, 1.1],
          [5.4, 2.5, 22.5, 1.1],
          [13, 2.9, 22, 1.4],
          [-9, 3.4, 21, 1.5],
        ),
        ...pines([11.5, 3, 26, 1.3]),
      ],
    }),
  },
  autumn: {
    mood: repainted(DAY, {
      rock: '#b8845a #c89a58 #8a6a58',
      moss: '#d8802c #c04a24',
      air: '#ffeac4 #f4dcae',
      sky: '#fff0c8 #f6dca0 #8cbcc0 #fff6d0',
      blossom: '#8a1c10 #e8502a #ffc060',
      water: '#2a6a6c #a8c0a0',
      cloud: '#e8c8a0 #fffaea',
    }),
    scene: seen(5.2, {
      disc: [-0.12, 0.17, 1],
      peaks: [
        [10, 27, 6.5, 5],
        [17, 32, 15, 4],
        [-16, 27, 12, 4],
        [-11, 48, 11, 4],
        [3, 70, 11, 6],
        [20, 68, 21, 6],
        [-26, 72, 20, 7],
      ],
      terraces: [
        [8.5, 25, 4.6, 4.6],
        [-9, 17, 0.9, 3.6],
      ],
      buildings: [{ at: [8.2, 4.7, 24.6, 1.15], storeys: 4, turn: 0.5 }],
      trees: blossoms([5.4, 5.8, 24.4, 1.1], [11.2, 6, 23.6, 1.3], [-9.6, 2.8, 17, 1.5], [-7.2, 1.9, 16.6, 0.9]),
    }),
  },
  sea: {
    mood: repainted(DAY, {
      rock: '#d8c8a0 #6aa0a8 #2a6a94',
      air: '#e4f6f8 #a8dcf4',
      sky: '#f0fafa #7cc8f0 #2070c8 #ffffff',
      water: '#0a64a8 #30b0d8',
      cloud: '#a8d0ec #ffffff',
    }),
    scene: seen(8.4, {
      eye: [0, 6, -6],
      pitch: -0.02,
      peaks: [
        [-13, 28, 9, 2.6],
        [-8.6, 33, 5, 1.7],
        [-19, 38, 13, 3],
        [24, 70, 9, 4],
        [14, 90, 6, 5],
      ],
      terraces: [[9, 23, 2.4, 4]],
      buildings: [{ at: [9, 2.5, 23, 1.05], storeys: 3, turn: -0.5 }],
      trees: pines([11.4, 3.6, 23, 1], [6.8, 3.2, 23.6, 0.8]),
      clouds: [
        [110, 11, 5, 0.95],
        [130, 26, 5, 0.6],
      ],
    }),
  },
  heaven: {
    mood: repainted(DAY, {
      rock: '#e8d0a0 #d8c8b0 #9ab0c8',
      moss: '#9cc070 #6cb090',
      air: '#fff4d4 #ffe8b8',
      sky: '#ffeec0 #7cb8ec #3c70d0 #fff4d0',
      cloud: '#f0c898 #fffef4',
      water: '#f8dcb0 #fff0d0',
    }),
    scene: seen(2.9, {
      eye: [0, 17, -6],
      pitch: -0.02,
      disc: [0.2, 0.15, 1],
      islands: [
        [0, 13.6, 27, 5.6],
        [-11.5, 18, 31, 2.5],
        [12.5, 15.6, 29, 2.8],
        [-12, 23, 60, 2.6],
      ],
      buildings: [
        { at: [0, 14.9, 26.4, 1.3], storeys: 3, hall: true },
        { at: [-11.5, 18.4, 31, 0.6], storeys: 3, turn: 0.4 },
        { at: [12.5, 16.1, 29, 0.7], storeys: 2, turn: -0.4 },
      ],
      trees: blossoms([-4.4, 15.2, 26, 0.9], [4.4, 15.2, 26, 0.9], [14.2, 16.8, 28.6, 0.6]),
      clouds: [
        [18, 9.6, 1.7, 1],
        [34, 8, 3, 1],
        [50, 8, 4, 1],
        [80, 9, 6, 1],
        [120, 12, 8, 0.9],
      ],
    }),
  },
  moon: {
    mood: NIGHT,
    scene: seen(6.6, {
      disc: [0.17, 0.17, 1],
      peaks: [
        [-18, 34, 14, 4],
        [-9, 52, 10, 5],
        [26, 58, 13, 6],
        [2, 88, 9, 8],
        [-30, 76, 22, 7],
      ],
      terraces: [
        [-7, 21, 1.3, 5.4],
        [11, 30, 1, 3.4],
      ],
      buildings: [
        { at: [-7, 1.4, 21, 1.2], storeys: 5, turn: 0.5 },
        { at: [11, 1.1, 30, 0.9], storeys: 1, turn: -0.4 },
      ],
      trees: blossoms([-10.2, 2.9, 20, 1.3], [-4, 2.3, 21, 0.9], [13.2, 2.1, 30, 0.9]),
    }),
  },
  frost: {
    mood: SNOW,
    scene: seen(9.3, {
      peaks: [
        [0, 58, 19, 7],
        [-12, 48, 12, 5],
        [13, 50, 14, 5],
        [-15, 23, 8, 3.6],
        [17, 27, 11, 3.6],
        [-30, 70, 22, 7],
        [32, 74, 23, 7],
      ],
      terraces: [[5.5, 22, 1.6, 5.6]],
      buildings: [{ at: [5.8, 1.7, 22.6, 1], storeys: 1, hall: true, turn: -0.35 }],
      trees: blossoms([1.8, 2.8, 21.6, 1], [9.6, 3, 21, 1.2]),
      clouds: [
        [40, 2, 1.8, 0.8],
        [100, 14, 5, 0.8],
      ],
    }),
  },
  ember: {
    mood: repainted(DUSK, {
      rock: '#e8682c #483030 #2c2228',
      moss: '#5a2018 #38202a',
      air: '#8c4434 #40282e',
      sky: '#e07838 #4c282c #20161e #a85838',
      water: '#ff5a08 #ffb428',
      cloud: '#30202a #b05c3c',
      rim: '#ff9a48',
      blossom: '#6a1008 #e03c14 #ffb030',
    }),
    scene: seen(4.4, {
      disc: [-0.2, 0.19, 1],
      peaks: [
        [7, 46, 15, 6.5],
        [-12, 21, 7, 2.2],
        [-17, 31, 13, 2.8],
        [14, 21, 6, 2],
        [-6, 38, 6, 2],
        [22, 44, 12, 3],
        [-22, 70, 14, 6],
      ],
      terraces: [[-1, 21, 0.9, 3.2]],
      clouds: [
        [70, 22, 4, 0.8],
        [100, 12, 5, 0.6],
      ],
    }),
  },
  abyss: {
    mood: repainted(NIGHT, {
      rock: '#6a3c98 #402c70 #241848',
      moss: '#4a2c78 #30205a',
      air: '#9a54c8 #48287c',
      sky: '#c064d0 #50248a #180c38 #ff8ad8',
      water: '#1c0c40 #7a38b0',
      cloud: '#3c1c6a #c884e8',
      rim: '#f0a8ff',
      blossom: '#106a78 #30d0c0 #d0fff4',
    }),
    scene: seen(7.8, {
      disc: [0.02, 0.2, 1],
      peaks: [
        [-14, 25, 12, 2],
        [15, 27, 14, 2.2],
        [-20, 46, 19, 3],
        [19, 52, 15, 3],
        [-4, 70, 9, 3],
        [8, 76, 12, 3],
      ],
      islands: [
        [7, 6.2, 26, 3.2],
        [-6.5, 8.6, 30, 1.9],
        [-1.5, 5, 36, 1.2],
      ],
      buildings: [{ at: [7, 6.8, 26, 0.85], storeys: 3, turn: 0.7 }],
      trees: blossoms([-6.5, 9.8, 30, 0.9], [4.9, 7.2, 25.6, 0.7]),
    }),
  },
  jade: {
    mood: repainted(DAY, {
      rock: '#8ab890 #3c9a78 #14685e',
      moss: '#48a048 #1c8058',
      air: '#dcf6dc #a0dcc0',
      sky: '#f0fce0 #b0e8cc #58b0a8 #ffffe0',
      water: '#0c7068 #58c8a8',
      cloud: '#a8dcc4 #fafff0',
    }),
    scene: seen(3.8, {
      peaks: [
        [-10, 31, 15, 5],
        [-17, 25, 17, 4],
        [13, 33, 17, 5],
        [19, 27, 12, 4],
        [2, 54, 15, 4],
        [-6, 72, 22, 5],
        [10, 80, 26, 6],
      ],
      terraces: [[2, 21, 0.9, 3.8]],
      buildings: [{ at: [2, 1, 21, 1], storeys: 1, turn: 0.6 }],
      trees: pines([4.4, 2.3, 21.4, 1.1], [-0.3, 1.9, 21.8, 0.8]),
      falls: [
        [-8, 24, 11, 12, 0.55],
        [10.5, 26, 12, 13, 0.4],
      ],
      clouds: [
        [38, 2, 1.8, 0.85],
        [62, 9, 3, 0.8],
      ],
    }),
  },
  desert: {
    mood: repainted(DAY, {
      rock: '#f0c880 #d88a4c #b05838',
      moss: '#f0c478 #e0a060',
      air: '#ffe4b0 #f8d0a0',
      sky: '#ffe8b8 #a8d4d8 #3888b8 #fff8d8',
      water: '#20a0a8 #80d8c8',
      cloud: '#f0d0a8 #fffaf0',
      blossom: '#a06010 #f0b028 #fff0a0',
    }),
    scene: seen(11.2, {
      peaks: [
        [-17, 40, 11, 6],
        [21, 44, 9, 7],
        [-4, 72, 10, 9],
        [14, 28, 6, 2],
        [34, 84, 16, 9],
      ],
      terraces: [
        [0, 44, 0.8, 46],
        [-6, 25, 2.6, 6.5],
      ],
      buildings: [
        { at: [-6, 2.7, 25, 1.15], storeys: 2, hall: true, turn: 0.3 },
        { at: [5, 0.9, 32, 0.8], storeys: 4, turn: 0.4 },
      ],
      trees: blossoms([8, 2.2, 19, 1.2], [10.2, 1.8, 18.6, 0.8]),
      clouds: [[120, 22, 3, 0.5]],
    }),
  },
  festival: {
    mood: repainted(DUSK, {
      rock: '#b8583c #98343c #602040',
      moss: '#a84830 #70283c',
      air: '#ff9858 #c83c3c',
      sky: '#ffc060 #d8382c #701028 #ffd070',
      water: '#601428 #e86038',
      cloud: '#b83438 #ffc078',
      blossom: '#b06010 #ffb830 #fff4b0',
    }),
    scene: seen(12.5, {
      eye: [0, 4.4, -6],
      peaks: [
        [-24, 56, 14, 6],
        [25, 58, 15, 6],
        [-9, 86, 13, 8],
        [12, 90, 16, 8],
      ],
      terraces: [[0, 24, 0.9, 15]],
      buildings: [
        { at: [0, 1, 24, 1.65], storeys: 3, hall: true },
        { at: [-9.4, 1, 22, 1], storeys: 4, turn: 0.3 },
        { at: [9.4, 1, 22, 1], storeys: 4, turn: -0.3 },
      ],
      trees: blossoms([-6, 2.2, 20.6, 1.05], [6, 2.2, 20.6, 1.05], [-12.6, 2.5, 22, 1.3], [12.6, 2.5, 22, 1.3]),
    }),
  },
  storm: {
    mood: repainted(NIGHT, {
      rock: '#6a7c84 #48606c #283c4c',
      moss: '#3c5c58 #2c4850',
      air: '#9cb8bc #587080',
      sky: '#c8dcd4 #506878 #1c2838 #e0f0f0',
      water: '#14303c #587c88',
      cloud: '#2c3c50 #b8ccd4',
      rim: '#e0f8ff',
    }),
    scene: seen(14.1, {
      eye: [0, 8, -6],
      pitch: 0.02,
      peaks: [
        [-8, 29, 9.5, 3.4],
        [-16, 34, 14, 3],
        [13, 27, 7, 2.6],
        [18, 42, 17, 3.4],
        [4, 54, 13, 3],
        [-4, 76, 19, 5],
        [-28, 66, 22, 6],
      ],
      terraces: [[-7.6, 27.6, 8.2, 2.8]],
      buildings: [{ at: [-7.6, 8.3, 27.4, 0.95], storeys: 3, turn: 0.5 }],
      trees: pines([-5.8, 9, 27.4, 0.7]),
      clouds: [
        [21, 1.6, 1.3, 0.8],
        [38, 2.4, 2.2, 0.9],
        [48, 21, 3.4, 0.95],
        [90, 27, 6, 0.9],
      ],
    }),
  },
} satisfies Record<string, { scene: Scene; mood: Mood }>;

/**
 * The union of the keys above. It stays this exact because the table is checked with "satisfies";
 * a type annotation of Record<string, ...> would widen it to any string.
 */
export type Vista = keyof typeof VISTAS;
