import { BATTLE_TYPE, CLIENT_SHOW_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { NUMBER_ATTRS, TEXT_ATTRS } from '#m/mgr/roleAttrs';
import { ReWardType } from '#s/com/actCom/records';
import { EquipFuncId } from '#s/com/equip/kinds';
import { NoticeState } from '#s/m/actNotice/NoticeState';
import { PeakNotice, PeakStage } from '#s/m/arena/topCpt/ids';
import { EquipType } from '#s/m/bag/itemKinds';
import { CURRENCY_ATTRS } from '#s/m/bag/rules';
import { ClanState } from '#s/m/claWar/ids';
import { InviteKind } from '#s/m/com/createTeam/ids';
import { EntrustKind, EntrustState } from '#s/m/com/entrust/ids';
import { CityState, CrystalState } from '#s/m/ctyWar/ids';
import { GradeUpType } from '#s/m/grade/FuncType';
import { JXSCState } from '#s/m/kuaFu/extrem/ids';
import { KingPhase } from '#s/m/match/ids';
import { SeekDraType } from '#s/m/newAct/fndBao/xldx/ids';
import { GiftKind, GiftState } from '#s/m/newAct/gftAct/kinds';
import { SYACT_TYPE } from '#s/m/newAct/shenYu/dungeon/kinds';
import { GuideTag, SYFBScore_Type } from '#s/m/newAct/shenYu/SYConfig';
import { SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import { TitleState } from '#s/m/newAct/thmGft/kinds';
import { CCType } from '#s/m/newCht/kinds';
import { PushState } from '#s/m/pushGf/ids';
import { RankType } from '#s/m/rank/ids';
import { SECTSTATE } from '#s/m/sect/sctWar/ids';
import { MONSTER_CD_KEY, RANK_TYPE, REWARD_TYPE } from '#s/m/sect/yjym/YMConfig';
import { MallType } from '#s/m/shop/ids';

/** What the numbers in some plain fields mean, by the names that the comments of the schema give them. */
export const NUMBERS = {
  /** The keys of a role's attributes in lists A and B. */
  RoleNumber: NUMBER_ATTRS,
  RoleText: TEXT_ATTRS,
  ChatChannel: CCType,
  BATTLE_TYPE,
  CLIENT_SHOW_TYPE,
  CityState,
  ClanState,
  CrystalState,
  EntrustKind,
  EntrustState,
  EquipFuncId,
  EquipType,
  GiftKind,
  GiftState,
  GradeUpType,
  GuideTag,
  InviteKind,
  JXSCState,
  KingPhase,
  MONSTER_CD_KEY,
  MallType,
  NoticeState,
  PeakNotice,
  PeakStage,
  PushState,
  RANK_TYPE,
  REWARD_TYPE,
  RankType,
  ReWardType,
  SECTSTATE,
  SYACT_TYPE,
  SYFBScore_Type,
  SYFBStage,
  SYStage,
  SeekDraType,
  TitleState,
  UNIT_TYPE,
};

const CURRENCY_NAMES: Partial<Record<string, string>> = { Coin1: 'silver', Coin3: 'jade', Coin4: 'ingots' };
const currencies = Object.entries(CURRENCY_ATTRS).map(([item, attr]) => {
  const name = CURRENCY_NAMES[attr];
  return [`RoleNumber_${attr}`, `How much the role has of item ${item}${name ? `, ${name}` : ''}.`];
});

/** Comments at single members, by the names that they get in the file. */
export const REMARKS: Record<string, string> = {
  ...Object.fromEntries(currencies),
  RoleNumber_RoleId: 'The figure: 1 a man, 2 a woman.',
  RoleNumber_Sex: 'Likewise: 1 a man, 2 a woman.',
  RoleNumber_UserId: 'The player, as in all other messages.',
  RoleNumber_Level: 'Rebirths x 1,000,000 + breaks x 10,000 + level.',
};
