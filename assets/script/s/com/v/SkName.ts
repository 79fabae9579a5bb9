/*
 * Fills a plate from a skin's quality, name and star. `Show` puts one under a parent; an owner
 * that already holds a plate calls `init` directly.
 */
import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '../childView';

interface Named {
  q: number;
  name: string;
  starL: number;
}

/** The name plate of a skin: quality badge, name and star. */
export class SkName extends CmpBse {
  static Show(data: Named, parent: Node): void {
    withChildView(parent, { name: 'SkName', prefab: 'p/m/skin/com/SkName', type: SkName }, (plate) => plate.init(data));
  }

  SkXY!: Sprite;
  SkNa!: Label;
  StarL!: Label;

  init({ q, name, starL }: Named): void {
    // A quality of 0 hides the badge and asks for no picture.
    this.SkXY.node.active = q > 0;
    if (q > 0) setSprite(this.SkXY, gSkinR(q));
    this.SkNa.string = name;
    this.StarL.string = `${starL}星`;
    // At 0 stars the text is still set, but hidden.
    this.StarL.node.active = starL > 0;
  }
}
