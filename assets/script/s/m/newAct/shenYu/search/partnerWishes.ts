import type { SearchPartnerType } from '../SYConfig';

/** A kind of partner, the one who is wanted or -1 for any, and how many. */
export type PartnerWish = readonly [kind: SearchPartnerType, id: number, count: number];

/** Stands for every partner of a kind. */
export const ANYONE = -1;
