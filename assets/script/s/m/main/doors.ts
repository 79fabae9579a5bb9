/** How the main screen opens what other features have built, and says so when they have not. */
import { type Component, loader, type Node } from '#engine';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Game } from '#m/sdk/Game';
import { loadPrefab, maxTry, placeInstance } from '#m/ui/createUi';
import { UIMgr } from '#m/ui/UIMgr';
import type { BigOptions } from '#m/ui/windowOptions';
import { showSources } from '#s/com/showSources';
import { sayClosed } from '#s/uts/plugs';

/** Tells the player when it is not. */
export function isBuilt(path: string): boolean {
  const built = loader.has('prefab', path);
  if (!built) sayClosed();
  return built;
}

export function openBig(window: string | BigOptions, ...args: unknown[]): boolean {
  const options = typeof window === 'string' ? { prefabName: window } : window;
  if (!isBuilt(options.prefabName)) return false;
  UIMgr.I.showWindowFrameBig(options, ...args);
  return true;
}

export function openFunction(functionId: number, path: string, ...args: unknown[]): boolean {
  return OpenLmtM.CalcLimit(functionId) && openBig(path, ...args);
}

export function openSources(itemId: number): void {
  if (isBuilt('p/com/ItemSourcePanel')) showSources(itemId);
}

/** On the iOS mini-game platform with payments off, nothing may lead to a purchase. */
export function isPayHidden(): boolean {
  return Boolean(Game.I.nocharge) && Game.I.platform === PlatformEnum.weGameIos;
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

/** Calls a method of whichever view another feature has put on the node. */
export function tell(node: Node, method: 'upUi' | 'stData' | 'clsTimeOut', ...values: unknown[]): void {
  const view = node.components.find((component: Component) => method in component);
  if (view) Reflect.apply(Reflect.get(view, method), view, values);
}
