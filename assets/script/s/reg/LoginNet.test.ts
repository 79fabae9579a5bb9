import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { dropAll } from '#m/uts/single';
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
