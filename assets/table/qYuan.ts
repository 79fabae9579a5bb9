/*
 * Turns one list of three encounters into activity rows, map rows and a battle scene. An entry's
 * position decides its ActId, its boss, its picture names and its map id, so reordering ENCOUNTERS
 * changes all of them together.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ITEM } from './items';
import { ground } from './map';
import { BOSS_IDS } from './monsters';

/**
 * Both tables add the position to this number, giving 2501 to 2503. They must keep the same base,
 * or an activity would name a map that has no row here.
 */
const FIRST_MAP = 2501;

const ENCOUNTERS = [
  {
    Name: '桃林遗宝',
    place: 'valley',
    prize: [ITEM.jadeChest, ITEM.peach],
  },
  {
    Name: '古洞仙丹',
    place: 'forest',
    prize: [ITEM.goldPill, ITEM.lingzhi],
  },
  {
    Name: '云台天书',
    place: 'cloud',
    prize: [ITEM.book, ITEM.pearl],
  },
] as const;

export const Cfg_Instance_ActLuck = ENCOUNTERS.map(({ Name, prize: [first, second] }, at) => ({
  ActId: at + 1,
  MapId: FIRST_MAP + at,
  Name,
  MonsterId: BOSS_IDS[at],
  NameIcon: `name${at + 1}`,
  PicID: `scene${at + 1}`,
  TitleID: `title${at + 1}`,
  ShowPrize: `${first}:1:0|${second}:3:0|${ITEM.ingot}:100:0`,
})) satisfies Sample<'Cfg_Instance_ActLuck_Data'>;

/**
 * The fields after the spread override whatever ground sets under the same names.
 */
export const Cfg_Map = ENCOUNTERS.map(({ Name, place }, at) => ({
  ...ground(FIRST_MAP + at, Name, place),
  MapType: MapSceneType.FB,
  InstanceType: MapType.TXQY,
  MaxNum: 1,
  WalkType: 1,
}));

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { Id: 113_150, FBType: `${BATTLE_TYPE.TXQY}`, IsBoss: 1, FightReportWin: 1, FightReportFail: 11 },
];
