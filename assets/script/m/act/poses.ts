/*
 * Translates between actions on foot and mounted, and maps each facing to the few that are drawn
 * plus mirroring. The range checks rely on the numeric order of ACTION_DIRECT.
 */
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';

const { STAND, RUN, ATTACK, RIDE_STAND, RIDE_RUN, RIDE_ATTACK } = ACTION_TYPE;
const { RIGHT_UP, RIGHT, RIGHT_DOWN, DOWN, LEFT, LEFT_UP_2 } = ACTION_DIRECT;

type Swaps = Partial<Record<ACTION_TYPE, ACTION_TYPE>>;

const MOUNTED: Swaps = { [STAND]: RIDE_STAND, [RUN]: RIDE_RUN, [ATTACK]: RIDE_ATTACK };
const ON_FOOT: Swaps = { [RIDE_STAND]: STAND, [RIDE_RUN]: RUN, [RIDE_ATTACK]: ATTACK };

/**
 * An action without a mounted counterpart comes back unchanged.
 */
export const mounted = (action: ACTION_TYPE) => MOUNTED[action] ?? action;
export const onFoot = (action: ACTION_TYPE) => ON_FOOT[action] ?? action;
export const isRunning = (action: ACTION_TYPE) => action === RUN || action === RIDE_RUN;
export const isAttacking = (action: ACTION_TYPE) => action === ATTACK || action === RIDE_ATTACK;

/** What a part does once its attack is over, given what it did before. */
export function afterAttack(before: ACTION_TYPE | null): ACTION_TYPE {
  // Only a mounted action differs from its form on foot, so RIDE_RUN and RIDE_ATTACK both end in
  // RIDE_STAND.
  if (before && before !== onFoot(before)) return RIDE_STAND;
  return before === null || before === RUN || before === ATTACK ? STAND : before;
}

export function isMount(kind: ACTION_RES_TYPE): boolean {
  return kind === ACTION_RES_TYPE.HORSE || kind === ACTION_RES_TYPE.HORSE_HEAD;
}

/** Two facings are drawn; every other is one of them, or its mirror image. */
export function drawnFacing(direct: number): number {
  // Values outside the known facings pass through unchanged.
  if (direct < 0 || direct > LEFT_UP_2) return direct;
  return direct >= RIGHT_DOWN && direct <= LEFT ? RIGHT_DOWN : RIGHT_UP;
}

export const isMirrored = (direct: number) => direct > DOWN;
export const facesViewer = (direct: number) => direct < 0 || (direct >= RIGHT && direct <= LEFT);

export function mirror(node: { scaleX: number }, mirrored: boolean): void {
  // Taking the absolute value first makes repeated calls harmless: 0.5 mirrored twice stays -0.5,
  // and the size is kept.
  node.scaleX = mirrored ? -Math.abs(node.scaleX) : Math.abs(node.scaleX);
}
