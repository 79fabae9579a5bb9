import { Component, type ComponentClass } from '#engine';

const DRAWS = /^(draw|redraw|render)(?![a-z])/;
/** These draw prizes. */
const LOTS = ['FdXBtn.draw', 'ChosenWheel.draw', 'ChosenWheel.drawEnd'];

const known = new WeakSet<object>();
let innermost: string | undefined;

/** The view's method that is drawing right now: "Bag.draw". */
export const drawingNow = () => innermost;

/** Has the drawing methods of a view, and of what it extends, say while they run. */
export function watchDrawings({ prototype }: ComponentClass): void {
  for (
    let host: object = prototype;
    host !== Component.prototype && !known.has(host);
    host = Object.getPrototypeOf(host)
  ) {
    known.add(host);
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(host))) {
      const isLot = LOTS.includes(`${nameOf(host)}.${name}`);
      if (DRAWS.test(name) && typeof value === 'function' && !isLot) tell(host, name, value);
    }
  }
}

function tell(host: object, name: string, draw: (...values: unknown[]) => unknown): void {
  function drawAndTell(this: object, ...values: unknown[]): unknown {
    const before = innermost;
    innermost = `${nameOf(this)}.${name}`;
    try {
      return draw.apply(this, values);
    } finally {
      innermost = before;
    }
  }
  Object.defineProperty(host, name, { value: drawAndTell, configurable: true, writable: true });
}

/** A bundler underlines the name of a class that names itself. */
const nameOf = (view: object) => view.constructor.name.replace(/^_/, '');
