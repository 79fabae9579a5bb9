import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';

/** Plays a sheet once on an empty holder, in place of one that is still playing there. */
export function flash(holder: Node, sheet: string, frameRate = 10): void {
  const place = (effect: Node) => {
    holder.clearChildren();
    holder.addChild(effect, 0, 'Anim');
  };
  AiaCfg.I.playOnce(sheet, place, holder, frameRate);
}
