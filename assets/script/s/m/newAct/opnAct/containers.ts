/** Activities that contain others, such as the themes of the carnival or the seven days. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';

export function childActCfg(containerId: number): Row<'Cfg_Activity_Data'>[] {
  return rowsOf(Config.I.Cfg_Activity_Data).filter(({ ContainerId }) => ContainerId && ContainerId === containerId);
}

/** The figure of the fairy that a prize begins with, or 0. */
export function figureIn(prize: string | undefined): number {
  const item = Config.I.GetCfgItem(String2Items(prize)[0]?.id ?? 0);
  return (item && Config.I.GetPetAInfoById(item.DetailId)?.AnimId) || 0;
}
