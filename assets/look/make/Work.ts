import { type Recipe, recipes, type Yield } from '#look/workshop/index';

/** Files yet to be made under a path. The arguments stand apart from the function so that a fingerprint can see them. */
export interface Work {
  make(path: string, ...args: unknown[]): Yield;
  args: unknown[];
}

/** Turns a function that makes files into one that a list can call without the path, and without drawing anything. */
export function maker<Args extends unknown[]>(make: (path: string, ...args: Args) => Yield) {
  return (...args: Args): Work => ({ make, args });
}

/** What an `*.art.ts` exports: its works by resource path. */
export function art(works: Record<string, Work>): Recipe[] {
  return recipes('', works, ({ make, args }, path) => make(path, ...args));
}
