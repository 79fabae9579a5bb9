import { expect, test, vi } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { WZTZM } from '#s/m/role/WZTZ/WZTZM';
import { type LeadRow, partOf } from './leadRows';

test.each([
  ['7|9|50', 'a|b|c', 'a'],
  ['7|3|50', '|b|c', 'b'],
  ['9|3|10|4', 'a|b|c', 'c'],
  ['7|3|10', 'a|b|c', 'b'],
  ['1|9', 'a|b', 'a|b'],
])('on day 3 at level 10, the condition %s takes of %s the part %s', (Condition, parts, expected) => {
  Game.I.ServerOpenAge = 3;
  RoleM.I.d.Level = 10;
  vi.spyOn(WZTZM.I, 'gLimit').mockReturnValue('locked');
  expect(partOf({ Condition } as LeadRow, parts)).toBe(expected);
});
