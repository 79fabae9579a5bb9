/** The two maps of the domain's dungeon bosses, and the plain figures of everybody on them. */
import { rosterOf } from '#look/figures/roster';
import { MapID, MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ground } from './map';

const DUNGEON = { MapType: MapSceneType.SY, InstanceType: MapType.SYFB, HideFollower: 1, IsCross: 1, MaxPlayerNum: 90 };

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  { ...ground(MapID.ShenYuGQ, '关隘', 'sites'), ...DUNGEON },
  { ...ground(MapID.ShenYuTG, '云顶天宫', 'temple'), ...DUNGEON },
];

export const Cfg_SY_Model: Sample<'Cfg_SY_Model_Data'> = rosterOf('combatant').map(({ id }, at) => ({
  Sex: at + 1,
  ID: id,
  Scale: 90,
}));
