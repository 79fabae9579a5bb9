import { expect, test, vi } from 'vitest';
import { MapMove } from '#m/map/MapMove';
import { AudEng } from '#m/mgr/AudEng';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { storage } from '#m/uts/storage';
import { setAttrs } from '#sandbox/features/role';
import { type HeadlessGame, openHeadless, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { GameRunTime } from './GameRunTime';

async function backInGame(game: HeadlessGame): Promise<void> {
  await game.until('the next login', () => game.player.received(ProtoId.C2SLogin_ID).length === 2);
  await game.inGame();
}

test('a line cut in mid-frame: the dialog outlives a clear-out, comes again after cancel, and nothing runs twice', async () => {
  const game = await playHeadless();
  setAttrs(game.player, { GangName: '旧帮' });
  await game.until('the name of the gang', () => RoleM.I.d.GangName);
  game.player.faults.cutNextFrame = true;
  setAttrs(game.player, { GangName: '' });
  await game.see('HearBeatTip');
  GameRunTime.I.ClearAll();
  await game.tap('HearBeatTip/cancel');
  await game.gone('HearBeatTip');
  NetMgr.I.sendMessage(ProtoId.C2SWelcome_ID);
  await game.tap('HearBeatTip/sure');
  await backInGame(game);

  const count = (name: string) => game.player.frames.filter((frame) => frame.name === name).length;
  expect([count('C2SLoginStart'), count('C2SNewStory'), count('C2SWelcome')]).toEqual([2, 2, 0]);
  expect(RoleM.I.d.GangName).toBeFalsy();
});

test('a reconnect enters the account of this tab, whoever logged in in another, with its music and nobody left from before', async () => {
  const game = await playHeadless();
  await game.pass(2);
  const listeners = E.I.listenerCount;
  storage.set('userid', 999);
  storage.setJson('acc_token', { account_id: '999', token: 'of the other tab' });
  game.player.faults.cutNextFrame = true;
  setAttrs(game.player, { GangName: '' });
  await game.see({ text: '重连(' });
  expect(game.texts('HearBeatTip/sure')).not.toEqual(['重连(0s)']);
  await game.until('the next login', () => game.player.received(ProtoId.C2SLogin_ID).length === 2);
  const cameBack = vi.fn();
  E.I.addE(EId.On_ReLogin_Success, cameBack, {});
  const music = vi.spyOn(AudEng.I, 'playBgMusic');
  await game.inGame();
  await game.until('the music', () => music.mock.calls.length === 1);

  const [first, second] = game.player.received(ProtoId.C2SLogin_ID);
  expect(second).toEqual(first);
  expect(storage.get('userid')).toBe('999');
  expect(cameBack).toHaveBeenCalledOnce();
  E.I.clrE(EId.On_ReLogin_Success);
  expect(E.I.listenerCount).toBeLessThanOrEqual(listeners);
});

test('a login that is refused stops the game and says why: while it loads, and over every window', async () => {
  const game = await openHeadless({ map: '' });
  await game.until('the role, before the lobby', () => RoleM.I.userID);
  E.I.onNE(ProtoId.S2CLogin_ID, new Msg.S2CLogin({ Tag: 1, Msg: '账号已在别处登录' }));
  await game.pass(5);
  await game.tap('LoginMsgBox/BtnOk');
  await game.inGame();

  await game.until('a walk', () => MapMove.I.isMove);
  game.player.send(ProtoId.S2CLogin_ID, { Tag: 1, Msg: '账号已在别处登录' });
  await game.see({ text: '账号已在别处登录', within: 'LoginMsgBox' });
  const cell = { ...MapMove.I.roleCellSerial };
  GameRunTime.I.ClearAll();
  await game.pass(15);
  expect([game.shows('LoginMsgBox/BtnOk'), game.shows('HearBeatTip')]).toEqual([true, false]);
  expect(MapMove.I.roleCellSerial).toEqual(cell);
});

test.each([0, 30])(
  'a silent line and a server that is gone for %i s more: the client comes back without a tap',
  async (seconds) => {
    const game = await playHeadless();
    game.player.faults = { silent: true, refuse: true };
    await game.see('HearBeatTip', 12);
    await game.see('LoginView', 30);
    await game.pass(seconds);
    game.player.faults = {};
    await backInGame(game);
  },
);
