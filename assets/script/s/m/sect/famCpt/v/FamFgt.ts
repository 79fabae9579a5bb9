import type { Label } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { familyNameOf, OTHER_SIDE, OWN_SIDE } from './teamStrip';

/** Names the two families while their series plays. */
export class FamFgt extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/sect/fam/FamFgt', GmMgr.I.specUI);
  }

  label!: Label;

  override start(): void {
    this.label.string = `${familyNameOf(OWN_SIDE)}　对阵　${familyNameOf(OTHER_SIDE)}`;
    this.addE(EId.On_RemoveFamFgt, this.colse);
    // The series may have been skipped while this was fetched.
    if (!BtlCfg.I.isFight) this.colse();
  }
}
