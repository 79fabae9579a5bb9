import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { RealM } from '#s/m/xiuXan/RealM';
import type { SectSeat } from '#types/proto';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { fullName, percent } from '../../texts';

const FRAMES = 4;

/** One seat of a mountain. */
export class MthRole extends CmpBse {
  n_noRole!: Node;
  n_Have!: Node;
  n_Role!: Node;
  l_AExp!: Label;
  l_SectN!: Label;
  l_UserN!: Label;
  p_Pro!: ProgressBar;
  s_WeiZ!: Sprite;
  s_Quity!: Sprite;
  n_JL!: Node;
  Pos = 0;
  data: SectSeat | null = null;

  private get isOwn(): boolean {
    return this.data?.UserId === RoleM.I.d.UserId;
  }

  setData(holder: SectSeat | null, index: number, marks: readonly boolean[]): void {
    this.data = holder;
    this.Pos = index + 1;
    this.n_noRole.active = !holder;
    this.n_Have.active = Boolean(holder);
    setSprite(this.s_WeiZ, `i/m/sect/montan/img_xszd_${this.Pos}`);
    setSprite(this.s_Quity, `i/m/sect/montan/img_Q_${Math.min(this.Pos, FRAMES)}`);
    const addition = SectM.I.mountains.getPosAdd(this.Pos);
    this.l_AExp.string = addition > 0 ? `奖励+${percent(addition)}` : '';
    if (!holder) return void this.n_Role.clearChildren();
    this.l_UserN.string = fullName(holder);
    this.l_SectN.string = WorldStrFormat(holder.SWorld) + holder.SectName;
    this.l_SectN.node.color = holder.SectId === SectM.I.SectInfo?.Id ? '#0B9200' : '#FF4242';
    RealM.I.addRoleAni(this.n_Role, holder.Realm || 1, null, holder.RoleId);
    this.n_JL.active = Boolean(marks[index]);
    this.p_Pro.node.active = this.isOwn;
    this.p_Pro.progress = 0;
    this.uptPerS();
  }

  override uptPerS(): void {
    const period = Number.parseInt(SectM.I.mountains.getSendReward(), 10);
    const left = SectM.I.mountains.Timestamp - Now();
    if (this.isOwn && left > 0) this.p_Pro.progress = (period - left) / period;
  }

  onTap(): void {
    const { selecInx, FightTstamp } = SectM.I.mountains;
    const dialog = { prefabName: 'p/m/sect/montan/MthGrd', title: '守山玩家' };
    if (!this.data) SectN.I.CSSectIMSeize(selecInx, this.Pos, SectM.I.SectInfo?.Name ?? '');
    else if (FightTstamp > Now() && !this.isOwn) MsgToast.Show('挑战CD时间未过');
    else UIMgr.I.showWinFSmall1(dialog, { pos: this.Pos, data: this.data });
  }
}
