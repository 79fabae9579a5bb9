import type { Label, Node } from '#engine';
import { CfgPse } from '#m/cfg/CfgPse';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showFigure } from '#s/m/role/showFigure';
import type { HonorHolder } from '#types/proto';
import { roleName } from '../../texts';
import { HourFMM } from '../HourFMM';
import { HourFMN } from '../HourFMN';
import { HONOUR_TITLES } from '../ids';
import { HorApt } from './HorApt';

/** One honour position. */
export class HonrRole extends CmpBse {
  figure!: Node;
  silhouette!: Node;
  title!: Label;
  nick!: Label;
  btnPraise!: Node;
  praises!: Label;
  btnAppoint!: Node;
  btnClear!: Node;

  private pos = 0;
  private userId = 0;

  uptDt(holder: HonorHolder | undefined, pos: number): void {
    const role = holder && RoleM.I.GetUser(holder).d;
    const mayGive = pos > 0 && HourFMM.I.isLeader();
    if (!role) this.figure.clearChildren();
    else if (holder.UserId !== this.userId)
      showFigure(this.figure, AiaMgr.I.getRoleNodeByConfig(CfgPse.I.getRoleSkinResID(role)), false);
    this.pos = pos;
    this.userId = holder?.UserId ?? 0;
    this.title.string = HONOUR_TITLES[pos];
    this.nick.string = role ? roleName(role) : '虚位以待';
    this.silhouette.active = !role;
    this.btnPraise.active = Boolean(role);
    this.btnAppoint.active = mayGive && !role;
    this.btnClear.active = mayGive && Boolean(role);
    this.uptZan(holder?.Praise ?? 0);
  }

  uptZan(count: number): void {
    this.praises.string = `点赞 ${count}`;
  }

  praise(): void {
    HourFMN.I.c_Praise(this.pos);
  }

  appoint(): void {
    HorApt.Show(this.pos);
  }

  clear(): void {
    HourFMN.I.c_Mandate(this.pos, 0);
  }
}
