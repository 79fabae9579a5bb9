import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showContestant } from '#s/m/match/com/v/contestants';
import type { S2CZSReportNotice } from '#types/proto';
import { ZsAttr } from '../../ids';
import { zoneName } from '../../rules';
import { ZszzM } from '../../ZszzM';
import { ZSCPRK } from '../ZSCPRK';
import { LEFT_OUT } from '../ZSHero';

/** Announces the champion of a zone. */
export class ZSTTJS extends CmpBse {
  roleNode!: Node;
  labOne!: Label;
  labXzName!: Label;
  labName!: Label;

  private _RegionId = 0;

  updateUI({ FinWinner }: S2CZSReportNotice): void {
    const text = (key: number) => ZszzM.I.gAttrById(FinWinner, key, 2);
    this._RegionId = FinWinner?.RegionId ?? 0;
    this.roleNode.clearChildren();
    this.labOne.string = this._RegionId ? `${zoneName(this._RegionId)}第一` : '';
    this.labName.string = FinWinner ? `${text(ZsAttr.area)}.${text(ZsAttr.name)}` : '虚位以待';
    this.labXzName.string = text(ZsAttr.world) && `${text(ZsAttr.world)}.${text(ZsAttr.sect)}`;
    if (!FinWinner) return;
    const UserId = ZszzM.I.gAttrById(FinWinner, ZsAttr.userId);
    const A = FinWinner.IntAttr.filter(({ k }) => !LEFT_OUT.includes(k));
    showContestant(this.roleNode, RoleM.I.GetUser({ UserId, A, B: FinWinner.StrAttr }).d);
  }

  goto(): void {
    ZSCPRK.Show(this._RegionId);
    this.colse();
  }
}
