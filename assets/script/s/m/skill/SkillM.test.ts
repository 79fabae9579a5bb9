import { beforeEach, expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { SkillM } from './SkillM';

const RANGED = 1;
const FIXED = 2;
const SAINT = 3;
const WEAPON = 45;

beforeEach(() => {
  const ranged = { SkillLevel: 1, Effect_Type: 1, Param1: '1:10:5|5:10:7|1:99:', Param2: '1:10:100:5|11:20:160:8' };
  Config.I.load({
    Items: {
      Cfg_Skill: [
        { SkillId: RANGED, SkillType: 1, SkillDesc: '{1}/{2}/{1}' },
        { SkillId: FIXED, SkillType: 2, SkillDesc: '{1}/{2}/{3}' },
        { SkillId: SAINT, SkillType: 1, SkillDesc: '{1}{W1}{W2}' },
        { SkillId: WEAPON, SkillType: 2, SkillDesc: '{1}/{2}' },
      ],
      Cfg_SkillData: [
        ...[RANGED, SAINT, WEAPON].map((SkillId) => ({ SkillId, ...ranged })),
        { SkillId: FIXED, SkillLevel: 7, Effect_Type: 2, Cparam: '0.123456|7' },
      ],
      Cfg_Zorvan_Skill: [
        { Id: 1, IsSelf: 2, SkillId: WEAPON - 5 },
        { Id: 2, IsSelf: 1, SkillId: WEAPON - 20, RoleSkillId: RANGED },
      ],
      Cfg_Job: [
        { RoleID: 1, Skills: `${RANGED}|${FIXED}` },
        { RoleID: 2, Skills: `${SAINT}` },
      ],
      Cfg_RoleSkillAttr: [{ SkillId: RANGED, AttrType: 2, AttrPerLevel: 6 }],
      Cfg_Attr_Relation: [{ Id: 2, FightValue: 5 }],
    },
  });
});

test.each([
  [RANGED, 6, [], '7/125/7'],
  [RANGED, 12, [2, 4], '0/252/0'],
  [RANGED, 25, [], '0/0/0'],
  [FIXED, 7, [1], '1.1235/7/{3}'],
  [FIXED, 1, [], '{1}/{2}/{3}'],
  [SAINT, 1, [3, 0, 0], '5<color=#12a710>(+3)</c>'],
  [SAINT, 1, [0, 0, 0], '5'],
  [404, 1, [], ''],
])('skill %i at level %i with %j reads %j', (id, level, additions, text) => {
  expect(SkillM.I.gDesc(id, level, additions)).toBe(text);
});

test("a spirit weapon's skill reads its first row, and grows with the linked role skill", () => {
  RoleM.I.ActiveSkills = { [RANGED]: 3 };
  expect(SkillM.I.gDescZV(WEAPON, 6, false, [1])).toBe('8/110');
});

test("the role's skills follow its levels and its job", () => {
  RoleM.I.d.RoleId = 1;
  RoleM.I.ActiveSkills = { [RANGED]: 3 };
  expect(SkillM.I.gUSkl()).toMatchObject([
    { Level: 3, Active: true, FightValue: 90, Desc: '5/110/5' },
    { Level: 1, Active: false },
  ]);
  RoleM.I.d.RoleId = 2;
  expect(SkillM.I.gUSkl().map(({ Id }) => Id)).toEqual([SAINT]);
});
