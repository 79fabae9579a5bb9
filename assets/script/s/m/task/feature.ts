import type { Feature } from '#s/reg/Feature';
import { TaskNet } from './TaskNet';

/** Tasks. */
export default { packets: () => TaskNet.I } satisfies Feature;
