/** How the main screen opens what other features have built, and says so when they have not. */

import type { Node } from '#engine';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { loadPrefab, maxTry, placeInstance } from '#m/ui/createUi';
import { openBig } from '#s/uts/openBig';

export function openFunction(functionId: number, path: string, ...args: unknown[]): boolean {
  return OpenLmtM.CalcLimit(functionId) && openBig(path, ...args);
}

/** The login view waits for these views, so one that cannot be loaded must end the wait. */
export function showMainView(prefabName: string, parent: Node): void {
  loadPrefab(
    prefabName,
    maxTry,
    (prefab) => placeInstance(prefab, { prefabName, parent }),
    () => LoginMsgBox.show(),
  );
}
