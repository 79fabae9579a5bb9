import { rowsOf } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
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

  protected noteBeforePurchase(): string {
    const end = FstPM.I.investEnd();
    return end > Now() ? `限时投资，剩余${toDateFormat(end, 'H时i分s秒')}` : '投资已结束';
  }

  protected send(day: number): void {
    FstPN.I.claimInvestment(day);
  }
}
