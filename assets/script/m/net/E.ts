import type { EventId } from '#m/net/EId';
import { type Callback, type Listener, ListenerList } from '#m/net/ListenerList';
import type { MessageId } from '#types/proto';

/** A node or a component, as far as the bus needs to know them. */
interface SceneObject {
  isValid?: boolean;
  node?: { isValid?: boolean } | null;
}

function isGone(target: SceneObject | undefined): boolean {
  return target?.isValid === false || target?.node?.isValid === false;
}

/** A network handler has one receiver, whatever ids it is registered under: the last one given. */
const CONTEXT = Symbol('context');
type Handler = Callback & { [CONTEXT]?: object };

function callHandler({ fn }: Listener, message: unknown): void {
  fn.call((fn as Handler)[CONTEXT], message as never);
}

const LOGGED_APART = ['On_RedDot_State_Change', 'On_StartHearBeat'];

/** The event bus: client events by `EId`, server messages by `ProtoId`. Listeners run inside the raise. */
export class E {
  static readonly I = new E();

  private readonly _event = new Map<string, ListenerList>();
  private readonly _netEvent = new Map<number, ListenerList>();
  // What each has ever listened to. Every component that ends is taken off the bus, and most were never on it.
  private readonly targets = new WeakMap<object, Set<string>>();
  private readonly contexts = new WeakMap<object, Set<number>>();

  /** Of both kinds, for leak tests. */
  get listenerCount(): number {
    return [...this._event.values(), ...this._netEvent.values()].reduce((sum, list) => sum + list.size, 0);
  }

  /** The same function with the same target is kept once. A destroyed node or component stops listening by itself. */
  addE<P extends unknown[]>(id: EventId<P>, fn: NoInfer<(...values: P) => unknown>, target?: object): void {
    const list = listOf(this._event, id);
    if (target) noteId(this.targets, target, id);
    if (!list.find((entry) => entry.fn === fn && entry.target === target)) list.add(fn as Callback, target);
  }

  /** One listener for several events, whose values it does not read. */
  addEach(ids: readonly string[], fn: () => unknown, target?: object): void {
    for (const id of ids) this.addE(id as EventId<[]>, fn, target);
  }

  remE<P extends unknown[]>(id: EventId<P>, fn: NoInfer<(...values: P) => unknown>, target?: object): void {
    const list = this._event.get(id);
    list?.remove(list.find((entry) => entry.fn === fn && entry.target === target));
    this.forgetIfIdle(id);
  }

  hasE<P extends unknown[]>(id: EventId<P>): boolean {
    return Boolean(this._event.get(id)?.size);
  }

  /** Takes every client-event listener of the target off the bus. */
  remAll(target: object): void {
    const ids = this.targets.get(target) ?? [];
    this.targets.delete(target);
    for (const id of ids) {
      this._event.get(id)?.removeAll((entry) => entry.target === target);
      this.forgetIfIdle(id);
    }
  }

  clrE<P extends unknown[]>(id: EventId<P>): void {
    this._event.get(id)?.removeAll(() => true);
    this.forgetIfIdle(id);
  }

  /** Raises a client event. A listener that throws is logged and the others still run. */
  onE<P extends unknown[]>(id: EventId<P>, ...values: NoInfer<P>): void {
    const list = this._event.get(id);
    if (!list) return;
    list.walk((entry) => {
      if (isGone(entry.target)) return list.remove(entry);
      try {
        Reflect.apply(entry.fn, entry.target, values);
      } catch (error) {
        const label = LOGGED_APART.includes(id) ? 'onE2:' : 'onE1:';
        console.error(label, error instanceof Error ? error.stack : error);
      }
    }, undefined);
    this.forgetIfIdle(id);
  }

  /** Registering twice means being called twice. Two live objects need a function each: see `CONTEXT`. */
  addNE<M>(id: MessageId<M>, handler: (message: NoInfer<M>) => unknown, context?: object): void {
    listOf(this._netEvent, id).add(handler, context);
    if (context) noteId(this.contexts, context, id);
    (handler as Handler)[CONTEXT] = context;
  }

  /**
   * For our own handlers: each is called on its owner, and one that throws is logged and keeps no other from the message.
   * Answers a function that takes it off again.
   */
  hear<M>(id: MessageId<M>, take: (message: NoInfer<M>) => unknown, owner: object): () => void {
    const guarded = (message: M) => {
      try {
        take.call(owner, message);
      } catch (error) {
        console.error(`message ${id}:`, error);
      }
    };
    this.addNE(id, guarded, owner);
    return () => this.remNE(id, guarded);
  }

  remNE<M>(id: MessageId<M>, handler: (message: NoInfer<M>) => unknown): void {
    const list = this._netEvent.get(id);
    const isHandler = (entry: Listener) => entry.fn === handler;
    const first = list?.find(isHandler);
    if (!list || !first) return;
    list.remove(first);
    if (!list.find(isHandler)) (handler as Handler)[CONTEXT] = undefined;
  }

  /** Takes every message handler that was registered with this context off the bus. */
  remAllNE(context: object): void {
    const ids = this.contexts.get(context) ?? [];
    this.contexts.delete(context);
    for (const id of ids) {
      for (const { fn } of this._netEvent.get(id)?.removeAll((entry) => entry.target === context) ?? []) {
        if ((fn as Handler)[CONTEXT] === context) (fn as Handler)[CONTEXT] = undefined;
      }
    }
  }

  clrNE(id: number): void {
    for (const { fn } of this._netEvent.get(id)?.removeAll(() => true) ?? []) (fn as Handler)[CONTEXT] = undefined;
  }

  /** Hands a message to its handlers. Unguarded: an error ends the raise and reaches the caller. */
  onNE<M>(id: MessageId<M>, message: NoInfer<M>): void {
    if (id !== 0) this._netEvent.get(id)?.walk(callHandler, message);
  }

  private forgetIfIdle(id: string): void {
    if (this._event.get(id)?.idle) this._event.delete(id);
  }
}

function noteId<K>(idsOf: WeakMap<object, Set<K>>, listener: object, id: K): void {
  const ids = idsOf.get(listener);
  if (ids) ids.add(id);
  else idsOf.set(listener, new Set([id]));
}

function listOf<K>(lists: Map<K, ListenerList>, id: K): ListenerList {
  let list = lists.get(id);
  if (!list) {
    list = new ListenerList();
    lists.set(id, list);
  }
  return list;
}
