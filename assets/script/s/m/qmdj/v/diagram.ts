import { type Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { MIRRORED } from '../ids';

/** Fills the layout piece `Diagram` with a formation's picture. */
export function showDiagram(holder: Node, index: number): void {
  const shown = MIRRORED.includes(index) ? ['centerBG1', 'centerBG2'] : ['centerBG'];
  for (const part of holder.children) {
    part.active = shown.includes(part.name);
    if (part.active) setSprite(part.need('', Sprite), `i/m/qmdj/img_fazhen${index}`);
  }
}
