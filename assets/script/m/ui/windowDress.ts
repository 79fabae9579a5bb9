import { ResMgr } from '#m/mgr/ResMgr';
import { getBorderImg } from '#m/uts/pictures';

const FRAMES = ['p/com/WinFrm', 'p/com/WinFMi', 'p/com/WinFSm'];
const QUALITIES = [0, 1, 2, 3, 4, 5, 6, 7, 8];

/**
 * Counts a use of what all windows wear that nobody gives back. Let go with the last window, it would be fetched again
 * before the player's eyes with the next.
 */
export function keepWindowDress(): void {
  const { uses } = ResMgr.I;
  for (const path of FRAMES) {
    ResMgr.I.fetchAhead('prefab', path, (frame) => {
      uses.useRes(path, 'prefab');
      uses.findPrefabSP(frame.data);
    });
  }
  for (const quality of QUALITIES) {
    ResMgr.I.fetchAhead('spriteFrame', getBorderImg(quality), (ground) => uses.spriteFrameChange(null, ground));
  }
}
