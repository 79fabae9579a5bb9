import { Config } from '#m/cfg/Config';
import { GuideM } from '#s/m/guide/GuideM';

/** A guide runs that teaches one of these deeds, and the deed is not done yet. */
export function isGuiding(counterTypes: readonly number[]): boolean {
  const guide = GuideM.I;
  const row = Config.I.Cfg_Guide_Data.find(({ FuncId }) => FuncId === guide.funcId);
  return !!row && counterTypes.includes(row.CounterType) && !guide.getTaskS();
}
