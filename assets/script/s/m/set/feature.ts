import type { Feature } from '#s/reg/Feature';
import { SetM } from './SetM';
import { SetN } from './SetN';

export default { models: () => SetM.I, packets: () => SetN.I } satisfies Feature;
