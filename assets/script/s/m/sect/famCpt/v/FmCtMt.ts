import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { GKM } from '#s/m/stage/GKM';
import { FamCptN } from '../FamCptN';
import { FamPwr } from './FamPwr';
import { drawTeam, OWN_SIDE } from './teamStrip';

/** Counts down, and then asks for an opponent. */
export class FmCtMt extends CmpBse {
  /** The arena's window stays open, and would cover the special layer. */
  static Show(): void {
    UIMgr.I.showPrefab('p/m/sect/fam/FmCtMt', GmMgr.I.topUI);
  }

  team!: Node;
  matching!: Node;
  tip!: Node;
  countdown!: Label;
  _leftT = 3;

  override start(): void {
    GKM.I.holdFor(this);
    drawTeam(this.team, OWN_SIDE);
    this.addE(EId.On_S2CFamilyJJCJoin, this.onJoined);
    this.tick();
  }

  giveUp(): void {
    this.colse();
    E.I.onE(EId.On_Cancel_Jzjj_Auto);
  }

  private tick(): void {
    this.matching.active = this._leftT > 0;
    this.tip.active = !this.matching.active;
    this.countdown.string = this._leftT;
    this.after(1000, this._leftT-- > 0 ? () => this.tick() : () => FamCptN.I.csFamJoin());
  }

  private onJoined({ Tag }: { Tag: number }): void {
    if (Tag) return void this.giveUp();
    FamPwr.Show();
    this.colse();
  }
}
