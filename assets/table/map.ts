import { MapSceneType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import valley from '../res/map/data_1001.json';
import town from '../res/map/data_1002.json';
import forest from '../res/map/data_1003.json';
import cloud from '../res/map/data_1004.json';

export const TOWN = 101;
export const MAZE = 201;

/** Any kind but the default one makes an instance; no feature claims this one. */
const PLAIN_INSTANCE = 1;

const PLACES = {
  valley: { ResId: 1001, file: valley },
  town: { ResId: 1002, file: town },
  forest: { ResId: 1003, file: forest },
  cloud: { ResId: 1004, file: cloud },
};

/** In place of the files' own starts, where the role would stand behind the lobby's buttons. */
const STARTS: Partial<Record<keyof typeof PLACES, number[]>> = { forest: [100, 81], cloud: [28, 72] };

/** By `ResId`. */
export const MAP_FILES = new Map(Object.values(PLACES).map(({ ResId, file }) => [ResId, file]));

function ground(MapId: number, Name: string, place: keyof typeof PLACES) {
  const { ResId, file } = PLACES[place];
  const [Relive_X, Relive_Y] = STARTS[place] ?? file.start;
  return { MapId, Name, ResId, BossMap: place, Relive_X, Relive_Y };
}

function field(id: number, name: string, place: keyof typeof PLACES, MonsterNum: number) {
  const MapTrace = PLACES[place].file.trace.join('|');
  return { ...ground(id, name, place), MapType: MapSceneType.YW, InstanceType: 0, MapTrace, MonsterNum, MaxNum: 12 };
}

/** In the order of the stages. */
const STAGE_MAPS = [
  field(1, '桃源溪谷', 'valley', 3),
  field(2, '幽篁古林', 'forest', 3),
  field(3, '云海仙台', 'cloud', 4),
  field(4, '落英涧', 'valley', 4),
  field(5, '迷雾妖林', 'forest', 5),
  field(6, '凌霄天阶', 'cloud', 5),
];

export const STAGE_MAP_IDS = STAGE_MAPS.map(({ MapId }) => MapId);

export const Cfg_Map = [
  ...STAGE_MAPS,
  { ...ground(TOWN, '碧山镇', 'town'), MapType: MapSceneType.FB, InstanceType: 0, MaxNum: 60, WalkType: 1 },
  {
    ...ground(MAZE, '云梯迷境', 'cloud'),
    MapType: MapSceneType.FB,
    InstanceType: PLAIN_INSTANCE,
    MaxNum: 30,
    BattleType: 3,
    WalkType: 1,
  },
] satisfies Sample<'Cfg_Map_Data'>;
