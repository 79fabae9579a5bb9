import { beforeAll, describe, expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { BATTLE_TYPE as T } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { heard } from '#m/map/world.fixture';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { SetM } from '#s/m/set/SetM';
import { showGame } from '#s/m/stage/stage.fixture';
import { GameRunTime } from '#s/reg/GameRunTime';
import { EfcMgr } from '#s/uts/EfcMgr';
import { ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { settle, tapVeil, textsOf } from '#tests/support/screen';
import { Msg, ProtoId, type S2CBattlefieldReport, type S2CPrizeReport } from '#types/proto';
import { BatRst } from './BatRst';
import { BatRtN } from './BatRtN';
import results from './feature';
import { ResultPlugs } from './ResultPlugs';

beforeAll(loadGameData);

const items = (...ids: number[]) => ids.map((IId) => new Msg.ItemData({ IId, N: 777 }));
const prizeOf = (fields: Partial<S2CPrizeReport> = {}) =>
  new Msg.S2CPrizeReport({ FBType: T.STAGE_BOSS, Type: 1, Idx: 1, Items: items(ITEM.silver), ...fields });
const fightOf = (fields: Partial<S2CBattlefieldReport> = {}) =>
  new Msg.S2CBattlefieldReport({ T: T.STAGE_BOSS, Idx: 1, Win: 1, ...fields });

const start = (fight: S2CBattlefieldReport) => E.I.onE(EId.On_FIGHT_STAR, fight);
const end = (fight: S2CBattlefieldReport) => E.I.onE(EId.On_FIGHT_REAL_END, fight.Win, fight);
const send = (prize: S2CPrizeReport) => E.I.onNE(ProtoId.S2CPrizeReport_ID, prize);
const panels = () => GmMgr.I.topUI.children.filter(({ name }) => /^(Bat|WinFSe)/.test(name));

async function appear(): Promise<void> {
  stage.advance(0.2);
  await settle();
}

async function begin(code?: number) {
  const game = await showGame();
  results.models();
  results.packets();
  if (code !== undefined) {
    const codes = { FightReportWin: code, FightReportFail: code, FightReportSweep: code };
    vi.spyOn(Config.I, 'getFightSceneReport').mockReturnValue(codes);
  }
  const closes = heard(EId.On_FightResult_Close);
  const ends = () => ({ claims: game.timesSent(ProtoId.C2SGetBattlePrize_ID), closed: closes.mock.calls.flat() });
  return { ...game, ends };
}

async function play(fields: Partial<S2CPrizeReport> = {}, OverRoundType = 0) {
  const prize = prizeOf(fields);
  const fight = fightOf({ T: prize.FBType, Win: Number(prize.Type !== 2), OverRoundType });
  start(fight);
  end(fight);
  send(prize);
  await appear();
  return fight;
}

test.each<[string, number, Partial<S2CPrizeReport>, string | undefined, string?]>([
  ['a won stage', 1, {}, 'BatGKW', '领取奖励(6s)'],
  ['a win without items', 8, { Items: [] }, 'BatGKW', '确定(6s)'],
  ['a win of an unknown code', 8, {}, undefined],
  ['a quick win of a stage', 1, { Type: 6 }, undefined],
  ['a win of another kind', 1, { FBType: T.Marry_FB }, 'WinFSe'],
  ['a custom fight without a row', 0, { FBType: T.SSS_Custom, Type: 2 }, 'WinFSe'],
  ['a scene without panels', 0, {}, undefined],
  ['a loss', 14, { Type: 2 }, 'BatGKF', '点击任意区域关闭'],
  ['lost sparring', 11, { Type: 2, FBType: T.QieCuo }, 'BatGKF', '确定(5s)'],
  ['a lost dream land', 11, { Type: 2, FBType: T.HJ_FB_HS }, 'BatGKF', '重新挑战(5s)'],
  ['a named catch', 1, { FBType: 206, FightNick: '甲' }, 'BatGKW'],
  ['an arena fight', 2, { FBType: T.JJC }, 'WinFSe', '当前排名:'],
  ['the sect boss', 8, { FBType: T.sect_Boss, Data: [90, 3, 120] }, 'BatGKS', '第<color=#46ff69>2</c>名伤害'],
])('%s ends in one claim and one close', async (_, code, fields, panel, text) => {
  const { ends } = await begin(code);
  const fight = await play(fields);
  expect(panels().map(({ name }) => name)).toEqual(panel ? [panel] : []);
  if (panel) {
    expect(textsOf(panels()[0]).join()).toContain(text ?? '');
    expect(ends().claims).toBe(0);
    tapVeil();
  }
  await settle();
  expect(panels()).toEqual([]);
  expect(ends()).toEqual({ claims: 1, closed: [fight] });
});

test.each([
  ['every fight of a kind with a panel of its own', 'panels', 14, true],
  ['no fight that has a usual panel', 'lastPanels', 14, false],
  ['a fight that no usual panel fits', 'lastPanels', 9, true],
] as const)("a feature's panel shows %s", async (_, plugs, code, isShown) => {
  await begin(code);
  const show = vi.fn();
  ResultPlugs.I[plugs][T.JJC] = show;
  await play({ FBType: T.JJC, Type: 2 }, 2);
  expect(show.mock.calls).toEqual(isShown ? [[expect.objectContaining({ FBType: T.JJC }), 2]] : []);
});

test('currencies come first, then the best', async () => {
  await begin();
  const prize = prizeOf({ Items: items(ITEM.greenPill, ITEM.silver, ITEM.jade, ITEM.goldPill) });
  BatRst.I.sortItem(prize);
  expect(prize.Items.map(({ IId }) => IId)).toEqual([ITEM.jade, ITEM.silver, ITEM.goldPill, ITEM.greenPill]);
});

describe('the stage line goes on', () => {
  test('when the prize comes before the end, and the countdown runs out', async () => {
    const { ends } = await begin();
    const timeOver = heard(EId.On_FgtRst_LeftTimeOver);
    const fight = fightOf();
    start(fight);
    send(prizeOf());
    await appear();
    expect(panels()).toEqual([]);
    end(fight);
    await appear();
    stage.advance(6);
    expect(ends()).toEqual({ claims: 1, closed: [fight] });
    expect(timeOver).toHaveBeenCalledExactlyOnceWith(T.STAGE_BOSS, true);
  });

  test.each([
    ['the stage line has gone on', T.STAGE_BOSS, 1],
    ['what follows a bounty has waited for it', T.Boss_XuanShang, 2],
  ])('when the prize comes much too late: %s', async (_, kind, closings) => {
    const { ends } = await begin();
    const fight = fightOf({ T: kind });
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'clearInterval'] });
    start(fight);
    end(fight);
    vi.advanceTimersByTime(11_000);
    vi.useRealTimers();
    expect(ends()).toEqual({ claims: 0, closed: [fight] });
    send(prizeOf({ FBType: kind }));
    await appear();
    tapVeil();
    expect(ends()).toEqual({ claims: 1, closed: Array(closings).fill(fight) });
  });

  test('when the panel cannot be loaded', async () => {
    const { ends } = await begin();
    vi.spyOn(ResMgr.I, 'getPrefab').mockImplementation((path, _done, _context, data, fail) => fail?.(path, data));
    const fight = await play();
    expect(ends()).toEqual({ claims: 1, closed: [fight] });
  });

  test('when the panel is swept off the screen', async () => {
    const { ends } = await begin();
    const fight = await play();
    GameRunTime.I.ClearAll();
    await settle();
    expect(ends()).toEqual({ claims: 1, closed: [fight] });
  });

  test('when a closing step throws; and the next fight is not skipped', async () => {
    const { ends } = await begin();
    const fight = await play();
    const skipBattle = vi.fn();
    const next = { fightRepot: fightOf({ Idx: 2 }), skipBattle } as Partial<SceneBattle> as SceneBattle;
    vi.spyOn(SceneBattle, 'instance', 'get').mockReturnValue(next);
    vi.spyOn(console, 'error').mockReturnValue();
    vi.spyOn(EfcMgr.I, 'prizFly').mockImplementation(() => {
      throw new Error('broken');
    });
    tapVeil();
    expect(panels()).toEqual([]);
    expect(skipBattle).not.toHaveBeenCalled();
    expect(ends()).toEqual({ claims: 1, closed: [fight] });
  });

  test('after a loss while hosting', async () => {
    const { ends } = await begin();
    vi.spyOn(SetM.I, 'AutoHelperState', 'get').mockReturnValue(true);
    const fight = await play({ Type: 2, Items: [] }, 1);
    expect(textsOf(panels()[0])).toContain('回合数已用尽，未能击败对手');
    stage.advance(5.2);
    expect(ends().closed).toEqual([fight]);
  });
});

test('two prizes in one frame show one panel each, also when the kept report is dropped', async () => {
  await begin();
  send(prizeOf({ Items: items(ITEM.silver) }));
  send(prizeOf({ Idx: 2, Items: items(ITEM.jade) }));
  BatRtN.I.curPrizeReport = null;
  await appear();
  expect(panels().map((panel) => textsOf(panel).find((text) => /^(银两|仙玉)$/.test(text)))).toEqual(['银两', '仙玉']);
});
