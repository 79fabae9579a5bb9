import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { getDateToMs, str2Timestamp } from '#m/uts/calendar';
import { setServerTime } from '#m/uts/serverClock';
import { HOUR } from '#m/uts/timeUnits';
import { DailyFn } from '#s/m/daily/ids';
import { KuaFuFn } from '#s/m/kuaFu/ids';
import { MailM } from '#s/m/mail/MailM';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { raiseLevel } from '#sandbox/features/level';
import { TIMED } from '#table/daily';
import { dropLine } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { ActNtM } from './ActNtM';
import { ActState, TimeActId } from './kinds';
import type { ActRow } from './slots';

type Game = Awaited<ReturnType<typeof playHeadless>>;

/** On both sides at once, as if the time had passed. */
async function goTo(game: Game, time: string): Promise<void> {
  const now = getDateToMs(`2025-6-${time}`);
  game.player.setNow(now);
  setServerTime(now);
  await game.pass(2);
}

test('an activity comes into the lobby, pops up, leads to its function and ends; so does the next day’s', async () => {
  // Below the level of the rank challenge, whose entry never leaves the lobby.
  const game = await playHeadless({ level: 55, map: '', now: '2025-06-11T14:44' });
  expect(game.shows('ActNIn')).toBe(false);
  await goTo(game, '11 14:45');
  await game.see({ text: '即将开启' });
  await game.tap('ActNIn');
  await game.tap({ text: '周三：15:00-16:00' });
  await game.see({ text: '活动暂未开启' });
  await game.tap('week');
  await goTo(game, '11 15:00');
  // It pops up over the open window.
  await game.tap('btn_go');
  await game.see('Trade');
  await game.tap('btn_back');
  await game.see({ text: '正在进行' });
  await dropLine(game);
  await game.pass(2);
  expect(game.shows('btn_go')).toBe(false);
  await goTo(game, '11 16:00');
  await game.gone('ActNIn');

  await goTo(game, '12 00:00');
  await goTo(game, '12 10:00');
  await game.see(`ActPsh${TIMED.doubleEscort}`);
  await goTo(game, '12 11:00');
  await game.gone(`ActPsh${TIMED.doubleEscort}`);
});

test('a phone whose clock is set forward announces nothing before its hour on the server', async () => {
  const game = await playHeadless({ level: 55, map: '', now: '2025-06-11T12:00' }, { weather: 'slow' });
  game.setDeviceClock(3.2 * HOUR * 1000);
  for (let second = 0; second < 10; second++) {
    await game.pass(1);
    expect(game.shows('btn_go')).toBe(false);
  }
  await goTo(game, '11 15:00');
  await game.see('btn_go');
});

test('a role that reaches the calendar hears of what runs, and sees a closed function as locked', async () => {
  const game = await playHeadless({ level: 30, map: '', now: '2025-06-11T10:30' });
  raiseLevel(game.player, 33);
  await game.tap(`ActPsh${TIMED.doubleEscort}/btn_close`);
  await goTo(game, '11 15:00');
  Link.I.To(DailyFn.calendar);
  await game.see({ text: '38级开启' });
  expect(ActNtM.I.tActLst().map(({ openTime, state }) => `${openTime} ${ActState[state]}`)).toEqual([
    '15:00 Limit',
    '15:00 Limit',
    '16:20 NotOpen',
    '17:00 NotOpen',
    '19:00 NotOpen',
    '21:00 NotOpen',
    '21:30 NotOpen',
    '09:00 Closed',
    '10:00 Closed',
    '13:00 Closed',
    '14:00 Closed',
  ]);
  const starts = [
    [TIMED.fairTrade, 0],
    [TIMED.fairTrade, 1],
    [TIMED.doubleEscort, 0],
    [TIMED.forge, 0],
  ];
  expect(starts.map(([id, mode]) => ActNtM.I.gNStart(id, mode))).toEqual([
    str2Timestamp('15:00'),
    0,
    str2Timestamp('21:00'),
    0,
  ]);
});

test('the tournament shows its last phase until the day of the next', async () => {
  await playHeadless({ veteran: 1 });
  for (const ActId of [TimeActId.ZSZZ_Baoming, TimeActId.Zszz_Jifen]) {
    Config.I.Cfg_Active_Data[ActId] = {
      ...(Config.I.Cfg_Active_Data[TIMED.market] as ActRow),
      ActId,
      ActType: TimeActId.Zszz_Type,
      ActName: `phase ${ActId}`,
    };
  }
  const at = (time: string) => getDateToMs(`2025-6-${time}`) / 1000;
  const shown = (day: number) => {
    const times = {
      SignUpStart: at('10 10:00'),
      SignUpEnd: at('11 11:00'),
      Pre1Start: at(`${day} 20:00`),
      Pre1End: at(`${day} 21:00`),
    };
    ZszzM.I.setStateInfo({ Tag: 0, Cfg: { ...ZszzM.I.getStateInfo()!, ...times } });
    return ActNtM.I.tActLst().filter(({ name }) => name.startsWith('phase'));
  };
  expect(shown(12)).toMatchObject([
    { name: `phase ${TimeActId.ZSZZ_Baoming}`, state: ActState.Closed, openTime: '00:00-11:00' },
  ]);
  expect(shown(11)).toMatchObject([
    { name: `phase ${TimeActId.Zszz_Jifen}`, state: ActState.NotOpen, cdTime: expect.closeTo(8 * 3600, -1) },
  ]);
});

test('the gift of an event is for whoever has taken part, also if he has left early, and not for who was merely there', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-08T20:19:55' });
  const gifts = () => MailM.I.list().flatMap(({ Title }) => (Title.endsWith('参与奖') ? Title : []));
  await game.pass(8);
  expect(gifts(), 'the final of the peak contest is over').toEqual([]);
  game.player.setNow(getDateToMs('2025-6-9 19:59:55'));
  await game.until('an hour that asks for no more than to be there', () => `${gifts()}` === '仙市夜游参与奖');

  game.player.setNow(getDateToMs('2025-6-10 16:30'));
  Link.I.To(KuaFuFn.relic);
  await game.tap('join');
  await game.see('atFgt');
  game.player.drop();
  game.player.setNow(getDateToMs('2025-6-10 17:00'));
  await game.visit({});
  await game.inGame();
  await game.until('the letter for the relic', () => gifts().includes('遗迹争夺参与奖'));
});
