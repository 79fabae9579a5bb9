type CircleLook = [emblem: 'taiji' | 'snowflake' | 'lotus' | 'stars', corners: number, colour: string, halo: string];

/** Two for each kind of partner, which is known by the corners of its frame. */
export const PARTNER_CIRCLES: Record<number, CircleLook> = {
  4211: ['taiji', 4, '#e8c898', '#a8682c'],
  4212: ['stars', 4, '#ff9a7a', '#f0301c'],
  4213: ['lotus', 8, '#ffc0dc', '#ff5a9c'],
  4214: ['snowflake', 8, '#f0f0ff', '#9a9cf0'],
  4215: ['taiji', 5, '#ffd0c0', '#ff7a6a'],
  4216: ['snowflake', 5, '#b0fff4', '#20c8d0'],
  4217: ['lotus', 3, '#e4ff8a', '#7ab820'],
  4218: ['stars', 3, '#a0ffd0', '#10a878'],
  4219: ['snowflake', 6, '#ffd08a', '#e07818'],
  4220: ['taiji', 6, '#9ab8ff', '#3848e0'],
  4221: ['lotus', 7, '#ffa0a0', '#d02848'],
  4222: ['stars', 7, '#fff4a0', '#f0b010'],
};

/** The light of a cast mecha skin, by the grades completed. */
export const CASTING_GLOWS: Record<number, [rings: number, colour: string]> = {
  5901: [1, '#4fd8ff'],
  5902: [2, '#ffb43c'],
};
