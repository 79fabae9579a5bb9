import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ActM } from '#s/m/activy/ActM';
import { ActFn } from '#s/m/activy/ids';
import { ACTIVITY_ROUTE } from '#s/m/activy/kinds';

/** Not to an activity that the server does not hold yet. */
function leadsSomewhere(functionId: string): boolean {
  const row = Config.I.Cfg_Client_Func_Data[functionId];
  return row?.UI !== ACTIVITY_ROUTE || ActM.I().isOpenById(row.Param1);
}

/** Brings the lobby's rare entrances when they are due, so that nobody else has to fetch them. */
export class LobWidgets extends CmpBse {
  lead!: Node;
  moreGames!: Node;

  override start(): void {
    if (Game.I.showMoreGame) UIMgr.I.showPrefab('p/m/main/MoreGame', this.moreGames);
    this.addE(EId.On_RoleAttr_Change, this.onAttrs);
    this.addE(EId.On_Activity_Update, this.showLead);
    this.showLead();
  }

  private onAttrs(changed: Partial<RoleAttrs>): void {
    if ('LeadGet' in changed || 'LeadCanGet' in changed || 'Level' in changed) this.showLead();
  }

  /** Once it stands, the entrance follows the rows by itself. */
  private showLead(): void {
    if (!OpenLmtM.CalcLimit(ActFn.activities, false)) return;
    const row = ActM.I().getShowLeadToItem(RoleM.I.d.LeadGet, RoleM.I.d.LeadCanGet);
    if (row && leadsSomewhere(row.LinkId) && !this.lead.childrenCount) Views.GudYL.Show(row, this.lead);
  }
}
