import type { Sprite } from '#engine';
import { clearSprite, setSprite } from '#m/uts/sprites';

const PLAIN_NAME = /^[\w-]+(\/[\w-]+)*$/;

/** The path of a picture that the server has named; empty for a name that could leave the folder. */
export const serverPath = (folder: string, name: string) => (PLAIN_NAME.test(name) ? folder + name : '');

export function showServerPicture(sprite: Sprite, folder: string, name: string): void {
  const path = serverPath(folder, name);
  if (path) setSprite(sprite, path);
  else clearSprite(sprite);
}
