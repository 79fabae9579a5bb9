let lastId = 0;

/** Anything that can be destroyed and asked whether it still stands: nodes and components. */
export abstract class Mortal {
  /** Unique among all nodes and components. */
  readonly id = ++lastId;
  /** @internal Set by the call of `destroy`, long before the end of the frame finishes the work. */
  destroyed = false;

  get isValid(): boolean {
    return !this.destroyed;
  }

  abstract destroy(): void;
}

/** True when the value is there and, if it is a node or a component, has not been destroyed. */
export function isValid<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined && !isGone(value);
}

/** True only for a destroyed node or component: plain data and empty values are never gone. */
export function isGone(value: unknown): boolean {
  return value instanceof Mortal && value.destroyed;
}
