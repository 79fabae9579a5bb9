/** How a pet's record is worded. */
import { Config } from '#m/cfg/Config';
import { decimals, WHOLE } from '#m/uts/numbers';
import type { Pet2 } from '#types/proto';
import type { Talent } from './kinds';

export const speciesName = (speciesId: number) => Config.I.GetPetInfoById(speciesId)?.Name ?? '';
export const levelText = ({ R, L }: Pick<Pet2, 'R' | 'L'>) => `${R}转${L}级`;

/** The quality in whose colour the name is written. */
export const nameQuality = ({ Q, Awaken }: Pick<Pet2, 'Q' | 'Awaken'>) => Q + Number(Awaken > 0);

/** Growth is kept in ten-thousandths. */
export const shownTalent = (talent: Talent, value: number) => (talent === 'Grow' ? decimals(value / WHOLE, 4) : value);
