import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { census, distance, instantiate, loader, type Node, stage, touches } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { sheetUses } from '#m/act/actors.fixture';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BATTLE_TYPE, BtlCfg, CLIENT_PRIV_SHOW_TYPE, CLIENT_SHOW_TYPE as K, UNIT_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { heard, pass } from '#m/map/world.fixture';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { UI_PH } from '#m/ui/UICfg';
import { loadGameData } from '#tests/support/assets';
import { showRoot, textsOf } from '#tests/support/screen';
import { type C2SEndFight, Msg, ProtoId } from '#types/proto';
import { monster, on, player, report, step } from './reports.fixture';
import { SceneBattle } from './SceneBattle';
import { playersPosition } from './seats';
import { bondSocket } from './shows/bonds';

beforeAll(async () => {
  await loadGameData();
  await loader.loadAsync('prefab', UI_PH.Player);
});

const { DEFAULT_ATTACK: HIT } = K;
/** Of the lobby, with room for the fighters' names. */
const BAR_HEIGHT = 200;
const T = BATTLE_TYPE;
const blow = (damage = 10) => step(3, [on(18, [HIT, damage])]);
const blows = (count: number) => Array.from({ length: count }, () => blow(0));

async function showScene() {
  const layers = await showRoot();
  layers.battle.addChild(instantiate(await loader.loadAsync('prefab', UI_PH.Battle)));
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  const send = vi.spyOn(NetMgr.I, 'sendMessage').mockReturnValue();
  const errors = vi.spyOn(console, 'error');
  const ends = heard(EId.On_FIGHT_END);
  const realEnds = heard(EId.On_FIGHT_REAL_END);
  const rounds = heard(EId.On_FIGHT_ROUND_CHANGE);
  const scene = SceneBattle.instance as SceneBattle;
  const told = () =>
    send.mock.calls.filter(([id]) => id === ProtoId.C2SEndFight_ID).map(([, end]) => (end as C2SEndFight).Idx);
  return {
    scene,
    errors,
    rounds,
    told,
    figure: (position: number) => scene.fight?.AllUnit[position] as AiaPly,
    /** The server and the game have heard of exactly these ends, and nothing of a fight is left. */
    expectEnded(...indexes: number[]) {
      expect(told()).toEqual(indexes);
      expect([ends.mock.calls.length, realEnds.mock.calls.length]).toEqual([indexes.length, indexes.length]);
      const flags = [BtlCfg.I.isFight, BtlCfg.I.isBattleShow, RoleM.I.isFighting, RoleM.I.isRealFighting];
      expect([...flags, scene.node.active, scene.battle.childrenCount > 0]).not.toContain(true);
      expect(layers.map.opacity).toBe(255);
    },
  };
}

test('a fight runs in, strikes, walks back and ends, and gives back all it took', async () => {
  const { scene, figure, expectEnded, errors } = await showScene();
  const play = async (Idx: number, watch?: () => void) => {
    E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report([blow(40), blow(60)], { Idx }));
    await pass(9, watch);
  };
  const seen = new Set<string>();
  await play(1, () => {
    if (!figure(18)) return;
    seen.add(`at ${figure(3).x},${figure(3).y}`).add(`hp ${figure(18).hp}`);
    for (const text of textsOf(scene.battle)) seen.add(text);
  });
  const home = playersPosition(3);
  const target = playersPosition(18);
  const path = [`at ${home.x},${home.y}`, `at ${target.x + 70},${target.y - 70}`];
  expect([...seen]).toEqual(expect.arrayContaining([...path, 'hp 100', 'hp 60', 'hp 0', '-40', '-60']));
  expectEnded(1);

  const before = { ...census };
  await play(2);
  expectEnded(1, 2);
  expect([census.nodes, census.timers, sheetUses()]).toEqual([before.nodes, before.timers, 0]);
  expect(errors).not.toHaveBeenCalled();
});

test.each<[string, (scene: SceneBattle) => unknown]>([
  ['a skip', () => E.I.onE(EId.On_STOP_FIGHT)],
  ['a map change, in a kind that it ends', () => E.I.onE(EId.On_STOP_FIGHT, true)],
  ['a page that draws no frames', () => vi.advanceTimersByTime(21_000)],
  ['closeBattle', (scene) => scene.closeBattle()],
])('%s ends a very long fight once, and a late skip does nothing', async (_name, leave) => {
  const { scene, expectEnded } = await showScene();
  scene.initData(report(blows(20_000)));
  await pass(3);
  leave(scene);
  expectEnded(1);
  scene.skipBattle();
  await pass(3);
  expectEnded(1);
});

test('a map change leaves a boss fight alone', async () => {
  const { scene, told } = await showScene();
  scene.initData(report(blows(9), { T: T.STAGE_BOSS }));
  scene.skipBattle(true);
  expect([told(), BtlCfg.I.isFight]).toEqual([[], true]);
});

test.each([
  ['no units', () => []],
  ['a unit twice on one seat', () => [player(3), monster(18), monster(18)]],
  [
    'a figure without sheets, on a seat that the table lacks',
    () => [player(3), monster(18), monster(55, { AnimId: 9 })],
  ],
])('a report with %s ends properly', async (_name, units) => {
  const { scene, expectEnded } = await showScene();
  scene.initData(report([blow()], { U: units() }));
  await pass(5);
  expectEnded(1);
});

test('figures that never get ready hold the first step back for five seconds', async () => {
  const { scene, rounds, figure } = await showScene();
  vi.spyOn(AiaCom.prototype, 'whenReady').mockReturnValue();
  scene.initData(report(blows(3)));
  await pass(6.8);
  expect(rounds).not.toHaveBeenCalled();
  await pass(0.5);
  expect([rounds.mock.calls, figure(18).opacity]).toEqual([[[1]], 255]);
});

test('a report before the map is in is only answered', async () => {
  const { scene, told } = await showScene();
  MapCfg.I.isLoadMapComplete = false;
  scene.initData(report(blows(1)));
  expect([told(), BtlCfg.I.isFight]).toEqual([[1], false]);
});

test.each([T.QieCuo, T.Family_Fight])('a report of kind %i replaces another fight and plays in full', async (kind) => {
  const { scene, expectEnded, told } = await showScene();
  scene.initData(report(blows(9)));
  await pass(2.5);
  scene.initData(report(blows(2), { Idx: 2, T: kind }));
  await pass(4.3);
  expect(told()).toEqual([1]);
  await pass(1);
  expectEnded(1, 2);
});

test('double speed shortens the steps', async () => {
  const { scene, expectEnded } = await showScene();
  AiaCfg.I.SPEED = 0.5;
  scene.initData(report(blows(4)));
  await pass(4.6);
  expectEnded(1);
});

test('a family series goes on after a skip, and ends once with its last report', async () => {
  const { scene, expectEnded } = await showScene();
  const labels = heard(EId.On_SetFamFgtLabel);
  for (const Idx of [1, 2, 3]) scene.initData(report(blows(1), { Idx, T: T.Family_Fight }));
  await pass(1);
  scene.skipBattle();
  await pass(8);
  expect(labels.mock.calls).toEqual([[0], [1], [2]]);
  expectEnded(3);
});

test('a crowd that began to fight on a tall screen stands above the bar of the lobby when the phone is turned', async () => {
  onTestFinished(() => stage.setSize(720, 1280));
  stage.setSize(720, 1558);
  const { scene, figure } = await showScene();
  const U = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].flatMap((seat) => [player(seat), monster(seat + 10)]);
  E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report(blows(9), { U }));
  await pass(2);
  const heightAboveBar = () => scene.battle.toWorld(figure(1).position).y - BAR_HEIGHT;
  expect(heightAboveBar()).toBeGreaterThan(0);
  stage.setSize(960, 1280);
  expect(heightAboveBar()).toBeGreaterThan(0);
});

test('each fight of a double ladder series has half of the bars, and a skip ends the series', async () => {
  const { scene, expectEnded } = await showScene();
  const U = [player(3), player(18)];
  for (const Idx of [1, 2, 3]) scene.initData(report([blow(50)], { Idx, U, T: T.TianTi_Shuang }));
  const shown = new Set<string>();
  await pass(6.5, () => scene.vsTTName.active && shown.add(textsOf(scene.TT_ProLeft.node)[0]));
  expect([...shown]).toEqual(['100%', '75%', '50%']);
  touches.tap(scene.zszzBuffL);
  await pass(0.2);
  expect(textsOf(GmMgr.I.fightUI)).toContain('无视压制');
  scene.skipBattle();
  expectEnded(2);
  expect(textsOf(GmMgr.I.fightUI)).toEqual([]);
});

test.each([
  [T.QieCuo, 1],
  [T.JXSC_PVP, 0],
])('in kind %i a higher realm suppresses %i of the realms 3, 5 and 7 before the first step', async (kind, count) => {
  const { scene, rounds } = await showScene();
  const U = [3, 17, 18, 19].map((seat, index) => player(seat, { RealmLevel: [5, 3, 5, 7][index] }));
  scene.initData(report(blows(3), { U, T: kind }));
  await pass(1);
  const slots = scene.node.find('shows/jjbg/jingjieyazhi/xiafang/Layout')?.children ?? [];
  expect(slots.filter((slot) => slot.active)).toHaveLength(count);
  await pass(2);
  expect(rounds).toHaveBeenCalledTimes(count ? 0 : 1);
  await pass(1);
  expect(rounds).toHaveBeenCalledTimes(1);
});

test.each([
  ['the button', 1],
  ['the clock', 6.4],
])("a catch by %s is played once, in place of the report's steps", async (way, seconds) => {
  const { scene, expectEnded, figure } = await showScene();
  scene.initData(report(blows(9), { T: T.CATCH_PET }));
  await pass(seconds);
  if (way === 'the button') for (const _tap of [1, 2]) scene.addCatchPet();
  const pet = figure(18);
  const seen = new Set<boolean>();
  await pass(1.6, () => scene.fight && seen.add(pet.active));
  expect([...seen]).toEqual([true, false]);
  expectEnded(1);
});

test('every effect kind, banner and helper has its layouts and pictures', async () => {
  const { scene, errors, expectEnded } = await showScene();
  const kinds = [...Object.values(K), ...Object.values(CLIENT_PRIV_SHOW_TYPE)].filter(
    (kind) => typeof kind === 'number',
  );
  const tough = { H: 1000, MH: 1000, DogAnimId: 7002 };
  const U = [player(3), monster(8, { ...tough, T: 1 }), monster(13), monster(18, tough)];
  const everything = on(18, ...kinds.filter((kind) => kind !== K.PigChange).map((kind): [number, number] => [kind, 1]));
  const steps = [
    step(3, [everything], { S: 14101 }),
    step(8, [everything, new Msg.AtkUnit({ P: 13, Protects: 18 })], { ShapeStage: 1, S: 112 }),
    ...[14091, 14092, 14093, 14099, 14097, 14061].map((S) => step(18, [on(3)], { S })),
  ];
  loader.missing.clear();
  const asked = vi.spyOn(ResMgr.I, 'getPrefab');
  scene.initData(report(steps, { U, ZhanFaIDs: [1, 4] }));
  await pass(21);
  expectEnded(1);
  expect([errors.mock.calls, [...loader.missing]]).toEqual([[], []]);
  expect(new Set(asked.mock.calls.map(([path]) => path)).size).toBeGreaterThan(30);
});

test('a mecha names its passive skill once, a war god enters once a round, a companion stands at the back and strikes in its step', async () => {
  const { scene, figure, expectEnded, errors } = await showScene();
  const rows = [
    [Config.I.Cfg_YanJia_zhujia, { 1: [{ PassiveSkillId: '201:1', HeadPic: 'img_tianxian1' }] }],
    [Config.I.Cfg_Zorvan_Data, { SkinId: 900 }],
    [Config.I.Cfg_Skin_Data, { AnimId: '7003' }],
  ] as const;
  for (const [table, row] of rows) Object.assign(table, { 900: row });
  onTestFinished(() => {
    for (const [table] of rows) Reflect.deleteProperty(table, 900);
  });
  const U = [
    monster(3, { ZorvanId: 900 }),
    monster(7, { T: UNIT_TYPE.YanJia, ...toAttrLists({ Show_YanJia_Skin: 900 }) }),
    monster(8, { T: UNIT_TYPE.Warrior, ...toAttrLists({ Show_WarriorCurGC: 1 }) }),
    monster(18),
  ];
  const steps = [1, 1, 2].flatMap((R) => [7, 8].map((seat) => step(seat, [on(18)], { R })));
  steps.push(step(3, [on(18, [HIT, 1])], { R: 2, ShapeStage: 2 }));
  scene.initData(report(steps, { U }));
  await pass(1);
  expect([figure(3).companions.backPart?.role.resourceID, figure(3).companions.backPart?.parent]).toEqual([
    7003,
    figure(3),
  ]);
  const banners = new Set<Node>();
  const home = { ...figure(3).position };
  let [masterRan, spiritRan] = [0, 0];
  await pass(12, () => {
    if (figure(3)) {
      masterRan = Math.max(masterRan, distance(figure(3).position, home));
      spiritRan = Math.max(spiritRan, distance(figure(3).companions.backPart!.position, { x: 0, y: 0 }));
    }
    for (const banner of [scene.node.find('shows/ws_posE'), scene.battle.find('zj_tqbz')])
      if (banner) banners.add(banner);
  });
  expect([...banners].map(({ name }) => name)).toEqual(['zj_tqbz', 'ws_posE', 'ws_posE']);
  expect([masterRan, spiritRan > 200]).toEqual([0, true]);
  expectEnded(1);
  expect(errors).not.toHaveBeenCalled();
});

test('the bond service hears who stands at the start and after a death, and its error stops nothing', async () => {
  const { scene, expectEnded, errors } = await showScene();
  const refreshPartnerRelate = vi.fn();
  bondSocket.service = { refreshPartnerRelate, refreshRelationEnemyRelate: () => JSON.parse('{') };
  onTestFinished(() => void Object.assign(bondSocket, { service: null }));
  errors.mockReturnValue();
  const hero = (seat: number) => monster(seat, { T: UNIT_TYPE.Hero, I: seat + 100 });
  scene.initData(report([blow(100), step(3, [on(17)]), step(3, [on(17)])], { U: [3, 17, 18].map(hero) }));
  await pass(8);
  expect(refreshPartnerRelate.mock.calls.map(([side, groups]) => [side, groups[UNIT_TYPE.Hero]])).toEqual([
    [0, { upIds: [117, 118], upPos: [17, 18], downIds: [103], dowPos: [3] }],
    [1, { upIds: [117], upPos: [17], downIds: [103], dowPos: [3] }],
  ]);
  expect(errors.mock.calls.map(([text]) => text)).toEqual(['战斗羁绊', '战斗羁绊']);
  expectEnded(1);
});

test('a scene that goes in mid-fight leaves no sheets in use', async () => {
  const { scene } = await showScene();
  scene.initData(report(blows(9)));
  await pass(2.7);
  scene.node.destroy();
  stage.step();
  expect([SceneBattle.instance, sheetUses()]).toEqual([null, 0]);
});
