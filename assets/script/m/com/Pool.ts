import { Tool } from '#m/uts/Tool';
import type { PoolObj } from './PoolObj';

/** A pool of reusable objects, each marked as in use or free. */
export class Pool<Entry extends PoolObj = PoolObj> {
  readonly array: (Entry | undefined)[];

  constructor(size = 0) {
    this.array = new Array(size);
  }

  /** A free entry, now marked as in use. */
  get(): Entry | null {
    const free = this.array.find((entry) => entry && !entry.isUsed);
    if (!free) return null;
    free.isUsed = true;
    return free;
  }

  put(entry: Entry): void {
    entry.isUsed = false;
    if (!this.array.includes(entry)) this.array.push(entry);
  }

  /** Ends the free objects and forgets all; an object in use is left to its user. */
  clear(): void {
    for (const entry of this.array.splice(0)) {
      if (entry?.isUsed) Tool.I.log('有资源在使用');
      else (entry?.obj as { destory?(): void } | null | undefined)?.destory?.();
    }
  }
}
