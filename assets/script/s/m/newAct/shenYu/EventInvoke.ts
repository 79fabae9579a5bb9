/** A call that waits until the player is inside the domain. */
export class EventInvoke<Args extends unknown[] = unknown[]> {
  private readonly args: Args;

  constructor(
    private readonly func: (...args: Args) => unknown,
    private readonly target?: unknown,
    ...args: Args
  ) {
    this.args = args;
  }

  run(): void {
    this.func.apply(this.target, this.args);
  }
}
