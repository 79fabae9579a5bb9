/** How the trial is played. The sandbox plays by the same rules. */
import type { Config } from '#m/cfg/Config';

/** What a beast has lost once so many have passed, in ten-thousandths; undefined for a count that no row holds. */
export const weakeningOf = ({ Cfg_AGDebuff_Data }: Pick<Config, 'Cfg_AGDebuff_Data'>, passes: number) =>
  Cfg_AGDebuff_Data.find(({ MinPassNum, MaxPassNum }) => MinPassNum <= passes && passes <= MaxPassNum)?.WeakPre;
