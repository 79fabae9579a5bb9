/**
 * What standing code asks of features that do not stand yet. `@by` names the folder that will answer. Nothing fills
 * these in the game: whoever builds the feature turns the uses into direct calls and deletes the entry.
 */

import { MsgToast } from '#m/ui/MsgToast';

export interface Plugs {
  // Shared popups and the main screen

  // Activities

  // The divine domain
  /** @by s/m/newAct/shenYu/dungeon */
  SYFBM: {
    enterFB(stage: number): void;
    /** When it opens, in words. */
    getFBOpenTimeDesc(startTime: string): string;
    /** How the dungeon ended that the player comes from. */
    showBossOver(): void;
    /** True if an event scene is open and has shown its own prompt. */
    exitTip(): boolean;
    /** The check point in the outer stage, else the temple. */
    getFbName(): string;
    sureExitFB(): void;
    goToShared(cell: { x: number; y: number }, stage: number, grid: string): void;
  };
}

export const plugs: Partial<Plugs> = {};

/** The answer of a button whose feature is not there. */
export function sayClosed(): void {
  MsgToast.ShowWithColor('功能暂未开启');
}
