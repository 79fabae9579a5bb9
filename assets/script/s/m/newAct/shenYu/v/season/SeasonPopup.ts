import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** Base of the panels that come by themselves with a turn of the season. They go as the player enters the domain. */
export class SeasonPopup extends CmpBse {
  override onLoad(): void {
    this.addEach([EId.On_SY_LoadingBegin, EId.On_SYMap_ResLoadSuccess], this.colse);
  }
}
