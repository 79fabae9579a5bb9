import { hooks } from '../hooks';
import { census } from './census';
import { reportError } from './guard';
import { isGone } from './Mortal';

type Handler = (...values: never) => void;

interface Listener {
  handler: Handler;
  owner: unknown;
  once: boolean;
  removed: boolean;
}

/** Event names with the values that their listeners get. */
export type EventMap<Events> = { [Type in keyof Events]: unknown[] };

function callListener(this: Listener, values: unknown[]): void {
  this.handler.apply(this.owner, values as never);
}

/** Named events with listeners that belong to an owner. Listeners may come and go while an event runs. */
export class Emitter<Events extends EventMap<Events>> {
  /** A list is replaced, never changed, so a running dispatch neither skips nor repeats. */
  private readonly lists = new Map<keyof Events, readonly Listener[]>();

  on<Type extends keyof Events>(type: Type, handler: (...values: Events[Type]) => void, owner?: unknown): void {
    this.add(type, handler, owner, false);
  }

  once<Type extends keyof Events>(type: Type, handler: (...values: Events[Type]) => void, owner?: unknown): void {
    this.add(type, handler, owner, true);
  }

  /** Without a handler it removes every listener of the type, whoever added it. */
  off(type: keyof Events, handler?: Handler, owner?: unknown): void {
    this.remove(type, (listener) => !handler || (listener.handler === handler && listener.owner === owner));
  }

  /** Removes all listeners of one owner. */
  targetOff(owner: unknown): void {
    for (const type of this.lists.keys()) this.remove(type, (listener) => listener.owner === owner);
  }

  offAll(): void {
    for (const type of this.lists.keys()) this.off(type);
  }

  has(type: keyof Events): boolean {
    return this.lists.has(type);
  }

  emit<Type extends keyof Events>(type: Type, ...values: Events[Type]): void {
    const list = this.lists.get(type);
    if (!list) return;
    for (const listener of list) {
      if (listener.removed) continue;
      const orphaned = isGone(listener.owner);
      if (listener.once || orphaned) this.remove(type, (other) => other === listener);
      if (orphaned) continue;
      try {
        if (hooks.extTry) hooks.extTry(callListener, listener, ...values);
        else callListener.call(listener, values);
      } catch (error) {
        reportError(`listener of "${String(type)}"`, error);
      }
    }
  }

  private add(type: keyof Events, handler: Handler, owner: unknown, once: boolean): void {
    // A long-lived emitter would otherwise collect the listeners of every view that ever used it.
    this.remove(type, (listener) => isGone(listener.owner));
    const list = this.lists.get(type) ?? [];
    if (list.some((listener) => listener.handler === handler && listener.owner === owner)) return;
    this.lists.set(type, [...list, { handler, owner, once, removed: false }]);
    census.listeners++;
  }

  private remove(type: keyof Events, matches: (listener: Listener) => boolean): void {
    const list = this.lists.get(type);
    if (!list) return;
    for (const listener of list) listener.removed = matches(listener);
    const kept = list.filter((listener) => !listener.removed);
    census.listeners -= list.length - kept.length;
    if (kept.length > 0) this.lists.set(type, kept);
    else this.lists.delete(type);
  }
}
