import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { getDateToMs } from '#m/uts/calendar';
import { dropAll } from '#m/uts/single';
import { TTimer } from '#m/uts/TTimer';
import { DAY } from '#m/uts/timeUnits';
import { LoginNet } from '#s/reg/LoginNet';
import { loadGameData } from '#tests/support/assets';
import { Msg, ProtoId } from '#types/proto';

beforeAll(loadGameData);

afterEach(() => {
  dropAll();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const accept = () => E.I.onNE(ProtoId.S2CLogin_ID, new Msg.S2CLogin({ ServerTime: Date.now() }));
const sendRole = () => E.I.onNE(ProtoId.S2CRoleInfo_ID, new Msg.S2CRoleInfo({ UserId: 1 }));

it.each([
  ['nothing', [], 1],
  ['only that the login is accepted', [accept], 1],
  ['the role too, however slowly', [accept, sendRole], 0],
])('offers a way out only if the role never comes: the server says %s', (_, answers, waysOut) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const wayOut = vi.spyOn(LoginMsgBox, 'show').mockImplementation(() => {});
  LoginNet.I();
  E.I.onE(EId.On_Net_Open);
  for (const answer of answers) {
    vi.advanceTimersByTime(10_000);
    answer();
  }
  vi.advanceTimersByTime(15_000);
  expect(wayOut).toHaveBeenCalledTimes(waysOut);
});

describe('the day turns once', () => {
  const told = { ServerOpenAge: 7, UnionServerOpenAge: 3 };
  const tell = (days: number) => {
    const ages = { ServerOpenAge: told.ServerOpenAge + days, UnionServerOpenAge: told.UnionServerOpenAge + days };
    E.I.onNE(ProtoId.S2CServerAge_ID, new Msg.S2CServerAge(ages));
  };

  it.each([
    ['says nothing', [], 1],
    ['tells it at once', [86_400.5], 1],
    // Views have then drawn the day before, by our clock.
    ['is ahead of our clock', [86_398], 2],
  ])('when the server %s', (_, tellings, turns) => {
    vi.useFakeTimers({ now: getDateToMs('2025-06-11 0:0:0') });
    LoginNet.I();
    tell(0);
    E.I.onNE(ProtoId.S2CLoginDone_ID, new Msg.S2CLoginDone());
    const turn = vi.fn();
    E.I.addE(EId.On_Game_ServerAge, turn);
    setInterval(() => TTimer.I.update(), 1000);
    for (const seconds of tellings) setTimeout(() => tell(1), seconds * 1000);
    vi.advanceTimersByTime(DAY * 1000 + 5000);
    expect([turn.mock.calls.length, Game.I.ServerOpenAge, Game.I.UnionServerOpenAge]).toEqual([turns, 8, 4]);
    expect(Game.I.MergeServerOpenAge).toBe(0);
  });
});
