import { type Component, type ComponentClass, componentClass, guarded, type Node } from '#engine';
import { retry, retryPause } from '#m/uts/retry';
import type { ViewClasses } from '#types/generated/views';
import { Waiting } from './Waiting';

const TRIES = 5;
const RETRY_MS = 100;

type Statics = Record<string, unknown>;

/** The open view, unless the class says that its `I` is something else. */
type Living<Class> = Class extends { I: infer Said; prototype: infer View }
  ? unknown extends Said
    ? View
    : NonNullable<Said>
  : never;

/** What can be asked of a class whose script may not be here yet. */
export type LazyView<Class> = {
  /** A static function runs when the script is there, so it answers nothing. */
  readonly [Key in keyof Class as Class[Key] extends (...args: never[]) => unknown ? Key : never]: Class[Key] extends (
    ...args: infer Args
  ) => unknown
    ? (...args: Args) => void
    : never;
} & (Class extends { I: unknown } ? { readonly I: Living<Class> | null } : unknown) &
  (Class extends { prototype: infer View extends Component }
    ? { of(node: Node | null | undefined): View | null }
    : unknown);

/** Where the classes come from: the packs in a browser, the source files in Node.js. */
export const viewSource = {
  load: (name: string): Promise<unknown> => Promise.reject(new Error(`nothing is here to load the view ${name}`)),
  /** How many are on their way. */
  pending: 0,
};

const arrived = new Map<string, unknown>();

const classOf = (name: string) => (componentClass(name) ?? arrived.get(name)) as Statics | undefined;

function fetchClass(name: string, done: () => void, failed: () => void): void {
  const pause = (failures: number) => retryPause(failures, RETRY_MS);
  retry(pause, async (again, failures) => {
    viewSource.pending++;
    try {
      arrived.set(name, await viewSource.load(name));
      done();
    } catch (error) {
      if (failures + 1 < TRIES) return again();
      console.warn(`the view ${name} cannot be loaded:`, error);
      failed();
    } finally {
      viewSource.pending--;
    }
  });
}

function call(name: string, method: string, args: unknown[]): void {
  const run = () => (classOf(name) as Record<string, (...args: unknown[]) => void>)[method](...args);
  if (classOf(name)) run();
  else {
    Waiting.I.for<void>(
      { wish: [name, method, ...args] },
      (done, failed) => fetchClass(name, done, failed),
      () => guarded(`${name}.${method}`, run),
    );
  }
}

function lazyView(name: string): unknown {
  const of = (node?: Node | null) => {
    const type = classOf(name) as ComponentClass | undefined;
    return (type && node?.getComponent(type)) ?? null;
  };
  return new Proxy(
    {},
    {
      get(_, key: string) {
        if (key === 'I') return classOf(name)?.I ?? null;
        return key === 'of' ? of : (...args: unknown[]) => call(name, key, args);
      },
    },
  );
}

/**
 * Every class in a `v` folder, by name, without importing it.
 *
 *     Views.GkaPan.Show(page);   // fetches the view if need be, then calls its static function
 *     Views.GkaPan.I?.hide();    // fetches nothing: a view that has not arrived is not open
 *     Views.OnHook.of(node);     // the component on a node that was made from its layout
 */
export const Views = new Proxy({}, { get: (_, name: string) => lazyView(name) }) as {
  readonly [Name in keyof ViewClasses]: LazyView<ViewClasses[Name]>;
};
