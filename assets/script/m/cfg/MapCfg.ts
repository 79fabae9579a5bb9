import type { Node, Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import type { Row } from '#m/cfg/tables/index';
import { single } from '#m/uts/single';
import type { S2CChangeMap } from '#types/proto';

export * from '#m/cfg/mapKinds';

/** Map geometry in pixels. It outlives a restart, because `w` and `h` follow the window. */
export const MAP_CONFIG = {
  w: 720,
  h: 1280,
  /** A cell of the path grid. */
  cellBlockX: 32,
  cellBlockY: 32,
  /** One tile picture. */
  mapBlockX: 512,
  mapBlockY: 512,
  /** Per movement step. */
  speed: 5,
};

/** The flags and shared objects of the world map, and its cell geometry. */
export class MapCfg {
  static get I(): MapCfg {
    return single(MapCfg);
  }

  readonly MAP_CONFIG = MAP_CONFIG;
  /** Tiles loaded around the view, across and down. */
  mapCountX = 3;
  mapCountY = 5;
  /** Pixels between the members of a monster group. */
  space = 100;
  /** The figure of the next field monster's leader; with 0 it looks like the monster. */
  bossResID = 0;
  /** A monster this many cells away on both axes counts as reached. */
  disRoleVMMonster = 7;
  /** Of figures on the map, and in battle. */
  SCALE = 1;
  FIGHT_SCALE = 1;
  /** A walk of at most this many path points is shown as a sprint. */
  sprintLen = 16;

  loadingMapCount = 0;
  isLoadMapComplete = true;
  firstLoadMapComplete = false;
  autoFightStatus = 0;
  isAutoWalk = true;
  sprint = false;
  mapFightNow = false;
  isStopShowBattleForTest = false;
  isStopRunForTest = false;
  stopVMFight = false;
  isEnterSYFBMap = false;
  /** True while a collection locks the role. */
  isBanRoleMove = false;

  settingIsShowWing = true;
  settingIsShowTitle = true;
  settingIsShowFairy = true;
  settingIsShowNameLeftSide = true;
  settingIsShowCricle = true;
  settingIsShowPrecious = true;
  settingIsShowPetCricle = true;
  settingIsShowMonsterSoul = true;
  settingIsShowOtherRole = true;
  settingIsShowShadow = true;

  // Set by the map scene.
  actionLayer: Node | null = null;
  /** The cell at the origin of the actor layer. */
  mapMoveCenterCellSerial: Vec2 | null = null;
  clickRole: Node | null = null;
  playerBtn: Node | null = null;
  currentMap: Row<'Cfg_Map_Data'> | null = null;
  /** The cell values, indexed [x][y], and the size in pixels. Null until the current map's grid is in. */
  currentMapData: { data: number[][]; mw: number; mh: number } | null = null;
  /** The row of the map that the server has put the role on. */
  currentMapProtoData: Row<'Cfg_Map_Data'> | null = null;
  /** The change that led to the current map, and the newest one, which may still wait. */
  currentMapProto: S2CChangeMap | null = null;
  currentMapProtoA: S2CChangeMap | null = null;

  /** "1,2|3" gives "1", "2" and "3". */
  traceSplit(text: string): string[] {
    return text.split(/[|,]/);
  }

  /** The diagonal facing from one cell to another. */
  useCellSerial2Direct(x1: number, y1: number, x2: number, y2: number): ACTION_DIRECT {
    if (x2 < x1) return y2 < y1 ? ACTION_DIRECT.LEFT_UP : ACTION_DIRECT.LEFT_DOWN;
    return y2 < y1 ? ACTION_DIRECT.RIGHT_UP : ACTION_DIRECT.RIGHT_DOWN;
  }

  /** Where a map pixel (y down) lies in the actor layer (y up). */
  getPosByPix(x: number, y: number): Vec2 {
    const centre = this.mapMoveCenterCellSerial ?? { x: 0, y: 0 };
    return { x: x - centre.x * MAP_CONFIG.cellBlockX, y: centre.y * MAP_CONFIG.cellBlockY - y };
  }

  getPosByCell(cellX: number, cellY: number): Vec2 {
    return this.getPosByPix(cellX * MAP_CONFIG.cellBlockX, cellY * MAP_CONFIG.cellBlockY);
  }
}
