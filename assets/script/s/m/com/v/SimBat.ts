import type { Animation, Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import type { S2CSimpleBattleReport } from '#types/proto';

/** The "VS" banner of two players who clash on the map. It goes with the end of its animation. */
export class SimBat extends CmpBse {
  atkName!: Label;
  atkedName!: Label;
  atkHead!: RHead;
  atkedHead!: RHead;
  vs!: Animation;

  override onLoad(): void {
    this.vs.on('finished', this.colse, this);
  }

  init(fight: S2CSimpleBattleReport): void {
    this.atkName.string = WorldStrFormat(fight.AtkWorld) + fight.AtkNick;
    this.atkedName.string = WorldStrFormat(fight.TargetWorld) + fight.TargetNick;
    this.atkHead.HdOtherS(fight.AtkHead, fight.AtkHeadFrame);
    this.atkedHead.HdOtherS(fight.TargetHead, fight.TargetHeadFrame);
  }
}
