/** What several lines read from the tables. */
import { Config } from '#m/cfg/Config';
import { getR } from '#m/uts/packedNumbers';
import type { ItemRow } from '#s/m/bag/itemKinds';

/** The highest number under which something is listed. */
export const topKey = (container: object | undefined) => Math.max(0, ...Object.keys(container ?? {}).map(Number));

export const setting = (name: string) => Number(Config.I.Cfg_EquipConfig[name]) || 0;

/** Some tables pack a piece's rebirth into its level. */
export const rebirthOf = ({ Level, Reborn }: ItemRow) => getR(Level) || Reborn;
