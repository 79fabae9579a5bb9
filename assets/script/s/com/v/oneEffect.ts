import type { Node } from '#engine';
import { AiaCfg, effectName } from '#m/cfg/AiaCfg';

/** Loops a sheet in place of the one that the holder had. The same sheet again plays on. */
export function showOnlyEffect(holder: Node, path: string): void {
  if (holder.getChildByName(effectName(path))) return;
  holder.clearChildren();
  AiaCfg.I.showEffect(path, holder, 'loop');
}
