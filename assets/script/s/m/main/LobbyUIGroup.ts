import { loader } from '#engine';
import { UI_PH } from '#m/ui/UICfg';

/** The sets of on-screen controls, one for each kind of map. */
export enum LobbyUIGroup {
  default = 1,
  /** Has no node: choosing it hides all the others. */
  fight = 2,
  ding_btn = 3,
  nineDay = 1001,
  gang_task = 2001,
  gang_boss = 2002,
  multiplayer_boss = 2003,
  worldBoss = 2004,
  bossHome = 2005,
  gangWar = 2101,
  GodMonsterTest = 2104,
  crossdressBoss = 2201,
  FuBenTreasu = 2301,
  FuBenTower = 2311,
  FuBenTX = 2312,
  FuBenZS = 2313,
  FuBenXT = 2314,
  FuBenZH = 2315,
  FuBenSL = 2322,
  JxscStage = 2333,
  Zoo = 2341,
  KFZoo = 2342,
  PstBoss = 2351,
  ExmChl = 2400,
  NBA = 2410,
  RlcBat = 2450,
  TXQY = 2501,
  CWBat = 2551,
  BosAre = 2554,
  XSD = 2555,
  BOSSMJ = 2556,
  TTBoss = 2557,
  SWBat = 2567,
  YJYM = 2701,
  SYFB = 3000,
  SYFB_TG = 3001,
  SYMain = 3002,
  SYDT = 3003,
  /** No group: the tip of the next function, shown in a node of the caller's. */
  entranceTip = 30001,
}

type MapIds = number | readonly [first: number, last: number];

export interface SceneGroup {
  group: LobbyUIGroup;
  prefab: string;
  maps: MapIds[];
  showsRole: boolean;
}

const G = LobbyUIGroup;
const TOWER = 'p/m/fuBen/paTa/TowBat';

const withRole = (group: LobbyUIGroup, prefab: string, ...maps: MapIds[]) => ({ group, prefab, maps, showsRole: true });
const bare = (group: LobbyUIGroup, prefab: string, ...maps: MapIds[]) => ({ group, prefab, maps, showsRole: false });

/** A scene gets its controls as soon as their layout exists under the path given here. */
export const SCENE_GROUPS: readonly SceneGroup[] = [
  withRole(G.nineDay, 'p/m/activy/kuaFu/LobbyNineDayPanel', [1001, 1009]),
  bare(G.gang_task, UI_PH.gangTask, 2001),
  bare(G.gang_boss, 'p/m/Gang/gangBossPanel', 2002),
  withRole(G.multiplayer_boss, 'p/m/boss/MBossB', [2010, 2024]),
  withRole(G.PstBoss, 'p/m/boss/com/PtBsCl', [2351, 2355]),
  withRole(G.worldBoss, 'p/m/boss/BossWs', 2004),
  withRole(G.bossHome, 'p/m/boss/BossHs', [2050, 2064]),
  bare(G.gangWar, 'p/m/activy/kuaFu/LobbyGangWarPanel', [2101, 2103]),
  bare(G.crossdressBoss, 'p/m/Gang/CrossdressBossPanel', 2201),
  withRole(G.GodMonsterTest, 'p/m/sect/SSTest', 2104),
  withRole(G.FuBenTreasu, 'p/m/fuBen/treasu/TreSce', [2301, 2303]),
  withRole(G.FuBenTower, TOWER, 2311),
  withRole(G.FuBenTX, TOWER, 2312),
  withRole(G.FuBenZS, TOWER, 2313),
  withRole(G.FuBenXT, TOWER, 2314),
  withRole(G.FuBenZH, TOWER, 2315),
  withRole(G.FuBenSL, 'p/m/fuBen/test/TstBat', 2321, 2322),
  withRole(G.JxscStage, 'p/m/kuafu/extrem/ExmBat', [2331, 2333]),
  bare(G.Zoo, 'p/m/sect/zoo/ZooBat', 2341),
  bare(G.KFZoo, 'p/m/sect/zoo/CrsZoo', 2342),
  bare(G.ExmChl, 'p/m/boss/exmChl/ExChBt', 2400),
  withRole(G.NBA, 'p/m/arena/topCpt/TCBat', 2410),
  withRole(G.RlcBat, 'p/m/kuafu/rlcFgt/RFBat', [2450, 2455]),
  withRole(G.TXQY, 'p/m/qYuan/QYBat', [2501, 2503]),
  withRole(G.CWBat, 'p/m/ctyWar/CWBat', [2551, 2553]),
  withRole(G.SWBat, 'p/m/sect/sctWar/SWBat', 2567),
  withRole(G.BosAre, 'p/m/boss/bosAre/BosABt', 2554),
  withRole(G.XSD, 'p/m/boss/bstLnd/BstBat', 2555, 2566),
  withRole(G.BOSSMJ, 'p/m/boss/BossMj', [2601, 2610], [2621, 2624]),
  withRole(G.TTBoss, 'p/m/boss/ttBoss/TTBBat', 2611),
  bare(G.SYFB, UI_PH.SYFB, 3000),
  bare(G.SYFB_TG, UI_PH.SYFB, 3001),
  bare(G.SYMain, UI_PH.SyMain, 3002),
  withRole(G.SYDT, 'p/m/newAct/honrFm/SYDTUI', 3003, 3004),
  withRole(G.YJYM, 'p/m/sect/yjym/YMBat', 2701),
];

/** Nothing for the maps that use the default layer, as do those whose controls have no layout. */
export function sceneGroupOf(mapId: number): SceneGroup | undefined {
  const covers = (ids: MapIds) => (typeof ids === 'number' ? ids === mapId : ids[0] <= mapId && mapId <= ids[1]);
  return SCENE_GROUPS.find(({ maps, prefab }) => maps.some(covers) && loader.has('prefab', prefab));
}
