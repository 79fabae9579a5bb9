/** On the map of a feature, a target is handed to that feature. These tables say how, by the map's `InstanceType`. */
import type { AiaPly } from '#m/act/AiaPly';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Tool } from '#m/uts/Tool';
import { type C2SStartFight, ProtoId } from '#types/proto';

type HandOver = (target: AiaPly, request: C2SStartFight) => void;
type ByInstance = Readonly<Record<number, HandOver | undefined>>;

const GOD_ANIMAL = 10;
const TOWERS = [MapType.TOWWE, 13, 14];
export const CITY_WAR = 29;
const SECT_WAR = 32;
const SECRET_REALM = 34;
const SKY_BOSS = 35;

const forAll = (kinds: number[], handOver: () => void) => Object.fromEntries(kinds.map((kind) => [kind, handOver]));

/** These maps have one foe, so the request names none. */
export const ONE_FOE: Readonly<Record<number, (() => void) | undefined>> = {
  [GOD_ANIMAL]: () => NetMgr.I.sendMessage(ProtoId.C2SChallengeGodAnimal_ID, {}),
  ...forAll(TOWERS, () => E.I.onE(EId.On_Tower_SendFit)),
  [MapType.SLFB]: () => E.I.onE(EId.On_Test_Boss),
};

export const AT_NPC: ByInstance = forAll([CITY_WAR, SECT_WAR], () => E.I.onE(EId.On_CityWMoveEnd));

export const AT_GOODS: ByInstance = {
  ...AT_NPC,
  [MapType.JXSC]: (target) => E.I.onE(EId.On_JXSCWalkEnd, null, target),
  [MapType.XSD]: (_, { Id }) => E.I.onE(EId.On_XsdStartCollect, MONSTER_TYPE.Goods, Id),
  [MapType.KFLSY]: (target) => E.I.onE(EId.On_CrsMove_Box, target),
  [SECRET_REALM]: (target) => E.I.onE(EId.On_CLICK_MONSTER, target.roleModel),
  [MapType.YJYM]: (_, { Id }) => E.I.onE(EId.On_YJYMFB_DO_COLLECT, Id),
};

const AT_ANY_FOE: ByInstance = {
  [MapType.ZVTJ]: (_, { Type, Id }) => E.I.onE(EId.On_C2SStartFightZV, Type, Id),
  [MapType.XSD]: (_, { Type, Id }) => E.I.onE(EId.On_XsdStartFgt, Type, Id),
};

export const AT_MONSTER: ByInstance = {
  ...ONE_FOE,
  ...AT_ANY_FOE,
  [MapType.JXSC]: (target, request) => E.I.onE(EId.On_JXSCWalkEnd, request, target),
  [MapType.LSY]: (target) => E.I.onE(EId.On_Spark_StartFight, target),
  [MapType.KFLSY]: (target) => E.I.onE(EId.On_CrsZoo_StartFight, target),
  [MapType.XYCM]: () => E.I.onE(EId.On_C2SChallengeLimitFight),
  [SKY_BOSS]: (_, { Type, Id }) => E.I.onE(EId.On_TTBossStartFgt, Type, Id),
  [MapType.YJYM]: (_, { Id }) => {
    Tool.I.log('========YJYM========', Id);
    E.I.onE(EId.On_YJYMFB_START_FGT, Id);
  },
};

export const AT_PLAYER: ByInstance = {
  ...AT_ANY_FOE,
  [MapType.KFLSY]: (_, { Type, Id }) => E.I.onE(EId.On_CrsStartFight, Type, Id),
};
