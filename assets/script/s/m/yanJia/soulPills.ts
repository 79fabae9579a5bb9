import type { Config } from '#m/cfg/Config';
import type { SoldierSoulDrug } from '#types/proto';

/** How many pills have brought a soldier soul to where it stands. */
export function pillsIn(tables: Pick<Config, 'Cfg_YanJia_SoldierSoul_Data'>, soul: SoldierSoulDrug): number {
  const reached = tables.Cfg_YanJia_SoldierSoul_Data.filter(({ Id, Lev }) => Id === soul.Id && Lev <= soul.Lev);
  return reached.reduce((sum, { ItemCount }) => sum + ItemCount, soul.Count);
}
