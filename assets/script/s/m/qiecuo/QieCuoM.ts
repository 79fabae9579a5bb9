import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { canClick } from '#m/uts/callGuards';
import { single } from '#m/uts/single';
import { showSparringLog } from '#s/m/mail/showSparringLog';
import { ChtN } from '#s/m/newCht/ChtN';
import { GameRunTime } from '#s/reg/GameRunTime';
import type { QieCuoLog, S2CBattlefieldReport, S2CGetQieCuoLog } from '#types/proto';
import { QieCuoFn } from './ids';
import { QieCuoN } from './QieCuoN';

/** The players of these live on an event's server, out of reach. */
const EVENT_CONTEXTS = ['shenyu', 'shenyu2', 'ym'];

/** Friendly fights: who may start one, their record, and the screen around a replay. */
export class QieCuoM extends ModBse {
  static get I(): QieCuoM {
    return single(QieCuoM);
  }

  /** Newest first. */
  logs: readonly QieCuoLog[] = [];
  /** From the request of a replay until it is refused or over. */
  IsPlayBacking = false;

  private replay: S2CBattlefieldReport | null = null;
  /** Opens again the window from which the replay was started. */
  private comeBack: (() => void) | null = null;

  get ShoutID(): number {
    return Config.I.Cfg_Config_QieCuo.ShoutId;
  }

  override init(): void {
    this.addE(EId.On_FIGHT_REAL_END, (_win, report) => report === this.replay && this.ShowUI());
  }

  isOpen(): boolean {
    return OpenLmtM.isOpen(QieCuoFn.sparring);
  }

  isEnable(context = ''): boolean {
    return !EVENT_CONTEXTS.includes(context);
  }

  Fight(userId: number): void {
    QieCuoN.I.C2SQieCuo(userId);
  }

  PlayBack(userId1: number, userId2: number, timestamp: number): void {
    this.IsPlayBacking = true;
    QieCuoN.I.C2SGetQieCuoReport(userId1, userId2, timestamp);
  }

  SetData({ Logs }: S2CGetQieCuoLog): void {
    this.logs = Logs;
    E.I.onE(EId.On_QieCuo_Log, Logs);
  }

  Shout(channel: number, { UserId1, UserId2, User2Nick, Win, FightTimestamp }: QieCuoLog): void {
    const left = canClick(`qieCuoShout${channel}`, Config.I.Cfg_Config_QieCuo.ShoutCD);
    // The fields of a shout are parted by the bar.
    const [own, other] = [RoleM.I.d.Nick, User2Nick].map((nick) => nick.replaceAll('|', ''));
    const challenger = [UserId1, own, Number(Win), FightTimestamp].join('|');
    if (left) MsgToast.ShowWithColor(`您的分享过快，请${left}秒后再发`);
    else ChtN.I.Shout(this.ShoutID, channel, challenger, `${UserId2}|${other}`);
  }

  /** Clears the view of the fight. A `replay` brings back its window as it ends. */
  HideUI(replay: S2CBattlefieldReport | null = null): void {
    this.replay = replay;
    if (this.IsPlayBacking) this.comeBack = Views.NewCht.I ? () => Views.NewCht.Show() : showSparringLog;
    E.I.onE(EId.On_CloseChatUI);
    GameRunTime.I.ClearAll();
  }

  ShowUI(): void {
    const { comeBack } = this;
    this.comeBack = null;
    this.IsPlayBacking = false;
    // Another fight may have taken the place of the replay.
    if (!BtlCfg.I.isBattleShow) comeBack?.();
  }
}
