import type { Node } from '#engine';
import { MapType } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';

/** What the window manager must know of the world map. */
export interface MapState {
  currentMap?: { InstanceType: number } | null;
  inMJTX: boolean;
}

/** The map's data plugs in here. Until it does, there is no map to hide. */
export const mapSocket: { state: () => MapState } = { state: () => ({ inMJTX: false }) };

/** The layer stays active: a lobby made on a deactivated layer would never start. */
export function showLayer(layer: Node, shown: boolean): void {
  layer.opacity = shown ? 255 : 0;
  layer.ignoresTouches = !shown;
}

/** What stands on a hidden layer is active all the same. */
export function isSeen(node: Node | null): boolean {
  return node === null || (node.active && node.opacity > 0 && isSeen(node.parent));
}

/** Only the ordinary world map is hidden, and the grid exploration rules its layers itself. */
export function coverMap(covered: boolean): void {
  const { currentMap, inMJTX } = mapSocket.state();
  const layers = GmMgr.current;
  if (!layers || inMJTX || (covered && currentMap?.InstanceType !== MapType.Default)) return;
  // The divine domain has a map of its own, under which the ordinary one stays hidden.
  if (currentMap?.InstanceType !== MapType.SYMAP) showLayer(layers.map, !covered);
  showLayer(layers.fightUI, !covered);
}
