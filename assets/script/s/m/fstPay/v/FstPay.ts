import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Items } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { FstPM } from '../FstPM';
import { FstPN } from '../FstPN';
import { DayOffer } from './DayOffer';

/** The first recharge. */
export class FstPay extends DayOffer {
  static Show(): void {
    UIMgr.I.showPrefab(UI_PH.FstPay, GmMgr.I.topUI);
  }

  banner!: Sprite;
  power!: Label;

  private readonly info = FstPM.I.gInfo();
  protected readonly goodsId = this.info?.g ?? 0;
  protected readonly days = FstPM.I.giftDays();

  protected get claims() {
    return FstPM.I.giftClaims();
  }

  override start(): void {
    super.start();
    if (this.info) setSprite(this.banner, `i/m/fstPay/banner${this.info.a}`);
    this.power.string = `战力 +${this.info?.f ?? 0}`;
  }

  protected prizeOf(day: number): string {
    return FstPM.I.gFstPrize(day)
      .map(({ ItemId, ItemNum }) => `${ItemId}:${ItemNum}`)
      .join('|');
  }

  protected noteBeforePurchase(): string {
    const goods = String2Items(this.info?.r).map(({ id, num }) => `${num}${Config.I.GetCfgItemName(id)}`);
    return `立得${goods.join('、')}，再连领${this.days.length}天豪礼`;
  }

  protected send(day: number): void {
    FstPN.I.claimGift(day);
  }
}
