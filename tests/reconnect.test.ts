/** What only a browser shows of a lost line. The roads back into the game are in `s/reg/reconnect.test.ts`. */
import { expect, test } from 'vitest';
import { type Client, enterGame, type GamePage } from '#tests/support/journey';
import { ProtoId } from '#types/proto';

type Modules = typeof import('#m/cfg/GmCfg') & typeof import('#m/net/E') & typeof import('#m/net/EId');

const logins = (game: GamePage) => game.player.received(ProtoId.C2SLogin_ID).length;

async function backInGame(game: GamePage, loginCount: number): Promise<void> {
  // The count includes the first login, so a player who comes back once is waited for with 2.
  await game.until('the next login', () => logins(game) === loginCount);
  await game.inGame();
}

test('a tab that slept beyond the deadline keeps its connection', async () => {
  const game = await enterGame();
  await game.evaluate(async ({ E, EId, GmCfg }: Client<Modules>) => {
    // On a busy machine the start itself may have counted as a sleep.
    while (GmCfg.I.IsGameHide) await new Promise((resolve) => setTimeout(resolve, 50));
    // Added only after the loop above, so a sleep counted during the start leaves no line in the
    // log.
    E.I.addE(EId.On_Game_Hide, (hidden) => console.log(`hidden: ${hidden}`));
    // The empty loop holds the page's only thread for six seconds. No timer or socket handler runs
    // meanwhile, much as in a tab that sleeps.
    for (const until = Date.now() + 6000; Date.now() < until; );
  });
  const pings = () => game.player.received(ProtoId.C2SPing_ID).length;
  const before = pings();
  await game.until('the next ping', () => pings() > before);
  // Still one login means that the line was kept and not quietly opened anew.
  expect([await game.shows('HearBeatTip'), logins(game)]).toEqual([false, 1]);
  await game.until('the page to count as shown', () => game.log.includes('hidden: false'));
  expect(game.log.find((line) => line.startsWith('hidden:'))).toBe('hidden: true');
});

test("the page's picture leaves the graphics memory during the game, and covers the restart", async () => {
  const game = await enterGame();
  const isUploaded = () => game.page.evaluate<boolean>('!!__bgSpriteFrame__.texture.gpu');
  const isFreed = async () => {
    // A frame is drawn before each look, so the answer holds for a page that goes on drawing.
    await game.ask('drawFrame');
    return !(await isUploaded());
  };
  await game.until('the picture to be freed', isFreed);
  // The refusal is set before the line drops; otherwise the client could be back at once, and the
  // window tapped below might not come.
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
