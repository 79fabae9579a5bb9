import { expect, test } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { getDateToMs } from '#m/uts/calendar';
import { sessionOf } from '#sandbox/features/tournament/calendar';
import { bracketOf, ZONES } from '#sandbox/features/tournament/season';
import { countOf } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { ZSZZ_COIN } from './ids';
import { ZszzM } from './ZszzM';

test('a spectator bets on two matches of another zone, wins one and loses one, and watches a game again', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:21', tournament: 'watch' });
  const coins = countOf(game.player, ZSZZ_COIN);
  await game.tap('act550');
  await game.tap('zone2');
  await game.see({ text: '竞猜阶段' });
  await game.tap('BtnGuess');
  await game.drag('ZSWYJC/list', 0, -900);
  for (const side of ['btnVoteL', 'btnVoteR']) {
    await game.tap(side);
    await game.tap('BtnBetOn');
  }
  await game.until('both stakes are taken', () => countOf(game.player, ZSZZ_COIN) === coins - 200);
  await game.tap({ text: '我的竞猜' });
  await game.see({ text: '待揭晓' });

  game.player.setNow(getDateToMs('2025-6-6 20:28:30'));
  await game.until('the bets are settled', () => ZszzM.I.finals.gbetinfo[0]?.Win >= 0);
  const pairs = bracketOf(game.player, sessionOf(game.player), ZONES[1], 3).rounds[3];
  const isWon = ZszzM.I.finals.gbetinfo.map(({ BetUserId }) => pairs.some(({ ids, win }) => ids[win] === BetUserId));
  expect(isWon).toEqual([true, false]);
  expect(game.texts('ZSWYJC')).toEqual(expect.arrayContaining(['+90', '-100']));
  await game.tap('BtnTj');
  await game.see({ text: '-10', within: 'ZSJCTJ/nodeInfo' });
  await game.tap('ZSJCTJ/btn_close');
  await game.tap('WinFS1/btn_close');
  await game.tap('bracket/BtnPlay');
  await game.tap('fight1');
  await game.tap('BtnZsExit');
  await game.see({ text: '瑶光1区', within: 'ZSDZXX' });
});

test.each([
  ['2025-06-03T09:10', 'ZSAD', 'BtnGoto', 'FArea'],
  ['2025-06-05T22:10', 'ZSTTKB', 'ZSTTKB/btn_close', 'LobUI'],
  ['2025-06-06T19:40', 'ZSAD', 'BtnGoto', 'Zszz'],
  ['2025-06-06T21:01', 'ZSFour', 'BtnGoto', 'ZSMC32'],
  ['2025-06-07T21:00', 'ZSTTJS', 'BtnGoto', 'ZSCPRK'],
])('at %s %s tells the news, and its button leads on', async (now, popup, button, next) => {
  const game = await playHeadless({ veteran: 1, now, heralds: 1 });
  await game.see(popup, 90);
  await game.tap(button);
  await game.see(next);
  expect(game.shows(popup)).toBe(false);
});

test('a finalist follows the own quarter and the round, and shares a game of an earlier match', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-20T20:28:30' });
  await game.tap('act550');
  await game.see({ text: '青云之巅.云游散人', within: 'ZSMC31' });
  await game.tap({ text: '丙组' });
  expect(game.texts('ZSMC31')).not.toContain('青云之巅.云游散人');
  game.player.setNow(getDateToMs('2025-6-20 20:31'));
  await game.see({ text: '地榜第二轮', within: 'ZSMC32' });
  await game.see({ text: '青云之巅.云游散人', within: 'ZSMC32' });
  await game.tap({ text: '战报' });
  await game.tap({ text: '淘汰赛' });
  await game.tap('BtnShare');
  await game.see('fight1');
  E.I.onE(EId.On_ReportNum, ['1:14:10001:another', 3]);
  expect(game.shows('fight3')).toBe(false);
  await game.tap('fight1');
  await game.tap({ text: '仙宗', within: 'PrbShw' });
  const { ReportId } = game.player.received(ProtoId.C2SCommonShout_ID).at(-1)!;
  expect(ReportId).toMatch(/^1:14:10001:[13]_\d+:\d+:1\|2$/);
});

test('a spectator watches the final, and looks through the lower rounds of another zone', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-07T20:48:30', tournament: 'watch' });
  await game.tap('act550');
  await game.tap('zone1');
  await game.see('SpResult');
  await game.tap('ZSJS/BtnPlay');
  await game.tap('fight2');
  await game.tap('BtnZsExit');
  await game.tap({ text: '地榜' });
  await game.see({ text: '地榜第七轮' });
  await game.tap({ text: '3轮' });
  const before = game.texts('ZSDZX1/NodeIt');
  await game.tap('ZSAreaIt');
  await game.tap({ text: '贪狼1区' });
  await game.until('the matches are others', () => game.texts('ZSDZX1/NodeIt')[0] !== before[0]);
});
