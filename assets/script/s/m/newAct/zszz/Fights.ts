import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { CommonNet } from '#s/com/CommonNet';
import { isInScene } from '#s/com/fights/isInScene';
import { ChtN } from '#s/m/newCht/ChtN';
import { BatRtN } from '#s/m/result/BatRtN';
import { FamCptM } from '#s/m/sect/famCpt/FamCptM';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type { P2CFightInit, ZSReport } from '#types/proto';
import { type ReportType, ZSZZ_SHOUT } from './ids';
import { ZszzM } from './ZszzM';
import { ZszzN } from './ZszzN';

const KINDS: readonly number[] = [BATTLE_TYPE.Zszz_Jifen, BATTLE_TYPE.Zszz_Taotai];
const REPLAY_PAUSE_MS = 1000;
/** The tabs of the knock-out window are remembered from here on. */
const KNOCK_TABS = 100;

/** Whether neither a match nor a replay may begin now. Towns count as the open world. */
export const isBusy = () => BtlCfg.I.isFight || RoleM.I.isFighting || isInScene();

/** The same, told to the player: `action` finishes the sentence. */
export function isKeptFrom(action: string, isKept = isBusy()): boolean {
  if (isKept) MsgToast.Show(`副本、竞技场等战斗中不能${action}`);
  return isKept;
}

/** The tournament's fights: their results, their replays, the way back to the window, and sharing them. */
export class Fights {
  _isFighting = false;
  /** What is playing is a replay. */
  _isReport = false;
  _isBackToUI = false;
  /** The tab to come back to. */
  _uiTab = 0;
  /** When a fight was shared last, in seconds. */
  shoutTime = 0;

  private _PlayBack: TimerHandle | null = null;

  fightStart(message: P2CFightInit): void {
    const isOwn = KINDS.includes(message.Report?.T ?? 0);
    BatRtN.I.curPrizeReport = isOwn ? ZszzM.I.race.resultOf(message) : null;
  }

  OnFightStart(isReport: boolean): void {
    const knockOut = Views.ZSDZXX.I;
    CommonNet.I.fightNeedCloseAll = true;
    this._isFighting = true;
    this._isReport = isReport;
    this._isBackToUI = !isReport || Boolean(knockOut || Views.Zszz.I);
    this._uiTab = knockOut ? KNOCK_TABS + ZszzM.I._zsdzTab : ZszzM.I._zszzTab;
    E.I.onE(EId.On_PlayBack, isReport);
  }

  /** A fight on the field that was cut short may end first. */
  onFightOver(kind: number | undefined): void {
    // The popup of a new pet says it, too, in the middle of the fight.
    const goesOn = kind === undefined && BtlCfg.I.isFight && KINDS.includes(BtlCfg.I.fightType);
    if (!this._isFighting || goesOn || (kind !== undefined && !KINDS.includes(kind))) return;
    const { _isBackToUI, _uiTab } = this;
    this._isFighting = false;
    this._isReport = false;
    this._isBackToUI = false;
    if (!_isBackToUI) return;
    if (_uiTab >= KNOCK_TABS) Views.ZSDZXX.Show(_uiTab - KNOCK_TABS);
    else Views.Zszz.Show(_uiTab, ZszzM.I._myRtTab);
  }

  /** Asks for a replay. Another request within a second is dropped. */
  PlayBack(type: ReportType, key: string): void {
    if (isKeptFrom('查看诸神之战战报', this._isFighting || isBusy()) || this._PlayBack) return;
    this._PlayBack = TaskQueue.I.setTimeout(() => (this._PlayBack = null), REPLAY_PAUSE_MS);
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      ZszzN.I.sendPlayReport(type, key);
      FamCptM.I.cancelAutoFt();
      E.I.onE(EId.On_ChtClose);
    });
  }

  /** `tag` is the kind of report, so that others can replay it from the chat. */
  Shout(msgId: number, channel: number, tag: ReportType, report: ZSReport): void {
    const wait = this.shoutTime + Math.floor(Config.I.Cfg_Config_QieCuo.QC_ShoutCD) - Now();
    if (this.shoutTime && wait > 0) return void MsgToast.Show(`${wait}秒后可分享`);
    this.shoutTime = Now();
    const { UserIdA, UserIdB, ShowA, ShowB, Win, ReportId } = report;
    // The fields of a shout are parted by the bar.
    const [nameA, nameB] = [ShowA, ShowB].map((show) => (show?.Name ?? '').replaceAll('|', ''));
    const second = UserIdA === UserIdB ? '神秘人' : nameB;
    ChtN.I.Shout(msgId, channel, [UserIdA, nameA, Win, 0].join('|'), `${UserIdB}|${second}`, `${ReportId}|${tag}`);
  }

  isZszzShout({ NoticeId }: { NoticeId: number }): boolean {
    return NoticeId === ZSZZ_SHOUT;
  }

  stop(): void {
    TaskQueue.I.clearTimeout(this._PlayBack);
  }
}
