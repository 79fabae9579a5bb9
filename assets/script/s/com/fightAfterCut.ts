import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { lasting } from '#m/uts/single';

const LOOK_MS = 1000;

/** Whether the role was fighting by itself when the line dropped, and on which map. It outlives the restart that follows. */
class CutFight {
  mapId = 0;
  isOn = false;
}

/** For a scene's switch of automatic fighting: after a dropped line it stands as it did, if the role is still there. */
export function fightAfterCut(bar: CmpBse, isOn: () => boolean, switchTo: (on: boolean) => void): void {
  const cut = lasting(CutFight);
  const here = () => (bar.node.activeInHierarchy && MapCfg.I.currentMap?.MapId) || 0;
  const remember = () => here() && Object.assign(cut, { mapId: here(), isOn: isOn() });
  E.I.addE(EId.On_Net_Lost, remember, bar);
  if (!cut.mapId) return;
  const waiting = bar.every(LOOK_MS, () => {
    if (!here() || !MapCfg.I.isLoadMapComplete) return;
    bar.cancel(waiting);
    if (cut.mapId === here() && cut.isOn !== isOn()) switchTo(cut.isOn);
    cut.mapId = 0;
  });
}
