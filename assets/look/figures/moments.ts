/** The facings, and the moments that the frames of each sheet show. */
import { times } from './solid/scalar';

/** Degrees. Figures that face left are mirrored pictures of these. */
export const FACINGS = {
  /** Down and right, towards the viewer. */
  dr: { yaw: 42, pitch: 14, headTurn: -13 },
  /** Up and right, away. */
  ur: { yaw: 138, pitch: 14, headTurn: -14 },
  /** In panels. */
  show: { yaw: 16, pitch: 6, headTurn: -6 },
  /** In panels, for animals and their riders, of whom too little is seen from the front. */
  parade: { yaw: 40, pitch: 8, headTurn: -20 },
};

export type Facing = keyof typeof FACINGS;
export type Act = 'stand' | 'run' | 'attack' | 'hit' | 'fallen' | 'show';

export interface Moment {
  act: Act;
  /** How far the act has come, 0..1. */
  t: number;
  facing: Facing;
  riding: boolean;
}

export const LOOP_FRAMES = 8;

/** The frames of a sheet. An attack is followed by its last frame once more, the hit pose and the fallen pose. */
export function momentsOf(act: Act, facing: Facing, riding = false): Moment[] {
  const loop = times(LOOP_FRAMES, (frame) => ({ act, t: frame / LOOP_FRAMES, facing, riding }));
  if (act !== 'attack') return loop;
  return [...loop, loop[LOOP_FRAMES - 1], { ...loop[0], act: 'hit' }, { ...loop[0], act: 'fallen' }];
}
