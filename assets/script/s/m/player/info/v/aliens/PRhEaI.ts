import type { Node, Sprite } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { withChildView } from '#s/com/childView';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { PInfoM } from '../../PInfoM';
import { drawPlate } from './plate';

const GLOWS: Keyed<number> = { 4: 8217, 5: 8218, 6: 8219, 7: 8220 };

/** Another player's name plate in large. It glows once it is whole. */
export class PRhEaI extends CmpBse {
  static Show(parent: Node, mpId: number): void {
    withChildView(parent, { name: 'PRhEaI', prefab: 'p/m/player/com/PRhEaI', type: PRhEaI }, (emblem) =>
      Object.assign(emblem, { mpId }).updateUI(),
    );
  }

  iPartList: Sprite[] = [];
  iEageList: Sprite[] = [];
  nEffect!: Node;

  mpId = 1;

  updateUI(): void {
    const isWhole = PInfoM.I.gMPCount(this.mpId) === PInfoM.I.gPosCount(this.mpId);
    const glow = isWhole && GLOWS[Config.I.Cfg_MP[this.mpId]?.Quality ?? 0];
    drawPlate(this);
    if (glow) loopOn(this.nEffect, `e/rahi/ui_${glow}`);
    else emptyHolder(this.nEffect);
  }
}
