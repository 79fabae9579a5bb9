/*
 * Checks which nodes `Show` leaves visible and where it puts them, to the nearest whole unit.
 */
import { expect, it } from 'vitest';
import { Node } from '#engine';
import { Cirgen, CirgenType } from './Cirgen';

// Three on a half circle divide 180 by 2: angles 180, 90 and 0.
it.each([
  [CirgenType.SEMI, 3, '-100,0 0,100 100,0'],
  [CirgenType.SEMI, 1, '-100,0'],
  [CirgenType.FULL, 4, '100,0 0,-100 -100,0 0,100'],
])('type %i puts %i nodes at %s and hides the rest', (Type, count, places) => {
  const nodes = Array.from({ length: 5 }, () => new Node());
  const circle = Object.assign(new Cirgen(), { Type, radius: 100 });
  circle.init(nodes);
  circle.Show(count);
  const shown = nodes.filter((node) => node.active);
  expect(shown.map(({ x, y }) => [x, y].map(Math.round)).join(' ')).toBe(places);
});
