import type { Feature } from '#s/reg/Feature';
import { DropN } from './DropN';

export default { packets: () => DropN.I } satisfies Feature;
