/*
 * Previews an interception and sends it when the player confirms. The record handed to Show
 * reaches onShow, which keeps it for attack and fills the window from it. The window closes after
 * an attack, and also when the server reports the end of that same player's escort.
 */
import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Items } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import type { EscortRecord } from '#types/proto';
import { ESCORT_SECONDS } from '../../ids';
import { lootOf } from '../../rules';
import { ShenVM } from '../../ShenVM';
import { ShenVN } from '../../ShenVN';
import { showGoods } from './looks';
import type { NodeSN } from './NodeSN';
import type { SNPIfo } from './SNPIfo';

/** Asks before another player's escort is intercepted. */
export class RobSN extends WinSm<WinFS1> {
  static Show(record: EscortRecord): void {
    UIMgr.I.showWinFSmall1<RobSN>({ prefabName: 'p/m/daily/dlyAct/shenNv/RobSN', title: '拦截' }, record);
  }

  goddess!: NodeSN;
  opponent!: SNPIfo;
  loot!: Node;

  private curD!: EscortRecord;

  override onShow([record]: [EscortRecord]): void {
    const model = ShenVM.I;
    this.curD = record;
    this.addE(EId.On_S2CEndProtectPlayer, ({ Uid }) => Uid === record.Uid && this.colse());
    this.goddess.setD(record.I, record.PrayId, record.Pt);
    this.opponent.setD(record, record.Gn);
    // The prize is looked up by the goddess and the level in the record, not by the level of the
    // player who looks on. A missing share or protection counts as 0.
    const reward = String2Items(model.gtPrize(record.I, record.Level)?.Prize ?? '');
    const protect = Config.I.Cfg_WestPray_Data[record.PrayId]?.Protect ?? 0;
    showGoods(this.loot, lootOf(reward, model.gtCofig()?.Intercept ?? 0, protect, model.Westdata?.IsDouble === 1));
  }

  attack(): void {
    // The escort may run out while the window stands open, so the time is compared at the click.
    // The second Pt + ESCORT_SECONDS itself already counts as over.
    if (this.curD.Pt + ESCORT_SECONDS <= Now()) MsgToast.ShowWithColor('该玩家已完成神女护送');
    else ShenVN.I.CSRob(this.curD.Uid);
    this.colse();
  }
}
