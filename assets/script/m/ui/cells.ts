/** What is drawn again and again: rows, slots and cells. */
import type { Node } from '#engine';
import { UtilsCC } from '#m/uts/UtilsCC';
import { Taps } from './Taps';

/** One copy of the holder's first child for each entry. */
export function showEach<Entry>(
  holder: Node,
  entries: readonly Entry[],
  draw: (node: Node, entry: Entry, at: number) => void,
): void {
  UtilsCC.I.ensureListableChildren(holder, entries.length);
  holder.children[0].active = entries.length > 0;
  for (const [at, entry] of entries.entries()) draw(holder.children[at], entry, at);
}

/** The one tap of a cell, in place of the one that it had; it may have none. */
export function onTap(node: Node, tap: (() => unknown) | false | null | undefined): void {
  Taps.I.removeNodeClick(node);
  if (tap) Taps.I.clk(node, tap, node);
}
