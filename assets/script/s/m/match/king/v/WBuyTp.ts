import type { Label, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { sayLacking } from '#m/ui/showSources';
import { WinSm } from '#m/ui/WinSm';
import type { ItemCount } from '#m/uts/itemTexts';
// biome-ignore lint/style/noRestrictedImports: a shared key, which only preselects.
import { storage } from '#m/uts/storage';
import { canPay, ensure } from '#s/m/bag/costs';
import { CURRENCY } from '#s/m/shop/ids';
import { KingPay, KingPhase } from '../../ids';
import { KingM } from '../KingM';
import { KingN } from '../KingN';

const STORED = 'KingBuyTimeType';

function priceIn(choice: KingPay): ItemCount {
  const { KingTimeBuyCoin1, KingTimeBuyCoin2 } = Config.I.Cfg_Config_King_Data;
  return choice === KingPay.jade
    ? { id: CURRENCY.jade, num: Number(KingTimeBuyCoin1) }
    : { id: CURRENCY.ingot, num: Number(KingTimeBuyCoin2) };
}

/** Buys matches of the king contest, with jade or ingots. */
export class WBuyTp extends WinSm {
  jade!: Toggle;
  ingots!: Toggle;
  jadeText!: Label;
  ingotText!: Label;
  times!: Label;
  override confClose = false;

  override start(): void {
    const { KingTimeBuyCoin1, KingTimeBuyCoin2 } = Config.I.Cfg_Config_King_Data;
    const hasJade = canPay(priceIn(KingPay.jade));
    const hasIngots = canPay(priceIn(KingPay.ingots));
    const stored = Number(storage.get(STORED));
    this.jadeText.string = `消耗${KingTimeBuyCoin1}仙玉`;
    this.ingotText.string = `消耗${KingTimeBuyCoin2}元宝`;
    if (stored === KingPay.jade) (hasJade ? this.jade : this.ingots).isChecked = true;
    if (stored === KingPay.ingots) (hasIngots || !hasJade ? this.ingots : this.jade).isChecked = true;
    E.I.addE(EId.On_S2CKingInfo, this.drawTimes, this);
    this.drawTimes();
  }

  override holdsWhile(): boolean {
    return KingM.I.getKingState()?.State === KingPhase.open;
  }

  override onConfirm(): void {
    const choice = this.jade.isChecked ? KingPay.jade : KingPay.ingots;
    storage.set(STORED, choice);
    if (ensure(priceIn(choice), sayLacking)) KingN.I.C2SKingBuyTimes(choice);
  }

  private drawTimes(): void {
    const { KingInfo, income } = KingM.I;
    const left = `剩余次数：${KingInfo?.Times ?? 0}/${Config.I.Cfg_Config_King_Data.KingTimeMax}`;
    this.times.string = income < 1 ? `${left}　今日胜利奖励${income ? '已减半' : '已达上限'}` : left;
  }
}
