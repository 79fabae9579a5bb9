/*
 * Renders small balls through the whole path from model to canvas and checks single pixels for
 * opacity, not colours or lines. `centred` puts the ground point in the middle of each frame,
 * which lets `covers` turn units into pixels.
 */
import type { Canvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { Model } from '../solid/Model';
import { material } from '../solid/material';
import { ellipsoid } from '../solid/mesh';
import type { Vec } from '../solid/vector';
import { centred, type RenderOptions, render } from './render';

/**
 * The scale of 2 is repeated as a plain factor in `covers`; change both together. Without yaw or
 * pitch, x and y of a model are those of the picture.
 */
const CAMERA = { yaw: 0, pitch: 0, scale: 2 };

function ball(centre: Vec, radius: number): Model {
  const model = new Model();
  model.add(ellipsoid(centre, radius), material('#c33'));
  return model;
}

/** Whether the frame is opaque at a point given in units from its middle, y up. */
function covers(frame: Canvas, x: number, y: number): boolean {
  const { data } = frame.getContext('2d').getImageData(frame.width / 2 + x * 2, frame.height / 2 - y * 2, 1, 1);
  return data[3] > 200;
}

test('frames of different extent share one size and keep the ground point in their middle', () => {
  const [low, high] = centred([render(ball([-9, 3, 0], 3), CAMERA), render(ball([20, 40, 0], 3), CAMERA)]);
  expect([low.width, low.height]).toEqual([high.width, high.height]);
  expect([covers(low, -9, 3), covers(high, 20, 40), covers(high, -9, 3)]).toEqual([true, true, false]);
});

// Here z runs towards the viewer, so a mask at z 20 stands before the ball of radius 10 and one at
// -20 behind it.
test.each<[string, RenderOptions, left: boolean, right: boolean]>([
  ['a mask in front cuts a hole and is not seen', { behind: ball([-6, 0, 20], 4) }, false, true],
  ['a mask further back changes nothing', { behind: ball([-6, 0, -20], 4) }, true, true],
  ['only what is to be kept stays', { keep: ([x]) => x < 0 }, true, false],
])('%s', (_, options, left, right) => {
  const [frame] = centred([render(ball([0, 0, 0], 10), CAMERA, options)]);
  expect([covers(frame, -6, 0), covers(frame, 6, 0)]).toEqual([left, right]);
});

// NaN passes through the minimum and maximum of the extent, and `render` throws before it makes a
// film.
test('a broken model fails instead of leaving an empty picture', () => {
  expect(() => render(ball([Number.NaN, 0, 0], 3), CAMERA)).toThrow('not a number');
});
