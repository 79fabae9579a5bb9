import { act, type Node, RADIANS_PER_DEGREE, type Vec2 } from '#engine';

/** Counter-clockwise from the right, 0 to 360, raised to a whole degree. */
export function getAngle(from: Vec2, to: Vec2): number {
  const degrees = Math.atan2(to.y - from.y, to.x - from.x) / RADIANS_PER_DEGREE;
  return Math.ceil((degrees + 360) % 360);
}

export function getAnglePoint(degrees: number, radius: number, centre: Vec2 = { x: 0, y: 0 }): Vec2 {
  const radians = degrees * RADIANS_PER_DEGREE;
  return { x: centre.x + radius * Math.cos(radians), y: centre.y + radius * Math.sin(radians) };
}

/** Moves the node to `a`, then to `b`, for ever. */
export function nodeActRepeatForever(node: Node, a: Vec2, b: Vec2, seconds = 1): void {
  node.runAction(act.repeatForever(act.sequence(act.moveTo(seconds, a.x, a.y), act.moveTo(seconds, b.x, b.y))));
}

/** A marker that bobs over the place that is next; without one it hides. */
export function bobOver(marker: Node, place?: readonly [x: number, y: number], above = 50): void {
  marker.stopAllActions();
  marker.active = Boolean(place);
  if (!place) return;
  const [x, y] = [place[0], place[1] + above];
  marker.position = { x, y };
  nodeActRepeatForever(marker, { x, y: y + 10 }, { x, y }, 0.5);
}
