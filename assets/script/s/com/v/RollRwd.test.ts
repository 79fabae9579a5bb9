/*
 * Holds a column to its edge after the window grows: each case lays out two cells at height 300,
 * stretches the window to 400 and runs one frame.
 */
import { expect, test } from 'vitest';
import { Node } from '#engine';
import { RollRwd, RollRwdDir } from './RollRwd';

const CELL = { x: 100, y: 100 };

/** How far the cells' upper edges lie below the window's. */
function tops({ ViewNd, itemBox }: RollRwd): number[] {
  return itemBox.children.map(({ y }) => ViewNd.height / 2 - itemBox.y - y - CELL.y / 2);
}

test.each([
  ['at the top, when they roll up', RollRwdDir.ToTop, [0, 100]],
  ['at the bottom, when they roll down', RollRwdDir.ToBottom, [300, 200]],
])('cells stand %s, also when a tall screen stretches the window later', (_, direction, expected) => {
  const column = new RollRwd();
  column.ViewNd = new Node('window');
  column.itemBox = new Node('cells');
  column.ViewNd.height = 300;
  column.init(direction, CELL);
  column.setChildren([new Node('a'), new Node('b')]);
  column.ViewNd.height = 400;
  // The 200 pixels of cells are shorter than the window, so this frame only lines them up again
  // and rolls nothing.
  column.update();
  expect(tops(column)).toEqual(expected);
});
