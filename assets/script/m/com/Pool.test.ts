/*
 * Follows two entries through a pool that starts with two empty slots.
 */
import { expect, it, vi } from 'vitest';
import { Pool } from './Pool';
import { PoolObj } from './PoolObj';

it('hands an entry out once, and ends only the free ones', () => {
  const [used, free] = [0, 1].map(() => Object.assign(new PoolObj(), { obj: { destory: vi.fn() } }));
  const pool = new Pool(2);
  pool.put(used);
  // A second `put` adds nothing, so the second `get` finds no free entry.
  pool.put(used);
  expect([pool.get(), pool.get()]).toEqual([used, null]);
  pool.put(free);
  pool.clear();
  expect([used, free].map(({ obj }) => obj.destory.mock.calls.length)).toEqual([0, 1]);
  expect(pool.get()).toBeNull();
});
