import { type Player, pay, TAG } from '#sandbox/services';

/** Takes as many of the offered pills as there is room for, and hands that count to `eat`. Answers the tag. */
export function feed(
  player: Player,
  pill: number | undefined,
  offered: number,
  room: number,
  eat: (count: number) => void,
): number {
  if (room <= 0) return TAG.atTop;
  const N = Math.min(offered, room);
  const tag = pill ? pay(player, { IId: pill, N: 1 }, { times: N }) : TAG.failed;
  if (!tag) eat(N);
  return tag;
}

interface Pool {
  level: number;
  exp: number;
}

/** Pours pills into a level, no more than fill it. `full` is its cap, and absent at the top. */
export function pour(
  player: Player,
  pool: Pool,
  full: number | undefined,
  pill: { id?: number; worth?: number; offered: number },
): number {
  const { id, worth = 0, offered } = pill;
  if (full === undefined) return TAG.atTop;
  return feed(player, id, offered, Math.ceil((full - pool.exp) / (worth || 1)), (count) => {
    pool.exp += count * worth;
    if (pool.exp >= full) {
      pool.level = pool.level + 1;
      pool.exp = pool.exp - full;
    }
  });
}
