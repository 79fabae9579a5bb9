import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';

const playing = new WeakMap<Node, string>();

/** Loops a sheet in place of the one that the holder had. The same sheet again plays on. */
export function showOnlyEffect(holder: Node, path: string): void {
  if (playing.get(holder) === path) return;
  playing.set(holder, path);
  holder.clearChildren();
  AiaCfg.I.showEffect(path, holder, 'loop');
}
