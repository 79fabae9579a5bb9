import type { Label, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { WinSm } from '#m/ui/WinSm';
import type { ItemCount } from '#m/uts/itemTexts';
// biome-ignore lint/style/noRestrictedImports: a shared key, which only preselects.
import { storage } from '#m/uts/storage';
import { canPay } from '#s/m/bag/costs';
import { CURRENCY } from '#s/m/shop/ids';
import { KingPay } from '../../ids';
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
  }

  override onConfirm(): void {
    const choice = this.jade.isChecked ? KingPay.jade : KingPay.ingots;
    storage.set(STORED, choice);
    KingN.I.C2SKingBuyTimes(choice);
  }
}
