import { beforeAll, expect, test, vi } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { BagM } from '#s/m/bag/BagM';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { DrmLndM } from '#s/m/kuaFu/drmLnd/DrmLndM';
import { JZM } from '#s/m/kuaFu/zzjz/JZM';
import { MarryM } from '#s/m/marry/MarryM';
import { QYuanN } from '#s/m/qYuan/QYuanN';
import { GKM, type StageInfo } from '#s/m/stage/GKM';
import { GKN } from '#s/m/stage/GKN';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { loadGameData } from '#tests/support/assets';
import { textsOf } from '#tests/support/screen';
import { Msg, ProtoId } from '#types/proto';
import { LobDf } from './LobDf';
import { endFight, enterMap, heard, pass, showLobby, shown, startFight, tap } from './lobby.fixture';

beforeAll(loadGameData);

function playStageLine(record: Partial<StageInfo>) {
  vi.spyOn(GKM.I, 'getCurrStage').mockReturnValue({ ...GKM.I.getStage(0)!, SS: 31, MapId: 1, ...record });
  vi.spyOn(GKM.I, 'getMapMonster').mockReturnValue({ Id: 2, IID: 2001, Pos: { x: 20, y: 30 }, dirEct: 3 });
  return {
    getCanAuto: vi.spyOn(GKM.I, 'getCanAuto').mockReturnValue(true),
    getCanCMap: vi.spyOn(GKM.I, 'getCanCMap').mockReturnValue({ isChange: false, MapId: 2 }),
    fight: vi.spyOn(GKN.I, 'CSSFight').mockReturnValue(),
  };
}

async function showStage(record: Partial<StageInfo> = {}, role: Partial<RoleAttrs> = {}) {
  let line!: ReturnType<typeof playStageLine>;
  const lobby = await showLobby({ role, guests: /ChnMap/, plugIn: () => (line = playStageLine(record)) });
  const bagIsFull = vi.spyOn(BagM.I, 'getBagIsFull').mockReturnValue(false);
  const smelt = vi.spyOn(BagM.I, 'BagSkip').mockReturnValue();
  const states = () => lobby.sent(ProtoId.C2SAutoStage_ID).map((body) => (body as { State: number }).State);
  return { ...lobby, line, bagIsFull, smelt, states };
}

function playFight(T: BATTLE_TYPE, Win: number): void {
  const report = startFight({ T, Win });
  pass(5);
  endFight();
  pass(6);
  E.I.onE(EId.On_FightResult_Close, report);
}

test.each([
  { when: 'at stage 30', record: { SS: 30 }, says: ['首充或者通关30关后开启自动战斗'], sends: [] },
  { when: 'at stage 31', says: [], sends: [1] },
  { when: 'after a recharge', record: { SS: 2 }, role: { FirstRechargeDate: '2025-01-01' }, says: [], sends: [1] },
  { when: 'while on', role: { AutoStage: 1 }, says: [], sends: [0] },
  { when: 'with all cleared', record: { MapTG: true }, says: ['关卡已全部通关'], sends: [] },
  { when: 'with a full bag', full: true, says: [], sends: [0] },
  { when: 'before a barred stage', barred: true, says: [], sends: [] },
])('the auto button $when sends $sends', async ({ record, role, full = false, barred = false, says, sends }) => {
  const { toasts, states, bagIsFull, smelt, line } = await showStage(record, role);
  bagIsFull.mockReturnValue(full);
  line.getCanAuto.mockReturnValue(!barred);
  tap('btnAtF');
  expect([toasts, states()]).toEqual([says, sends]);
  expect(smelt).toHaveBeenCalledTimes(Number(full));
  expect(shown('AnimNode') !== undefined).toBe(sends[0] === 1);
});

test('automatic fighting asks for one fight per result, and ends with the first loss', async () => {
  const { line, states } = await showStage();
  tap('btnAtF');
  pass(2.5);
  expect(line.fight).not.toHaveBeenCalled();
  pass(30);
  expect(line.fight).toHaveBeenCalledTimes(1);
  playFight(BATTLE_TYPE.STAGE_BOSS, 1);
  expect(line.fight, 'not while the result shows').toHaveBeenCalledTimes(1);
  pass(5.5);
  expect(line.fight).toHaveBeenCalledTimes(2);
  playFight(BATTLE_TYPE.STAGE_BOSS, 0);
  pass(30);
  expect(line.fight).toHaveBeenCalledTimes(2);
  expect(states()).toEqual([1, 1, 0]);
});

test.each([
  ['a refusal', () => E.I.onE(EId.On_GK_BossFight)],
  ['a result without a report', () => E.I.onE(EId.On_FightResult_Close)],
  ['a lost duel', () => playFight(BATTLE_TYPE.QieCuo, 0)],
  ['a fight that ends without a result', () => [startFight(), endFight()]],
])('automatic fighting goes on after %s', async (_, happen) => {
  const { line } = await showStage({}, { AutoStage: 1 });
  pass(4);
  happen();
  pass(20);
  expect(line.fight).toHaveBeenCalledTimes(2);
});

test('the last win of a map moves on, and the next fight waits for the overlay', async () => {
  const { line, sent } = await showStage({}, { AutoStage: 1 });
  line.getCanCMap.mockReturnValue({ isChange: true, MapId: 2 });
  playFight(BATTLE_TYPE.STAGE_BOSS, 1);
  expect(sent(ProtoId.C2SChangeMap_ID)).toEqual([{ MapId: 2 }]);
  pass(5);
  expect(line.fight).not.toHaveBeenCalled();
  GmMgr.I.specUI.need('guest').destroy();
  pass(5.5);
  expect(line.fight).toHaveBeenCalledOnce();
});

test('the very last win switches automatic fighting off and stays on the map', async () => {
  const { line, sent, toasts, states } = await showStage({ MapTG: true }, { AutoStage: 1 });
  line.getCanCMap.mockReturnValue({ isChange: true, MapId: 7 });
  playFight(BATTLE_TYPE.STAGE_BOSS, 1);
  expect([toasts, states(), sent(ProtoId.C2SChangeMap_ID)]).toEqual([['关卡已全部通关'], [0], []]);
});

test('on an instance map results change nothing and no stage is fought', async () => {
  const { line, states } = await showStage({}, { AutoStage: 1 });
  enterMap(201);
  playFight(BATTLE_TYPE.STAGE_BOSS, 0);
  pass(30);
  expect([RoleM.I.d.AutoStage, states(), line.fight.mock.calls]).toEqual([1, [], []]);
});

test('a ready map gets one monster, and a role left behind on a cleared map is sent on', async () => {
  const { sent } = await showStage({ MapId: 2 });
  const placed = heard(EId.On_AddMonsterToMap);
  E.I.onE(EId.On_InitMonsterToMap);
  expect(placed).toMatchObject([[{ IID: 2001, X: 20, Y: 30 }]]);
  expect(sent(ProtoId.C2SChangeMap_ID)).toEqual([{ MapId: 2 }]);
});

test('the luck button goes with the last encounter fought', async () => {
  await showLobby();
  Object.assign(Config.I.Cfg_Instance_ActLuck_Data, { 1: { NameIcon: 'a' }, 2: { NameIcon: 'b' } });
  QYuanN.I.chosenId = 1;
  const fought = (Tag: number) => E.I.onNE(ProtoId.S2CActLuckFight_ID, new Msg.S2CActLuckFight({ Tag }));
  E.I.onNE(ProtoId.S2CActLuckOpen_ID, new Msg.S2CActLuckOpen({ ActId: [1, 2] }));
  fought(0);
  QYuanN.I.chosenId = 2;
  fought(1);
  expect(shown('iconName')?.$Sprite?.__p__).toBe('i/m/qYuan/btnArry/b');
  fought(0);
  expect(shown('BtnQiYuan')).toBeUndefined();
});

test('the party badge counts the players, and stays for as long as either party does', async () => {
  const Users = [1, 2, 3].map(() => new Msg.IllusionMember());
  DrmLndM.I.MyTeamDt = new Msg.S2CIllusionMyTeam({ Team: new Msg.IllusionTeam({ Users }) });
  MarryM.I.redBag = new Msg.S2CWeddingMsg();
  await showLobby();
  const { HJTeam, btn_xi } = LobDf.I as LobDf;
  expect([textsOf(HJTeam), btn_xi.active], 'told at the login').toEqual([expect.arrayContaining(['3/3']), true]);
  const players = [1, 2].map(() => new Msg.TeamMember());
  CTeamM.I.FBMyTeam[JZM.I.funId] = { team: new Msg.SceneTeam({ TeamId: 1, Players: players }), players };
  E.I.onE(EId.On_S2CTeamInfo, new Msg.S2CTeamInfo());
  expect(textsOf(HJTeam)).toContain('2/3');
  CTeamM.I.FBMyTeam[JZM.I.funId] = null;
  E.I.onE(EId.On_S2CLeaveTeamOut);
  expect(textsOf(HJTeam)).toContain('3/3');
  E.I.onE(EId.On_HJ_ExitTeam);
  expect(HJTeam.active, 'the leader has removed a member').toBe(true);
  DrmLndM.I.MyTeamDt = null;
  E.I.onE(EId.On_HJ_ExitTeam);
  expect(HJTeam.active).toBe(false);
});

test('the task line leads to a running task, claims a done one, and goes with the last', async () => {
  const { sent } = await showLobby();
  const jump = vi.spyOn(Link.I, 'To').mockReturnValue(true);
  const report = (S: TaskState) => {
    const Task = [new Msg.TaskEntry({ T: TaskType.TaskType_Main, Id: 1, S })];
    TaskData.I.SetData(new Msg.S2CRoleTask({ Task }));
  };
  for (const state of [TaskState.Running, TaskState.Done]) {
    report(state);
    tap('goal');
  }
  expect(jump).toHaveBeenCalledOnce();
  expect(sent(ProtoId.C2SGetTaskPrize_ID)).toMatchObject([{ TaskId: 1, TaskType: TaskType.TaskType_Main }]);
  report(TaskState.Claimed);
  expect(shown('goal')).toBeUndefined();
});
