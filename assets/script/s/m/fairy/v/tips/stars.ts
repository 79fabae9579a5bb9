import { type Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';

/** Fills a line whose first child is a star. */
export function showStars(line: Node, lit: number, count: number): void {
  line.active = count > 0;
  UtilsCC.I.ensureListableChildren(line, count);
  for (const [at, star] of line.children.entries())
    setSprite(star.need('', Sprite), `i/com/kit/star-${at < lit ? 'on' : 'off'}`);
}
