import { act, type Node } from '#engine';
import { AutoResolution } from '#m/com/AutoResolution';

const SLIDE_SECONDS = 0.5;

/** In from the left, a while in the middle, out to the right. */
export function slideAcross(strip: Node, seconds: number, done: () => void): void {
  const width = AutoResolution.rootWidth;
  strip.x = -width;
  const slide = (x: number) => act.moveTo(SLIDE_SECONDS, x, strip.y);
  strip.runAction(act.sequence(slide(0), act.wait(seconds), slide(width), act.call(done)));
}
