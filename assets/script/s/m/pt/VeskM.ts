import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { page } from '#page/page';
import { ProtoId } from '#types/proto';

const reportedState = () => Number.parseInt(String(page.SDK_On_Game_veskNews_state), 10);

/** The channel's subscription. It lives apart from the lobby button, because a state must be passed on while that is away. */
export class VeskM extends ModBse {
  static get I(): VeskM {
    return single(VeskM);
  }

  /** The channel has reported a state; the last one. */
  fnOpen = false;
  msgOpen = 0;
  /** The player came unsubscribed, and has not seen the window yet. */
  invites = false;
  private isInGame = false;

  override init(): void {
    page.SDK_On_Game_veskNews = () => this.hear();
    this.addE(EId.On_Login_Success, this.enter);
  }

  isOffered(): boolean {
    const { VeskMsg, VeskPrize } = RoleM.I.d;
    return this.fnOpen && !(VeskMsg && VeskPrize);
  }

  uptSwt(Open: number): void {
    if (RoleM.I.d.VeskMsg !== Open) NetMgr.I.sendMessage(ProtoId.C2SOpenVeskMsg_ID, { Open });
  }

  private enter(): void {
    if (this.isInGame) return;
    this.isInGame = true;
    if (!this.fnOpen && ![0, 1].includes(reportedState())) return;
    this.invites = !reportedState();
    this.hear();
  }

  private hear(): void {
    this.fnOpen = true;
    this.msgOpen = reportedState() || 0;
    if (this.isInGame) this.uptSwt(this.msgOpen);
    E.I.onE(EId.On_Vesk_State);
  }
}
