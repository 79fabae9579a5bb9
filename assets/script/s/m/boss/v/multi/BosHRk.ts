import type { Label } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import type { HRkItm } from './HRkItm';

/** The five who have dealt most to a multi-person boss, and what each place earns. */
export class BosHRk extends WinSm<WinFS1> {
  static Show(boss: Row<'Cfg_Boss_Multi_Data'>): void {
    UIMgr.I.showWinFSmall1<BosHRk>({ prefabName: 'p/m/boss/BosHRk', title: '伤害排名' }, boss);
  }

  box: HRkItm[] = [];
  rank!: Label;

  override onShow([boss]: [Row<'Cfg_Boss_Multi_Data'>]): void {
    for (const [index, row] of this.box.entries()) row.init(index + 1, boss);
    this.addE(EId.On_MultiBossGetMyDamage, () => this.fill(boss.Id));
    // A contest may begin or end while the player reads.
    this.addE(EId.On_BossInfoUpt, () => BossN.I.sendMBD(boss.Id));
    BossN.I.sendMBD(boss.Id);
    this.fill(boss.Id);
  }

  private fill(id: number): void {
    const dealers = BossM.I.getMBD(id)?.Items ?? [];
    for (const [index, row] of this.box.entries()) row.upt(dealers[index]);
    this.rank.string = String(dealers.findIndex(({ UserId }) => UserId === RoleM.I.d.UserId) + 1 || '未上榜');
  }
}
