import { loader } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { BigOptions } from '#m/ui/windowOptions';
import { sayClosed } from '#s/uts/sayClosed';

/** Tells the player when it is not. */
export function isBuilt(path: string): boolean {
  const built = loader.has('prefab', path);
  if (!built) sayClosed();
  return built;
}

/** Opens a big window by its layout's path, or says that it is closed while there is no such layout. */
export function openBig(window: string | BigOptions, ...args: unknown[]): boolean {
  const options = typeof window === 'string' ? { prefabName: window } : window;
  if (!isBuilt(options.prefabName)) return false;
  UIMgr.I.showWindowFrameBig(options, ...args);
  return true;
}
