/*
 * Reads `DelayProgress.I` when the feature is attached, and drops the value.
 */
import type { Feature } from '#s/reg/Feature';
import { DelayProgress } from '#s/uts/DelayProgress';

export default { attach: () => void DelayProgress.I } satisfies Feature;
