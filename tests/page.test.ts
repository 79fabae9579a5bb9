/*
 * Follows the page from its first script to the running game, on good lines and bad. The tests
 * watch three things: the points that the page reports, the requests it makes, and the elements it
 * shows outside the game's canvas. Most faults are routes that fail a limited number of times, so
 * a start succeeds only if the page asks again. What one visit leaves in the database matters to
 * the next, so the order of visits within a test is part of it.
 */
import { expect, test } from 'vitest';
import type * as pageModule from '#page/page';
import { type Client, enterGame, type GamePage, openGame } from './support/journey';

const MERGED = /\/merge\/(\d|allMap)_/;

/** The merged containers that this visit has asked for, be it of the network or of the browser's file cache. */
async function mergedRequests(game: GamePage): Promise<string[]> {
  // The browser keeps these entries per document, so each visit begins with an empty list and
  // needs no reset.
  const names = await game.page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  return names.filter((name) => MERGED.test(name));
}

test('the page reports its way into the game, and a second visit takes the packed data from the database', async () => {
  const game = await enterGame();
  // Ids from 61000 up are left out, and sorting takes the order of arrival out of the check. The
  // default sort compares text, which suits ids of five digits each.
  const pagePoints = game.player.reportPoints.filter((id) => id < 61000).toSorted();
  expect(pagePoints).toEqual([60000, 60010, 60020, 60030, 60035, 60040, 60050]);
  expect(await game.page.isVisible('#splash')).toBe(false);
  expect(await mergedRequests(game)).toHaveLength(6);
  const isStored = ({ page }: Client<typeof pageModule>) => Object.keys(page.resHashMap_local ?? {}).length > 0;
  // The data may be stored after the game has begun. A visit made too early would fetch it again
  // and fail the check that follows.
  await game.until('the merged data to be stored', () => game.evaluate(isStored));

  await game.visit();
  await game.inGame();
  expect(await mergedRequests(game)).toEqual([]);

  // As if the stored data were of an older build: it must be gone before the first screen can ask for a layout.
  await game.evaluate(
    ({ page }: Client<typeof pageModule>) =>
      new Promise((done) => page.MPQDB?.reshash.put({ id: 'allJson', val: { older: 'build' } }, done)),
  );
  // The handler never answers, so the merged files stay on their way. No fresh copy can take the
  // place of the old record before it is looked up.
  await game.page.route(MERGED, () => {});
  await game.visit();
  await game.see('root');
  const stored = await game.evaluate(
    ({ page }: Client<typeof pageModule>) =>
      new Promise((done) => page.MPQDB?.pJson.get('allJson', (_error, record) => done(record ? 'kept' : 'gone'))),
  );
  expect(stored).toBe('gone');
});

test('a start on a bad line, in a browser that stores nothing, still ends in the game', async () => {
  const failed: string[] = [];
  const packages: string[] = [];
  const game = await enterGame({
    async before(_player, page) {
      await page.addInitScript(`
        Storage.prototype.setItem = () => { throw new DOMException('full', 'QuotaExceededError'); };
        IDBFactory.prototype.open = () => { throw new DOMException('forbidden', 'SecurityError'); };`);
      await page.route(/main_.*\.js/, (route) => route.abort().then(() => failed.push('script')), { times: 1 });
      // Notes the first three characters of the package name, "bbb" for an address that goes on
      // with `subpackages1/bbb`. Other addresses add nothing.
      page.on('request', (request) => packages.push(...(request.url().match(/(?<=subpackages1\/)\w{3}/) ?? [])));
      await page.route(/subpackages1\/bbb/, (route) => route.abort(), { times: 1 });
      // These replies arrive with status 200 but hold HTML, so the status alone does not show that
      // they are bad.
      for (const file of [/advance_/, /msg1_/, /cfg_2_data/]) {
        await page.route(file, (route) => route.fulfill({ body: '<html>' }).then(() => failed.push('data')), {
          times: 1,
        });
      }
    },
  });
  // The order counts: the script fails first, the three data files after it. It also shows that
  // every fault was really met.
  expect(failed).toEqual(['script', 'data', 'data', 'data']);
  // Once past the cache, and then to be run. These routes switch the cache off.
  expect(packages, 'only the failed package is loaded again').toEqual(['aaa', 'bbb', 'bbb', 'bbb']);
  game.takeErrors(/ERR_FAILED/);
});

test("a refused account gets the service's message and no engine", async () => {
  const game = await openGame({
    before(player) {
      player.faults.web = { '/kq/login': { body: '{"code":403,"msg":"账号已被封禁"}' } };
    },
  });
  expect(await game.page.textContent('#kit-message p')).toBe('账号已被封禁');
  await game.until('the report of the failure', () => game.player.reportPoints.includes(60021));
  // The refusal must stop the start before the engine has loaded, not merely cover it with a
  // message.
  expect(await game.page.evaluate('IndexGlobal.loadEngineEnd')).toBe(false);
});

test('while the login gets no answer the page shows its splash, says why it waits, and offers to start over', async () => {
  const game = await openGame({
    size: { width: 390, height: 844 },
    before(player) {
      player.faults.web = { '/kq/login': 'hang' };
    },
  });
  await game.page.getByText('网络较慢').waitFor();
  expect(await game.page.getByRole('button', { name: '重新加载' }).isVisible()).toBe(true);
  expect([await game.page.isVisible('#splash'), await game.page.isVisible('#game')]).toEqual([true, false]);
  await game.shot('slow-login');
  // The fault has to go before the button is pressed, or the login of the new start would hang as
  // well.
  game.player.faults.web = {};
  await game.page.getByRole('button', { name: '重新加载' }).click();
  await game.inGame();
});

test('the page asks again for a script of its own that fails, and at last offers to start over', async () => {
  const game = await enterGame({
    async before(_player, page) {
      // Each script fails twice, so the page gets in only with a third request for each.
      for (const script of [/settings\.js/, /hashes_.*\.js/])
        await page.route(script, (route) => route.abort(), { times: 2 });
    },
  });
  // Without a `times` limit every request fails, which brings the page to the point where it stops
  // asking and shows the button.
  await game.page.route(/page_.*\.js/, (route) => route.abort());
  await game.page.reload();
  const again = game.page.getByRole('button', { name: '重新加载' });
  await again.waitFor();
  await game.page.unrouteAll();
  // The wait for `load` is set up before the click, so an early event can't be missed.
  await Promise.all([game.page.waitForEvent('load'), again.click()]);
  await game.inGame();
  game.takeErrors(/Failed to load resource/);
});
