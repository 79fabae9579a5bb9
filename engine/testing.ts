/** Small helpers for tests that play the layer without a screen. */
import { SpriteFrame } from './assets/SpriteFrame';
import { Texture } from './assets/Texture';
import { lerp, type Vec2 } from './core/geometry';
import { touches } from './input/Touches';
import { Node } from './scene/Node';
import { stage } from './scene/Stage';

/** A node of that size on the canvas, or under another parent. */
export function box(name: string, width = 100, height = 100, parent: Node | null = stage.canvas): Node {
  const node = new Node(name);
  node.setContentSize(width, height);
  node.parent = parent;
  return node;
}

export function blankFrame(name: string, width = 10, height = 10): SpriteFrame {
  return Object.assign(new SpriteFrame(new Texture(width, height)), { name });
}

/** A finger from one world point to another, which then rests for `restMs` before it is lifted. */
export function swipe(from: Vec2, to: Vec2, restMs = 500): void {
  const STEPS = 10;
  const STEP_MS = 16;
  touches.begin(from, 0);
  for (let step = 1; step <= STEPS; step++) {
    touches.move({ x: lerp(from.x, to.x, step / STEPS), y: lerp(from.y, to.y, step / STEPS) }, step * STEP_MS);
  }
  touches.end(to, STEPS * STEP_MS + restMs);
}
