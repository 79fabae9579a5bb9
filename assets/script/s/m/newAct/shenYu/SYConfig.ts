import { EventInvoke } from './EventInvoke';
import { GridInfo } from './GridInfo';
import { GIDS, GridType } from './main/mapTiles';

export { GIDS, GridType };

/** 0 is no camp. */
export enum Camp {
  Feng = 1,
  Hua,
  Xue,
  Yue,
}

/** What can be done with a cell. The tables' function lists hold these numbers. */
export enum OperType {
  /** A monster. */
  Attack = 1,
  /** From another player. */
  Seize,
  Share,
  Prayer,
  Help,
  /** Land of no camp. */
  Capture,
  Forgo,
}

/** Steps of the domain's guides, in the order in which they are shown. */
export enum GuideId {
  Self = 1001,
  Gress1 = 1002,
  SYAltrJingong = 1006,
  Altr2 = 1007,
  OperPrayer1 = 1008,
  AltrLvPet1 = 1009,
  SY_1011 = 1011,
  SY_1013 = 1013,
  GQFB = 2001,
  TGFB = 3001,
  LKCtiy = 4001,
}

/** The guides whose end the server keeps: of the outer and the inner domain, and of their dungeons. */
export enum GuideTag {
  SY = 1,
  NY,
  GQ,
  TG,
}

/** Buttons to which a main task leads. The rows of `Cfg_SY_GuideLink` name them by number. */
export enum TaskGuide {
  Back = 1,
  Close,
  AltrInfo,
  MiniMap,
  MiniMap_stfb,
  DianTang,
  DianTang_qw,
  DianTang_qw_qd,
  HuoDong,
  HuoDong_cj,
  HuoDong_ph,
  HuoDong_qw,
  HuoDong_time,
  PaiHang,
  PaiHang_page_1,
  PaiHang_page_2,
  PaiHang_page_3,
  PaiHang_page_4,
  SaiJi,
  ShengWei,
  Shop,
  Xdz,
  Xdz_close,
  ZhiNan,
}

/** Main tasks that end as their window closes. */
export enum TaskId {
  Task8 = 8,
  Task11 = 11,
  Task12 = 12,
  Task14 = 14,
  Task15 = 15,
}

export enum SearchTaskType {
  Boss = 1,
  SoulWell,
  Collect,
}

export enum SearchPartnerType {
  Pet = 1,
  Fairy,
  Warrior,
  FairyBoy,
  YanJa,
  Hero,
  YIShow,
}

/** The mark over the own figure on a dungeon's map. */
export enum FB_MOVE_STATE {
  Normall,
  /** On the way. */
  SQW,
  /** Held where it is. */
  SCDING,
}

export enum FbRankType {
  TotalHurt = 1,
  OneHurt,
  HurtTimes,
}

export enum SYFBScore_Type {
  boss_kill = 1,
  boss_award,
  vs_win,
  vs_fail,
}

/** The vocabulary of the divine domain. */
export class SYConfig {
  static readonly Camp = Camp;
  static readonly GridType = GridType;
  static readonly GIDS = GIDS;
  static readonly OperType = OperType;
  static readonly GuideId = GuideId;
  static readonly GuideTag = GuideTag;
  static readonly TaskGuide = TaskGuide;
  static readonly TaskId = TaskId;
  static readonly SearchTaskType = SearchTaskType;
  static readonly SearchPartnerType = SearchPartnerType;
  static readonly FB_MOVE_STATE = FB_MOVE_STATE;
  static readonly FbRankType = FbRankType;
  static readonly SYFBScore_Type = SYFBScore_Type;
  static readonly GridInfo = GridInfo;
  static readonly EventInvoke = EventInvoke;

  /** The most seconds that the walk to an occupied cell takes. With 0 a whole run of cells is taken at once. */
  static OCCUPY_ACTION_TIME = 3;
  /** Divides the length of that walk. */
  static OCCUPY_ACTION_SPEED = 1;
  /** The moves that are kept for one player on a dungeon's map. */
  static readonly MOVE_MAX = 5;
  static readonly BossViolentSkillId = 5126;
  static readonly BossViolentEff_Scale = 1.5;

  /** Notices of the dungeons' maps, by their rows of `Cfg_Notice`. */
  static readonly TG_NOTICE_ID = 123_001;
  static readonly GQBOSS_NOTICE_ID = 123_002;
  static readonly TGBOSS_NOTICE_ID = 123_003;
  /** Says that the hall's boxes are used up. */
  static readonly SYDT_MSG_BOX = 123_010;

  // Rows of `Cfg_GodAttribute`.
  /** The items whose gain is toasted. */
  static readonly key21 = 21;
  /** The most reports that are kept. */
  static readonly key28 = 28;
  /** The texts of the season's stages. */
  static readonly key43 = 43;
  static readonly key44 = 44;
  static readonly key64 = 64;
  static readonly key65 = 65;
  static readonly key66 = 66;
  static readonly key68 = 68;
  /** The rewards of the outer and the inner dungeon's boss, and of the camp beast. */
  static readonly key50 = 50;
  static readonly key51 = 51;
  static readonly key61 = 61;
  /** The camp beast's attacks of a day: those that are offered, and those after which it refuses. */
  static readonly key62 = 62;
  static readonly key63 = 63;
  /** What the figures of the two dungeons' maps say. */
  static readonly key1001 = 1001;
  static readonly key1002 = 1002;
}
