/*
 * Steps the motion by hand, with a pause in the middle.
 */
import { expect, it } from 'vitest';
import { Node } from '#engine';
import { PingPong } from './PingPong';

it('runs from one end to the other and back, and goes on from where it was stopped', () => {
  const node = Object.assign(new Node(), { x: 100, y: 7 });
  const motion = Object.assign(node.addComponent(PingPong), { offsetX: 10 });
  motion.start();
  // Time runs 0.5, 1, 1, 1.5, 2; at 1 the side is +1, giving 110, and at 2 it is -1, giving 90.
  const places = [true, true, false, true, true].map((isOpen) => {
    motion.isOpen = isOpen;
    motion.update(0.5);
    return node.x;
  });
  expect([places, node.y]).toEqual([[100, 110, 110, 100, 90], 7]);
});
