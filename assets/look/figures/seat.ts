/** Every mount carries its rider at the same point, so that one set of riding sheets serves them all. */
import type { Moment } from './moments';
import { TAU } from './solid/scalar';
import type { Vec } from './solid/vector';

export const SEAT: Vec = [0, 46, -6];

/** By how much the seat has risen. */
export function seatBounce({ act, t }: Moment): number {
  return Math.sin(t * TAU) * (act === 'run' ? 3.6 : 0.6);
}
