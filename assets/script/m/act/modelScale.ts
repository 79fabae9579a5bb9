import { Config } from '#m/cfg/Config';

const FULL = 100;

/** The factor on a sheet that was drawn larger or smaller than it is shown. */
export function modelScale(id: number | string, kind: string, sheetPath: string): number {
  const row = Config.I.Cfg_Model_Scale_Data[`${kind}_${id}`];
  if (!row?.Scale) return 1;
  const ending = sheetPath.split(`/${kind}${id}_`)[1];
  // The cell is a JSON list of endings; looking for the quoted one also bears a cell that is not well formed.
  return ending && row.NoActLiist.includes(`"${ending}"`) ? 1 : FULL / row.Scale;
}
