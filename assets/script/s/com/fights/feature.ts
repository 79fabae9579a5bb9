import type { Feature } from '#s/reg/Feature';
import { OwnFights } from './OwnFights';
import { Runs } from './Runs';

/** What the player has begun: his own fights, and what he lets run by itself. */
export default { models: () => [OwnFights.I, Runs.I] } satisfies Feature;
