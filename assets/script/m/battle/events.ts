import type { AiaPly } from '#m/act/AiaPly';
import type { S2CBattlefieldReport } from '#types/proto';

/** The boss's two bars. `secondBar` is -1 at the start, 1 after a hit on the second bar, else 0. */
export type BossBars = [secondBar: number, hp: number, hp1: number, maxHp: number, maxHp1: number];

export interface SideTotal {
  max: number;
  lastHp: number;
}

declare module '#m/net/EId' {
  interface Events {
    On_SceneBattleOnLoad: [];
    /** Asks the battle scene to play a report. */
    On_FIGHT_RECEIVE_PROTO: [report: S2CBattlefieldReport];
    On_Send_Report: [report: S2CBattlefieldReport];
    On_FIGHT_STAR: [report: S2CBattlefieldReport];
    On_FIGHT_ROUND_CHANGE: [round: number];
    On_BOSS_HD_CHANGE: [bars: BossBars];
    On_ROLE_HURT_VALUE: [damage: number];
    On_Fight_All_HP_Change: [totals: { enemy: SideTotal }];
    /** The scene has given the screen back. */
    On_BATTLE_FIGHT_END: [];
    /** Once on every way out of a fight or a series, after `C2SEndFight`. */
    On_FIGHT_END: [];
    /** Right after `On_FIGHT_END`. `win` is above 0 for a win. */
    On_FIGHT_REAL_END: [win: number, report: S2CBattlefieldReport];
    On_JZJJ_ALL_SKIP: [];
    On_PlayBack: [isPlayBack: boolean];
    On_Catch_Pet: [];
    On_DestroyDrgnPYPan: [];
    /** The index of the fight in its series; `kind` is 2 on the ladder. */
    On_SetFamFgtLabel: [index: number, kind?: number];
    On_AddFamFgt: [units: Readonly<Record<number, AiaPly | undefined>>, ownSeat: number, enemySeat: number];
    On_RemoveFamFgt: [];
    /** The step debugger holds the fight. */
    On_TestBat_NextStep: [];
    On_TestBat_GMFight: [fun: string];
  }
}
