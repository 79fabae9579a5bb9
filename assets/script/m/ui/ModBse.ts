import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';
import type { Singleton } from '#m/uts/single';

/** Base of every feature model (suffix M): `static get I(): PetM { return single(PetM); }`. Also of `NetBse`. */
export class ModBse implements Singleton {
  init(): void {}

  onDrop(): void {}

  /** Listens to a client event until the singleton is dropped. The same function is kept once. */
  protected addE<P extends unknown[]>(id: EventId<P>, fn: NoInfer<(...values: P) => unknown>): void {
    E.I.addE(id, fn, this);
  }

  /** One listener for several events, whose values it does not read. */
  protected addEach(ids: readonly string[], fn: () => unknown): void {
    E.I.addEach(ids, fn, this);
  }
}
