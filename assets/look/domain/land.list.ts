import type { Stops } from '../interface/paint';

export interface Ground {
  /** From the darkest to the lightest. */
  stops: Stops;
  contrast?: number;
  /** Of its edge: in the light, between, in the shade. */
  soil: readonly [string, string, string];
  /** Lies lower than the land. */
  sunk?: boolean;
}

const shades = (dark: string, usual: string, light: string): Stops => [
  [0, dark],
  [0.5, usual],
  [1, light],
];
const EARTH = ['#b08a5c', '#6a4c3a', '#3c2c30'] as const;
const STONE = ['#a8a49c', '#66666e', '#36384a'] as const;

/** Land of grades 1 to 6, then pond and lava. No land has a camp's hue, or it would look taken. */
export const GROUNDS: readonly Ground[] = [
  { stops: shades('#6fa852', '#9ccc68', '#cfe894'), soil: EARTH },
  { stops: shades('#3d9470', '#66b886', '#a4e0b0'), soil: EARTH },
  { stops: shades('#80503e', '#aa7a64', '#d4ac94'), soil: EARTH },
  { stops: shades('#8c7c70', '#b4a494', '#dcd0c0'), soil: STONE },
  { stops: shades('#a2acb0', '#ccd4d6', '#f6faf9'), soil: STONE },
  { stops: shades('#545c60', '#78827f', '#a8b2aa'), soil: STONE },
  {
    stops: shades('#2b8cb4', '#4cb8d0', '#a4ecec'),
    contrast: 0.6,
    soil: ['#8a7448', '#8a7448', '#8a7448'],
    sunk: true,
  },
  {
    stops: shades('#b83414', '#f07c24', '#ffe080'),
    contrast: 0.9,
    soil: ['#4c3440', '#4c3440', '#4c3440'],
    sunk: true,
  },
];

export interface Mark {
  fill?: string;
  edge?: string;
  width?: number;
  glow?: string;
}

/** Of camps 1 to 4. */
const CAMPS = ['#fd9f18', '#d135ed', '#00a3e8', '#ffe125'];

const flat = (colour: string): Mark => ({ fill: colour, edge: 'rgba(40,30,40,.35)', width: 4 });
const held = (colour: string): Mark => ({ fill: `${colour}a0`, edge: colour, width: 3 });
const shielded = (colour: string): Mark => ({ ...held(colour), glow: 'rgba(255,255,255,.14)', edge: '#ffffff' });

/** As `GIDS` numbers them, with the mini map's plain colours between: of no camp, then of each. */
export const CAMP_MARKS: readonly Mark[] = [
  { edge: 'rgba(255,255,255,.3)', width: 2 },
  { fill: 'rgba(255,236,140,.3)', glow: 'rgba(255,220,90,.14)', edge: '#fff2a8', width: 5 },
  { fill: 'rgba(230,50,50,.28)', edge: 'rgba(255,150,130,.75)', width: 3 },
  ...CAMPS.map(held),
  flat('#d8d0bc'),
  ...CAMPS.map(flat),
  ...CAMPS.map(shielded),
];

export const OWN_MARKS: readonly Mark[] = [{ glow: 'rgba(60,20,10,.1)', edge: '#fffdf0', width: 9 }];
