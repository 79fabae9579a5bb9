import type { SpriteFrame } from '#engine';
import { MapData } from '#m/map/MapData';
import { ResMgr } from '#m/mgr/ResMgr';
import type { CmpBse } from '#m/ui/CmpBse';
import { Tool } from '#m/uts/Tool';
import { mapPaths } from '#types/MapFile';
import type { S2CChangeMap } from '#types/proto';

const THUMBNAIL = { tries: 3, pauseMs: 500 };
const GRID = { tries: 4, pauseMs: 1000 };

/** A map's thumbnail, or null when it does not come: it is no reason to keep the player out. */
export function loadSimpleMap(
  scene: CmpBse,
  resId: number,
  done: (frame: SpriteFrame | null) => void,
  tries = 1,
): void {
  const failed = (path: string) => {
    Tool.I.log(`the thumbnail "${path}" did not load`);
    if (tries < THUMBNAIL.tries) scene.after(THUMBNAIL.pauseMs, () => loadSimpleMap(scene, resId, done, tries + 1));
    else if (scene.isValid) done(null);
  };
  ResMgr.I.getSpriteFrame(mapPaths(resId).thumbnail, (frame) => done(frame), scene, undefined, failed, 'jpg');
}

/** Loads the current map's grid, and says in the end whether it is there. */
export function loadGrid(scene: CmpBse, change: S2CChangeMap, done: (loaded: boolean) => void, tries = 1): void {
  const finish = (loaded: boolean) => {
    if (!scene.isValid) return;
    if (loaded || tries >= GRID.tries) done(loaded);
    else scene.after(GRID.pauseMs, () => loadGrid(scene, change, done, tries + 1));
  };
  MapData.I.getMapData(change, finish, scene);
}
