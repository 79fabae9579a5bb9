/** Members that stand in for others for a while. */
export class Swaps {
  private readonly undo: (() => void)[] = [];

  set<Host extends object>(host: Host, members: { [Name in keyof Host]?: unknown }): void {
    for (const [name, value] of Object.entries(members)) {
      const before = Object.getOwnPropertyDescriptor(host, name);
      Object.defineProperty(host, name, { value, configurable: true, writable: true });
      this.later(() => (before ? Object.defineProperty(host, name, before) : Reflect.deleteProperty(host, name)));
    }
  }

  later(undo: () => unknown): void {
    this.undo.push(undo);
  }

  restore(): void {
    // Newest first, so a member set twice ends at its first state.
    for (const undo of this.undo.splice(0).reverse()) undo();
  }
}
