/** What is drawn again and again: rows, slots and cells. */
import { instantiate, type Node } from '#engine';
import { Taps } from './Taps';

/** One copy of the template for each entry. Spare ones hide. */
export function showCopies<Entry>(
  holder: Node,
  template: Node,
  entries: readonly Entry[],
  draw: (node: Node, entry: Entry, at: number) => void,
): void {
  while (holder.childrenCount < entries.length) holder.addChild(instantiate(template));
  for (const [at, node] of holder.children.entries()) node.active = at < entries.length;
  for (const [at, entry] of entries.entries()) draw(holder.children[at], entry, at);
}

/** One copy of the holder's first child for each entry. */
export function showEach<Entry>(
  holder: Node,
  entries: readonly Entry[],
  draw: (node: Node, entry: Entry, at: number) => void,
): void {
  showCopies(holder, holder.children[0], entries, draw);
}

/** The one tap of a node that is drawn again, in place of the one that it had. It may have none. */
export function setTap(node: Node, tap: (() => unknown) | false | 0 | '' | null | undefined): void {
  Taps.I.removeNodeClick(node);
  if (tap) Taps.I.clk(node, tap, node);
}
