import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { RRPlayer } from '../../pairings';
import { roundName } from '../../rules';
import { ZszzM } from '../../ZszzM';
import { closeReportOnScroll, followSupport, matchesOf, ownZone } from './pairs';
import { ZSM32I } from './ZSM32I';

/** The matches of the running round, with the own one in view. */
export class ZSMC32 extends CmpBse {
  LabStage!: Label;
  SvList!: List;
  empty!: Node;

  private _playVs: RRPlayer[] = [];

  override start(): void {
    const { finals } = ZszzM.I;
    const events = [EId.On_SupportRate, EId.On_UpZsBet, EId.On_GainstInfo, EId.On_FinStateInfo];
    this.addEach(events, this.uptList);
    closeReportOnScroll(this.SvList);
    finals.setScrollTo(finals.Round, false);
    finals.sendAgainstInfo();
    followSupport(this, ownZone);
    this.uptList();
  }

  onRenderList(row: Node, index: number): void {
    row.need('', ZSM32I).init(ZszzM.I.finals.Round, this._playVs[index]);
  }

  /** Goes to the own match once a round, so that later news leave the list where the player has it. */
  private uptList(): void {
    const { finals } = ZszzM.I;
    this._playVs = matchesOf(finals.Round, ownZone());
    this.LabStage.string = roundName(finals.Round);
    this.SvList.numItems = this._playVs.length;
    this.empty.active = this._playVs.length === 0;
    if (!this._playVs.length || finals.getScrollTo(finals.Round)) return;
    const own = this._playVs.findIndex((pair) => [pair.UserId, pair.UserIdB].includes(RoleM.I.userID));
    this.SvList.scrollTo(Math.max(own, 0));
    finals.setScrollTo(finals.Round);
  }
}
