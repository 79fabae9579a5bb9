import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { SheetEffect } from '#m/cfg/SheetEffect';

/** The sheet that each holder shows or waits for. */
const wanted = new WeakMap<Node, string>();

/** Makes a looping sheet the holder's only child. The last request wins, and the same one again costs nothing. */
export function loopOn(holder: Node, path: string, frameRate = 0): void {
  if (wanted.get(holder) === path && holder.childrenCount) return;
  emptyHolder(holder);
  wanted.set(holder, path);
  // It stands before the sheet is in, so that emptying the holder calls the load off.
  const slot = SheetEffect.makeNode('loop');
  holder.addChild(slot);
  AiaCfg.I.createAnimaForSheet(path, (effect) => slot.addChild(effect), slot, 'loop', null, frameRate);
}

export function emptyHolder(holder: Node): void {
  wanted.delete(holder);
  holder.clearChildren();
}
