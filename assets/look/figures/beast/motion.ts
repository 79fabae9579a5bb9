import { LOOP_FRAMES, type Moment } from '../moments';
import type { Model } from '../solid/Model';
import { TAU } from '../solid/scalar';
import type { Vec } from '../solid/vector';

export type Mood = 'calm' | 'roaring' | 'hurt' | 'out';

/** A moment in the terms that all animals share. */
export interface Motion {
  /** Of breath, gait and wing beat, in radians. */
  phase: number;
  /** 1 while running, else 0. */
  run: number;
  /** 1 at the strike; below 0 while it gathers itself for it, and when it reels from a hit. */
  lunge: number;
  mood: Mood;
}

export interface Head {
  at: Vec;
  radius: number;
}

export interface Animal {
  model: Model;
  /** Of the animal at rest, for its portrait. */
  head: Head;
  /** Where a rider would sit. */
  saddle?: Vec;
}

/** By frame; the strike falls on the same frame as a person's. */
const LUNGE = [0, -0.35, -0.55, 0.35, 1, 0.9, 0.5, 0.15];

export function motionOf({ act, t }: Moment): Motion {
  const lunge = act === 'attack' ? LUNGE[Math.floor(t * LOOP_FRAMES)] : act === 'hit' ? -0.8 : 0;
  const mood = act === 'hit' ? 'hurt' : act === 'fallen' ? 'out' : lunge > 0.3 ? 'roaring' : 'calm';
  return { phase: t * TAU, run: act === 'run' ? 1 : 0, lunge, mood };
}

export const hasEyesShut = (mood: Mood): boolean => mood === 'hurt' || mood === 'out';
