import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { VeskM } from '#s/m/pt/VeskM';

/** The lobby button of the channel's subscription. */
export class DYXXBtn extends CmpBse {
  static showUI(): void {
    if (VeskM.I.fnOpen) UIMgr.I.showPrefab('p/m/pt/vesk/DYXX', GmMgr.I.topUI);
  }

  override start(): void {
    if (VeskM.I.invites) DYXXBtn.showUI();
    VeskM.I.invites = false;
  }

  open(): void {
    DYXXBtn.showUI();
  }
}
