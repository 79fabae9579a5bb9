import { expect, test, vi } from 'vitest';
import { BATTLE_TYPE as T } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { reportPrize, setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { watchEvent } from '#tests/support/wire';
import { ProtoId } from '#types/proto';
import { Outcome } from './kinds';

async function win(FBType: number, FightReportWin: number, report: { Data?: number[]; JJC?: number }) {
  const game = await playHeadless();
  const codes = { ...Config.I.getFightSceneReport(T.STAGE_BOSS), FightReportWin };
  vi.spyOn(Config.I, 'getFightSceneReport').mockReturnValue(codes);
  setAttrs(game.player, { JJCRank: 9, JJCHistoryRank: 7, TTHistoryRank: 4 });
  reportPrize(game.player, { FBType, Type: Outcome.win, Idx: 1, ...report }, [{ IId: 3, N: 10 }]);
  await game.see('bConfirm');
  return { game, claims: () => game.player.received(ProtoId.C2SGetBattlePrize_ID).length };
}

test.each([
  ['arena', T.JJC, 2, { JJC: -2 }, '历史最高排名: 7 当前排名: 9 -2', 1],
  ['ladder', T.TianTi_Dan, 19, { Data: [0, 0, 6, 0] }, '历史最高排名: 4 当前排名: 6 未变化', 1],
  ['season', T.Zszz_Jifen, 15, { Data: [3, 5, 0, 8, 70] }, '赛季最高排名: 3 2 当前排名: 未上榜', 1],
  ['family', T.Family_Fight, 7, { Data: [80, 0, 2, 1] }, '我的积分: 80 未变化 我的排名: 2 1', 0],
])('the %s result tells its ranks and closes on request', async (_, FBType, code, report, ranks, claimed) => {
  const { game, claims } = await win(FBType, code, report);
  const closed = watchEvent(EId.On_FightResult_Close);
  expect(game.texts('ranks').join(' ')).toBe(ranks);
  E.I.onE(EId.On_BattleResult_ClosePanel);
  await game.pass(1);
  expect([game.shows('bConfirm'), claims(), closed.length]).toEqual([false, claimed, 1]);
});

test('the king contest closes by itself after six seconds, with one claim', async () => {
  const { game, claims } = await win(T.WZZB, 4, {});
  await game.pass(5);
  expect(claims()).toBe(0);
  await game.pass(2);
  expect([game.shows('bConfirm'), claims()]).toEqual([false, 1]);
});
