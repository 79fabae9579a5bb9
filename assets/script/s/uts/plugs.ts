/**
 * What standing code asks of features that do not stand yet. `@by` names the folder that will answer. Nothing fills
 * these in the game: whoever builds the feature turns the uses into direct calls and deletes the entry.
 */

import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import type { ThemeGiftEntry } from '#s/m/activy/kinds';
import type { TournamentTimes } from '#s/m/actNte/kinds';
import type { OddsKind, PrbPevData } from '#s/m/newAct/com/kinds';
import type { PrizeLogEntry } from '#s/m/newAct/com/logEntries';
import type { C2SExchange, ItemData, Sent } from '#types/proto';

/** A view on a node that was made from its layout. It becomes `Views.Name.of(node)`. */
interface OnNode<View> {
  of(node: Node): View | null | undefined;
}

export interface Plugs {
  // Shared popups and the main screen
  /** @by s/com/v. The popup of the items 2001 to 2004. */
  tokenInfo: { Show(item: ItemData, mode: number, extra: null, flag: boolean): void };
  /** @by s/com/v. The panel of items that are gained or used through a function. */
  specialItemPanel(itemId: number): void;
  /** @by s/m/friend. Sends an item to another player. */
  mailItem(item: ItemData): void;
  /** @by s/m/shengW. The prompt of a claim that finds no room, as the next. */
  relicBagIsFull(): void;
  /** @by s/m/newAct. Opens the theme gift of that activity, if there is one. */
  showThemeGift(actId: number): void;
  /** @by s/m/shenYu. What the chat strip's buttons do inside the domain. */
  domainStrip: {
    showBag(): void;
    sendMyPos(): void;
    /** True if an event scene is open and has shown its own prompt. */
    exitTip(): boolean;
    /** Of the dungeon: the check point in the outer stage, else the temple. */
    dungeonName(): string;
    sureExitFB(): void;
  };

  // Equipment and shops
  /** @by s/m/hdBook. Whether what an item of type 24 unlocks is owned. */
  ownsEmblem(itemId: number): boolean;
  /** @by s/m/clhClt. The collection activity's task groups; `desc` holds each task's count and target. */
  ClhM: {
    uptActId(actId: number): void;
    getGL(index: number): { state: number; name: string[]; desc: [count: number, target: number][] } | undefined;
  };
  /** @by s/m/trade */
  consignItem(item: ItemData): void;

  // Advancement and companions

  // Bosses, teams and the sect
  /** @by s/m/demonGate */
  demonGate: {
    /** Gold, silver, bronze. */
    keys(): { held: number; max: number }[];
    gynRankData(): { byPoints: boolean; Ranking: { RankKey: number; RankValue: number }[] } | null;
    gCampName(campId?: number): string;
    gCampId(): number;
    showRules(): void;
    isOpenYm?(): boolean;
  };

  /** @by s/m/demonGate */
  YMBatM: {
    readonly isFbing: boolean;
    gYWAddition(): number | string;
    readonly YJYMBaseInfo: Record<'StartTime' | 'EndTime' | 'PrepareStartTime' | 'PrepareEndTime', number> | null;
    upYjymRed(): void;
  };

  // Contests
  /** @by s/m/ladder. Marks the cell of a reward that is the ladder's token drop, by entries 4 and 5 of the result's `Data`. */
  TTBgItem: { flag(cell: Node, item: ItemData, fourth?: number, fifth?: number): void };
  /** @by s/m/ladder. Asked while a fight plays: is it a stored report? */
  isLadderReplay(): boolean;
  /** @by s/m/tournament. The same. */
  isTournamentReplay(): boolean;
  /** @by s/m/tournament */
  ZszzM: {
    isRoleOpen(): boolean;
    /** A shout of the chat is one of its fights; that fight's replay. */
    isZszzShout?(shout: { NoticeId: number }): boolean;
    PlayBack?(type: number, reportId: string): void;
    getStateInfo(): TournamentTimes | null;
    readonly stage: number;
    readonly Stage: Record<'Join' | 'Jifen1' | 'Jifen2' | 'Jifen3' | 'Taotai', number>;
  };

  // Activities
  /** @by s/m/newAct. The board tab of the daily window. */
  XldxUi: OnNode<{ upUi(page: number): void }>;
  /** @by s/m/newAct. Whether the list of theme gifts holds this goods. */
  ThmGM: { hasGoods(goodsId: number): boolean };
  /** @by s/m/newAct. The lucky turntable's request that fills a slot. */
  sendChoosePrize(actId: number, pos: number, itemId: number): void;
  /** @by s/m/newAct. The theme gifts, for their lobby buttons and the advertising strip. */
  themeGifts: {
    CGiftList(): void;
    gList(): ThemeGiftEntry[];
    gPhDt(goodsId: number): { GroupOrder: number } | undefined;
    isTabOpen(tab: number): boolean;
  };
  /** @by s/m/newAct. The chances of the recharge draws and of the ruins. */
  drawOdds(kind: OddsKind, id: number, gear: number): PrbPevData[];
  /** @by s/m/newAct. The logs of the recharge turntable and of the gear draw. */
  rechargeLogs: { C2SGRTL(request: { ActId: number; Type: number }): void; myGearLog(): PrizeLogEntry[] };
  /** @by s/m/newAct. Asks for the log of the fireworks night. */
  nightLog(actId: number): void;
  /** @by s/m/shenYu */
  isSyPreview(): boolean;
  /** @by s/m/newAct. The pet-share activity, by activity id. */
  SSLBM: { readonly LBData: Record<number, { PetId: number; MyAmount: number } | undefined> };
  /** @by s/m/newAct */
  SSLBN: { sendExchangeGift(actId: number, goodId: number): void };

  /** @by s/m/sect/yjfx. 0 while no race is on. */
  swordRaceActId(): number;

  // The divine domain
  /** @by s/m/shenYu */
  ShenYM: {
    /** The partners for an assisted fight are being chosen, and no more may join. */
    readonly isAssistFull: boolean;
    /** In seconds, on the domain's own clock; undefined for an activity that is not one of its own. */
    timesOfActivity(actId: number): { start: number; end: number; now: number } | undefined;
    getCampName(campId: number): string;
    /** The season is in the outer domain, which has no world page. */
    readonly isOuterStage: boolean;
    /** What a shared place of that grid type is called. */
    placeName(gridType: number): string;
    readonly questGrids?: Record<'SearchBoss' | 'SearchSoulWell', number>;
    goToShared?(place: { x: number; y: number; stage: number; grid: string; inDungeon: boolean }): void;
    /** The player is inside it; in its dungeon. */
    readonly isShow: boolean;
    readonly isSYFB: boolean;
    /** The dragon-vein event runs. */
    readonly isDragonVeinOpen: boolean;
    /** A guide of the domain is pending, and its fights show no result. */
    readonly isNeedGuide: boolean;
    readonly isNeedGuideNY: boolean;
    isOpenSy(): boolean;
    getSYServerTime(): number;
    /** The start of the outer and the inner dungeon in milliseconds, and their hours as "HH:MM-HH:MM". */
    getWyFbStartTimeNumber(): number;
    getNyFbStartTimeNumber(): number;
    getWyFbActTime(): string;
    getNyFbActTime(): string;
    gFightBuffValue?(): number;
    /** Asks (without a question, the usual one), enters the domain and goes on there. */
    enterShenYuWithFunc(question: string | undefined, arrived: () => void): void;
    sureExitShenYu(): void;
    /** The action points that this many purchases bring. */
    gBuyXDZGetTiLi(purchases: number): number;
    strength(): number;
    getSwjhId(): number;
    getZgId(): number;
    showSYWelc(): void;
    showSYXDD(): void;
    showSYRept(): void;
    /** Asks for the mine information, whose reply opens its popup. */
    askMineInfo(): void;
    /** The popups of the top bar; null while closed. */
    essencePopup(): Node | null;
    minePopup(): Node | null;
    showEssencePopup(): void;
    guideBindEssence(button: Node): void;
    /** Moves the view to the own camp's dragon vein. False while the event is closed or the camp has none. */
    moveToDragonVein(): boolean;
    showSYSPartnerAddPanel(first: string, second: string): void;
    showActKH(activity: unknown): void;
  };
  /** @by s/m/shenYu. The walk to a captured grid: its most seconds, and the divisor of its length. */
  SYConfig: { OCCUPY_ACTION_TIME: number; OCCUPY_ACTION_SPEED: number };
  /** @by s/m/shenYu. The dragon-vein event. */
  DragM: { isOpen(): boolean; getLmEndTime(): number };
  /** @by s/m/shenYu */
  ShenYN: { c_C2JSZExchange(request: Sent<C2SExchange>): void };
}

export const plugs: Partial<Plugs> = {};

/** The answer of a button whose feature is not there. */
export function sayClosed(): void {
  MsgToast.ShowWithColor('功能暂未开启');
}
