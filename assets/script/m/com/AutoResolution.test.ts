/*
 * Checks the root size worked out for different window shapes, and the order in which it is
 * announced.
 */
import { afterEach, expect, it } from 'vitest';
import { stage } from '#engine';
import { box } from '#engine/testing';
import { MAP_CONFIG } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { AutoResolution } from './AutoResolution';

function resize(width: number, height: number): void {
  stage.windowSize = { width, height };
  stage.emit('window-resize');
}

function start(): AutoResolution {
  stage.windowSize = { width: 720, height: 1280 };
  const fitter = box('root').addComponent(AutoResolution);
  stage.step();
  return fitter;
}

afterEach(() => stage.clear());

// At 1125 x 2436 the height is 2436 * 720 / 1125 = 1559.04, while the width, about 591, is raised
// to 720. A window without size keeps the former root.
it.each([
  [1080, 1920, 720, 1280],
  [1125, 2436, 720, 1559.04],
  [1920, 1080, 960, 1280],
  [300, 1000, 720, 1600],
  [0, 0, 720, 1280],
])('gives a window of %d x %d a root of %d x %d', (windowWidth, windowHeight, width, height) => {
  start();
  resize(windowWidth, windowHeight);
  expect(stage.size).toEqual({ width, height });
});

it('tells listeners the new size while the map still has the old', () => {
  const seen: number[][] = [];
  // `start()` is an argument, so it runs before the listener is added and its own event is not
  // recorded.
  E.I.addE(EId.On_ResolutionChange, () => seen.push([AutoResolution.offsetX(), MAP_CONFIG.w]), start());
  resize(1000, 1000);
  expect([seen, MAP_CONFIG.w]).toEqual([[[240, 720]], 960]);
});
