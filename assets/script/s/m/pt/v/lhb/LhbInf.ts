import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { getL } from '#m/uts/packedNumbers';
import { Now } from '#m/uts/serverClock';
import { CHANNEL_RULES } from '#s/m/pt/ids';
import { LHBM } from '#s/m/pt/LHBM';
import { LhbDep } from './LhbDep';
import { LhbDRd } from './LhbDRd';

/** The role that takes part, its time and its balance. */
export class LhbInf extends CmpBse {
  areaLb!: Label;
  nickLb!: Label;
  moneyLb!: Label;
  timeLb!: Label;
  private playerId = 0;

  uptAct(playerId: number): void {
    const role = LHBM.I.playerMap.get(playerId);
    if (!role) return;
    this.playerId = playerId;
    this.areaLb.string = role.AreaName;
    this.nickLb.string = `${role.PlayerNick}  ${getL(role.Level)}级`;
    this.uptRmb(playerId);
    this.uptPerS();
  }

  uptRmb(playerId: number): void {
    this.moneyLb.string = LHBM.I.rmbFormat(LHBM.I.playerMap.get(playerId)?.XianJin ?? 0);
  }

  override uptPerS(): void {
    const end = LHBM.I.playerMap.get(this.playerId)?.FinishTimestamp;
    if (end !== undefined) this.timeLb.string = end > Now() ? toDateFormat(end, 'd天H时i分s秒') : '活动已结束';
  }

  changeRole(): void {
    MsgBox.Ask('是否重新选择角色？', () => Views.Lhb.I?.exAccountUI());
  }

  showRules(): void {
    Views.Resume.ShowId(CHANNEL_RULES.cashPackets);
  }

  withdraw(): void {
    if (this.playerId) LhbDep.show(this.playerId);
  }

  showRecords(): void {
    LhbDRd.show();
  }
}
