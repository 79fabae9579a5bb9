import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { RId } from '#s/m/redDot/RId';
import { loadFor } from '#s/m/result/BatRst';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import { ShopM } from '#s/m/shop/ShopM';
import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { SectM } from '../SectM';
import { SectN } from '../SectN';
import { ParkKind, ZooFn } from './ids';
import { ParkN } from './ParkN';

function openEntry(kind: ParkKind): void {
  SectM.I.park.parkType = kind;
  openBig(UI_PH.ZooP, 0);
}

/** Beast park. */
export default {
  models() {
    sceneExits[OwnExit.BeastPark] = () => SectN.I.CSLeaveAniPark();
    sceneExits[OwnExit.CrossPasture] = () => SectN.I.CSLeaveCPasture();
    ResultPlugs.I.lastPanels[BATTLE_TYPE.Zoo_PVE] = (report) =>
      loadFor(report, 'p/com/batRst/BatZoo', () => Views.BatZoo.Show(report));
  },
  packets: () => [ParkN.I],
  badges: () => [
    { id: RId.Sect_Zoo_Btn, parent: RId.Sect_Zoo_Label },
    { id: RId.Sect_CrsZoo_Btn, parent: RId.Sect_Zoo_Label },
    { id: RId.Sect_Zoo_Label, parent: RId.SceneMC },
  ],
  routes: {
    [ZooFn.park]: () => openEntry(ParkKind.own),
    [ZooFn.pasture]: () => openEntry(ParkKind.pasture),
    [ZooFn.shop]: () => ShopM.I.openTypeOf(ZooFn.shop),
  },
} satisfies Feature;
