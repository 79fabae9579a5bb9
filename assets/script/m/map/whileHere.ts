import { MapCfg } from '#m/cfg/MapCfg';

/** Until when a question about the present scene stands, such as whether to leave it: its `holdsWhile`. */
export function whileHere(): () => boolean {
  const map = MapCfg.I.currentMap;
  return () => MapCfg.I.currentMap === map;
}
