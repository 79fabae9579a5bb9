import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { num2Word } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { type AreaLayer, BosAreM } from '../../bosAre/BosAreM';
import { showHead } from '../field/showHead';
import { BosAre } from './BosAre';

/** A layer of the boss area, in the list at the left of its page. */
export class BsArLy extends CmpBse {
  sltSp!: Node;
  markSp!: Sprite;
  iconSp!: Sprite;
  layerLab!: Label;
  lock!: Node;

  data: AreaLayer | null = null;

  uptDt(layer: AreaLayer, place: number): void {
    this.data = layer;
    this.layerLab.string = `第${num2Word(place)}层`;
    this.lock.active = this.iconSp.grey = BosAreM.I.limit(layer).limit;
    showHead(this.iconSp, BosAreM.I.getBoss(layer.Id)[0]?.cfg.BossId);
    setSprite(this.markSp, `i/m/boss/bosAre/img_${layer.PVP ? 'hl' : 'hp'}`);
  }

  select(): void {
    this.sltSp.active = true;
  }

  unSelect(): void {
    this.sltSp.active = false;
  }

  tapped(): void {
    if (this.data && !BosAreM.I.insLimit(this.data.Type, this.data.Id, true).limit) BosAre.I?.sltIns(this.data);
  }
}
