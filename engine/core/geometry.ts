/**
 * Gives drawing and touch code plain shapes for points, sizes and boxes, with small pure functions
 * over them that return a fresh result and leave their arguments unchanged.
 */
export interface Vec2 {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export interface Rect extends Vec2, Size {}

export const RADIANS_PER_DEGREE = Math.PI / 180;

export function v2(x = 0, y = 0): Vec2 {
  return { x, y };
}

/**
 * When the bounds cross, the low one wins: clamp(5, 3, 1) gives 3. NaN passes through, so callers
 * must catch it first.
 */
export function clamp(value: number, low: number, high: number): number {
  return Math.max(low, Math.min(high, value));
}

/**
 * The share is not limited to 0 to 1: lerp(10, 20, 1.5) gives 25.
 */
export function lerp(from: number, to: number, share: number): number {
  return from + (to - from) * share;
}

export function distance(a: Vec2, b: Vec2): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}

/**
 * All four edges count as inside, so a point on the common edge of two touching boxes lies in
 * both.
 */
export function rectContains(rect: Rect, point: Vec2): boolean {
  return point.x >= rect.x && point.x <= rect.x + rect.width && point.y >= rect.y && point.y <= rect.y + rect.height;
}
