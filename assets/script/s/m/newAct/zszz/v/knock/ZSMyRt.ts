import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ROUNDS } from '../../ids';
import { ZszzM } from '../../ZszzM';
import { ZszzN } from '../../ZszzN';
import { closeReportOnScroll, isWhole } from './pairs';
import { type OwnFight, ZSMyRI } from './ZSMyRI';

/** The player's own fights of the season, in the score race and in the knock-out. */
export class ZSMyRt extends CmpBse {
  tabs: Toggle[] = [];
  sv!: List;
  empty!: Node;

  private fights: OwnFight[] = [];

  override onLoad(): void {
    this.addEach([EId.On_ScoreRaceReport, EId.On_GainstInfo, EId.On_FinStateInfo], this.draw);
    // The other pages ask for the zone that they show.
    this.addEach([EId.On_FinStateInfo], () => ZszzM.I.finals.askOwnZone());
    closeReportOnScroll(this.sv);
  }

  init(tab: number): void {
    ZszzN.I.sendScoreRaceReport();
    ZszzM.I.finals.askOwnZone();
    ZszzM.I._myRtTab = tab;
    this.tabs[tab]?.setSilently(true);
    this.draw();
  }

  onTab(toggle: Toggle): void {
    ZszzM.I._myRtTab = this.tabs.indexOf(toggle);
    this.draw();
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSMyRI).show(this.fights[index]);
  }

  private draw(): void {
    this.fights = this.tabs[0].isChecked
      ? ZszzM.I.race.reports.map((report) => ({ report, round: 0 }))
      : knockOutFights();
    this.sv.numItems = this.fights.length;
    this.empty.active = this.fights.length === 0;
  }
}

/** The latest first. */
function knockOutFights(): OwnFight[] {
  const { finals, myRegionId } = ZszzM.I;
  return Array.from({ length: ROUNDS }, (_, at) => ROUNDS - at).flatMap((round) =>
    finals
      .getRRPlayers(myRegionId, round)
      .filter((pair) => isWhole(pair) && pair.Win >= 0 && [pair.UserId, pair.UserIdB].includes(RoleM.I.userID))
      .map((pair) => {
        const { UserId: UserIdA, PlayerShow: ShowA, UserIdB, PlayerShowB: ShowB, Win } = pair;
        return { round, report: { ReportId: '', UserIdA, ShowA, UserIdB, ShowB, Win, Time: 0, Score: 0 } };
      }),
  );
}
