import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ITEM } from './items';
import { ground } from './map';
import { BOSS_IDS } from './monsters';

const FIRST_MAP = 2501;

const ENCOUNTERS = [
  {
    Name: '桃林遗宝',
    place: 'valley',
    Desc: '桃林深处霞光隐现，前辈遗宝出世，却有妖王守在一旁。',
    prize: [ITEM.jadeChest, ITEM.peach],
  },
  {
    Name: '古洞仙丹',
    place: 'forest',
    Desc: '古林中丹香阵阵，炉火未熄，看炉的凶兽却不肯让路。',
    prize: [ITEM.goldPill, ITEM.lingzhi],
  },
  {
    Name: '云台天书',
    place: 'cloud',
    Desc: '一卷天书飘落云台，胜过护书的灵兽，方可一窥究竟。',
    prize: [ITEM.book, ITEM.pearl],
  },
] as const;

export const Cfg_Instance_ActLuck = ENCOUNTERS.map(({ Name, Desc, prize: [first, second] }, at) => ({
  ActId: at + 1,
  MapId: FIRST_MAP + at,
  Name,
  Desc,
  MonsterId: BOSS_IDS[at],
  NameIcon: `name${at + 1}`,
  PicID: `scene${at + 1}`,
  TitleID: `title${at + 1}`,
  ShowPrize: `${first}:1:0|${second}:3:0|${ITEM.ingot}:100:0`,
})) satisfies Sample<'Cfg_Instance_ActLuck_Data'>;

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
