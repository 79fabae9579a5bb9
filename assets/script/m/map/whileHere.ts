import { MapCfg } from '#m/cfg/MapCfg';

/**
 * Until when a question about the present scene stands, such as whether to leave it: its `holdsWhile`. What is sold as
 * help also ends when the scene `isOver`.
 */
export function whileHere(isOver = () => false): () => boolean {
  const map = MapCfg.I.currentMap;
  return () => MapCfg.I.currentMap === map && !isOver();
}
