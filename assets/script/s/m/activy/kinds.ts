/** The kinds of activity that have a name. */
export enum Enum_ActivityType {
  Default = 0,
  DrgWsh = 1204,
  MountAdvance = 50012,
  ElvesAdvance = 50022,
  SoldierAdvance = 50032,
  WingsAdvance = 50042,
  MatrixAdvance = 50052,
  ImmortalAdvance = 50062,
  TongLingAdvance = 50072,
  ShouHunAdvance = 50082,
  BaseXunBao = 3000,
  PetXunBao = 3010,
  PetAXunBao = 3011,
  KidXunBao = 3012,
  ShenZhuangXunBao = 3020,
  XiangFuMoShou = 80,
  ChargeTurn = 60030,
  ChargeTurn3 = 40005,
  ChargeTurn2 = 60060,
  TurnTable = 30040,
  TurnTable2 = 40004,
  Sy = 450,
  ZeroBag = 420,
  XYuanBag = 30,
  LingTongBag = 413,
  TeHuiBag = 411,
  ShenZhuangBag = 410,
  SuperVip = 999,
  ActMore = 10000,
  ActWinContainer = 3,
  FightForSect = 203,
  HonorFamily = 2001,
  Auction = BaseXunBao,
  ZSCH_Main = 1400,
  ZSRS = 1413,
}

/** A plain container of other activities. */
export const CONTAINER_KIND = 1;
/** The idle bonus of a returning player. */
export const HOMECOMING_KIND = 1427;

/** The activities that code names. */
export enum ActivityId {
  SyFirstId = 450,
  SyActKH = 451,
  DrgWsh = 62001,
  ZszzAct = 550,
  TianTiAct = 551,
}

/** The `UI` of the function rows whose `Param1` is an activity. */
export const ACTIVITY_ROUTE = 500_000;
/** The `GetType` of a lead-to row whose reward waits. */
export const LEAD_CLAIMABLE = 2;
/** The client message with the rules of an activity that has none of its own. */
export const GENERAL_RULES = 119_000;

/** The kinds that need no page of their own: tasks, gift packs, an exchange shop, a banner with a jump. */
export enum PageKind {
  tasks = 119_001,
  gifts,
  shop,
  jump,
}

/** The kinds whose lobby entrance has a rule of its own. */
export const ENTRANCE_KIND = {
  none: 10,
  dayGift: 401,
  svipGift: 402,
  tournament: 550,
  ladder: 551,
  follow: 993,
  plainDot: 996,
  liveTasks: 1000,
} as const;

export enum Area {
  top = 2,
  second = 3,
  side = 4,
}

/** The `LimitTimesType` of goods whose purchases count anew each day. */
export const DAILY_LIMIT = 1;
/** The activity that counts down to the dragon's coming. */
export const DRAGON_COUNTDOWN = 1130;
/** The function whose guide leads to the treasure hunt. */
export const HUNT_GUIDE = 12_202;
