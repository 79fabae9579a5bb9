import type { Feature } from '#s/reg/Feature';
import { RushN } from './RushN';

export default { packets: () => RushN.I } satisfies Feature;
