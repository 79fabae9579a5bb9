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
import temple from '../res/map/data_1012.json';

export const TOWN = 101;
export const MAZE = 201;

/** Any kind but the default one makes an instance; no feature claims this one. */
const PLAIN_INSTANCE = 1;

/** What the maps are drawn of. */
export const GROUNDS = {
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
  temple: { ResId: 1012, file: temple },
};

/** In place of the files' own starts, where the role would stand behind the lobby's buttons or a lamp. */
const STARTS: Partial<Record<keyof typeof GROUNDS, number[]>> = {
  valley: [22, 68],
  forest: [102, 72],
  cloud: [28, 72],
  tower: [32, 44],
};

/** By `ResId`. */
export const MAP_FILES = new Map(Object.values(GROUNDS).map(({ ResId, file }) => [ResId, file]));

/** What a row of a map takes from the place that it shows. */
export function ground(MapId: number, Name: string, place: keyof typeof GROUNDS) {
  const { ResId, file } = GROUNDS[place];
  const [Relive_X, Relive_Y] = STARTS[place] ?? file.start;
  return { MapId, Name, ResId, BossMap: place, Relive_X, Relive_Y };
}

/**
 * In place of the files' own rounds, which judge a single cell: here role and monster have a clearing each, away from
 * the map's edges, and the ways between them pass behind few trees. `m/map/rounds.test.ts` checks a change.
 */
const ROUNDS = {
  valley:
    '21,66|37,67|57,76|86,70|103,65|89,65|77,48|56,29|73,30|94,36|75,39|57,38|71,45|86,56|110,61|103,75|89,74|54,73|39,71',
  forest:
    '102,72|88,74|53,67|89,67|103,61|98,47|80,34|57,33|38,34|24,36|30,22|33,36|52,32|69,29|91,41|106,48|94,63|59,63|45,60|50,76|86,73',
  cloud: '18,77|27,59|54,58|81,42|82,27|47,27|19,25|41,37|19,25|54,25|81,25|73,45|56,55|32,49|32,69',
};

function field(id: number, name: string, place: keyof typeof ROUNDS, MonsterNum: number) {
  const MapTrace = ROUNDS[place];
  return { ...ground(id, name, place), MapType: MapSceneType.YW, InstanceType: 0, MapTrace, MonsterNum, MaxNum: 12 };
}

/** In the order of the stages. */
const STAGE_MAPS = [
  field(1, '桃源溪谷', 'valley', 3),
  field(2, '流萤幻林', 'forest', 3),
  field(3, '云海仙台', 'cloud', 4),
  field(4, '落英涧', 'valley', 4),
  field(5, '迷雾妖林', 'forest', 5),
  field(6, '凌霄天阶', 'cloud', 5),
];

export const STAGE_MAP_IDS = STAGE_MAPS.map(({ MapId }) => MapId);

function bare(id: number, name: string, place: keyof typeof GROUNDS) {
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
