/*
 * Checks that a fitted node depends on its first state and the current root size, not on the
 * resizes in between. Each case starts its component, passes through two sizes and compares the
 * node at a third.
 */
import { afterEach, expect, test } from 'vitest';
import { Node, stage } from '#engine';
import { AutoResolution } from '#m/com/AutoResolution';
import { Game } from '#m/sdk/Game';
import { autoDraw } from './autoDraw';
import { autoWiget } from './autoWiget';

function resize(width: number, height: number): void {
  stage.windowSize = { width, height };
  AutoResolution.updateRootSize();
}

afterEach(() => {
  stage.clear();
  resize(720, 1280);
});

// The node starts at (90, 100) and is 90 x 100; the notch is 40 high, the bottom bar 20.
test.each([
  [autoWiget, { align: 7 }, [960, 1280], { x: -30, y: 100 }],
  [autoWiget, { align: 7, notch: true }, [720, 1600], { x: 90, y: 220 }],
  [autoWiget, { align: 3, bottom: true, keepEdge: false }, [720, 1600], { x: 90, y: 145 }],
  [autoWiget, { align: 5, notch: true, bottom: true }, [960, 1280], { x: 90, y: 60 }],
  [autoDraw, { align: 555 }, [960, 1280], { width: 120, height: expect.closeTo(133.33) }],
  [autoDraw, { align: 28, ctrlScale: true }, [720, 1600], { scaleX: 1, scaleY: 1.25, height: 100 }],
  [autoDraw, { align: 46 }, [720, 1600], { width: 90, height: 100 }],
])('after many resizes: %#', (type, settings, [width, height], expected) => {
  Game.I.notchHight = 40;
  Game.I.bottomHight = 20;
  const node = Object.assign(new Node(), { x: 90, y: 100, width: 90, height: 100 });
  Object.assign(node.addComponent<autoWiget | autoDraw>(type), settings);
  stage.canvas.addChild(node);
  // The step runs `start`, which stores the first position or size and subscribes to resizes, so
  // it must come before them.
  stage.step();
  resize(960, 1280);
  resize(720, 1600);
  resize(width, height);
  // In the second case the node keeps its distance to the top edge and clears the notch: 100 +
  // (1600 - 1280) / 2 - 40 = 220.
  expect(node).toMatchObject(expected);
});
