import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { touches, v2 } from '#engine';
import { ACTION_RES_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { heard, pass } from '#m/map/world.fixture';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MAZE, TOWN } from '#table/map';
import { loadGameData } from '#tests/support/assets';
import { textsOf } from '#tests/support/screen';
import { Msg, ProtoId } from '#types/proto';
import { standCell } from './cells';
import { OWN_ID, showLife } from './units.fixture';

beforeAll(loadGameData);

const ELDER = 6001;

test('a monster that enters again stands there once; one without a template not at all', async () => {
  const { map, monster, drawn, warn } = await showLife(MAZE);
  const first = await monster(1);
  await monster(1);
  await monster(2, undefined, { IID: 404 });
  await monster(3, undefined, { IID: 404 });
  expect([first.isValid, [...map.mapAllMonster.keys()], drawn(), warn.mock.calls.length]).toEqual([false, [1], 2, 1]);
});

test('the collecting animation stays until an update says otherwise', async () => {
  const { monster } = await showLife(MAZE);
  const unit = await monster(1);
  vi.spyOn(AiaCfg.I, 'showEffect').mockImplementation(() => {});
  const collectsAfter = (IsCollect?: number) => {
    E.I.onNE(ProtoId.S2CUpMonsterInfo_ID, new Msg.S2CUpMonsterInfo({ Id: 1, Hp: 50, IsCollect }));
    return Boolean(unit.getChildByName('collect'));
  };
  expect([1, undefined, 0].map(collectsAfter)).toEqual([true, true, false]);
});

test('the bar over a monster follows its health, into death and out of it', async () => {
  const { monster } = await showLife(MAZE);
  const unit = await monster(1);
  const update = (LifeState: number, Hp: number) => {
    E.I.onNE(ProtoId.S2CUpMonsterInfo_ID, new Msg.S2CUpMonsterInfo({ Id: 1, LifeState, Hp, MHp: 200 }));
    return [unit.hp, unit.role.resourceAction, unit.plates.healthBar?.node.active];
  };
  expect(update(0, 80)).toEqual([80, 's', true]);
  expect(update(1, 0)).toEqual([0, 'a', false]);
  expect(update(0, 50)).toEqual([50, 's', true]);
  expect(unit.plates.healthBar?.progress).toBe(0.25);
});

test.each([
  { AtkId: OWN_ID, ended: [{ Idx: 5 }] },
  { AtkId: 11, ended: [] },
])('a monster that must leave in a simple fight with $AtkId goes when that ends', async ({ AtkId, ended }) => {
  const { monster, sent } = await showLife(MAZE);
  const unit = await monster(1);
  const report = { Idx: 5, AtkId, TargetId: 1, TargetUnitType: UNIT_TYPE.Monster };
  E.I.onNE(ProtoId.S2CSimpleBattleReport_ID, new Msg.S2CSimpleBattleReport(report));
  E.I.onNE(ProtoId.S2CMonsterLeaveMap_ID, { Id: 1 });
  await pass(1.9);
  expect([unit.isValid, unit.marks.fightNewAni?.active]).toEqual([true, true]);
  await pass(0.2);
  expect([unit.isValid, RoleM.I.isSimpleFit, sent(ProtoId.C2SEndFight_ID)]).toEqual([false, false, ended]);
});

test.each([
  { rules: { BattleType: 6, AttackType: 1 }, unit: 1, stranger: 2, neighbour: 2 },
  { rules: { BattleType: 6, AttackType: 2 }, unit: 1, stranger: 2, neighbour: 0 },
  { rules: { BattleType: 7, AttackType: 0 }, unit: 2, stranger: 0, neighbour: 0 },
  { rules: { BattleType: 0, AttackType: 1 }, unit: 0, stranger: 0, neighbour: 0 },
])('who can be fought under $rules', async ({ rules, ...expected }) => {
  const { map, monster, player } = await showLife(MAZE, rules);
  player(11, { ShowAreaId: 9 });
  player(12);
  const unit = (await monster(1)).fightType;
  const [stranger, neighbour] = [11, 12].map((id) => map.getCharacter(id)?.fightType);
  expect({ unit, stranger, neighbour }).toEqual(expected);
});

test('a tap leads the role to a monster and asks for one fight; the next tap is heard again', async () => {
  const { map, monster, sent } = await showLife(MAZE);
  const unit = await monster(1);
  touches.tap(unit.roleAttr!);
  await pass(0.2);
  touches.tap(unit.roleAttr!);
  expect([sent(ProtoId.C2SStartFight_ID), sent(ProtoId.C2SStartMove_ID).length]).toEqual([[], 1]);
  await pass(2.5);
  expect([sent(ProtoId.C2SStartFight_ID), map.approach.aimID]).toEqual([[{ Type: UNIT_TYPE.Monster, Id: 1 }], -1]);

  touches.tap(unit.roleAttr!);
  await pass(0.3);
  expect(sent(ProtoId.C2SStartFight_ID)).toHaveLength(2);
});

test.each([
  { InstanceType: MapType.TOWWE, IID: 2001, event: EId.On_Tower_SendFit },
  { InstanceType: MapType.TXQY, IID: ELDER, event: EId.On_QYFIGHT },
  { InstanceType: 32, IID: ELDER, event: EId.On_CityWMoveEnd },
  { InstanceType: MapType.XYCM, IID: 2001, event: EId.On_C2SChallengeLimitFight },
])('instance $InstanceType hands its target over with $event', async ({ InstanceType, IID, event }) => {
  const { monster, sent, map } = await showLife(MAZE, { InstanceType });
  const handedOver = heard(event);
  touches.tap((await monster(1, undefined, { IID })).roleAttr!);
  await pass(2.5);
  expect([handedOver.mock.calls.length, sent(ProtoId.C2SStartFight_ID), map.approach.aimID]).toEqual([1, [], -1]);
});

test('an approach that cannot succeed leaves no target behind', async () => {
  const { map, monster, sent, terrain } = await showLife(MAZE);
  const lost = heard(EId.On_MoveToNPCEnd_MstLost);
  const ask = async (id: number, cell?: { x: number; y: number }) =>
    E.I.onE(EId.On_CHACT_CLICK, ACTION_RES_TYPE.PET, (await monster(id, cell)).roleModel, true);

  map.approach.autoFightRole(1);
  expect([map.approach.aimID, MapMove.I.isMove]).toEqual([-1, false]);

  // So far away that the route is the server's, which does not answer.
  await ask(2, terrain.route(terrain.start, v2(80, 42)).at(-1));
  expect(map.approach.aimID).toBe(2);
  await pass(6.2, undefined, 10);
  expect(map.approach.aimID).toBe(-1);

  await ask(3);
  E.I.onNE(ProtoId.S2CMonsterLeaveMap_ID, { Id: 3 });
  await pass(2.5);
  expect([lost.mock.calls, sent(ProtoId.C2SStartFight_ID), map.approach.aimID]).toEqual([[[3]], [], -1]);
});

test.each([
  { walker: v2(0, 10), blocked: [], cell: v2(8, 10) },
  { walker: v2(19, 11), blocked: [], cell: v2(12, 10) },
  { walker: v2(11, 0), blocked: [], cell: v2(10, 8) },
  { walker: v2(19, 10), blocked: ['12,10'], cell: v2(10, 12) },
  { walker: v2(10, 19), blocked: ['10,12', '8,10'], cell: v2(12, 10) },
  { walker: v2(10, 19), blocked: ['10,12', '8,10', '12,10', '10,8'], cell: v2(10, 8) },
])('from $walker with $blocked blocked the role stands on $cell', ({ walker, blocked, cell }) => {
  const isBlocked = (key: string) => blocked.some((each) => each === key);
  const ground = vi.spyOn(MapData.I, 'valueAt').mockImplementation(({ x, y }) => (isBlocked(`${x},${y}`) ? 0 : 1));
  expect(standCell(v2(10, 10), walker)).toEqual(cell);
  ground.mockRestore();
});

test('a report that is not to be shown, or cannot be, still ends its fight', async () => {
  const { map, sent } = await showLife(TOWN);
  const played = heard(EId.On_FIGHT_RECEIVE_PROTO);
  const report = (Idx: number, T: BATTLE_TYPE) =>
    E.I.onNE(ProtoId.S2CBattlefieldReport_ID, new Msg.S2CBattlefieldReport({ Idx, T }));
  map.autoQuick = true;
  report(1, BATTLE_TYPE.Family_Fight);
  MapCfg.I.isLoadMapComplete = false;
  report(2, BATTLE_TYPE.STAGE_BOSS);
  await pass(0.2);
  expect([sent(ProtoId.C2SEndFight_ID), played.mock.calls]).toEqual([[{ Idx: 2 }, { Idx: 1 }], []]);
});

test('a pasture pet takes its look from its own rows, and only the own pasture stays when bosses hide', async () => {
  const { map, monster, near } = await showLife(MAZE);
  const rows = [
    [Config.I.Cfg_Pet2_D, { Name: '小灵', AnimId: 7001, RebornAnimId: '7002|7003', UnitType: 1 }],
    [Config.I.Cfg_Sect_Pets_Data, { PetId: 900, Type: 0 }],
    [Config.I.Cfg_Sect_C_Pets_Data, { PetId: 900, Type: 2 }],
  ] as const;
  for (const [table, row] of rows) Object.assign(table, { 900: row });
  onTestFinished(() => {
    for (const [table] of rows) Reflect.deleteProperty(table, 900);
  });
  for (const MT of [1, 2, 3]) await monster(MT, near(MT * 2, 0), { IID: 900, MT });
  expect(textsOf(map.mapAllMonster.get(2)!)).toEqual(['小灵']);
  map.units.hideBoss(true);
  const pets = [...map.mapAllMonster.values()].map(({ role, active }) => [role.resourceID, active]);
  expect(pets).toEqual([
    [7001, true],
    [7003, false],
  ]);
});
