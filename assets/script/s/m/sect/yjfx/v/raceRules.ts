import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { RACE_RULES } from '../ids';

export function showRaceRules(actId: number): void {
  const row = Config.I.Cfg_Active_Data[actId];
  if (row) Views.Resume.Show(Config.I.getMsgC(RACE_RULES, row.OpenTimeDesc));
}
