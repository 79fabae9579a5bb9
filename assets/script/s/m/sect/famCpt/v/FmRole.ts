import type { Label, Node } from '#engine';
import { CfgPse } from '#m/cfg/CfgPse';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showFigure } from '#s/m/role/showFigure';
import type { SectFigure } from '#types/proto';
import { SectN } from '../../SectN';
import { roleName } from '../../texts';
import { FamCptM } from '../FamCptM';
import { FamCptN } from '../FamCptN';
import { FamMer } from './FamMer';

const EXACT_BELOW = 1e8;

/** One place of the arena team. */
export class FmRole extends CmpBse {
  figure!: Node;
  nick!: Label;
  power!: Label;
  silhouette!: Node;
  btnAdd!: Node;
  red!: Node;
  /** The replace and exit buttons. */
  changes!: Node;
  UserId = 0;

  private slot = 0;

  override onLoad(): void {
    this.addE(RoleM.I.getAttrEId('FamilyId'), this.markInvitation);
  }

  override start(): void {
    SectN.I.CFamInfo();
  }

  uptDt(record: SectFigure | undefined, slot: number, isCaptain: boolean): void {
    const role = record?.UserId ? FamCptM.I.roleOf(record).d : null;
    const isAnother = this.UserId !== (record?.UserId ?? 0);
    this.slot = slot;
    this.UserId = record?.UserId ?? 0;
    this.nick.string = role ? roleName(role) : '邀请队友加入';
    this.nick.node.color = role ? '#46ff69' : '#ffffff';
    this.power.node.active = Boolean(role);
    if (role)
      this.power.string = `战力 ${role.FightValue < EXACT_BELOW ? role.FightValue : ConvertNum(role.FightValue)}`;
    this.silhouette.active = !role;
    this.btnAdd.active = !role && !isCaptain;
    this.markInvitation();
    this.changes.active = Boolean(role) && !isCaptain;
    if (!role) this.figure.clearChildren();
    else if (isAnother) showFigure(this.figure, AiaMgr.I.getRoleNodeByConfig(CfgPse.I.getRoleSkinResID(role)), false);
  }

  invite(): void {
    FamMer.Show(this.slot);
  }

  dismiss(): void {
    FamCptN.I.csFamAdd(0, this.slot);
  }

  /** Only kin can be invited. */
  private markInvitation(): void {
    this.red.active = Boolean(RoleM.I.d.FamilyId);
  }
}
