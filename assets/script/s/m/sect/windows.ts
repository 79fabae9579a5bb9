import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { openBig } from '#s/uts/openBig';

/** Opens a big window once its function is open. One that is open already is closed instead. */
export function toggleWindow(path: string, functionId: number, tab = 0): void {
  if (!OpenLmtM.CalcLimit(functionId)) return;
  if (UIMgr.I.winFrmA.has(path)) UIMgr.I.closeWindowFrameBig(path);
  else openBig(path, tab);
}
