import type { Label } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { ConvertNum } from '#m/uts/numbers';
import { SeasonPopup } from './SeasonPopup';

/** The season is over: what the player has earned in it. */
export class SYSJOver extends SeasonPopup {
  merit!: Label;

  override start(): void {
    this.merit.string = ConvertNum(RoleM.I.d.Shenyu_Military);
  }
}
