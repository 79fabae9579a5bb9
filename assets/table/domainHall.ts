/** The hall of champions: two floors with twenty pedestals each, a gate on either, and boxes that lie about. */
import { HALL } from '#look/maps/landmarks.list';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { FIRST_FLOOR, HALL_RULES, HallFloor } from '#s/m/newAct/honrFm/ids';
import { SYConfig } from '#s/m/newAct/shenYu/SYConfig';
import { ground } from './map';
import { settings } from './rows';

const { first, second } = HallFloor;
export const HALL_UNIT = { gateUp: 124_400, gateDown: 124_401, box: 124_402 };
export const HALL_BOXES = 5;

/** One looks at a champion from below. */
const VIEW_CELLS = 3;

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: HALL_RULES,
    MSG: '1.每个赛季的战功第一名成为神王，入驻神域殿堂。\n2.每日可膜拜本届神王一次，并领取神王的祝福。\n3.前往殿堂可瞻仰历届神王，殿中还散落着宝匣。',
  },
];
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [{ Id: SYConfig.SYDT_MSG_BOX, MSG: '本赛季的殿堂宝匣已全部开启' }];
export const Cfg_ShenyuCfg: Sample<'Cfg_ShenyuCfg_Data'> = settings({ ShenYuHallBoxTotal: String(HALL_BOXES) });

const floor = (id: HallFloor, name: string) => ({
  ...ground(id, name, 'hall'),
  MapType: MapSceneType.FB,
  InstanceType: MapType.SYDT,
  MaxNum: 40,
  IsCross: 1,
  WalkType: 1,
  HideFollower: 1,
  JumpNFrame: 1,
});
export const Cfg_Map: Sample<'Cfg_Map_Data'> = [floor(first, '神域殿堂'), floor(second, '神域殿堂二层')];

export const Cfg_SYDT_Map: Sample<'Cfg_SYDT_Map_Data'> = [first, second].flatMap((MapId, at) =>
  HALL.pedestals.map(([x, y], index) => ({
    Id: at * FIRST_FLOOR + index + 1,
    MapId,
    Pos: `${x},${y}`,
    FindPos: `${x},${y + VIEW_CELLS}`,
    Dir: x < HALL.start[0] ? ACTION_DIRECT.RIGHT_DOWN : ACTION_DIRECT.LEFT_DOWN,
  })),
);
export const Cfg_SYDT_Gate: Sample<'Cfg_SYDT_Gate'> = [
  { Id: 1, GateId: HALL_UNIT.gateUp, GateMapId: first, TargetMapId: second },
  { Id: 2, GateId: HALL_UNIT.gateDown, GateMapId: second, TargetMapId: first },
];

const unit = (MonsterId: number, Name: string, AnimId: number, UnitType: MONSTER_TYPE, Hight: number) => ({
  MonsterId,
  Name,
  AnimId,
  UnitType,
  Hight,
  ShowName: 1,
});
export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [
  unit(HALL_UNIT.gateUp, '登上二层', 6110, MONSTER_TYPE.Zoo_NPC, 160),
  unit(HALL_UNIT.gateDown, '返回一层', 6110, MONSTER_TYPE.Zoo_NPC, 160),
  unit(HALL_UNIT.box, '殿堂宝匣', 6103, MONSTER_TYPE.Goods, 70),
];
