import type { Feature } from '#s/reg/Feature';
import { ActNoticeM } from './ActNoticeM';

export default { models: () => ActNoticeM.I } satisfies Feature;
