import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { getDateToMs } from '#m/uts/calendar';
import { setServerTime } from '#m/uts/serverClock';
import { sessionOf } from '#sandbox/features/tournament/calendar';
import { bracketOf, own, ownPlace, ZONES } from '#sandbox/features/tournament/season';
import { today } from '#sandbox/features/tournament/tournament';
import { attrs, countOf, startFight } from '#sandbox/services';
import { FIELD, PLACES, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { FinState, ReportType, ZSZZ_COIN, ZSZZ_SHOUT, ZszzTab } from './ids';
import { ZszzM } from './ZszzM';
import { ZszzN } from './ZszzN';

test('the player signs up, is given a zone, and a new season forgets it all', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-02T09:00', heralds: 1 });
  await game.see({ text: '报名截止', within: 'ZSAD' }, 90);
  await game.tap('BtnSignUp');
  await game.tap('BtnShowRw');
  await game.tap({ text: '淘汰赛', within: 'ZSRdPv' });
  await game.see({ text: '战区冠军' });
  await game.tap('btn_close');
  await game.tap('BtnSigUp');
  await game.see({ text: '战区积分赛即将开启' });
  await game.tap({ text: '赛历' });
  expect(game.texts('WGame')).toEqual(expect.arrayContaining(['6月4日', '10:00~22:00']));
  await game.tap({ text: '战区' });
  await game.tap('BtnPrize');
  await game.see('ZSPrize');
  await game.tap('btn_close');

  const turnTo = (time: string) => {
    game.player.setNow(getDateToMs(time));
    setServerTime(getDateToMs(time));
  };
  turnTo('2025-6-4 12:00');
  await game.until('the zone is known', () => ZszzM.I.myRegionId > 0);
  await game.see({ text: '前往比赛' });

  turnTo('2025-6-9 9:00');
  await game.until('the next season is here', () => ZszzM.I.getStateInfo()?.Session === 13);
  await game.pass(1);
  expect([ZszzM.I.isSignUp, ZszzM.I.myRegionId, own(game.player).isSigned]).toEqual([false, 0, false]);
});

test.each(PLACES)('a match is fought, and the player is back on the page with its score, $place', async ({ where }) => {
  const game = await playHeadless({ ...where, veteran: 1 });
  const coins = countOf(game.player, ZSZZ_COIN);
  await game.tap('act550');
  await game.pass(5);
  await game.tap('BtnMatch');
  await game.see({ text: '匹配成功，即将进入战斗' });
  await game.see('btn_skip');
  // As the popup of a new pet does.
  E.I.onE(EId.On_FightResult_Close);
  await game.tap('btn_skip');
  expect(ZszzM.I.race._scoreRaceMyRank).toBe(ownPlace(game.player).Sort);
  await game.tap('bConfirm');
  await game.see('ZSJFPan');
  const [{ record }] = own(game.player).fights;
  expect([ZszzM.I.race.matchesLeft, ZszzM.I.race._MyScore]).toEqual([9, record.Score]);
  expect(countOf(game.player, ZSZZ_COIN)).toBeGreaterThan(coins);
  await game.tap('BtnRank');
  await game.see({ text: `积分：${record.Score}`, within: 'ZSJFRk' });
  await game.tap('btn_close');
  await game.tap('BtnPrize');
  await game.tap('btnGet');
  await game.until('the reward is claimed', () => ZszzM.I.race._receivedArr.length === 1);
  expect(own(game.player).received).toHaveLength(1);
  await game.tap('btn_close');
  await game.tap('TogMatch');
  startFight(game.player, { kind: BATTLE_TYPE.HJ_FB_HS, enemies: [{ name: '', hp: 1, atk: 0, def: 0 }] });
  await game.until('the next match, behind a fight of the team', () => ZszzM.I.race.matchesLeft === 8, 90);
});

test('the ranking tells the own place as its list has it, after others have played on', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T10:30' });
  own(game.player).wins = 2;
  Views.ZSJFRk.Show(ZszzM.I.myRegionId);
  await game.see({ text: '我的排名：第', within: 'ZSJFRk' });
  const { Sort } = ownPlace(game.player);
  expect(game.texts('ZSJFRk').join()).toContain(`我的排名：第${Sort}名`);
});

test('after the season the award is claimed, and one of the champions is liked once', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-09T09:00', heralds: 1 });
  await game.tap('act550');
  await game.tap({ text: '战区' });
  const coins = countOf(game.player, ZSZZ_COIN);
  await game.tap('BtnAward');
  await game.tap('BtnGet');
  await game.gone('BtnAward');
  expect(countOf(game.player, ZSZZ_COIN)).toBe(coins + 300);
  await game.tap('zone1');
  await game.tap('hero1/like');
  await game.until('the like counts', () => attrs(game.player).ZhuShenGiveStar > 0);
  await game.tap('hero2/like');
  await game.see({ text: '今日点赞次数已用完' });
  await game.tap('dropDown');
  await game.tap({ text: 'S11赛季' });
  await game.gone('hero1/check');
});

test.each([
  ['2025-06-06T20:21', 3, FinState.Bet, 8],
  ['2025-06-06T20:38:30', 4, FinState.FShow, 8],
  ['2025-06-07T20:20', 11, FinState.Bet, 1],
])('at %s no winner is told before its time', async (now, round, state, pairs) => {
  const game = await playHeadless({ veteran: 1, now });
  const { finals } = ZszzM.I;
  finals.sendAgainstInfo();
  const pairings = () => finals.getRRPlayers(ZszzM.I.curRegionId, round);
  await game.until('the pairings are here', () => pairings().length > 0);
  expect([finals.Round, finals.getFinState(), pairings().length]).toEqual([round, state, pairs]);
  expect(pairings().every(({ Win }) => Win >= 0 === (state === FinState.FShow))).toBe(true);
  expect(finals.getByeData(round, pairs)).toHaveLength(round === 11 ? 1 : 0);
});

test('a spectator bets once on a pairing, watches one of its games, and is paid when the winner is told', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:21', tournament: 'watch' });
  const { finals, fights } = ZszzM.I;
  const [zone] = ZONES;
  finals.askAgainstInfo(zone);
  await game.until('the pairings are here', () => finals.getRRPlayers(zone, 3).length > 0);
  const coins = countOf(game.player, ZSZZ_COIN);
  const [won] = bracketOf(game.player, sessionOf(game.player), zone, 3).rounds[3];
  const [UserIdA, UserIdB] = won.ids;
  const bet = { RegionId: zone, Round: 3, UserIdA, UserIdB, BetUserId: won.ids[won.win], BetValue: 100 };
  ZszzN.I.sendBet(bet);
  await game.until('the bet is booked', () => finals.getRRPlayers(zone, 3)[0].BetVlue === 100);
  ZszzN.I.sendBet(bet);
  await game.rest();
  expect(game.player.received(ProtoId.C2SZsBet_ID)).toHaveLength(2);
  expect(countOf(game.player, ZSZZ_COIN)).toBe(coins - 100);

  await game.pass(5);
  fights.PlayBack(
    ReportType.knockOut,
    `${finals.reportKey(zone, 1, ...bracketOf(game.player, 12, zone, 1).rounds[1][0].ids)}:1`,
  );
  await game.tap('BtnZsExit');
  await game.until('the replay is over', () => !fights._isFighting);
  game.player.setNow(getDateToMs('2025-6-6 20:28:30'));
  await game.until('the bet is settled', () => finals.gbetinfo[0].Win === won.win);
  await game.tap('btnEmail');
  await game.tap({ text: '诸神之战竞猜成功' });
  await game.tap('btnClaim');
  await game.until('the gain is paid', () => countOf(game.player, ZSZZ_COIN) === coins + 90);
});

test('a late reply for a zone that was left does not switch the shown one back', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:21', tournament: 'watch' });
  const { finals } = ZszzM.I;
  const shown: number[] = [];
  E.I.addE(EId.On_GainstInfo, () => shown.push(ZszzM.I.curRegionId), shown);
  finals.askAgainstInfo(ZONES[0]);
  finals.askAgainstInfo(ZONES[1]);
  await game.pass(1);
  expect(shown).toEqual([ZONES[1]]);
});

test('the records show the own fights, and leave the pages at the zone that the player chose', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:38:30' });
  const { finals, myRegionId } = ZszzM.I;
  const other = ZONES.find((zone) => zone !== myRegionId)!;
  finals.askAgainstInfo(other);
  await game.until('the other zone is shown', () => ZszzM.I.curRegionId === other);
  Views.Zszz.Show(ZszzTab.records, 1);
  await game.see({ text: '天榜三十二强', within: 'ZSMyRt' });
  expect(ZszzM.I.curRegionId).toBe(other);
  expect(finals.getRRPlayers(other, 1)).toHaveLength(16);
});

test('my competition is that of my zone, whichever was looked at since', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:21' });
  const own = { text: attrs(game.player).Nick, within: 'ZSMC31' };
  await game.tap('act550');
  await game.see(own);
  await game.tap({ text: '战区' });
  await game.tap('zone2');
  await game.until('the other zone is shown', () => ZszzM.I.finals.getRRPlayers(ZONES[1], 1).length > 0);
  await game.tap('btn_back');
  await game.tap({ text: '我的比赛' });
  await game.see(own);
  await game.tap('btn_back');
  game.player.setNow(getDateToMs('2025-6-6 20:28:30'));
  await game.pass(2);
  await game.tap('act550');
  const isDecided = () => ZszzM.I.finals.getRRPlayers(ZszzM.I.myRegionId, 3).some(({ Win }) => Win >= 0);
  await game.until('the round is shown as it stands', isDecided);
});

test('automatic matching goes on after each fight, until the matches of the day run out', async () => {
  const game = await playHeadless({ ...FIELD, veteran: 1 });
  today(game.player).matches = 7;
  await game.tap('act550');
  await game.tap('TogMatch');
  // Left to itself, also where the role would fight on for its stage.
  await game.until('all matches', () => ZszzM.I.race.matchesLeft === 0, 600);
  await game.until('the end', () => !ZszzM.I.race.autoMatch, 100);
  await game.tap('act550', 100);
  await game.tap('BtnMatch');
  await game.see({ text: '今日匹配次数不足' });
});

test.each([
  ['2025-06-07T21:00', true],
  ['2025-06-08T09:00', false],
])('the entrance stays to the end of the last day: at %s it shows %s', async (now, isShown) => {
  const game = await playHeadless({ veteran: 1, now });
  await game.pass(2);
  expect(game.shows('act550')).toBe(isShown);
});

test('steady tapping keeps the window shut, and a bar in a name does not shift what is shared', async () => {
  const game = await playHeadless({ veteran: 1 });
  for (const [pause, isOpen] of [
    [0, true],
    [0.3, false],
    [0.8, false],
    [1.1, true],
  ] as const) {
    await game.pass(pause);
    Views.Zszz.Show();
    await game.pass(0.1);
    expect(Boolean(Views.Zszz.I)).toBe(isOpen);
    Views.Zszz.I?.colse();
  }
  const show = (Name: string) => ({ Head: 1, HeadFrame: 1, AreaName: '', Name, Power: 1 });
  const fight = { ReportId: '12-1', UserIdA: 5, UserIdB: 6, Win: 1, Time: 0, Score: 0 };
  ZszzM.I.fights.Shout(ZSZZ_SHOUT, 1, ReportType.race, { ...fight, ShowA: show('甲|乙'), ShowB: show('丙') });
  await game.pass(0.2);
  const [sent] = game.player.received(ProtoId.C2SCommonShout_ID);
  expect([sent.Param1, sent.Param2, sent.ReportId]).toEqual(['5|甲乙|1|0', '6|丙', '12-1|1']);
});

test('the open hall of champions turns to the zone that is asked for, and a tap on its tab keeps it', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-10T08:30' });
  const asked = () => game.player.received(ProtoId.C2SZsAllRank_ID).at(-1);
  Views.ZSCPRK.Show(10_001);
  await game.see('ZSCPRK');
  Views.ZSCPRK.Show(10_002);
  await game.until('the other zone is asked for', () => asked()?.RegionId === 10_002);
  await game.tap('WinFrm/0');
  expect(asked()?.RegionId).toBe(10_002);
});
