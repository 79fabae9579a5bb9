import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { CommonNet } from '#s/com/CommonNet';
import { JJCN } from '#s/m/match/jjc/JJCN';
import { KingM } from '#s/m/match/king/KingM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { Outcome } from '#s/m/result/kinds';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { PLACES, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { MatchState } from './topCpt/ids';
import { TopCpM } from './topCpt/TopCpM';

async function inHub(tab: string, query: Record<string, string | number> = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  // Activities announce themselves on the field.
  while (game.shows({ text: '立即前往' })) await game.tap('btn_close');
  await game.tap('bJinJi');
  await game.see('rival0');
  if (tab) await game.tap({ text: tab, within: 'foot' });
  return game;
}

test('arena: a win takes the better rank and the hub comes back; an outright win, a sweep and a purchase', async () => {
  const game = await inHub('');
  await game.tap('rival1/fight');
  await game.see('BatJJC', 200);
  await game.gone('BatJJC');
  await game.see('rival0');
  expect(RoleM.I.d).toMatchObject({ JJCRank: 360, JJC_Times: 9 });
  await game.tap('rival2/fight');
  await game.see('BatJJC');
  await game.gone('BatJJC');
  await game.tap('sweep');
  await game.see('AreRst');
  await game.pass(1);
  expect(game.texts('tipsUI')).toEqual([]);
  await game.tap({ text: '确定' });
  expect(RoleM.I.d).toMatchObject({ JJCRank: 360, JJC_Times: 0, Coin8: 200 });
  await game.tap('Compet/buy');
  await game.tap({ text: '确定' });
  expect([RoleM.I.d.JJC_Times, game.texts('MsgBox').join()]).toEqual([1, expect.stringContaining('30')]);

  JJCN.I.C2SJJCFight({ TargetId: 1, TargetRank: 7, Kill: 0 });
  await game.pass(1);
  expect(CommonNet.I.fightNeedCloseAll).toBe(false);

  game.player.send(ProtoId.S2CJJCSweep_ID, { HonorPrize: 20, Coin1Prize: 5000, Coin4Prize: 0 });
  await game.see('AreRst');
  expect(game.texts('AreRst')).toEqual(expect.arrayContaining(['0', '不变']));
});

test.each(PLACES)('king contest $place: automatic matching runs to its end; buying and worship', async ({ where }) => {
  const game = await inHub('王者争霸', { ...where, matches: 2, stars: 2 });
  const stageFights = () => game.player.received(ProtoId.C2SStageFight_ID).length;
  const before = stageFights();
  await game.tap('WZZB/auto');
  await game.see('WZStar', 200);
  await game.until('the last match', () => RoleM.I.d.KingFightTimes === 2, 400);
  expect(stageFights()).toBe(before);
  await game.until('the end', () => !KingM.I.autoMatch, 60);
  expect(KingM.I.KingInfo?.Times).toBe(0);
  await game.tap('WZZB/king');
  await game.tap('worship');
  expect(RoleM.I.d.KingRespect).toBe(1);
  await game.tap('btn_close');
  const { Coin3, Coin4 } = RoleM.I.d;
  await game.tap('WZZB/buy');
  await game.tap({ text: '确定' });
  await game.tap('jade');
  await game.tap({ text: '确定' });
  expect([KingM.I.KingInfo?.Times, Coin3 - RoleM.I.d.Coin3, Coin4 - RoleM.I.d.Coin4]).toEqual([2, 10, 50]);
});

test('king contest: after midnight the open window lets the king be worshipped again', async () => {
  const game = await inHub('王者争霸', { now: '2025-06-11T23:59' });
  await game.tap('WZZB/king');
  await game.tap('worship');
  game.player.setNow(Date.parse('2025-06-12T00:00:05+08:00'));
  await game.until('the new day', () => !RoleM.I.d.KingRespect);
  await game.tap('worship');
  expect(RoleM.I.d.KingRespect).toBe(1);
  await game.until('its own clock', () => dateFormat(Now(), 'd') === '12');
  await game.tap('btn_close');
  await game.tap('WZZB/king');
  await game.see({ text: '6月8日结算' });
});

test('king contest: the badge comes back with the match that recovers', async () => {
  const game = await playHeadless({ veteran: 1, matches: 0 });
  await game.until('the state', () => Boolean(KingM.I.KingInfo && KingM.I.KingState));
  expect(RDM.I.isRed(RId.Arena_WZZB_Feight)).toBe(false);
  game.player.setNow(Date.parse('2025-06-11T13:02+08:00'));
  await game.until('the badge', () => RDM.I.isRed(RId.Arena_WZZB_Feight));
});

test('peak contest: signing up, and scoring in the preliminaries', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('Bt_BaoM');
  await game.tap('S_BtnSign');
  await game.see({ text: '24/64' });
  game.player.setNow(Date.parse('2025-06-14T20:01+08:00'));
  await game.tap('S_BtnJR');
  await game.tap('Bt_At');
  await game.until('points', () => TopCpM.I.Scroce > 0, 200);
  game.player.setNow(Date.parse('2025-06-14T20:21+08:00'));
  await game.see('bJinJi', 200);
});

test.each(PLACES)('peak contest: a guess, the own match, and a replay, $place', async ({ where }) => {
  const game = await inHub('巅峰竞技', { ...where, peak: 'in', now: '2025-06-08T18:50' });
  await game.tap('pair3');
  await game.tap('back0');
  await game.see({ text: '已支持' });
  await game.tap('btn_close');
  game.player.setNow(Date.parse('2025-06-08T20:00:05+08:00'));
  await game.tap('btn_Ready');
  await game.gone('TopCpt');
  await game.see('TCPrgs', 200);
  expect(TopCpM.I.finals?.Pairs[0].HasReplay).toBe(true);
  await game.tap('pair0');
  await game.tap('replay');
  await game.see('RepOvr', 200);
});

test('peak contest: a lost final leads back to it, and not to its match again', async () => {
  const game = await playHeadless({ veteran: 1 });
  game.player.send(ProtoId.S2CNBAMatch_ID, { State: MatchState.starting, SelfReady: true, EndTime: Now() });
  game.player.send(ProtoId.S2CPrizeReport_ID, { Type: Outcome.loss, FBType: BATTLE_TYPE.DFJJ_YX });
  await game.see('BatGKF');
  await game.see('TopCpt');
  await game.pass(1);
  expect(game.shows('TCMach')).toBe(false);
});

test('peak contest: whoever is out of it pays for no trusteeship', async () => {
  const game = await inHub('巅峰竞技', { peak: 'in', now: '2025-06-08T19:00' });
  game.player.setNow(Date.parse('2025-06-08T20:06+08:00'));
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('btn_tuo');
  await game.tap({ text: '确定' });
  await game.see({ text: '您在本届已没有比赛，无需托管' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots);
});

test('peak contest: under trusteeship the server plays the week', async () => {
  const game = await inHub('巅峰竞技');
  await game.tap('btn_tuo');
  await game.tap({ text: '确定' });
  expect([game.shows('S_BtnSign'), game.shows('N_tuoAni')]).toEqual([false, true]);
  game.player.setNow(Date.parse('2025-06-15T21:00+08:00'));
  await game.until('a champion', () => Boolean(TopCpM.I.finals?.Pairs[14].Winner));
});

test.each([
  ['2025-06-14T20:05', '确定', 'S_BtnJR'],
  ['2025-06-08T20:01', '前往参赛', 'btn_Ready'],
])('peak contest: the notice of %s leads whoever comes late to what he must do', async (now, text, next) => {
  const game = await playHeadless({ veteran: 1, peak: 'in', now });
  await game.tap({ text });
  await game.see(next);
});
