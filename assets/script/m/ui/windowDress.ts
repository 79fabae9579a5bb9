import type { Asset, AssetKind, Prefab, SpriteFrame } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { createResItem, Priority } from '#m/mgr/res/ResItem';
import { getBorderImg } from '#m/uts/pictures';

/** Of a won and a lost fight. */
export const RESULT_TITLES = ['e/prefab/batRst/BatWin', 'e/prefab/batRst/BatFal'];
const LAYOUTS = ['p/com/WinFrm', 'p/com/WinFMi', 'p/com/WinFSm', ...RESULT_TITLES];
const QUALITIES = [0, 1, 2, 3, 4, 5, 6, 7, 8];

/**
 * Counts a use of what all windows and results wear that nobody gives back. Let go with the last of them, it would be
 * fetched again before the player's eyes with the next. It comes when the line has nothing better to do.
 */
export function keepWindowDress(): void {
  const { uses } = ResMgr.I;
  const fetch = (kind: AssetKind, path: string, keep: (asset: Asset) => void) =>
    ResMgr.I.loadObject({ ...createResItem(path, kind, keep), priority: Priority.effect });
  for (const path of LAYOUTS) {
    fetch('prefab', path, (layout) => {
      uses.useRes(path, 'prefab');
      uses.findPrefabSP((layout as Prefab).data);
    });
  }
  for (const quality of QUALITIES) {
    fetch('spriteFrame', getBorderImg(quality), (ground) => uses.spriteFrameChange(null, ground as SpriteFrame));
  }
}
