import { copyDataHandler } from '#m/uts/records';

type Fits = (item: unknown, index: number, all: unknown[]) => unknown;

function at(this: ArrayLike<unknown>, index: number): unknown {
  const whole = Math.trunc(index) || 0;
  return this[whole < 0 ? this.length + whole : whole];
}

const ofArrays = {
  at,
  findLast(this: unknown[], fits: Fits) {
    return this[this.findLastIndex(fits)];
  },
  findLastIndex(this: unknown[], fits: Fits) {
    let index = this.length - 1;
    while (index >= 0 && !fits(this[index], index, this)) index--;
    return index;
  },
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
  toSorted(this: unknown[], compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare);
  },
  toSpliced(this: unknown[], ...change: [start: number, count: number, ...items: unknown[]]) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
  with(this: unknown[], index: number, item: unknown) {
    return this.toSpliced(index, 1, item);
  },
};

function offer(owner: object, members: object): void {
  for (const [name, value] of Object.entries(members)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

/**
 * Brings what the game uses of the language's library and phones before 2023 lack (Chromium before 110, iOS 15). The build
 * translates the syntax alone.
 */
export function completeLibrary(): void {
  offer(Array.prototype, ofArrays);
  offer(String.prototype, { at });
  offer(Object, { hasOwn: Function.call.bind(Object.prototype.hasOwnProperty) });
  // The game copies nothing but records and lists.
  offer(globalThis, { structuredClone: copyDataHandler });
}
