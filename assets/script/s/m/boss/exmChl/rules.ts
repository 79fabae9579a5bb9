/** What client and server both work out from a run. */
import type { Config } from '#m/cfg/Config';
import { numbersOf, String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { S2CGetLimitFightData } from '#types/proto';
import type { Para } from './ids';

type Tables = Pick<Config, 'Cfg_LimitFightConfig' | 'Cfg_LimitRewardPara'>;
type Run = Pick<S2CGetLimitFightData, 'Layers' | 'IsPass' | 'PassCount'>;

export const clearedOf = ({ Layers, IsPass }: Run) => Math.max(0, IsPass ? Layers : Layers - 1);

/** 0 in a first run. */
export function factorOf(tables: Tables, { PassCount, IsPass }: Run, index: Para): number {
  return (tables.Cfg_LimitRewardPara[IsPass ? PassCount - 1 : PassCount]?.[`Para${index}`] ?? 0) / WHOLE;
}

/** Counts keep their fractions. */
export function multiplied(tables: Tables, items: string, factor = 0): string {
  if (!factor) return items;
  const fixed = numbersOf(tables.Cfg_LimitFightConfig.LimitFightItemId?.CfgValue);
  return (
    String2Items(items)
      .map(({ id, num }) => `${id}:${fixed.includes(id) ? num : num * factor}`)
      .join('|') || items
  );
}
