// In seconds.
export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Schedules and configured dates are Beijing times, wherever the player is. */
export const BEIJING_OFFSET = 8 * HOUR;

export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
