/** The map with its real figures, and the server's messages about them. */

import { onTestFinished } from 'vitest';
import type { Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import type { MapRow } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { pass, showWorld } from '#m/map/world.fixture';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { terrainOf } from '#sandbox/features/map';
import { roomNear } from '#sandbox/world/places';
import { Msg, ProtoId, type S2CMonsterEnterMap } from '#types/proto';
import { lifeOnMap } from './lifeOnMap';

export const OWN_ID = 7;
export const FOX = 2001;

/** `rules` are laid over the map's row until the test ends. */
export async function showLife(mapId: number, rules: Partial<MapRow> = {}) {
  const world = await showWorld(lifeOnMap);
  const row = Config.I.Cfg_Map_Data[mapId] as MapRow;
  const before = { ...row };
  Object.assign(row, rules);
  onTestFinished(() => void Object.assign(row, before));
  RoleM.I.setUserID(OWN_ID);
  await world.enter(mapId);
  const terrain = terrainOf(mapId);
  /** A free cell about so far from the start. */
  const near = (x: number, y: number) => roomNear(terrain, { x: terrain.start.x + x, y: terrain.start.y + y });

  return {
    ...world,
    map: MapMgr.I,
    terrain,
    near,
    drawn: () => MapMove.I.actionLayer.children.length,
    player(UserId: number, attrs: Partial<RoleAttrs> = {}, { x: X, y: Y }: Vec2 = near(3, 0)) {
      E.I.onNE(ProtoId.S2CPlayerEnterMap_ID, { UserId, X, Y, ...toAttrLists({ RoleId: 1, Nick: '路人', ...attrs }) });
    },
    leave: (UserId: number) => E.I.onNE(ProtoId.S2CPlayerLeaveMap_ID, { UserId }),
    move: (UserId: number, cells: Vec2[]) =>
      E.I.onNE(ProtoId.S2CPlayerMove_ID, { UserId, Points: cells.flatMap(({ x, y }) => [x, y]) }),
    async monster(Id: number, { x: X, y: Y }: Vec2 = near(8, -3), more: Partial<S2CMonsterEnterMap> = {}) {
      const record = new Msg.S2CMonsterEnterMap({ Id, IID: FOX, X, Y, Hp: 90, MHp: 90, ...more });
      E.I.onNE(ProtoId.S2CMonsterEnterMap_ID, record);
      await pass(0.1);
      return MapMgr.I.mapAllMonster.get(Id)!;
    },
  };
}
