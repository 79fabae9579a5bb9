import type { Singleton } from '#m/uts/single';

/** Base of every feature model (suffix M): `static get I(): PetM { return single(PetM); }`. */
export class ModBse implements Singleton {
  init(): void {}

  onDrop(): void {}
}
