import type { Player } from '#sandbox/feature';

interface Members {
  all: Iterable<unknown>;
  putBack: () => void;
}

/** Puts states back as they were when they were added, save for the player and his world, to which many point. The same objects stay, so whoever holds one keeps it. */
export class Photo {
  private readonly members = new Map<object, () => void>();

  constructor(private readonly player: Player) {}

  add(state: unknown): void {
    const open = [state];
    while (open.length > 0) {
      const value = open.pop();
      const isPart =
        typeof value === 'object' && value !== null && value !== this.player && value !== this.player.world;
      if (!isPart || this.members.has(value) || Object.isFrozen(value)) continue;
      const { all, putBack } = membersOf(value);
      this.members.set(value, putBack);
      open.push(...all);
    }
  }

  putBack(): void {
    for (const putBack of this.members.values()) putBack();
  }
}

function membersOf(host: object): Members {
  if (ArrayBuffer.isView(host)) {
    const bytes = new Uint8Array(host.buffer, host.byteOffset, host.byteLength);
    const copy = bytes.slice();
    return { all: [], putBack: () => bytes.set(copy) };
  }
  if (host instanceof Map) {
    const entries = [...host];
    const putBack = () => {
      host.clear();
      // Whoever listens for what is set has heard of it.
      for (const [key, value] of entries) Map.prototype.set.call(host, key, value);
    };
    return { all: entries.flat(), putBack };
  }
  if (host instanceof Set) {
    const all = [...host];
    const putBack = () => {
      host.clear();
      for (const member of all) host.add(member);
    };
    return { all, putBack };
  }
  const copy: Record<string, unknown> = { ...host };
  const putBack = () => {
    if (Array.isArray(host)) host.length = 0;
    for (const key of Object.keys(host)) if (!(key in copy)) Reflect.deleteProperty(host, key);
    Object.assign(host, copy);
  };
  return { all: Object.values(copy), putBack };
}
