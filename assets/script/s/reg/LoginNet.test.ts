import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { DragonBall, DragonBallId, LOGIN_BARRIER } from '#m/mgr/DragonBall';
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

const finish = () => E.I.onNE(ProtoId.S2CLoginDone_ID, new Msg.S2CLoginDone());
const enterMap = () => E.I.onNE(ProtoId.S2CChangeMap_ID, new Msg.S2CChangeMap({ MapId: 1 }));

it.each([
  ['nothing', [], 1, 'S2CLogin, S2CRoleInfo, S2CLoginDone, S2CChangeMap, LobUI'],
  ['only that the login is accepted', [accept], 1, 'S2CRoleInfo, S2CLoginDone, S2CChangeMap, LobUI'],
  ['all but the first map', [accept, sendRole, finish], 1, 'S2CChangeMap, LobUI'],
  ['everything, however slowly', [accept, sendRole, finish, enterMap], 0, 'LobUI'],
])(
  'offers a way out only if the server fails, and names what is awaited: it says %s',
  (_, answers, waysOut, awaited) => {
    vi.useFakeTimers();
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const wayOut = vi.spyOn(LoginMsgBox, 'show').mockImplementation(() => {});
    DragonBall.I.AddConfig(LOGIN_BARRIER, [DragonBallId.LobUI], () => {});
    LoginNet.I();
    E.I.onE(EId.On_Net_Open);
    for (const answer of answers) {
      vi.advanceTimersByTime(10_000);
      answer();
    }
    vi.advanceTimersByTime(15_000);
    expect(wayOut).toHaveBeenCalledTimes(waysOut);
    expect(warn.mock.calls).toEqual([[expect.stringMatching(`awaits ${awaited}$`)]]);
  },
);
