/*
 * Starts the game while chosen files fail, hang or arrive cut in half, and expects the player to
 * reach the window all the same. The first two tests set the fault by a route on the page, the
 * third by a sandbox that serves its own map of files. Errors that a fault brings about are handed
 * to `takeErrors` at the end of each test.
 */
import type { Route } from 'playwright-core';
import sharp from 'sharp';
import { expect, onTestFinished, test } from 'vitest';
import { startSandbox } from '#sandbox/startSandbox';
import { bytesOf } from '#tools/build/buildSite';
import { enterGame, type GamePage, openGame, playground } from './support/journey';

const PACKS = /\/subpackages1\/v\//;
/** The files of the start, and the pack of the stage's window. */
const SPOILED = /\/src\/.*js$|\.txt$|msg1|engine_|main_|aaa_|bbb_|\/v\/stage_v_/;
const FAILED_REQUEST = /Failed to load resource/;

/** The frame's back arrow comes with its layout, after the login; the landscape is asked for by the view. */
const PICTURES = /\/(round-back|day-peaks)_[^/]+$/;
const PLACES = [
  { x: 20, y: 1194, width: 60, height: 60 },
  { x: 260, y: 240, width: 60, height: 60 },
];

/** The mean colours of those places. */
async function coloursOf(game: GamePage): Promise<number[]> {
  await game.ask('drawFrame');
  const picture = await game.page.screenshot();
  const meanOf = ({ x, y, width, height }: (typeof PLACES)[number]) =>
    sharp(picture).extract({ left: x, top: y, width, height }).resize(1, 1).removeAlpha().raw().toBuffer();
  // Each place shrinks to one pixel of three bytes once alpha is gone, so two places give six
  // numbers, in the order of `PLACES`.
  return [...Buffer.concat(await Promise.all(PLACES.map(meanOf)))];
}

test('a view is fetched by its first tap; when it does not come the player is told, and the next tap opens it', async () => {
  const asked: string[] = [];
  const game = await enterGame({
    before: (_player, page) => page.on('request', (request) => PACKS.test(request.url()) && asked.push(request.url())),
  });
  expect(asked).toEqual([]);

  await game.page.route(PACKS, (route) => route.abort());
  await game.tap('btnGKa');
  await game.see({ text: '界面加载失败' });
  await game.gone('waiting');
  // The first address must have been asked for at least twice, so one aborted request alone does
  // not bring up the message.
  expect(asked.filter((address) => address === asked[0]).length).toBeGreaterThan(1);

  await game.page.unroute(PACKS);
  await game.tap('btnGKa');
  await game.see('GuanKa/btnGo');
  game.takeErrors(FAILED_REQUEST);
});

test.each(['fail', 'hang'])('a window whose pictures %s opens without them, and they fill in', async (fault) => {
  // Under "hang" the routes are kept here unanswered, and their requests stay open until the loop
  // below continues them. Under "fail" the list stays empty.
  const hanging: Route[] = [];
  const game = await enterGame({
    before: (_player, page) =>
      page.route(PICTURES, (route) => (fault === 'fail' ? route.abort() : hanging.push(route))),
  });
  await game.tap('btnGKa');
  await game.see('waiting');
  await game.see('GuanKa/btnGo', 12_000);
  await game.gone('waiting');
  await game.see({ text: '返回', within: 'btn_back' });
  const bare = await coloursOf(game);

  // The route added last is matched first, so a picture asked for from now on gets through
  // although the old route is still there.
  await game.page.route(PICTURES, (route) => route.continue());
  for (const route of hanging) await route.continue();
  const sound = await enterGame();
  await sound.tap('btnGKa');
  await sound.see('GuanKa/btnGo');
  await sound.until('its pictures', () => sound.ask('isSettled'));
  // Every channel must differ by less than 4: 120 and 123 are near, 120 and 124 are not.
  const isNear = (a: number[], b: number[]) => a.every((value, n) => Math.abs(value - b[n]) < 4);
  await game.until('the pictures', async () => isNear(await coloursOf(game), await coloursOf(sound)));
  // Had the places looked the same without pictures, the wait above would have proved nothing.
  expect(isNear(bare, await coloursOf(sound))).toBe(false);
  game.takeErrors(FAILED_REQUEST);
});

test('whatever came as its first half, and would stay in the cache for a year, is asked for anew', async () => {
  const { site, browser } = await playground();
  const served = new Set<string>();
  const files = new Map(site.files);
  // Only `get` of the copied map is replaced. The first request for a matching file that has a
  // hash gets half its bytes under the unchanged hash, 500 of 1001, and later ones get it whole.
  files.get = (path) => {
    const file = site.files.get(path);
    if (!file?.hash || served.has(path) || !SPOILED.test(path)) return file;
    served.add(path);
    const bytes = bytesOf(file);
    return { hash: file.hash, source: { bytes: bytes.slice(0, bytes.length / 2) } };
  };
  const sandbox = await startSandbox({ site: () => ({ ...site, files }) });
  onTestFinished(() => sandbox.close());
  const game = await openGame({ query: { veteran: 1 } }, { site, browser, sandbox });
  // Each broken file costs a pause.
  await game.until('the engine', () => game.page.evaluate('globalThis.IndexGlobal?.loadEngineEnd'), 90_000);
  await game.inGame(60_000);
  await game.tap('btnGKa');
  await game.see('GuanKa/btnGo');
  // The browser tells of a broken script without a stack.
  game.takeErrors(/SyntaxError|^$/);
});
