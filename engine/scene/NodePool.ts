import type { Node } from './Node';

/** Spare nodes. They keep their components' state and their listeners. */
export class NodePool<T extends Node = Node> {
  private readonly spares: T[] = [];

  size(): number {
    return this.spares.length;
  }

  /** Takes the node off its parent and stops its actions. A destroyed node is not taken. */
  put(node: T): void {
    if (!node.isValid || this.spares.includes(node)) return;
    node.stopAllActions();
    node.removeFromParent();
    this.spares.push(node);
  }

  get(): T | null {
    for (let node = this.spares.pop(); node; node = this.spares.pop()) if (node.isValid) return node;
    return null;
  }

  /** Destroys the spares. */
  clear(): void {
    for (const node of this.spares.splice(0)) node.destroy();
  }
}
