import { binary_search } from '#m/uts/sortedLists';

/** Records of cells, found by halving. */
export class BlockRecords<T extends { Block: number }> {
  /** By rising block. */
  private list: T[] = [];
  private blocks: number[] = [];

  get all(): readonly T[] {
    return this.list;
  }

  get(block: number): T | undefined {
    return this.list[binary_search(this.blocks, block)];
  }

  /** Lays the fields over the cell's record, or makes one. */
  put(fields: Partial<T> & { Block: number }, create: () => T): T {
    const place = binary_search(this.blocks, fields.Block);
    if (place >= 0) return Object.assign(this.list[place], fields);
    const record = Object.assign(create(), fields);
    this.list.splice(~place, 0, record);
    this.blocks.splice(~place, 0, fields.Block);
    return record;
  }

  remove(block: number): void {
    const place = binary_search(this.blocks, block);
    if (place < 0) return;
    this.list.splice(place, 1);
    this.blocks.splice(place, 1);
  }

  clear(): void {
    this.list = [];
    this.blocks = [];
  }
}
