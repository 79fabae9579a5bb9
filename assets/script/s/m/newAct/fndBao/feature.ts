import type { Feature } from '#s/reg/Feature';
import { XBActM } from './XBActM';
import { XBActN } from './XBActN';

export default { models: () => XBActM.I, packets: () => XBActN.I } satisfies Feature;
