import type { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import type { MatchTab } from '#s/m/arena/hubTabs';
import { SetM } from '#s/m/set/SetM';

/** Base of the model of a contest whose fights close the hub, and whose results open it again. */
export abstract class ContestModel extends ModBse {
  openAgain = false;

  protected abstract readonly tab: MatchTab;
  protected abstract readonly fights: BATTLE_TYPE | readonly BATTLE_TYPE[];

  override init(): void {
    E.I.addE(EId.On_FightResult_Close, this.fgtEnd, this);
  }

  /** The contest's fight may cut a fight on the field short, whose end is not the one awaited. */
  fgtEnd(report?: { T: number } | null): void {
    if (!this.openAgain || (report && ![this.fights].flat().includes(report.T))) return;
    this.openAgain = false;
    if (!SetM.I.AutoHelperState) comeBack(() => Views.MatchP.Show(this.tab));
  }
}
