export enum Need {
  level = 1,
  stage = 2,
  companion = 3,
}

/** What the role has of each kind. A companion that was never raised has no level. */
export type Reached = Record<Need, number | undefined>;

/** The first condition of an `Unlock` that fails. Kinds that are not known hold. */
export function firstUnmet(unlock: string, reached: Reached): { kind: Need; value: number } | undefined {
  return unlock
    .split('|')
    .filter((condition) => condition.includes(':'))
    .map((condition) => condition.split(':').map(Number))
    .map(([kind, value]) => ({ kind: kind as Need, value }))
    .find(({ kind, value }) => kind in Need && (reached[kind] ?? -1) < value);
}
