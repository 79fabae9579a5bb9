import { expect, test } from 'vitest';
import { setAttrs } from '#sandbox/features/role';
import { type Client, enterGame, type GamePage } from '#tests/support/journey';
import { ProtoId } from '#types/proto';

type Modules = typeof import('#m/cfg/GmCfg') &
  typeof import('#m/mgr/RoleM') &
  typeof import('#m/net/E') &
  typeof import('#m/net/EId') &
  typeof import('#m/net/NetMgr') &
  typeof import('#types/proto') &
  typeof import('#s/reg/GameRunTime');

const logins = (game: GamePage) => game.player.received(ProtoId.C2SLogin_ID).length;

async function backInGame(game: GamePage, loginCount: number): Promise<void> {
  await game.until('the next login', () => logins(game) === loginCount);
  await game.inGame();
}

test('a line cut in mid-frame: the dialog outlives a clear-out, comes again after cancel, and nothing runs twice', async () => {
  const game = await enterGame();
  setAttrs(game.player, { GangName: '旧帮' });
  game.player.faults.cutNextFrame = true;
  setAttrs(game.player, { GangName: '' });
  await game.see('HearBeatTip');
  await game.evaluate(({ GameRunTime }: Client<Modules>) => GameRunTime.I.ClearAll());
  await game.tap('HearBeatTip/cancel');
  await game.gone('HearBeatTip');
  await game.evaluate(({ NetMgr, ProtoId }: Client<Modules>) => NetMgr.I.sendMessage(ProtoId.C2SWelcome_ID));
  await game.tap('HearBeatTip/sure');
  await backInGame(game, 2);

  const names = game.player.frames.map(({ name }) => name);
  const count = (name: string) => names.filter((other) => other === name).length;
  expect([count('C2SLoginStart'), count('C2SNewStory'), count('C2SWelcome')]).toEqual([2, 2, 0]);
  expect(await game.evaluate(({ RoleM }: Client<Modules>) => RoleM.I.d.GangName)).toBeFalsy();
});

// OUTAGE_SECONDS=30 walks the same road with a long outage.
test('a silent line and a server that is gone: the client comes back without a tap', async () => {
  const game = await enterGame();
  game.player.faults = { silent: true, refuse: true };
  await game.see('HearBeatTip', 12_000);
  await game.until('a second failed opening', async () => (await game.texts('LoginView')).join().includes('第2次'));
  await game.page.waitForTimeout(Number(process.env.OUTAGE_SECONDS ?? 0) * 1000);
  game.player.faults = {};
  await backInGame(game, 2);
  game.takeErrors(/WebSocket connection/);
});

test('a tab that slept beyond the deadline keeps its connection', async () => {
  const game = await enterGame();
  await game.evaluate(async ({ E, EId, GmCfg }: Client<Modules>) => {
    // On a busy machine the start itself may have counted as a sleep.
    while (GmCfg.I.IsGameHide) await new Promise((resolve) => setTimeout(resolve, 50));
    E.I.addE(EId.On_Game_Hide, (hidden) => console.log(`hidden: ${hidden}`));
    for (const until = Date.now() + 6000; Date.now() < until; );
  });
  const pings = () => game.player.received(ProtoId.C2SPing_ID).length;
  const before = pings();
  await game.until('the next ping', () => pings() > before);
  expect([await game.shows('HearBeatTip'), logins(game)]).toEqual([false, 1]);
  await game.until('the page to count as shown', () => game.log.includes('hidden: false'));
  expect(game.log.find((line) => line.startsWith('hidden:'))).toBe('hidden: true');
});

test("the page's picture leaves the graphics memory during the game, and covers the restart", async () => {
  const game = await enterGame();
  const isUploaded = () => game.page.evaluate<boolean>('!!__bgSpriteFrame__.texture.gpu');
  const isFreed = async () => {
    await game.ask('drawFrame');
    return !(await isUploaded());
  };
  await game.until('the picture to be freed', isFreed);
  game.player.faults = { refuse: true };
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.see('LoginView/BgSp');
  expect(await isFreed()).toBe(false);
  game.player.faults = {};
  await backInGame(game, 2);
  await game.until('the picture to be freed again', isFreed);
  game.takeErrors(/WebSocket connection/);
});
