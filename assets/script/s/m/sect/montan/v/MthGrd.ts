import type { Label, Node, ProgressBar } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { levelText } from '#m/uts/packedNumbers';
import { shareOf } from '#s/com/PrgBase';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { RealM } from '#s/m/xiuXan/RealM';
import type { SectSeat } from '#types/proto';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';

/** The holder of a seat: to challenge, or to give the own seat up. */
export class MthGrd extends WinSm<WinFS1> {
  lbl_Name!: Label;
  n_Batle!: ZhanLiNode;
  n_Role!: Node;
  p_HP!: ProgressBar;
  b_Fight!: Node;
  b_Quit!: Node;
  pos = 0;

  override onShow([{ pos, data }]: [{ pos: number; data: SectSeat }]): void {
    this.pos = pos;
    this.lbl_Name.string = `${levelText(data.Level)} ${data.Nick}`;
    RealM.I.addRoleAni(this.n_Role, data.Realm || 1, null, data.RoleId);
    this.n_Batle.init({ numFP: data.Fv, showType: E_ZhanLiShowType.e_hideBtn + E_ZhanLiShowType.e_hideFpTip });
    this.p_HP.progress = shareOf(data.Hp, data.HpMax);
    this.b_Quit.active = data.UserId === RoleM.I.d.UserId;
    this.b_Fight.active = !this.b_Quit.active;
  }

  giveUp(): void {
    SectN.I.CSSectImGiveUp(SectM.I.mountains.selecInx, this.pos);
    this.colse();
  }

  fight(): void {
    const { selecInx } = SectM.I.mountains;
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      SectN.I.CSSectIMSeize(selecInx, this.pos, SectM.I.SectInfo?.Name ?? '');
      if (this.isValid) this.colse();
    });
  }
}
