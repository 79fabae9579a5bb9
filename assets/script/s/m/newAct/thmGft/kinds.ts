export enum TitleState {
  notYet,
  onSale,
  /** Its rewards wait to be claimed. */
  paid = 3,
  taken,
}

export enum DirectState {
  /** It is only in the tables: the server has not sent it yet. */
  locked,
  onSale,
  paid = 3,
  /** Only a gift of a shelf ends so. */
  claimed,
}

/** Above it a direct gift is finished. */
const FINISHED_ABOVE = 10;
export const isFinished = (state: number) => state > FINISHED_ABOVE;

/** The functions that open one theme gift. */
export enum ThemeFn {
  pixiu = 11_184,
  amulet = 11_185,
  luckyCat = 11_186,
}

/** The activities whose gifts lie on a page. */
export enum ShelfKind {
  timed = 122_210,
  moonlight,
}

/** Up to this price a gift is always paid for with money. */
export const DEAREST_FOR_MONEY = 648;

/** What the lobby and the panel know of a gift: a title gift in short, or a whole direct gift. */
export class Area3Gif {
  GoodID = 0;
  GoodName = '';
  TplId = 0;
  IconImg = '';
  State = 0;
  BuyTimes = 0;
  TotalTimes = 0;
  /** A preview: "kind:id". */
  AnimationShow = '';
  ItemStr = '';
  CostNum = 0;
  /** "resource:kind:scale:height". */
  PrizeShow = '';
  AdvImg = '';
  BgImg = '';
  EndTime = 0;
  OpenTime = 0;
}

/** What a gift page shows. */
export interface ThmGfInfo {
  GoodID: number;
  GoodName: string;
  TplId: number;
  ItemStr: string;
  CostType: number;
  CostNum: number;
  Price: number;
  /** 1: the rewards are claimed into the bag. Otherwise they come by mail. */
  GiveType: number;
  Icon: string;
  BtnDesc: string;
  Desc1: string;
  Desc2: string;
  ResPath: string;
  /** 0: the icon is the figure of an item. */
  AniResType: number;
  State: number;
  EndTime: number;
  OpenTime: number;
  /** The title, the banner and the icon. */
  TplRes: number[];
}
