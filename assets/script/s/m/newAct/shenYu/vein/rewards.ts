import type { Config } from '#m/cfg/Config';
import { VeinSetting } from './ids';

type Tables = Pick<Config, 'Cfg_SYLM_Attribute'>;

/** Whether a normal monster still brings a reward today. */
export const paysNormals = (tables: Tables, { NormalKillNum }: { NormalKillNum: number }) =>
  NormalKillNum < (tables.Cfg_SYLM_Attribute[VeinSetting.normalRewards]?.IntValue ?? 0);
