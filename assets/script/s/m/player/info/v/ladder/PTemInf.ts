import type { Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { emptyTeam } from '#s/m/newAct/crosTTi/teams';
import type { S2COwnerInfo, TTBattleSet } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { PTemInfIt } from './PTemInfIt';

/** The viewed player's two ladder teams. */
export class PTemInf extends CmpBse {
  block!: Node;
  noTeam!: Node;
  /** The holders of each team's cells. */
  rows: Node[] = [];

  private readonly model = PInfoM.I;
  private _otherRole?: RoleM;

  stData(user: S2COwnerInfo): void {
    this._otherRole = RoleM.I.GetUser(user);
  }

  override start(): void {
    this.addE(EId.On_Info_Teams, this.getInfo);
    if (this.model.otherTTTeamInfo) this.getInfo();
    else PInfoN.I.C2SOtherTTTeamInfo(this.model.userId);
  }

  override onDestroy(): void {
    this.model.otherTTTeamInfo = null;
  }

  private getInfo(): void {
    const teams = this.model.otherTTTeamInfo;
    this.noTeam.active = !teams;
    this.block.active = Boolean(teams);
    if (!teams) return;
    for (const [at, team] of [teams.team1, teams.team2].entries())
      this.showTeam(this.rows[at], team.length ? team : emptyTeam(at + 1));
  }

  private showTeam(row: Node, team: readonly TTBattleSet[]): void {
    const slots = [undefined, ...team.toSorted((a, b) => a.UnitType - b.UnitType)];
    showEach(row, slots, (cell, slot) => cell.need('', PTemInfIt).setData(slot, slot ? undefined : this._otherRole));
  }
}
