import { beforeAll, expect, test, vi } from 'vitest';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { MapData } from '#m/map/MapData';
import { heard } from '#m/map/world.fixture';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CommonNet } from '#s/com/CommonNet';
import { loadGameData } from '#tests/support/assets';
import { ProtoId } from '#types/proto';
import { GKM } from './GKM';
import { GKN } from './GKN';
import { setRole, showGame } from './stage.fixture';
import { placeOf, type StageRow } from './stageLine';

beforeAll(loadGameData);

test.each([
  [0, { SS: 1, MapId: 1, ChangeM: false, Last: undefined, PStage: 10, CDG: 20, NDG: 4 }, false],
  [9, { SS: 10, MapId: 1, ChangeM: true, Last: '1', PStage: 1, CDG: 56, CDE: 12 }, false],
  [10, { SS: 11, MapId: 2, ChangeM: false, PStage: 10, CDG: 60, MapTG: false }, true],
  [60, { SS: 60, MapId: 6, MapTG: true }, true],
])('with %i stages cleared', async (CurrStage, record, isChange) => {
  await showGame({ CurrStage });
  expect(GKM.I.getCurrStage()).toMatchObject(record);
  expect(GKM.I.getCanCMap()).toEqual({ isChange, MapId: record.MapId });
});

test('the preview grows along the map and counts only the currencies; returning players tick faster', async () => {
  await showGame();
  const first = GKM.I.getStage(0);
  const third = GKM.I.getStage(2);
  expect(third?.SP.map(({ DropNum }) => DropNum)).toEqual([5, 700, 200, 0, 0, 0]);
  expect([first?.FV, third?.FV]).toEqual([964, 1339]);
  GKM.I.isHomecoming = true;
  expect(GKM.I.getStage(0)?.CDG).toBe(30);
});

test.each([
  [9, 10],
  [10, 0],
  [19, 0],
  [20, 21],
])('on a long first map, %i cleared is position %i', (cleared, position) => {
  expect(placeOf([{ MinStageNum: 30 } as StageRow], cleared)?.position).toBe(position);
});

test('the last win of all still raises the income, as it promised', async () => {
  await showGame();
  const count = Config.I.Cfg_Stage_Data.reduce((sum, { MinStageNum }) => sum + MinStageNum, 0);
  const last = GKM.I.getStage(count - 1);
  expect(GKM.I.getStage(count)).toMatchObject({ SS: count, MapTG: true, CDG: (last?.CDG ?? 0) + (last?.NDG ?? 0) });
});

test('conditions are worded, and one of an unknown kind bars the stage without a word', async () => {
  const game = await showGame({ CurrStage: 9, Level: 7 });
  expect(GKM.I.getCanAuto()).toBe(false);
  expect(game.toasts()).toEqual(['闯关需要达到角色达到8级(未达成)']);
  setRole({ Level: 8 });
  expect(GKM.I.getCanAuto()).toBe(true);

  Object.assign(Config.I.Cfg_LimitCondition_Data, {
    91: { ConditionFunc: 23, Param1: 4, Param2: 3 },
    92: { ConditionFunc: 77 },
  });
  expect(GKM.I.getLimitCan('1|91')?.map(({ P1 }) => P1)).toEqual(['角色达到8级(已达成)', '角色达到4转3重(未达成)']);
  expect(GKM.I.getLimitCan('1|92')).toContainEqual({ P1: '', P2: '', P3: false });
});

test('roaming monsters go round the trace, and begin anew on another map', async () => {
  await showGame();
  const enter = (MapId: number, MapType = 1) => {
    const row = Config.I.Cfg_Map_Data[1];
    MapData.I.currentMap = row ? { ...row, MapId, MapType, MapTrace: '10,10|40,30|20,50' } : null;
  };
  enter(1);
  expect([1, 2, 3].map(() => GKM.I.getMapMonster())).toEqual([
    { Id: 2, IID: 2008, Pos: { x: 46, y: 36 }, dirEct: ACTION_DIRECT.LEFT_UP },
    { Id: 3, IID: 2004, Pos: { x: 14, y: 56 }, dirEct: ACTION_DIRECT.RIGHT_UP },
    { Id: 1, IID: 2001, Pos: { x: 4, y: 4 }, dirEct: ACTION_DIRECT.RIGHT_DOWN },
  ]);
  GKM.I.getMapMonster();
  enter(2);
  expect(GKM.I.getMapMonster()?.Id).toBe(2);
  expect(MapData.I.currentVMMonsterPos).toEqual({ x: 40, y: 30 });
  enter(3, 2);
  expect(GKM.I.getMapMonster()).toBeUndefined();
});

test.each([
  {
    what: 'a fight that is refused',
    ask: () => GKN.I.fightNow(),
    answer: () => E.I.onNE(ProtoId.S2CStageFight_ID, { Tag: 5 }),
    toasts: ['等级不足'],
  },
  {
    what: 'an automatic fight that is never answered',
    ask: () => GKN.I.CSSFight(),
    answer: () => vi.advanceTimersByTime(13_000),
    toasts: [],
  },
])('$what frees the stage line', async ({ ask, answer, toasts }) => {
  const game = await showGame();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'clearInterval'] });
  const restarts = heard(EId.On_GK_BossFight);
  ask();
  answer();
  expect(game.toasts()).toEqual(toasts);
  expect(CommonNet.I.fightNeedCloseAll).toBe(false);
  expect(restarts).toHaveBeenCalledOnce();
  ask();
  expect(game.timesSent(ProtoId.C2SStageFight_ID)).toBe(2);
});
