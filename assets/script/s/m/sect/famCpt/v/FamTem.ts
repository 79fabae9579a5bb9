import type { Label } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SectFn, SectTab } from '../../ids';
import { toggleWindow } from '../../windows';
import { FamCptM } from '../FamCptM';
import { FmCtMt } from './FmCtMt';
import type { FmRole } from './FmRole';
import { isClosed, isReady, noTeam, noTimes } from './readiness';

/** The line-up of the arena team. */
export class FamTem extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<FamTem>({ prefabName: 'p/m/sect/fam/FamTem', title: '我的队伍' });
  }

  roleArr: FmRole[] = [];
  score!: Label;

  override onShow(): void {
    this.addEach([EId.On_S2CFamilyJJCData, RoleM.I.getAttrEId('FamilyJJC_Score')], this.draw);
    this.draw();
  }

  match(): void {
    const joinFirst = () => toggleWindow(UI_PH.SectPan, SectFn.skills, SectTab.skills);
    const stranger = [!RoleM.I.d.FamilyId, '请先加入家族', joinFirst] as const;
    if (!isReady([stranger, noTeam(), noTimes(), isClosed('活动未开启')])) return;
    FamCptM.I.cancelAutoFt();
    E.I.onE(EId.On_Cancel_Jzjj_Auto);
    FmCtMt.Show();
    this.colse();
  }

  private draw(): void {
    const model = FamCptM.I;
    this.score.string = RoleM.I.d.FamilyJJC_Score;
    for (const [slot, card] of this.roleArr.entries())
      card.uptDt(model.familyMem[slot], slot, model.isCaptain(model.familyMem[slot]));
  }
}
