import type { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { single } from '#m/uts/single';
import type { S2CBattlefieldReport } from '#types/proto';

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

/** A medallion that a feature adds to the main screen. */
export interface LobbyEntry {
  name: string;
  text: string;
  /** A picture of 74 px. */
  icon: string;
  /** It shows only while this function may be shown, and a tap jumps there unless `open` is given. */
  functionId?: number;
  open?(): void;
  /** A further condition, asked again after role changes and the events of `on`. */
  when?(): boolean;
  on?: readonly string[];
  /** The layout of a button that stands in place of the medallion, and takes its own taps. */
  view?: string;
  badge?: number;
  slot?: number;
}

/** The notice buttons whose feature knows best whether they are due. */
export type DueNotice = 'Bt_BJ' | 'Bt_BQ' | 'btnHe' | 'Bt_BaoM' | 'Bt_Sai' | 'btnShen' | 'btnHu' | 'btnPao' | 'tuteng';

/** The lists of the main screen that features add to, from the `models` of their `feature.ts`. */
export class LobbyPlugs {
  static get I(): LobbyPlugs {
    return single(LobbyPlugs);
  }

  /** Under the top bar, and on the right above the shop. */
  readonly activityEntries: LobbyEntry[] = [];
  readonly sideEntries: LobbyEntry[] = [];
  readonly fights: Partial<Record<BATTLE_TYPE, (report: S2CBattlefieldReport) => Partial<FightSetup>>> = {};
  /** By activity: whether it announces itself in the lobby now. Others always do. */
  readonly announces: Record<number, (() => boolean) | undefined> = {};
  readonly due: Partial<Record<DueNotice, () => boolean>> = {};
}
