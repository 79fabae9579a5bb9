import type { Feature } from '#s/reg/Feature';
import { ShopN } from './ShopN';

export default { packets: () => ShopN.I } satisfies Feature;
