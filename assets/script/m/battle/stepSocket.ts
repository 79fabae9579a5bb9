import type { AiaPly } from '#m/act/AiaPly';
import type { FightStep } from '#types/proto';

/** The playing fight, as a debugger may handle it. */
export interface SteppedFight {
  readonly steps: readonly FightStep[];
  /** The figures of all units, always in the same order. */
  figures(): AiaPly[];
  /** Lets a held fight ask `holds` again. */
  resume(): void;
  /** While the fight is held: puts hit points, deaths and figures back to the moment before that step. */
  rewind(stepIndex: number): void;
}

export interface StepDebugger {
  /** A fight is set up, or has been given other steps. */
  follow(fight: SteppedFight): void;
  /** Asked once before every step, and before the end. */
  holds(): boolean;
  /** The fight is torn down. */
  forget(): void;
}

/** The step debugger plugs in here. */
export const stepSocket: { current: StepDebugger | null } = { current: null };
