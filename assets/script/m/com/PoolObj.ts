/** One entry of a `Pool`: an object and whether someone is using it. */
export class PoolObj<T = unknown> {
  isUsed = true;
  obj: T | null = null;
}
