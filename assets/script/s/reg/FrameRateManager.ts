import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** Keeps the frame rate at what the player has chosen in the settings. */
export class FrameRateManager extends CmpBse {
  override onLoad(): void {
    this.addE(EId.On_RoleAttr_Change, ({ FrameRate }) => FrameRate && GmMgr.I.setFrameRate());
  }
}
