import { BtlCfg } from '#m/cfg/BtlCfg';

export function showFTLog(text: string): void {
  if (BtlCfg.I.printBattleInfo) console.log(text);
}
