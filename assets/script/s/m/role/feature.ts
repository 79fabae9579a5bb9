import type { Feature } from '#s/reg/Feature';
import { RoleN } from './RoleN';

export default { packets: () => [RoleN.I] } satisfies Feature;
