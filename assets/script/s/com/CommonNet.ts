import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { GameRunTime } from '#s/reg/GameRunTime';

/** What a feature says about the fight that it is about to ask for. */
export class CommonNet {
  static get I(): CommonNet {
    return single(CommonNet);
  }

  /** The next fight closes all windows when it starts. */
  fightNeedCloseAll = false;

  init(): void {
    E.I.addE(EId.On_FIGHT_STAR, this.clearScreen, this);
  }

  private clearScreen(): void {
    if (!this.fightNeedCloseAll) return;
    this.fightNeedCloseAll = false;
    GameRunTime.I.ClearAll();
  }
}
