import type { Singleton } from '#m/uts/single';

/** Base of every feature network module (suffix N), whose `init` registers its server-message handlers. */
export class NetBse implements Singleton {
  init(): void {}

  onDrop(): void {}
}
