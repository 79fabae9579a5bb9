import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';

/** Quality, name and stars. */
export interface NamePlate {
  q: number;
  n: string;
  s: number;
}

/** The upright name plate of a skin or a circle. */
export class DeName extends CmpBse {
  static Show(data: NamePlate, parent: Node): void {
    withChildView(parent, { name: 'DeName', prefab: 'p/m/grade/com/DeName', type: DeName }, (view) => view.init(data));
  }

  SkXY!: Sprite;
  SkNa!: Label;
  StarL!: Label;

  init({ q, n, s }: NamePlate): void {
    this.SkXY.node.active = q > 0;
    if (q > 0) setSprite(this.SkXY, gSkinR(q));
    this.SkNa.string = [...n].join('\n');
    this.StarL.node.active = s > 0;
    this.StarL.string = `${s}星`;
  }
}
