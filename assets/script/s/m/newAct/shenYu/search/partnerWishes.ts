import type { SearchPartnerType } from '../SYConfig';

/** A kind of partner, the one who is wanted or -1 for any, and how many. */
export type PartnerWish = readonly [kind: SearchPartnerType, id: number, count: number];

/** Stands for every partner of a kind. */
export const ANYONE = -1;

/** From a table's list; empty when it cannot be read. */
export function readList<Entry>(text: string): Entry[] {
  try {
    const list: unknown = JSON.parse(text || '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}
