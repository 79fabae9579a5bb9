import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { loopOn } from '#s/uts/loopingSheet';
import type { S2CGetSectHonorPlayer } from '#types/proto';
import { HourFMM } from '../HourFMM';
import { HourFMN } from '../HourFMN';
import { CITY_WAR_FUNCTION, GO_LIGHT } from '../ids';
import { HonrFL } from './HonrFL';
import type { HonrRole } from './HonrRole';
import { leadAway } from './leadAway';

/** The five honour positions of the strongest family. */
export class HonrFm extends BaseActivity {
  roleArr: HonrRole[] = [];
  family!: Label;
  btnGo!: Node;
  goLight!: Node;
  rwdRD!: Node;

  override onLoad(): void {
    this.addE(EId.On_C2SGetSectHonorPlayer, this.draw);
    this.addE(EId.On_S2CSectHonorPraise, ({ Pos, Praise }) => this.roleArr[Pos]?.uptZan(Praise));
    this.addE(RoleM.I.getAttrEId('SectHonorPrizeOpp'), this.showSalaryMark);
    loopOn(this.goLight, GO_LIGHT);
    this.draw({ Players: HourFMM.I.playerArr, FamilyId: '' });
  }

  override onEnable(): void {
    HourFMN.I.c_GetPlayer();
  }

  openSalary(): void {
    HonrFL.Show();
  }

  go(): void {
    leadAway(CITY_WAR_FUNCTION, this.host);
  }

  private draw({ Players, FamilyId }: Pick<S2CGetSectHonorPlayer, 'Players' | 'FamilyId'>): void {
    for (const [at, card] of this.roleArr.entries())
      card.uptDt(
        Players.find(({ Pos }) => Pos === at),
        at,
      );
    this.family.string = `最强家族 · ${Players[0] ? RoleM.I.GetUser(Players[0]).d.FamilyName : '虚位以待'}`;
    this.btnGo.active = !FamilyId;
    this.showSalaryMark();
  }

  private showSalaryMark(): void {
    this.rwdRD.active = !RoleM.I.d.SectHonorPrizeOpp && HourFMM.I.isFamily();
  }
}
