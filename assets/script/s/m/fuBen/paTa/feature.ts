import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import { SwordFn } from '#s/m/swordH/ids';
import type { Feature } from '#s/reg/Feature';
import { DungeonBadge, DungeonFn } from '../ids';
import { ToweM } from './ToweM';
import { ToweN } from './ToweN';
import { TOWER_TYPES, TOWERS, TOWERTYPE } from './towers';

const parent = DungeonBadge.FuBen_Tower;
const on = [EId.On_RoleAttr_Change, EId.On_JianHun_DayPrize];

/** Towers. */
export default {
  models() {
    sceneExits[OwnExit.Tower] = () => ToweM.I.sendLeaveS(false);
    for (const type of TOWER_TYPES)
      LobbyPlugs.I.fights[TOWERS[type].kind] = () => ({ floor: `第${ToweM.I.currentFloor(type)?.Id ?? 1}层` });
    return ToweM.I;
  },
  packets: () => [ToweN.I],
  badges: () => [
    { id: parent, parent: RId.FuBen, when: () => OpenLmtM.isOpen(DungeonFn.tower) },
    { id: RId.TX_Btn_Ft, parent, on, when: () => ToweM.I.isWorthTrying(TOWERTYPE.TIANXIAN) },
    { id: RId.XT_Btn_Ft, parent, on, when: () => ToweM.I.isWorthTrying(TOWERTYPE.XIANTONG) },
    {
      id: DungeonBadge.FuBen_SwordPrize,
      parent,
      on,
      when: () => RoleM.I.d.SwordSoulTowerStageMax > 0 && RoleM.I.d.SwordSoulTowerDayGetPrize !== 1,
    },
  ],
  routes: {
    [SwordFn.tower]() {
      ToweM.I.wanted = TOWERTYPE.JIANHUN;
      Views.FuBen.Show(DungeonFn.tower);
      Views.TowerUI.I?.follow();
    },
  },
} satisfies Feature;
