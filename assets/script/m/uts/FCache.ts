import { single } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';

type KeyPart = string | number;

/** A key-value store whose entries can expire. It is emptied when the game restarts. */
export class FCache {
  static get I(): FCache {
    return single(FCache);
  }

  readonly keyValue = new Map<string, { outTime: number; value: unknown }>();

  /** A lifetime of 0 never ends. */
  set(value: unknown, lifetimeMs: number, ...key: KeyPart[]): void {
    this.keyValue.set(key.join('_'), { outTime: lifetimeMs ? steadyMs() + lifetimeMs : 0, value });
  }

  get<T>(...key: KeyPart[]): T | undefined {
    const name = key.join('_');
    const entry = this.keyValue.get(name);
    if (entry && (entry.outTime === 0 || entry.outTime > steadyMs())) return entry.value as T;
    this.keyValue.delete(name);
    return undefined;
  }
}
