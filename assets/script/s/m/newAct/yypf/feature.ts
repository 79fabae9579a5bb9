import type { Feature } from '#s/reg/Feature';
import { ScoreN } from './ScoreN';

/** Rating of the app. */
export default { packets: () => ScoreN.I } satisfies Feature;
