import { expect, test } from 'vitest';
import { touches } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapID } from '#m/cfg/mapKinds';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { SceneMap } from '#m/map/SceneMap';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { SwordFn } from '#s/m/swordH/ids';
import { GameRunTime } from '#s/reg/GameRunTime';
import { petsOf } from '#sandbox/features/pet/pets';
import { attrs, countOf, isFighting, pay, secondsOf, setAttrs, startFight, storedIn } from '#sandbox/services';
import { GRID_WAREHOUSE, POWER_PILL } from '#table/gridExploration';
import { TOWN } from '#table/map';
import { SWORD_ITEM } from '#table/swordSoul';
import { say } from '#tests/support/cuts';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { DungeonFn } from './ids';
import { StageState } from './mjtx/ids';
import { MJTXM } from './mjtx/MJTXM';
import { MJMap } from './mjtx/v/map/MJMap';
import { ToweN } from './paTa/ToweN';
import { TOWER_TYPES, TOWERS, TOWERTYPE } from './paTa/towers';
import { TEAM_TABS } from './team/tabs';
import { XLSLM } from './xlsl/XLSLM';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const OK = { text: '确定' };
const SLOW = 120_000;
const isHome = () => MapCfg.I.currentMap?.MapId === TOWN;

async function openPage(tab: string, query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('bFBen');
  await game.drag({ text: '组队' }, -400, 0);
  await game.tap({ text: tab });
  return game;
}

test.each(TOWER_TYPES)(
  'tower %i is climbed past a milestone and left',
  async (type) => {
    const game = await openPage('爬塔', { floor: 4 });
    await game.tap({ text: TOWERS[type].name });
    await game.tap(type === TOWERTYPE.XIANTONG ? 'btn_Go' : 'challenge');
    await game.until('the tower', () => MapCfg.I.currentMap?.MapId === type);
    startFight(game.player, { kind: BATTLE_TYPE.HJ_FB_HS, enemies: [{ name: '', hp: 1, atk: 0, def: 0 }] });
    await game.see('TC_Nd', 90);
    await game.see('cloud0');
    await game.see({ text: `${TOWERS[type].name} 第6层` });
    await game.tap('Bt_At');
    await game.tap('Bt_Tui');
    await game.tap(OK);
    await game.until('the town', isHome);
    expect([attrs(game.player)[TOWERS[type].best], SceneMap.I?.CanClickMap]).toEqual([5, true]);
  },
  SLOW,
);

test(
  'a lost floor ends the run, frees the ground and leads back to the page',
  async () => {
    const game = await openPage('爬塔', { floor: -1 });
    await game.tap('challenge');
    await game.until('the tower', () => !isHome());
    await game.see('BatGKF', 120);
    await game.tap('BatGKF/paper');
    await game.see({ text: '100层奖励' });
    expect([isHome(), SceneMap.I?.CanClickMap, attrs(game.player).GemTowerStageMax]).toEqual([true, true, 99]);
  },
  SLOW,
);

test('a climb goes on after a line that is cut in a fight, from the floor that it had reached', async () => {
  const game = await playHeadless({ veteran: 1, floor: 4 }, { weather: 'cut:2' });
  ToweN.I.CSTowerEnter(TOWERTYPE.BAOSHI);
  await game.until('the second floor from there', () => attrs(game.player).GemTowerStageMax === 6, 120);
  expect(game.player.received(ProtoId.C2SLogin_ID)).toHaveLength(2);
});

test('the fight at the end of a walk closes the question whether to leave', async () => {
  const game = await openPage('爬塔', { floor: 4 });
  await game.tap('challenge');
  await game.until('the walk to the boss', () => !isHome() && MapMove.I.isMove);
  await game.tap('Bt_Tui');
  await game.see('MsgBox');
  await game.until('the fight', () => isFighting(game.player));
  await game.gone('MsgBox');
});

test('the ranking shows the own place, and the daily prize is given once', async () => {
  const game = await openPage('爬塔', { floor: -1 });
  await game.tap({ text: '天仙塔' });
  await game.tap('BT_RK');
  await game.see({ text: '第1名' });
  await game.tap('btn_close');
  await game.tap({ text: '剑魂塔' });
  const essence = countOf(game.player, SWORD_ITEM.essence);
  await game.tap('dailyPrize');
  await game.tap('btn_Gain');
  await game.see('sp_Gain');
  expect([countOf(game.player, SWORD_ITEM.essence), game.shows('btn_Gain')]).toEqual([essence + 219, false]);
  await game.tap('btn_close');
  await game.tap({ text: TOWERS[TOWERTYPE.XIANTONG].name });
  await game.tap('bt_Reward');
  await game.see('XnTTPR/BgItem');
});

/** Far cells lie off the screen, so their points are handed to the map directly. */
async function exploreAll(game: Game): Promise<void> {
  await game.see('MJMap');
  while (!MJTXM.I.mjOver) {
    const map = MJMap.I as MJMap;
    const { X = 0, Y = 0 } = map.record?.Grids.find(({ EventId }) => EventId) ?? { X: map.curX === 1 ? 3 : 1, Y: 1 };
    if (game.shows('MJTXSM')) await game.tap('MJTXSM/confirm');
    else map.tapGround({ getLocation: () => map.nMap.toWorld(MJTXM.I.gRealPos(X, Y)) } as never);
    await game.pass(2);
    expect(attrs(game.player).YJFBPower).toBeGreaterThan(8);
  }
  await game.tap('MJOver/bClose');
  await game.see('bFBen');
  Link.I.To(DungeonFn.grid);
  await game.see('MJTX');
}

test('a touch on a cell walks the role there and costs power', async () => {
  const game = await openPage('探险');
  await game.tap('stage1/explore');
  await game.see('MJMap');
  await game.pass(2);
  const map = MJMap.I as MJMap;
  const power = attrs(game.player).YJFBPower;
  const { X = 0, Y = 0 } =
    map.record?.Grids.find(({ X, Y, EventId }) => !EventId && Math.abs(X - map.curX) + Math.abs(Y - map.curY) === 1) ??
    {};
  touches.tap(map.nMap.toWorld(MJTXM.I.gRealPos(X, Y)));
  await game.until('the arrival', () => map.curX === X && map.curY === Y);
  expect(attrs(game.player).YJFBPower).toBeLessThan(power);

  startFight(game.player, { kind: BATTLE_TYPE.HJ_FB_HS, enemies: [{ name: '', hp: 1e9, atk: 0, def: 0 }] });
  await game.tap('btn_skip', 60);
  await game.gone('LobUI');

  for (const [GuanQiaState, TriEventNum] of [
    [StageState.swept, 5],
    [StageState.fresh, 0],
  ]) {
    const stage = { FuBenId: 1, GuanQiaId: 1, FirstPass: true, GuanQiaState, TriEventNum, AllEventNum: 5 };
    game.player.send(ProtoId.S2CGetYJFBData_ID, { Fb: [stage] });
    await game.pass(0.5);
    expect(MJTXM.I.gData(1, 1)).toMatchObject(stage);
  }
});

test('the resting forest refuses a fight', async () => {
  const game = await openPage('仙林', { now: '2025-06-11T02:00' });
  await game.tap('sweepB');
  await game.see({ text: '休猎' });
  expect(XLSLM.I.getFgtId()).toBe(1);
});

test.each([
  [[1, 1, 1], 1],
  [[2, 1, 1], 0],
])('hosting with the choices %j resets a cleared forest %i times', async (CfgParam, resets) => {
  const game = await playHeadless({ veteran: 1, forest: 15 });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 86_400 });
  await game.pass(1);
  SetN.I.s_StartHelper([{ Id: 307, FuncId: DungeonFn.forest, Name: '仙林试炼', CfgParam, Status: 1 }]);
  await game.until('the request', () => game.player.received(ProtoId.C2SJungleFight_ID).length);
  await game.pass(1);
  expect(attrs(game.player).JungleHunt_AlreadyResetTimes).toBe(resets);
});

test('hosting explores on behind a fight that sweeps its windows away', async () => {
  const game = await playHeadless({ veteran: 1 });
  SetN.I.s_StartHelper([{ Id: 304, FuncId: DungeonFn.grid, Name: '秘境探险', CfgParam: [], Status: 1 }]);
  for (const swept of ['MJTXSM', 'MJOver']) {
    await game.see(swept, 60);
    GameRunTime.I.ClearAll();
  }
  await game.gone('MJMap');
});

test(
  'both stages of a chapter are explored, the next unlocks, and the next day the first is swept',
  async () => {
    const game = await openPage('探险');
    await game.see({ text: '通关青木遗迹' });
    await game.tap('stage1/explore');
    await game.tap('miniMap');
    await game.tap('overview/bClose');
    await game.tap('MJMap/bAddPower');
    await game.tap({ text: '使用' });
    expect([attrs(game.player).YJFBPower, countOf(game.player, POWER_PILL)]).toEqual([250, 9]);
    pay(game.player, { IId: POWER_PILL, N: 9 });
    await game.tap('MJMap/bAddPower');
    await game.tap({ text: '确定' });
    expect([attrs(game.player).YJFBPower, countOf(game.player, POWER_PILL)]).toEqual([300, 0]);
    await exploreAll(game);
    expect(countOf(game.player, POWER_PILL)).toBe(2);
    await game.tap('stage2/explore');
    await exploreAll(game);
    expect(MJTXM.I.lockOf(2)).toBe('');
    game.player.setNow(1000 * (secondsOf(game.player) + 86_400));
    await game.tap({ text: '青木遗迹' });
    await game.tap('stage1/sweep');
    await game.see({ text: '今日已扫荡' });
    await game.tap('bBag');
    await game.tap({ text: '领取', within: 'CurInc' });
    expect(storedIn(game.player, GRID_WAREHOUSE)).toEqual([]);
  },
  SLOW,
);

test(
  'in the forest a partner is swapped, wounds carry over, and blessing, box, elf and cure are had',
  async () => {
    const game = await openPage('仙林', { forest: 13 });
    const pet = XLSLM.I.units[0].IdStr;
    await game.tap('teamB');
    await game.tap('unit0');
    await game.tap('uptBtn');
    await game.tap({ text: '小麒麟' });
    await game.tap('XLTm1/confirm');
    expect(XLSLM.I.units[0].IdStr).not.toBe(pet);
    await game.tap('btn_close');
    await game.tap('point14/guard');
    await game.tap('fgtBtn');
    if (XLSLM.I.hadEmptyPos()) await game.tap({ text: '开始挑战' });
    await game.see('XLElf', 180);
    expect(XLSLM.I.canCure()).toBe(true);
    await game.tap('refreshBtn');
    await game.tap('blessing1');
    await game.tap(OK);
    await game.gone('XLElf');
    expect(XLSLM.I.XLData?.UseBuffIds).toHaveLength(13);
    await game.tap('point14/elf');
    await game.tap('buyBtn');
    await game.see('hadBuy');
    await game.tap('btn_close');
    await game.tap('getAllBox');
    await game.tap('cureB');
    await game.tap({ text: '确 定' });
    expect([XLSLM.I.CanOpenBoxNum, XLSLM.I.canCure()]).toEqual([0, false]);
    await game.tap('zhuFuB');
    await game.see({ text: '%', within: 'XLWish' });
    await game.tap('btn_close');
    await game.tap('shopB');
    await game.see({ text: '仙林商店', within: 'ShopP' });
    await game.see({ text: '领域·', within: 'ShopP' });
  },
  SLOW,
);

test('a forest refused for want of a team takes along whoever fights beside the role later', async () => {
  const game = await playHeadless({ level: 70 });
  Link.I.To(DungeonFn.forest);
  await game.tap('atFgtB');
  await game.see({ text: '没有可出战的伙伴' });
  petsOf(game.player)[0].B = 1;
  await game.tap('atFgtB');
  await game.until('the fight', () => isFighting(game.player));
});

test("the towers' page does not follow whoever goes from the stairs to the divine domain", async () => {
  const game = await playHeadless({ veteran: 1, floor: 3 });
  say(ProtoId.C2STowerEnter_ID, { MapId: TOWERTYPE.BAOSHI });
  await game.until('a floor is won', () => game.player.received(ProtoId.C2SEndFight_ID).length, 90);
  say(ProtoId.C2SEnterShenYu_ID);
  await game.until('the domain', () => MapCfg.I.currentMap?.MapId === MapID.ShenYu, 60);
  await game.pass(5);
  expect(game.shows('FuBen')).toBe(false);
});

test('a jump to one tower or one team instance turns the open page', async () => {
  const game = await openPage('爬塔');
  await game.see({ text: '宝石塔' });
  Link.I.To(SwordFn.tower);
  await game.see('JianHunUI');
  for (const { opensWith, kind } of TEAM_TABS.slice(1)) {
    Link.I.To(opensWith);
    await game.pass(1);
    expect(Views.TeamUI.I?.InstanceType).toBe(kind);
  }
});

test(
  'the forest fights on to the all-clear, is reset and swept',
  async () => {
    const game = await openPage('仙林', { ...FIELD, forest: 6 });
    await game.fightEnds();
    await game.tap('atFgtB');
    const stageFights = () => game.player.received(ProtoId.C2SStageFight_ID).length;
    const before = stageFights();
    await game.see('TGOver', 400);
    expect(stageFights(), 'a stage fight between two of the trial').toBe(before);
    await game.tap('TGOver/bClose');
    await game.tap('resetB');
    await game.tap({ text: '重 置' });
    expect(XLSLM.I.getFgtId()).toBe(1);
    await game.tap('sweepB');
    await game.see('Reward1');
    expect(XLSLM.I.XLData?.UseBuffIds.length).toBeGreaterThan(3);
  },
  SLOW,
);

test(
  'hosting plays a tower, the grid and the forest to their ends',
  async () => {
    const game = await playHeadless({ ...FIELD, veteran: 1, floor: -1, forest: 14 });
    setAttrs(game.player, { Guard: secondsOf(game.player) + 86_400 });
    await game.pass(5);
    const task = (FuncId: number, ...CfgParam: number[]) => ({ Id: FuncId, FuncId, Name: '副本', CfgParam, Status: 1 });
    SetN.I.s_StartHelper([
      task(DungeonFn.tower, TOWERTYPE.BAOSHI),
      task(DungeonFn.grid, 1, 1),
      task(DungeonFn.forest, 1),
    ]);
    await game.until('hosting', () => SetM.I.AutoHelperState);
    await game.until('its end', () => !SetM.I.AutoHelperState, 400);
    expect(game.player.received(ProtoId.C2STowerFight_ID)).toHaveLength(1);
    expect([MJTXM.I.gData(1, 1)?.FirstPass, XLSLM.I.passState, MapData.I.inMJTX]).toEqual([true, true, false]);
  },
  SLOW,
);
