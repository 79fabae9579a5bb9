import type { Label, Node, Sprite, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat2 } from '#m/uts/durations';
import { showNum } from '#m/uts/labels';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { RewardM } from '#s/com/model/RewardM';
import { ViewBlock } from '#s/uts/ViewBlock';
import { afterHosting, openDialog, openSmall } from '../../com/v/contestants';
import { KingPhase } from '../../ids';
import { KingM } from '../KingM';
import { KingN } from '../KingN';
import type { KStar } from './KStar';
import { WMatch } from './WMatch';

const PAUSE = 3;
const GREEN = '#12A710';
const RED = '#ff3e40';
const NOTICES: Record<number, [text: string, color: string] | undefined> = {
  [KingPhase.settling]: ['本周王者争霸正在结算中，周一10:00重新开启', GREEN],
  [KingPhase.closed]: ['活动未开启', RED],
  [KingPhase.unqualified]: ['您未在本周一0:00进入战力榜前200，无法参赛', GREEN],
};

const settings = () => Config.I.Cfg_Config_King_Data;

/** The king contest's tab of the match hub. */
export class WZZB extends CmpBse {
  stars!: KStar;
  wins!: Label;
  times!: Label;
  recovery!: Label;
  countdown!: Label;
  notice!: Label;
  controls!: Node;
  togAuto!: Toggle;
  prizes!: Node;
  income!: Sprite;

  /** Seconds to the next automatic match; below 0 while that is under way. */
  private left = PAUSE;
  /** The last recovery that has been asked about. */
  private recovered = 0;

  private get matches(): number {
    return KingM.I.KingInfo?.Times ?? 0;
  }

  override start(): void {
    this.addE(EId.On_S2CKingInfo, this.onInfo);
    this.addE(EId.On_S2CKingState, this.drawState);
    this.addE(EId.On_S2CKingMatch, (reply) => WMatch.Show(reply));
    this.addE(EId.On_JXSCCancelMatch, this.onCancelled);
    KingN.I.C2SKingInfo();
    KingN.I.C2SKingState();
  }

  override uptPerS(): void {
    this.drawRecovery();
    const next = KingM.I.KingInfo?.NextTime ?? 0;
    if (!next || next >= Now() || next === this.recovered) return;
    this.recovered = next;
    KingN.I.C2SKingInfo();
  }

  openRanking(): void {
    openDialog('wzzb/KRank', '当前排行');
  }

  openLevels(): void {
    openDialog('wzzb/KLevel', '段位大奖');
  }

  openKing(): void {
    openDialog('wzzb/WZTop', '最强王者');
  }

  buy(): void {
    if (this.matches >= Number(settings().KingTimeMax)) MsgToast.Show('剩余次数已达上限');
    else openSmall('wzzb/WBuyTp', '提示', MsgBoxBtnType.Close_Cancel_Confirm);
  }

  match(): void {
    if (this.left < 0) return;
    afterHosting(this, () => {
      this.switchOff();
      this.askForMatch();
    });
  }

  switchAuto({ isChecked }: Toggle): void {
    if (isChecked)
      return void afterHosting(
        this,
        () => this.beginAuto(),
        () => this.switchOff(),
      );
    KingM.I.autoMatch = false;
    this.stopCountdown();
  }

  private switchOff(): void {
    this.togAuto.isChecked = KingM.I.autoMatch = false;
  }

  private hasMatches(): boolean {
    if (this.matches > 0) return true;
    MsgToast.Show('挑战次数不足');
    this.switchOff();
    return false;
  }

  private askForMatch(): void {
    if (this.hasMatches()) KingN.I.C2SKingMatch();
    else this.left = PAUSE;
  }

  private beginAuto(): void {
    if (!this.togAuto.isChecked || !this.hasMatches()) return;
    KingM.I.autoMatch = true;
    this.stopCountdown();
    this.left = PAUSE;
    this.countdown.node.active = true;
    this.schedule(this.tick, 1);
    this.tick();
    E.I.onE(EId.On_CancelYemailAutoFight, false);
  }

  private tick(): void {
    this.countdown.string = `(${this.left}s后自动匹配)`;
    if (--this.left >= 0) return;
    this.stopCountdown();
    this.askForMatch();
  }

  private stopCountdown(): void {
    this.unschedule(this.tick);
    this.countdown.node.active = false;
  }

  private onCancelled(): void {
    this.left = PAUSE;
    this.switchOff();
  }

  private onInfo(): void {
    this.drawInfo();
    if (KingM.I.KingInfo && KingM.I.autoMatch && this.left === PAUSE) this.togAuto.isChecked = true;
  }

  private drawRecovery(): void {
    const next = KingM.I.KingInfo?.NextTime ?? 0;
    this.recovery.node.active = next >= Now();
    if (this.recovery.node.active) this.recovery.string = `(${toDateFormat2(next, 'H:i:s')}后恢复一次)`;
  }

  private drawInfo(): void {
    const info = KingM.I.getKingInfo();
    this.wins.string = String(info?.Win ?? 0);
    if (!info) return;
    this.stars.show(info.KingRank);
    const prize = RewardM.I.gReward(KingM.I.getKingRank(info.KingRank).cfg?.WinPrize);
    ViewBlock.ShowItems(this.prizes, prize);
    showNum(this.times, info.Times, Number(settings().KingTimeMax));
    this.times.node.color = info.Times > 0 ? GREEN : RED;
    this.drawRecovery();

    const { income } = KingM.I;
    this.income.node.active = income < 1;
    if (income < 1) setSprite(this.income, `i/m/arena/wzzb/font_shouyi${income ? 'jianban' : 'shangxian'}`);
  }

  private drawState(): void {
    const notice = NOTICES[KingM.I.getKingState()?.State ?? KingPhase.closed];
    this.controls.active = !notice;
    this.notice.node.active = Boolean(notice);
    if (notice) [this.notice.string, this.notice.node.color] = notice;
  }
}
