import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { HearBeatTip } from '#m/lgn/HearBeatTip';
import { markReconnection } from '#m/lgn/ticket';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Pulse } from '#m/net/Pulse';
import { CmpBse } from '#m/ui/CmpBse';
import { followServerTime } from '#m/uts/serverClock';
import { ProtoId, type S2CPing } from '#types/proto';

const COUNTDOWN_SECONDS = 5;
const LOST = '与服务器的连接已断开，\n刚才的操作可能没有生效。\n是否重新连接？';

/** The heartbeat: watches the connection once the game is open, and offers the way back when it is lost. */
export class HearBeat extends CmpBse {
  static instance: HearBeat | null = null;
  /** False from a loss until the restart. */
  static canSendMsg = true;
  private static reconnecting = false;

  /** Starts the game anew, and goes straight back to where the role played. */
  static readonly comeBack = (): void => {
    HearBeat.reconnecting = true;
    markReconnection();
    E.I.onE(EId.On_exitGame_close);
  };

  /** True in a game that has come back after a lost connection. */
  isByOffLine = false;
  private pulse?: Pulse;

  override onLoad(): void {
    HearBeat.instance = this;
    this.isByOffLine = HearBeat.reconnecting;
    HearBeat.reconnecting = false;
    this.addE(EId.On_StartHearBeat, this.begin);
    this.addE(EId.On_Game_Stop, this.end);
  }

  override onDestroy(): void {
    this.end();
    if (HearBeat.instance === this) HearBeat.instance = null;
  }

  private begin(): void {
    E.I.remE(EId.On_StartHearBeat, this.begin, this);
    this.addE(EId.On_Net_Lost, this.onLost);
    this.addE(EId.On_Net_Refused, this.offerReconnect);
    E.I.hear(ProtoId.S2CPing_ID, this.followClock, this);
    const net = NetMgr.I;
    if (!net.isOpen) {
      this.onLost();
    } else if (GlobalConfig.isOpenHearBeat) {
      this.pulse = new Pulse({
        received: () => net.framesReceived,
        ping: () => net.sendMessage(ProtoId.C2SPing_ID),
        onSilent: () => net.lose('the game server is silent'),
      });
    }
  }

  private end(): void {
    this.pulse?.stop();
    E.I.remAll(this);
    E.I.remAllNE(this);
  }

  private followClock({ ServerTime }: S2CPing): void {
    followServerTime(ServerTime);
  }

  private onLost(): void {
    this.pulse?.stop();
    HearBeat.canSendMsg = false;
    this.offerReconnect();
  }

  private offerReconnect(): void {
    HearBeatTip.Show({ func: HearBeat.comeBack }, LOST, COUNTDOWN_SECONDS);
  }
}
