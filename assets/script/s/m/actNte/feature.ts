import type { Feature } from '#s/reg/Feature';
import { ActNtM } from './ActNtM';
import { ActNtN } from './ActNtN';

/** Timed activities: alarms and lobby icons. */
export default { models: () => ActNtM.I, packets: () => ActNtN.I } satisfies Feature;
