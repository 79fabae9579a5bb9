import { instantiate, loader, type Prefab, type SpriteFrame } from '#engine';
import { tellIfOutdated } from '#m/lgn/outdated';
import { MapData } from '#m/map/MapData';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import type { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { retry } from '#m/uts/retry';
import { Tool } from '#m/uts/Tool';
import { mapPaths } from '#types/MapFile';
import type { S2CChangeMap } from '#types/proto';

const GRID = { tries: 4, pauseMs: 1000 };

/** A map's thumbnail is asked for until it comes. */
export function loadSimpleMap(scene: CmpBse, resId: number, done: (frame: SpriteFrame) => void): void {
  const path = mapPaths(resId).thumbnail;
  retry(0, (again) => {
    const failed = () => {
      Tool.I.log(`the thumbnail "${path}" did not load`);
      void tellIfOutdated();
      again();
    };
    if (scene.isValid) ResMgr.I.getSpriteFrame(path, done, scene, undefined, failed, 'jpg');
  });
}

/** So is the battle scene. Its layout belongs to a feature, which a build need not hold. */
export function loadBattleScene(scene: CmpBse): void {
  const place = (prefab: Prefab) => GmMgr.I.battle.addChild(instantiate(prefab));
  if (!loader.has('prefab', UI_PH.Battle)) return;
  retry(0, (again) => scene.isValid && ResMgr.I.getPrefab(UI_PH.Battle, place, scene, undefined, again));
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
