import type { Feature } from '#s/reg/Feature';
import { TaskNet } from './TaskNet';

export default { packets: () => TaskNet.I } satisfies Feature;
