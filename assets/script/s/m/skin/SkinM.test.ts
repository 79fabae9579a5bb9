import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { dropAll } from '#m/uts/single';
import { fillBag, useRows } from '#s/m/bag/bag.fixture';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { loadGameData } from '#tests/support/assets';
import { Msg } from '#types/proto';
import { ExtState, SKINTYPE } from './kinds';
import { SInfo } from './SInfo';
import { SkinM } from './SkinM';
import { starPictures } from './starRow';

const { Warrior } = FuncType;
const GOD = 7;
const TOKEN = 900;

beforeAll(loadGameData);
beforeEach(() => {
  dropAll();
  const steps = [
    [1, 1, ''],
    [1, 2, '5:1'],
    [2, 1, ''],
    [2, 2, '5:2'],
  ];
  useRows({
    Cfg_Item: [{ Id: TOKEN, Type: 2, IsPlie: 1 }],
    Cfg_Skin: [{ Id: GOD, Type: Warrior, UnlockItem: TOKEN, FieldId: 1 }],
    Cfg_SkinSuit: [{ Id: 1, Type: SKINTYPE.XZ, SkinRequire: `${GOD}` }],
    Cfg_GoldChange_Warrior: steps.map(([GCGrade, GCLevel, SkillLv], at) => ({
      SkinId: GOD,
      GCGrade,
      GCLevel,
      SkillLv,
      CondStar: 2 * at + 2,
      LimitStar: 2 * at + 4,
      CostItem: `${TOKEN}:2`,
      CostSkin: 1,
    })),
  });
});

const line = (Grade: number, Level: number, Status = 1) => ({
  Id: GOD,
  FuncId: Warrior,
  Grade,
  Level,
  Status,
  god_skillId: 0,
});
const skin = (s: number, goldCInfo = line(1, 0, 0)) =>
  Object.assign(new SInfo(), { id: GOD, i: TOKEN, cGoldUp: 1, s, goldCInfo });

test.each([
  [0, 'star0 star0 star0 star0 star0'],
  [7, 'star2 star2 star1 star1 star1'],
  [35, 'star7 star7 star7 star7 star7'],
  [36, 'moon1 star7 star7 star7 star7'],
  [999, 'sun7 sun7 sun7 sun7 sun7'],
])('%i stars show as %s', (stars, pictures) => {
  expect(starPictures(stars, 5).join(' ').replaceAll('i/com/b/skinUp/', '')).toBe(pictures);
});

test.each([
  [1, line(1, 0, 0), ExtState.Idle],
  [2, line(1, 0, 0), ExtState.Ready],
  [2, line(1, 0), ExtState.Idle],
  [5, line(1, 2), ExtState.Idle],
  [6, line(1, 2), ExtState.Ready],
  [9, line(2, 2), ExtState.Idle],
  [10, line(2, 2), ExtState.Top],
])('at star %i the extension %o is in state %i', (star, record, state) => {
  expect(SkinM.I.cSkinExtUnlock(skin(star, record), Warrior).state).toBe(state);
});

test.each([
  [1, 2, 1, [2, 1]],
  [2, 1, -1, [1, 2]],
  [1, 1, -1, [1, 1]],
  [2, 2, -1, [2, 2]],
])('from grade %i, level %i a step of %i leads to %j', (grade, level, step, position) => {
  const row = SkinM.I.gGoldChaDataByCfg(GOD, grade, level, step);
  expect([row?.GCGrade, row?.GCLevel]).toEqual(position);
});

test('the mark of the last gold change stays out of the table', () => {
  expect(SkinM.I.gGoldChaCfgByLev(skin(9, line(2, 2)))?.MAX).toBe(true);
  expect(Config.I.Cfg_GoldChange_Warrior[GOD]?.[2]?.[1]).not.toHaveProperty('MAX');
});

test("a war god's step wants a copy of the skin beyond its cost", () => {
  const flags = [2, 3].map((N) => {
    fillBag([{ Id: 'a', IId: TOKEN, N }]);
    return SkinM.I.gGoldRedLiByLi([skin(4, line(1, 1)), skin(3, line(1, 1))]);
  });
  expect(flags).toEqual([
    [0, 0],
    [1, 0],
  ]);
});

test.each([
  [line(1, 1), { state: 0, curLv: 1, limit: '1:2', nextId: 0 }],
  [line(2, 1), { state: 1, curLv: 1, limit: '2:2', nextLv: 2, limitQua: 2 }],
  [line(2, 2), { state: 1, curLv: 2, limit: 'MAX', isMax: 1 }],
])('the granted skill at %o', (record, expected) => {
  expect(SkinM.I.gFairyMarsNorSkill(record, Warrior)).toMatchObject(expected);
});

test('a hidden skin and its hidden suit are listed once the item is held', () => {
  const listed = () => [GradeM.I.gSkinList(Warrior).length, SkinM.I.gGList(SKINTYPE.XZ).length];
  expect(listed()).toEqual([0, 0]);
  fillBag([{ Id: 'a', IId: TOKEN, N: 1 }]);
  expect(listed()).toEqual([1, 1]);
  RoleM.I.setUserSkinInfo([new Msg.UserSkin({ Id: GOD, L: 1 })]);
  expect(SkinM.I.gGInfo(1)).toMatchObject({ lvStar: 0, itemId: 0, num: 1, isMax: false });
});
