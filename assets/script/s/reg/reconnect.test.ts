import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { NetMgr } from '#m/net/NetMgr';
import { setAttrs } from '#sandbox/features/role';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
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

test.each([0, 30])(
  'a silent line and a server that is gone for %i s more: the client comes back without a tap',
  async (seconds) => {
    const game = await playHeadless();
    game.player.faults = { silent: true, refuse: true };
    await game.see('HearBeatTip', 12);
    await game.see({ text: '第2次', within: 'LoginView' }, 30);
    await game.pass(seconds);
    game.player.faults = {};
    await backInGame(game);
  },
);
