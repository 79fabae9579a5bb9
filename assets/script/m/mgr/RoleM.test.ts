/*
 * Tests the role model through its public calls: which events an attribute update raises and in
 * what order, how another player is read, and how collection records are merged. The tests share
 * the singleton `RoleM.I`, which gets a first update before each test and is dropped afterwards.
 * Most event checks go through `update`, which records the calls to the event bus.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { E } from '#m/net/E';
import { gtSkId } from '#m/uts/pictures';
import { dropAll } from '#m/uts/single';
import { AudEng } from './AudEng';
import { RoleM, Sex } from './RoleM';
import { type RoleAttrs, toAttrLists } from './RoleMD';
import { NUMBER_ATTRS, TEXT_ATTRS } from './roleAttrs';

/** Applies an update and answers the events that it raised. */
function update(fields: Partial<RoleAttrs>): unknown[][] {
  // Spying again on the same bus yields the same spy, so the calls of earlier updates must be
  // cleared first. The real `onE` still runs.
  const raise = vi.spyOn(E.I, 'onE').mockClear();
  RoleM.I.setUserInfo({ UserId: 7, ...toAttrLists(fields) });
  return raise.mock.calls;
}

/**
 * Leaves out the events that come with updates in general, so that only those chosen by
 * `RouteRoleAttr` remain.
 */
const routed = (fields: Partial<RoleAttrs>) => update(fields).filter(([id]) => !String(id).startsWith('On_RoleAttr'));

// Uses up the first update, in which even unchanged values count as news. The two volumes are what
// the sound rows below expect as 0.5 and 0.8.
beforeEach(() => void update({ Level: 5, Cup: '1:2', SheZhi_BeiJingYinYue: 50, SheZhi_YinXiao: 80 }));
afterEach(() => {
  dropAll();
  vi.restoreAllMocks();
});

it('gives no two attributes one key', () => {
  // Number and text attributes are checked as one set, so a key used once in each table fails too.
  const keys = [...Object.values(NUMBER_ATTRS), ...Object.values(TEXT_ATTRS)];
  expect(new Set(keys).size).toBe(keys.length);
});

it('raises the events of an update in order', () => {
  // `UserId` joins the change record only after the names are collected, so it shows up there
  // without an event of its own.
  expect(update({ Exp: 30 })).toEqual([
    [RoleM.I.getAttrEId('Exp'), 30, 0],
    ['On_Role_Exp_Change'],
    ['On_RoleAttr_Change', { Exp: 30, UserId: 7 }],
    ['On_RoleAttr_Change1', expect.objectContaining({ Exp: 0, Level: 5 })],
  ]);
});

// Equal values and a fight value of 0 route nothing, and two avatar attributes share one event.
// Sound 1 gives 50 / 100 = 0.5, while sound 2 mutes both volumes to 0.001.
it.each<[Partial<RoleAttrs>, unknown[][]]>([
  [{ Level: 5, Cup: '1:2', FightValue: 0 }, []],
  [{ Level: 6 }, [['On_Role_LevelUp', expect.objectContaining({ Level: 5 })]]],
  [{ Show_Role_Skin: 1, Show_Wing_Skin: 2 }, [['On_Avatar_Update']]],
  [{ FightValue: 900 }, [['On_Role_FightValue', 900]]],
  [
    { SheZhi_Sound: 1 },
    [
      ['On_BGMusic_Change', 0.5],
      ['On_EffectMusic_Change', 0.8],
    ],
  ],
  [
    { SheZhi_Sound: 2 },
    [
      ['On_BGMusic_Change', 0.001],
      ['On_EffectMusic_Change', 0.001],
    ],
  ],
])('routes %o', (fields, events) => expect(routed(fields)).toEqual(events));

it('starts the next role from nothing, and tells the audio even of switches that are all off', () => {
  const setSwitch = vi.spyOn(AudEng.I, 'setSwitch').mockImplementation(() => {});
  dropAll();
  expect(update({ ClientSwitch: 0 }).at(-1)).toEqual(['On_RoleAttr_Init']);
  update({ ClientSwitch: 0 });
  expect(RoleM.I.d.Cup).toBe('');
  // Two updates carry the same 0, but only the first one reaches the audio.
  expect(setSwitch.mock.calls).toEqual([[0]]);
});

it('reads another player apart from the own role, skipping what it cannot use', () => {
  // The level packs 2 × 1,000,000 + 3 × 10,000 + 100, read as reborn 2, break 3 and level 100. The
  // entry without a value and the one with an unknown key are passed over, so `Exp` stays 0.
  const A = [{ k: NUMBER_ATTRS.Level, v: 2_030_100 }, { k: NUMBER_ATTRS.Exp }, { k: 999_999, v: 1 }];
  const other = RoleM.I.GetUser({ UserId: 8, A });
  expect([other.userID, other.getReborn(), other.getBreak(), other.getLevel(), other.d.Exp]).toEqual([8, 2, 3, 100, 0]);
  expect(RoleM.I.d.Level).toBe(5);
});

it('has its own sex choose of two pictures, unless somebody else is meant', () => {
  vi.spyOn(RoleM.I, 'getSex').mockReturnValue(Sex.Female);
  // The first picture is the male one and the second the female one; a single id is used for both.
  expect([gtSkId('5|6'), gtSkId('5|6', Sex.Male), gtSkId(7)]).toEqual(['6', '5', '7']);
});

it('keeps the soul-casting list that an update leaves empty', () => {
  const role = RoleM.I;
  role.setEquipZhuhun({ EquipZhuHunLevelInfos: [{ EquipPart: 2, MingHunID: 0, Level: 3 }], EquipZhuHunSuitInfos: [] });
  // The levels are empty here, so those of the first call must survive beside the new suit.
  role.setEquipZhuhun({ EquipZhuHunLevelInfos: [], EquipZhuHunSuitInfos: [{ SuitID: 4, Level: 1 }] });
  expect([role.dicZhLvInfo[2]?.MingHunID, role.dicZhSuitInfo[4]?.SuitID]).toEqual([1, 4]);
  expect(role.EquipZh).toMatchObject({
    EquipZhuHunLevelInfos: [{ Level: 3 }],
    EquipZhuHunSuitInfos: [{ SuitID: 4, Level: 1 }],
  });
});

it('keeps line breaks and direction marks out of a nickname', () => {
  RoleM.I.setUserInfo(toAttrLists({ Nick: '云\n游\u202e散\u2028人' }));
  expect(RoleM.I.getNick()).toBe('云游散人');
});
