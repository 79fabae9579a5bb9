import type { Node, RichText, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { ActM } from '#s/m/activy/ActM';
import { emptyHolder } from '#s/uts/loopingSheet';
import { GKRwd } from './GKRwd';
import { CLAIMABLE, iconOf, type LeadRow, partOf } from './leadRows';

/** The lobby's entrance to the next reward that the player is led to. */
export class GudYL extends CmpBse {
  static Show(row: LeadRow, holder: Node): void {
    UIMgr.I.showPrefab('p/m/main/com/GudYL', holder, (node) => node.need('', GudYL).init(row));
  }

  aniNode!: Node;
  redDotNode!: Node;
  sprNode!: Sprite;
  conName!: RichText;

  leaddata: LeadRow | null = null;

  override onLoad(): void {
    this.addE(EId.On_Game_ServerAge, this.redraw);
    this.addE(EId.On_RoleAttr_Change, this.onAttrs);
  }

  init(row: LeadRow): void {
    this.leaddata = row;
    emptyHolder(this.aniNode);
    this.sprNode.node.active = Boolean(row.Icon);
    if (row.Icon) setSprite(this.sprNode, iconOf(row));
    else ActM.I().setAniByType(row.BAnim, this.aniNode, false);
    this.redraw();
  }

  open(): void {
    const row = this.leaddata;
    if (row?.GetType === CLAIMABLE) Link.I.To(Number(partOf(row, row.LinkId)));
    else if (row) GKRwd.Show(row);
  }

  private redraw(): void {
    const row = this.leaddata;
    if (!row) return;
    const isClaimable = row.GetType === CLAIMABLE;
    this.redDotNode.active = isClaimable;
    this.conName.string = isClaimable ? stringOutput('可领取', '#6cf08a') : partOf(row, row.Msg);
  }

  private onAttrs(changed: Partial<RoleAttrs>): void {
    if ('LeadGet' in changed || 'LeadCanGet' in changed || 'RoleId' in changed) {
      const row = ActM.I().getShowLeadToItem(RoleM.I.d.LeadGet, RoleM.I.d.LeadCanGet);
      if (row) this.init(row);
      else this.colse();
    } else if ('Level' in changed || 'FeiShengId' in changed) this.redraw();
  }
}
