import { E } from '#m/net/E';

/** What a singleton may do at the two ends of its life. */
export interface Singleton {
  /** Runs once, when `I` already answers: the place for `addE` and `hear`. */
  init?(): void;
  /** Runs when the instance is dropped: the place to stop timers. Bus listeners are taken off without it. */
  onDrop?(): void;
}

type Class<T> = new () => T;

const instances = new Map<Class<object>, object>();
const outlivesRestart = new Set<Class<object>>();

/**
 * The one instance of a class for the running game: `static get I(): PetM { return single(PetM); }`.
 * The soft restart drops it, so that the next role inherits nothing.
 */
export function single<T extends object>(type: Class<T>): T {
  const known = instances.get(type);
  if (known) return known as T;
  const made = new type();
  instances.set(type, made);
  (made as Singleton).init?.();
  return made;
}

/** Like `single`, for the few services that belong to the page and hold nothing of an account. */
export function lasting<T extends object>(type: Class<T>): T {
  outlivesRestart.add(type);
  return single(type);
}

/** The instance if it has been made; never makes it. */
export function existing<T extends object>(type: Class<T>): T | undefined {
  return instances.get(type) as T | undefined;
}

/** All that have been made, for a look at what they hold. */
export const madeSingles: ReadonlyMap<Class<object>, object> = instances;

export function drop(type: Class<object>): void {
  const instance = instances.get(type);
  if (!instance) return;
  try {
    (instance as Singleton).onDrop?.();
  } catch (error) {
    console.error('onDrop:', error);
  }
  instances.delete(type);
  E.I.remAll(instance);
  E.I.remAllNE(instance);
}

/** Drops the lasting ones too, as the end of the page does. For a process that plays one page after another. */
export function dropPage(...kept: Class<object>[]): void {
  // One that ends may touch another, and so make it anew.
  for (let round = 0; round < 3; round++) {
    for (const type of [...instances.keys()].reverse()) if (!kept.includes(type)) drop(type);
  }
}

/** Drops every instance made by `single`, the youngest first. */
export function dropAll(): void {
  for (const type of [...instances.keys()].reverse()) {
    if (!outlivesRestart.has(type)) drop(type);
  }
}
