import type { Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';

const LANDS = ['day-peaks', 'night-peaks', 'snow-hall', 'dusk-peaks', 'night-hall', 'dusk-hall'];

/** The landscape that stands for a stage map. */
export function showScenery(picture: Sprite, mapId: number): void {
  setSprite(picture, `i/com/land/${LANDS.at((mapId % LANDS.length) - 1)}`);
}
