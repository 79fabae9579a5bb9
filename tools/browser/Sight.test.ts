/*
 * Checks that `reach` gives a point for a row inside a masked list, and a reason for one outside
 * it.
 */
import { expect, test } from 'vitest';
import { Mask, stage } from '#engine';
import { box } from '#engine/testing';
import { Sight } from './Sight';

test('a row that its list does not show cannot be tapped, whatever listens behind the list', () => {
  const panel = Object.assign(box('panel', 400, 400, stage.scene), { x: 360, y: 640 });
  const list = box('list', 400, 100, panel);
  list.addComponent(Mask);
  // The list reaches 50 from its middle, so the row at -100 has its centre outside, yet still over
  // the listening panel.
  const rows = [0, -100].map((y) => Object.assign(box('row', 400, 100, list), { y }));
  for (const node of [panel, ...rows]) node.on('touchend', () => {});
  const [shown, hidden] = rows.map((row) => new Sight().reach(row));
  expect(shown).toEqual(panel.toWorld());
  expect(hidden).toMatch(/row lies outside the part of list/);
});
