import { isValid } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { windowLayers } from './createUi';
import { currentWish } from './wishes';

/** All maps of the field are one place: the role wanders through them by itself. */
const scene = () => (MapCfg.I.currentMap?.InstanceType ? MapCfg.I.currentMap : null);

/**
 * Until when the place stands where the player has tapped for a question: its window, or outside of windows its scene.
 * What comes by itself has none.
 */
export function whereAsked(): () => boolean {
  const { tapped = [] } = currentWish();
  const here = scene();
  const layers = windowLayers();
  const window = tapped.find((_, at) => layers.includes(tapped[at + 1]));
  if (!window) return () => tapped.length === 0 || scene() === here;
  return () => isValid(window);
}
