import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { CrcyN } from './CrcyN';

/** Runs what leads to a payment, unless the platform forbids payments. */
export function ifPayable(go: () => void): void {
  if (Game.I.paymentsAreOff) MsgToast.Show('暂不支持');
  else go();
}

export const payFor = (goodsId: number) => ifPayable(() => CrcyN.I.scCharg(goodsId));

/** Undefined for a goods that the mall does not know. */
export function yuanOf(goodsId: number): number | undefined {
  const row = Config.I.Cfg_ChargeMall_D[goodsId];
  return row && row.Money / 100;
}

/** The store of these builds has price steps of its own. */
export const hasIosPrices = () => Boolean(GmCfg.I.os_IOS_PayMent || GmCfg.I.os_IOS_PayMentChange);
