export type CircleLook = [diagram: NaturalDiagram | MadeDiagram, colour: string, halo: string];
type NaturalDiagram = 'peaks' | 'pond' | 'moons' | 'crystal' | 'wreath' | 'paws' | 'dipper' | 'orbits';
type MadeDiagram = 'swords' | 'knot' | 'cog' | 'palaces' | 'pinwheel' | 'gates';

/** Two for each kind of partner. */
export const PARTNER_CIRCLES: Record<number, CircleLook> = {
  4211: ['peaks', '#e8c898', '#a8682c'],
  4212: ['swords', '#ff9a7a', '#f0301c'],
  4213: ['pond', '#ffc0dc', '#ff5a9c'],
  4214: ['moons', '#f0f0ff', '#9a9cf0'],
  4215: ['knot', '#ffd0c0', '#ff7a6a'],
  4216: ['crystal', '#b0fff4', '#20c8d0'],
  4217: ['wreath', '#e4ff8a', '#7ab820'],
  4218: ['paws', '#a0ffd0', '#10a878'],
  4219: ['cog', '#ffd08a', '#e07818'],
  4220: ['palaces', '#9ab8ff', '#3848e0'],
  4221: ['pinwheel', '#ffa0a0', '#d02848'],
  4222: ['dipper', '#fff4a0', '#f0b010'],
};

/** The role's, beside those of the roster. */
export const ROLE_CIRCLES: Record<number, CircleLook> = {
  4223: ['orbits', '#ffe0a8', '#5a8cff'],
  4224: ['gates', '#ffb8f0', '#b040d8'],
};

/** The light of a cast mecha skin, by the grades completed. */
export const CASTING_GLOWS: Record<number, [rings: number, colour: string]> = {
  5901: [1, '#4fd8ff'],
  5902: [2, '#ffb43c'],
};
