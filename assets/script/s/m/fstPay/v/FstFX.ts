import { rowsOf } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { leaveEnded } from '#s/m/activy/leaveEnded';
import { FstPM } from '../FstPM';
import { FstPN } from '../FstPN';
import { DayOffer } from './DayOffer';

/** The investment that is offered for some hours after the first recharge. */
export class FstFX extends DayOffer {
  static Show(): void {
    UIMgr.I.showPrefab(UI_PH.FstFX, GmMgr.I.topUI);
  }

  protected readonly goodsId = Number(FstPM.I.gFXCfgNor('FirstRechargeInvestGoodsId'));
  protected readonly days = rowsOf(FstPM.I.gFXCfg()).map(({ Id }) => Id);

  protected get claims() {
    return FstPM.I.invest;
  }

  protected prizeOf(day: number): string {
    return FstPM.I.gFXCfg()[day]?.Prize ?? '';
  }

  override uptPerS(): void {
    if (!this.claims.Day && FstPM.I.investEnd() <= Now()) leaveEnded(this);
    else super.uptPerS();
  }

  protected noteBeforePurchase(): string {
    return `限时投资，剩余${toDateFormat(FstPM.I.investEnd(), 'H时i分s秒')}`;
  }

  protected send(day: number): void {
    FstPN.I.claimInvestment(day);
  }
}
