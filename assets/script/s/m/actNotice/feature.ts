import type { Feature } from '#s/reg/Feature';
import { ActNoticeM } from './ActNoticeM';

/** Announcements of activities. */
export default { models: () => ActNoticeM.I } satisfies Feature;
