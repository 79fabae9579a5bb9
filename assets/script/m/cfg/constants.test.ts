import { expect, it } from 'vitest';
import { ACTION_DIRECT } from './AiaCfg';
import { BtlCfg } from './BtlCfg';
import { MapCfg } from './MapCfg';

it('places cells and pixels around the centre cell, y up', () => {
  const map = new MapCfg();
  map.mapMoveCenterCellSerial = { x: 10, y: 20 };
  expect([map.getPosByCell(11, 22), map.getPosByPix(300, 600)]).toEqual([
    { x: 32, y: -64 },
    { x: -20, y: 40 },
  ]);
});

it.each([
  [5, 4, ACTION_DIRECT.RIGHT_UP],
  [5, 5, ACTION_DIRECT.RIGHT_DOWN],
  [4, 4, ACTION_DIRECT.LEFT_UP],
  [4, 5, ACTION_DIRECT.LEFT_DOWN],
])('faces from cell 5,5 to %d,%d', (x, y, facing) =>
  expect(new MapCfg().useCellSerial2Direct(5, 5, x, y)).toBe(facing),
);

it('leaves the bounds of every run of dragon skills out', () => {
  const battle = new BtlCfg();
  const ids = [14_099, 14_100, 14_101, 14_109, 14_110, 14_158, 14_161, 14_188, 14_189, 14_191];
  expect(ids.filter((id) => battle.isSLSkill(id))).toEqual([14_101, 14_158, 14_161, 14_188]);
  expect(ids.filter((id) => battle.isLHSpecialHandle(id))).toEqual([14_161, 14_188]);
});
