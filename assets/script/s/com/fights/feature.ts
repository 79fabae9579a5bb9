import type { Feature } from '#s/reg/Feature';
import { OwnFights } from './OwnFights';

/** The fights that the player has begun. */
export default { models: () => OwnFights.I } satisfies Feature;
