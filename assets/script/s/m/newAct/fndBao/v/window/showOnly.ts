import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';

const wanted = new WeakMap<Node, object>();

/** Puts a page on a node, in place of what is there. Of several that are asked for in a row, only the last comes. */
export function showOnly(holder: Node, prefabName: string, fill: (page: Node) => void): void {
  const ticket = {};
  wanted.set(holder, ticket);
  holder.clearChildren();
  UIMgr.I.createUi({
    prefabName,
    parent: holder,
    callFunc: (page) => (wanted.get(holder) === ticket ? fill(page) : page.destroy()),
  });
}
