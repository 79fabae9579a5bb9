import type { Feature } from '#s/reg/Feature';
import { ScoreN } from './ScoreN';

export default { packets: () => ScoreN.I } satisfies Feature;
