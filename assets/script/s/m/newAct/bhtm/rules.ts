/** What follows from the tables. The sandbox plays by the same rules. */
import type { Config, Row } from '#m/cfg/Config';

/** The cost and the grand prizes of a floor; activity 0 is any. */
export function floorRow(
  { Cfg_Ruins_Floor_Data: rows }: Pick<Config, 'Cfg_Ruins_Floor_Data'>,
  floor: number,
  actId: number,
): Row<'Cfg_Ruins_Floor_Data'> | undefined {
  return rows.find(({ ActId, Min, Max }) => (!actId || ActId === actId) && Min <= floor && floor <= Max);
}
