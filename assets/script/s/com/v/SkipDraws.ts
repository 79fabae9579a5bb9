import type { Toggle } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SkpAN } from '../SkpAN';

/** The tick box of the setting with which every draw skips its animation. It shows what the server has said last. */
export class SkipDraws extends CmpBse {
  static get on(): boolean {
    return Boolean(RoleM.I.d.XunBao_Jump);
  }

  toggle!: Toggle;
  /** While it answers true, a game is on and the setting stays. */
  isBusy = () => false;

  override start(): void {
    this.addE(EId.On_SKIP_Ani, this.follow);
    this.follow();
  }

  flip(): void {
    if (this.toggle.isChecked === SkipDraws.on) return;
    this.follow();
    if (this.isBusy()) MsgToast.Show('游戏正在进行,请稍后...');
    else SkpAN.I.C2SActXunBaoJump();
  }

  private follow(): void {
    this.toggle.isChecked = SkipDraws.on;
  }
}
