import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RedN } from '#s/m/redDot/RedN';
import { type AreaType, BosAreM } from '../../bosAre/BosAreM';
import { TYPE_BADGES } from '../../bosAre/ids';
import { BosAre } from './BosAre';

/** A type of the boss area, in the row along the top of its page. */
export class BosAIn extends CmpBse {
  iconSp!: Sprite;
  selectSp!: Node;
  nickLab!: Label;
  lock!: Node;

  data: AreaType | null = null;
  reddotId = 0;

  uptDt(type: AreaType): void {
    this.data = type;
    this.reddotId = TYPE_BADGES[type.Id - 1] ?? 0;
    this.nickLab.string = type.Name;
    this.lock.active = this.iconSp.grey = BosAreM.I.typeLimit(type.Id).limit;
    setSprite(this.iconSp, `i/m/role/ghost/${type.TittleID}`);
    if (this.reddotId) RedDot.Add(this.reddotId, this.node);
  }

  select(): void {
    this.selectSp.active = true;
  }

  unSelect(): void {
    this.selectSp.active = false;
  }

  tapped(): void {
    if (!this.data || BosAreM.I.typeLimit(this.data.Id, true).limit) return;
    if (this.reddotId && RDM.I.getDataById(this.reddotId).isShow) RedN.I.c_C2SAnyRedPoint(this.reddotId, 0);
    BosAre.I?.sltType(this.data);
  }
}
