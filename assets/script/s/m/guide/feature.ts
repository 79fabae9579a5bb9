import type { Feature } from '#s/reg/Feature';
import { GuideM } from './GuideM';

export default { models: () => GuideM.I } satisfies Feature;
