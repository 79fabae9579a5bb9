import type { Node, Vec2 } from '#engine';
import type { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { single } from '#m/uts/single';
import type { S2CActLuckOpen, S2CBattlefieldReport } from '#types/proto';

declare module '#s/uts/plugs' {
  interface GuidePlug {
    /** The function that the running guide teaches. */
    readonly funcId?: number;
  }
}

export interface StageRecord {
  /** The stage to fight. */
  SS: number;
  /** Every stage is cleared. */
  MapTG: boolean;
  MapId: number;
  /** The map's name. */
  SN: string;
}

export interface StageLine {
  getCurrStage(): StageRecord | null | undefined;
  /** Tells the player why not. */
  getCanAuto(): boolean;
  getCanCMap(): { isChange: boolean; MapId: number } | null | undefined;
  getMapMonster(): { Id: number; IID: number; Pos: Vec2; dirEct: number } | null | undefined;
  /** Asks the server for the fight with the stage's boss. */
  fight(): void;
  /** How many things wait in the stage window. */
  redCount?(): number;
}

/** What the battle overlay offers in one fight. */
export interface FightSetup {
  fightUIType: number;
  canSkipRound: number;
  allcanSkipRound: number;
  roundNum: number;
  cur_Stage: number;
  starLimitNum: number;
  timeJumpStamp: number;
  canCatch: boolean;
  /** Lines under the boss's bar. */
  floor: string;
  tip: string;
}

export interface Party {
  playerCount: number;
  /** The function that opens the party's window. */
  functionId: number;
}

export interface ActEntry {
  state: number;
  cdTime: number;
  name: string;
  clientId: number;
  openTime: string;
}

/** A medallion that a feature adds to the main screen. */
export interface LobbyEntry {
  name: string;
  text: string;
  /** A picture of 74 px. */
  icon: string;
  /** It shows while this function may be shown, and a tap jumps there unless `open` is given. */
  functionId: number;
  open?(): void;
  badge?: number;
  slot?: number;
}

export interface ChatLine {
  channel: string;
  /** As typed: the strip makes both plain. */
  nick: string;
  text: string;
}

export interface DivineDomain {
  isSYFB: boolean;
  /** The dragon-vein event runs. */
  isDragonVeinOpen: boolean;
  strength(): number;
  getSwjhId(): number;
  getZgId(): number;
  showSYXDD(): void;
  showSYRept(): void;
  /** Asks for the mine information, whose reply opens its popup. */
  askMineInfo(): void;
  /** The popups of the top bar; null while closed. */
  essencePopup(): Node | null;
  minePopup(): Node | null;
  showEssencePopup(): void;
  guideBindEssence(button: Node): void;
  enterShenYuWithFunc(question: string, arrived: () => void): void;
}

export interface DemonGate {
  /** Gold, silver, bronze. */
  keys(): { held: number; max: number }[];
  gynRankData(): { byPoints: boolean; Ranking: { RankKey: number; RankValue: number }[] } | null;
  gCampName(campId?: number): string;
  gCampId(): number;
  showRules(): void;
}

/** The notice buttons whose feature knows best whether they are due. */
export type DueNotice = 'btnHe' | 'Bt_BaoM' | 'btnShen' | 'btnHu' | 'btnPao' | 'tuteng';

/**
 * Where features plug into the main screen, from the `models` of their `feature.ts`. Whatever is not plugged in counts
 * as closed or empty.
 */
export class LobbyPlugs {
  static get I(): LobbyPlugs {
    return single(LobbyPlugs);
  }

  /** Under the top bar, and on the right above the shop. */
  readonly activityEntries: LobbyEntry[] = [];
  readonly sideEntries: LobbyEntry[] = [];
  readonly fights: Partial<Record<BATTLE_TYPE, (report: S2CBattlefieldReport) => Partial<FightSetup>>> = {};
  /** Asked while a fight plays: is it a stored report? */
  readonly replays: { ladder?(): boolean; tournament?(): boolean } = {};
  readonly parties: { dreamLand?(): Party | null; teamBattle?(): Party | null } = {};
  readonly due: Partial<Record<DueNotice, () => boolean>> = {};

  stage?: StageLine;
  chat?: { lines(): ChatLine[]; open(): void; openPrivate(): void };
  calendar?: { showAct(): ActEntry[]; yjRed: boolean };
  actNotices?: () => { ActiveId: number }[];
  survival?: { isOpen(): boolean };
  sect?: { AniPrkCthT: unknown; GodAniTimestamp: number };
  /** Asks for the results of the ranking rushes that have ended; each comes back as `On_ActRushEnd`. */
  rush?: { askResults(): void; showResult(result: object): void };
  luck?: { show(open: S2CActLuckOpen): void; chosenId(): number | undefined };
  wedding?: {
    showRedBag(redBag: object): void;
    showInvitation(invitation: object): void;
    getWedInsJump(): { Round: number; Jump: number }[];
    stageCount(): number;
  };
  dragon?: { hasDragCm: boolean; mayCome(): boolean };
  guard?: { isNetGura(): boolean; state(): number; showExpired(): void };
  totems?: { TotemPushState: boolean; show(): void };
  cityWar?: { selCrysId: number };
  domain?: DivineDomain;
  demonGate?: DemonGate;
}
