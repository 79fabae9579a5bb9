import type { Label } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';

/** Offers another halo in place of the present one. */
export class FamHalo extends WinSm<WinFS1> {
  static show(halo: { SkillId: number }): void {
    UIMgr.I.showWinFSmall1<FamHalo>({ prefabName: 'p/m/sect/FamHalo', title: '光环刷新' }, halo);
  }

  l_name!: Label;
  l_attr!: Label;

  override onShow([{ SkillId }]: [{ SkillId: number }]): void {
    const { s_name, s_Desc } = SectM.I.family.getHoleInfo(SkillId, SectM.I.family.getFamInfo()?.Level ?? 0);
    this.l_name.string = `【${s_name}】`;
    this.l_attr.string = s_Desc;
    this.addE(EId.On_Sect_FamInfo, this.colse);
  }

  take(): void {
    SectN.I.CSFamConHalo();
  }
}
