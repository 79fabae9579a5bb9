import { MapSceneType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import valley from '../res/map/data_1001.json';
import town from '../res/map/data_1002.json';
import forest from '../res/map/data_1003.json';
import cloud from '../res/map/data_1004.json';
import arena from '../res/map/data_1005.json';
import tower from '../res/map/data_1006.json';
import warField from '../res/map/data_1007.json';
import park from '../res/map/data_1008.json';
import waste from '../res/map/data_1009.json';
import sites from '../res/map/data_1010.json';
import hall from '../res/map/data_1011.json';

export const TOWN = 101;
export const MAZE = 201;

/** Any kind but the default one makes an instance; no feature claims this one. */
const PLAIN_INSTANCE = 1;

const PLACES = {
  valley: { ResId: 1001, file: valley },
  town: { ResId: 1002, file: town },
  forest: { ResId: 1003, file: forest },
  cloud: { ResId: 1004, file: cloud },
  arena: { ResId: 1005, file: arena },
  tower: { ResId: 1006, file: tower },
  warField: { ResId: 1007, file: warField },
  park: { ResId: 1008, file: park },
  waste: { ResId: 1009, file: waste },
  sites: { ResId: 1010, file: sites },
  hall: { ResId: 1011, file: hall },
};

/** In place of the files' own starts, where the role would stand behind the lobby's buttons or a lamp. */
const STARTS: Partial<Record<keyof typeof PLACES, number[]>> = { forest: [100, 81], cloud: [28, 72], tower: [32, 44] };

/** By `ResId`. */
export const MAP_FILES = new Map(Object.values(PLACES).map(({ ResId, file }) => [ResId, file]));

/** What a row of a map takes from the place that it shows. */
export function ground(MapId: number, Name: string, place: keyof typeof PLACES) {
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

function bare(id: number, name: string, place: keyof typeof PLACES) {
  return {
    ...ground(id, name, place),
    MapType: MapSceneType.FB,
    InstanceType: PLAIN_INSTANCE,
    MaxNum: 30,
    ReliveItem: '1:10',
    WalkType: 1,
  };
}

/** Each place of the instances with nothing on it, to be walked. A feature brings its own row for the same place. */
export const BARE_PLACES = [
  bare(301, '演武场', 'arena'),
  bare(302, '通天塔', 'tower'),
  bare(303, '逐鹿原', 'warField'),
  bare(304, '灵兽园', 'park'),
  bare(305, '妖门荒原', 'waste'),
  bare(306, '寒霜秘域', 'sites'),
  bare(307, '封神殿', 'hall'),
];

export const Cfg_Map = [
  ...STAGE_MAPS,
  { ...ground(TOWN, '碧山镇', 'town'), MapType: MapSceneType.FB, InstanceType: 0, MaxNum: 60, WalkType: 1 },
  {
    ...ground(MAZE, '云梯迷境', 'cloud'),
    MapType: MapSceneType.FB,
    InstanceType: PLAIN_INSTANCE,
    MaxNum: 30,
    ReliveItem: '1:10',
    BattleType: 3,
    WalkType: 1,
  },
  ...BARE_PLACES,
] satisfies Sample<'Cfg_Map_Data'>;
