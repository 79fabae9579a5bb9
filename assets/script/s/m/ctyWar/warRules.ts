/** What the city war and the sect war read from their tables in the same way. */
import { Config } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';

export interface CdCost {
  pay: number;
  numb: number;
  payName: string;
}

export function cdCostOf(text: string): CdCost {
  const { id, num } = String2Item(text);
  return { pay: id, numb: num, payName: Config.I.Cfg_Item_Data[id]?.Name ?? '' };
}

export const collectSeconds = (templateId: number) => (Config.I.Cfg_Monster_Data[templateId]?.CollectTimes ?? 0) / 1000;
