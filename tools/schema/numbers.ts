import { BATTLE_TYPE, CLIENT_SHOW_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { AttrType } from '#m/mgr/PlyArT';
import { NUMBER_ATTRS, TEXT_ATTRS } from '#m/mgr/roleAttrs';
import { ReWardType } from '#s/com/actCom/records';
import { EquipFuncId } from '#s/com/equip/kinds';
import { PageKind } from '#s/m/activy/kinds';
import { NoticeState } from '#s/m/actNotice/NoticeState';
import { PeakNotice, PeakStage } from '#s/m/arena/topCpt/ids';
import { EquipType } from '#s/m/bag/itemKinds';
import { CURRENCY_ATTRS } from '#s/m/bag/rules';
import { AreaBadge } from '#s/m/boss/bosAre/ids';
import { ClanState } from '#s/m/claWar/ids';
import { InviteKind } from '#s/m/com/createTeam/ids';
import { EntrustKind, EntrustState } from '#s/m/com/entrust/ids';
import { CityState, CrystalState } from '#s/m/ctyWar/ids';
import { GradeUpType } from '#s/m/grade/FuncType';
import { HeroControl, heroBadge } from '#s/m/hero/ids';
import { typeBadge } from '#s/m/kuaFu/drmLnd/ids';
import { JXSCState } from '#s/m/kuaFu/extrem/ids';
import { KingPhase } from '#s/m/match/ids';
import { SeekDraType } from '#s/m/newAct/fndBao/xldx/ids';
import { GiftKind, GiftState } from '#s/m/newAct/gftAct/kinds';
import { SYACT_TYPE } from '#s/m/newAct/shenYu/dungeon/kinds';
import { GuideTag, SYFBScore_Type } from '#s/m/newAct/shenYu/SYConfig';
import { SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { TitleState } from '#s/m/newAct/thmGft/kinds';
import { CCType } from '#s/m/newCht/kinds';
import { PushState } from '#s/m/pushGf/ids';
import { RankType } from '#s/m/rank/ids';
import { RId } from '#s/m/redDot/RId';
import { SECTSTATE } from '#s/m/sect/sctWar/ids';
import { MONSTER_CD_KEY, RANK_TYPE, REWARD_TYPE } from '#s/m/sect/yjym/YMConfig';
import { MallType } from '#s/m/shop/ids';
import { SKINTYPE } from '#s/m/skin/kinds';
import { STARTYPE } from '#s/m/xingtu/ids';
import { starBadge } from '#s/m/xingtu/rules';

/** The badges that the server alone can light and no table names, by what waits there. */
const ServerBadge = {
  AreaBossTypeOpened: AreaBadge.Boss_ZVTJ_Type_1,
  BeastParkOpen: RId.Sect_Zoo_Btn,
  BeastPastureOpen: RId.Sect_CrsZoo_Btn,
  BossHomeIncome: RId.Boss_MulCurInc,
  CityWarOpen: RId.KuaFu_CityWar,
  ClanApplicants: RId.FT_Tab_Red,
  DragonBoardIncome: RId.Xldx_Btn3,
  DreamLandChapter: typeBadge.chapter(1, 1),
  DreamLandSweep: typeBadge.sweep(1),
  ExtremeSurvivalOpen: RId.KuaFu_Jxsc,
  HeroBondAchievement: heroBadge(1, HeroControl.bond),
  HeroSaintWeaponUnlocked: RId.Hero_SaintShenQi2,
  RelicContestOpen: RId.KuaFu_YJZD_Label,
  SectWarOpen: RId.Sect_SectWar,
  SectWarRankPrize1: RId.Sect_SWGetPrize1,
  SectWarRankPrize2: RId.Sect_SWGetPrize2,
  SectWarRankPrize3: RId.Sect_SWGetPrize3,
  SkinSuitUnlocked: RId.Skin_HDTZ_Base + 10 * SKINTYPE.HD + 1,
  StarMap: starBadge(STARTYPE.ROLE, 1),
  SuperStarMap: RId.StarRoad_SuperStar,
};

/** What the numbers in some plain fields mean, by the names that the comments of the schema give them. */
export const NUMBERS = {
  /** The keys of a role's attributes in lists A and B. */
  RoleNumber: NUMBER_ATTRS,
  RoleText: TEXT_ATTRS,
  AttrType: Object.fromEntries(Object.entries(AttrType).map(([name, value]) => [name.replace('AttrType_', ''), value])),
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
  PageKind,
  PeakNotice,
  PeakStage,
  PushState,
  RANK_TYPE,
  REWARD_TYPE,
  RankType,
  ReWardType,
  RebateActId,
  SECTSTATE,
  SYACT_TYPE,
  SYFBScore_Type,
  SYFBStage,
  SYStage,
  SeekDraType,
  ServerBadge,
  TitleState,
  UNIT_TYPE,
};

const CURRENCY_NAMES: Partial<Record<string, string>> = { Coin1: 'silver', Coin3: 'jade', Coin4: 'ingots' };
const currencies = Object.entries(CURRENCY_ATTRS).map(([item, attr]) => {
  const name = CURRENCY_NAMES[attr];
  return [`RoleNumber_${attr}`, `How much the role has of item ${item}${name ? `, ${name}` : ''}.`];
});

const PILLS = '`N` pills are offered, and as many eaten as fit.';

/** Comments at single members, by the names that they get in the file. */
export const REMARKS: Record<string, string> = {
  ...Object.fromEntries(currencies),
  RoleNumber_RoleId: 'The figure: 1 a man, 2 a woman.',
  RoleNumber_Sex: 'Likewise: 1 a man, 2 a woman.',
  RoleNumber_UserId: 'The player, as in all other messages.',
  RoleNumber_Level: 'Rebirths x 1,000,000 + breaks x 10,000 + level.',
  RoleNumber_AFKBeginTime: 'Since when the idle income has gathered.',
  RoleNumber_FirstRechargeInvest_FinishFlag:
    '0 running, 1 a prize waits, 2 over: all is claimed, or the time to buy it has passed.',
  RoleNumber_Hero_WS_GodCount: 'How many saint weapons are unlocked.',
  RoleNumber_JJCRank: '1 is the top. Whoever enters the arena has a rank, at first the last one.',
  RoleNumber_JJCHistoryRank: 'The best arena rank so far.',
  RoleNumber_KingFightTimes: "Today's fights of the king contest.",
  RoleNumber_Show_Role_Title:
    "The worn title's picture: `AnimId` x 10, or `Dynamic` x 10 + 1 from the title's `Level` on. 0 for none.",
  RoleNumber_SL_Grade: "The dragon's `Grade`. With `SL_Open` 1 it gives the role its dragon on the field.",
  RoleNumber_Show_Kid_Boy: "The boy's `Partner.Id` from his activation on; with 0 he is locked in the line-up.",
  RoleNumber_Show_Kid_Girl: "Likewise the girl's.",
  RoleNumber_Show_PetAId: 'The fairy that fights; for the merged fairy, her form.',
  RoleNumber_InstanceId:
    "Set on entering a scene in which one can be inspired, to any number that tells the scenes apart; 0 outside. Without it the bonus isn't shown.",
  RoleNumber_Show_KidsQN_Grade:
    "With `Show_KidsQN_Level` the potential of the boy's worn skin; the girl's end in `_Girl`.",
  RoleNumber_Show_PetASX_Grade:
    "The ascension's grade of the merged fairy's worn skin. It stands at the name, in place of the realm.",
  RoleNumber_His_Star_Max: "All star points (item 2700001) that the role has ever got. They don't lie in the bag.",
  RoleNumber_Cost_Star_Num: 'Those of them that are spent. A reset gives them back.',
  RoleNumber_AlienSysFV: 'The fight value of all alien beasts, name plates and illusion beasts.',
  RoleNumber_Guard: 'When the guard spirit runs out. Its first 7 days begin by themselves when function 11181 opens.',
  RoleNumber_LoginAreaId:
    "The `area_id` of the role's server. In wars between servers, whoever has another one is a foe.",
  RoleNumber_MonthCard:
    'The last second of its day 30; the day of the purchase is day 1. The first month card brings `MonthCardCoinPrize2`, too.',
  RoleNumber_Show_Beast1: 'The id of the beast, not its `ShowId`.',
  RoleNumber_VipDayGiftTime: 'When the SVIP daily gift was last claimed.',
  RoleNumber_VipLevel: 'Reached by `VipExp`: what was paid, and the `Exp` of the last row whose `Stage` is cleared.',
  RoleNumber_WeekCard: 'The last second of its day 7; the day of the purchase is day 1.',
  RoleNumber_ZhuShenGiveStar: "1 once the day's like is given.",
  RoleNumber_ZhuShenSessionAward: 'Above 0 while a season award waits.',
  RoleText_Auction_BeOvertaken:
    'Set when somebody bids more than the role: `11064|1` for auction 1, `122650|2` for auction 2.',
  RoleText_Medal: '`id:count|id:count`. An honour has 1, a star medal the count that its `Targets` are compared with.',
  RoleText_SectSkills: '`[{"I":1,"L":0}]`: every skill in the order of `Cfg_SectSkill`, also those not learnt.',
  RoleText_SkinSuitState:
    '`suit:two:four:level|...`: every outfit with a bonus. 1 once that for two or four parts is active; the level is -1 until both are.',
  RoleText_RoleGodSkill: 'The ids of the activated magics, joined by `|`.',
  RoleText_FuncOpenTime:
    "`function:time|...`: when hosting can play each next, 0 for now. One that is left out isn't chosen. Without it all can be played.",
  RoleText_TotalRechargeState:
    "`stage:day:state|...`: 0 not yet, 1 claimable, 2 claimed. A stage's first day opens when its total is reached, the others at the next midnights.",
  ChatChannel_CCT_SCEN: 'Of notices alone: a text that runs across maps with an `InstanceType`.',
  BATTLE_TYPE_DFJJ_Score: "A duel of the peak contest's preliminaries.",
  BATTLE_TYPE_DFJJ_YX: "A match of the peak contest's knock-out.",
  GradeUpType_Advance: "`N` uses, each for the row's `NeedItem` and 10 progress.",
  GradeUpType_MindPill: PILLS,
  GradeUpType_Soul: PILLS,
  GradeUpType_TongLing: PILLS,
  GradeUpType_Break:
    "Pays the `Prize` of the new level's first star, `PrizeTimes` times while `GradeMutilPrize` has a window for that level.",
  GradeUpType_Skill: '`N` is the slot, from 1.',
  GradeUpType_FinalBreak: 'At the last level; opens forging.',
  GradeUpType_Forge: 'Takes as many pills as the forging level still needs, or all that are held.',
  GradeUpType_TLing_Grade: "The psychic's next level.",
  GradeUpType_TLing_HHua: '`N` is the track to wear.',
  ServerBadge_AreaBossTypeOpened: 'Type 1 of `Cfg_ZVTJ_Type`; 1 more for each further type.',
  ServerBadge_DreamLandChapter: 'Chapter 1 of type 1; 1 more for each chapter, 20 more for each type.',
  ServerBadge_DreamLandSweep: 'Type 1; 20 more for each further type.',
  ServerBadge_HeroBondAchievement: 'Hero 1; 100 more for each further hero id.',
  ServerBadge_SkinSuitUnlocked: '120000 + the suit; here 21.',
  ServerBadge_StarMap: 'Type 1, gear 1; 100 more for each type, 1 more for each gear.',
};
