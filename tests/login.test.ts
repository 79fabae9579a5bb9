/*
 * Leads players of several kinds from the first page into the game and checks what the server
 * received on the way. A test opens the game with a query that picks the kind of player, works the
 * windows by their node paths, and then reads the frames and web requests recorded for that
 * player. Faults of the web service are set on the same player object, in `before` when the first
 * request must already meet them. `enterGame` serves where the way in is not the subject,
 * `openGame` where the test walks it itself.
 */
import { expect, test } from 'vitest';
import { account } from '#sandbox/features/login';
import { attrs } from '#sandbox/features/role';
import { enterGame, type GamePage, openGame } from '#tests/support/journey';
import { ProtoId } from '#types/proto';

/** The fifty ids of the login; features add their own frames around them. */
const isOfLogin = (id: number) => id >= ProtoId.C2SLogin_ID && id < ProtoId.C2SLogin_ID + 50;

const requestsTo = (game: GamePage, path: string) => game.player.webRequests.filter((request) => request.path === path);

async function signIn(game: GamePage, password: string): Promise<void> {
  await game.type('accountLogin/account', '道友');
  await game.type('accountLogin/password', password);
  await game.tap('accountLogin/BtnSubmit');
}

/** The query of a link that logs the player in, made from the web service's reply. */
async function loginLink({ page, player }: GamePage) {
  // The account service is asked directly, under the player's own path, so the link carries an
  // account that the sandbox has given out itself.
  const reply = await fetch(`${new URL(page.url()).origin}/as/${player.name}/kq/login?token=kit-${player.name}`);
  const { account_id, sign, ip } = await reply.json();
  // `ip` may list several addresses parted by a bar, and the link takes the first: "a|b" gives
  // "a".
  return { kit: 0, user_id: 1, account_id, token: sign, ws: ip.split('|')[0] };
}

/**
 * Takes the server that the start window already shows, without opening the list. The notice has
 * to be closed first.
 */
async function startOnOfferedServer(game: GamePage): Promise<void> {
  await game.tap('LogInNotice/Close2');
  await game.tap('startGame/BtnStart');
}

test('a returning player comes in with the recorded frames, the second time from the cache', async () => {
  const game = await enterGame();
  await game.until('the first ping', () => game.player.frames.some(({ name }) => name === 'S2CPing'));
  // Frames named after a ping or the end of the login are left out, so the list below says nothing
  // of when they come.
  const session = game.player.frames.filter(({ id, name }) => isOfLogin(id) && !/LoginEnd|Ping/.test(name));
  expect(session.map(({ name }) => name)).toEqual([
    'C2SLogin',
    'S2CLogin',
    'C2SLoginStart',
    'S2CServerAge',
    'S2CLoginDone',
    'C2SNewStory',
  ]);
  const { id, sign } = account(game.player);
  expect(session[0]).toMatchObject({ index: 0, message: { AccountId: id, Token: sign, Fcm: 2, LoginPf: 'h5' } });
  const role = game.player.frames.find(({ name }) => name === 'S2CRoleInfo');
  // `session[5]` is the last frame of the list above, C2SNewStory. Without a role frame the bound
  // is Infinity, and the check fails instead of passing for nothing.
  expect(session[5].index, 'a request carries back the last index').toBeGreaterThanOrEqual(role?.index ?? Infinity);

  expect(game.log.filter((line) => line.startsWith('missing prefab'))).toEqual([]);

  const asked: string[] = [];
  // Listening starts only now, so the list holds the requests of the second visit alone.
  game.page.on('request', (request) => asked.push(request.url()));
  await game.visit();
  await game.inGame();
  expect(asked.filter((address) => /merge\/(\d|allMap)/.test(address))).toEqual([]);
});

test('a new player gets past a nickname service that answers HTML', async () => {
  const game = await openGame({
    query: { new: 1 },
    before(player) {
      player.faults.web = { '/api/getNick': { body: '<html>Bad gateway</html>' } };
    },
  });
  await game.type('CreateRole/nick', '云游');
  await game.tap('CreateRole/BtnStart');
  await game.see('Welcom');
  // The button waits a moment for its effect, and an impatient player taps again.
  await game.until('the welcome to be noted', async () => {
    // The window may have closed since the last look, so it is tapped only while it shows. The
    // loop ends by what the server has noted, not by what the screen shows.
    if (await game.shows('Welcom')) await game.tap('Welcom/BtnGo');
    return attrs(game.player).Welcome === 1;
  });
  // The client may ask again after a reply it can't read, but it must give up before the tenth
  // request.
  expect(requestsTo(game, '/api/getNick').length).toBeLessThan(10);
});

test('without a kit: sign-in, notices, agreement, server list, role creation', async () => {
  const game = await openGame({
    query: { kit: 0, new: 1, log: 1, dev: 1 },
    before(player) {
      player.faults.web = { '/sdk/login': { body: '<html>Bad gateway</html>' } };
    },
  });
  await signIn(game, 'a&b+c#');
  await game.see({ text: '登录或者注册失败' });
  // Each assignment replaces the whole set of web faults, so the sign-in works again from here and
  // only the server list is empty. The empty object further down clears that one too.
  game.player.faults.web = { '/api/server/list': { body: '{"status":200,"data":{}}' } };
  await game.tap('accountLogin/BtnSubmit');
  await game.see({ text: '服务器数据为空' });
  game.player.faults.web = {};
  await game.tap('accountLogin/BtnSubmit');

  await game.tap('LogInNotice/btn_close');
  await game.tap('startGame/agreements/rtclick');
  await game.until('the agreement', async () => (await game.texts('loginXieyi')).join().includes('个人信息'));
  await game.tap('loginXieyi/BtnDone');
  await game.tap('startGame/serverRow');
  await game.tap('serverChose/tab1');
  // The choice is checked below: server 12 must arrive as AreaId 12 in the login frame.
  await game.tap('serverChose/server12');
  await game.tap('startGame/BtnStart');
  // The role is created only after a nickname has been asked for, because this test types none
  // itself.
  await game.until('a nickname', () => requestsTo(game, '/api/getNick').length > 0);
  await game.tap('CreateRole/BtnStart');
  await game.inGame();

  // The password holds characters that have a meaning in a query. Sent without escaping, it would
  // end at the ampersand and arrive as "a".
  expect(requestsTo(game, '/sdk/login')[0].fields.token).toBe('a&b+c#');
  expect(game.player.received(ProtoId.C2SLogin_ID)).toMatchObject([{ AreaId: 12 }]);
  expect(await game.page.evaluate(() => JSON.stringify(localStorage))).not.toContain('a&b+c#');
  // The second entry is the escaped beginning of the password, so an address written to the log is
  // caught as well as the plain text.
  const secrets = ['a&b+c#', 'a%26b', account(game.player).sign, `kit-${game.player.name}`];
  expect(game.log.filter((line) => secrets.some((secret) => line.includes(secret)))).toEqual([]);
});

test('a link logs in and loses its token, even where storage holds rubbish and takes nothing', async () => {
  const game = await openGame({ query: { kit: 0 } });
  // This must come before the script below is in force, since from the next page load on
  // `localStorage` takes nothing. The value is JSON that breaks off in the middle.
  await game.page.evaluate(() => localStorage.setItem('acc_token', '{"account_id":'));
  // An init script runs in every document loaded later, ahead of the page's own scripts. Only
  // `localStorage` refuses; `sessionStorage` still takes entries through the original method.
  await game.page.addInitScript(`
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = function (...entry) {
      if (this === localStorage) throw new Error('full');
      setItem.apply(this, entry);
    };`);
  const link = await loginLink(game);
  const logged: (string | undefined)[] = [];
  game.page.on('request', (request) => logged.push(request.headers().referer));
  await game.visit(link);
  await game.inGame();
  expect(game.page.url()).not.toContain(link.token);
  // The address bar alone would not show it, so the referrers of all requests since the visit are
  // searched for the token too.
  expect(logged.filter((referrer) => referrer?.includes(link.token))).toEqual([]);
  // The address has lost its token and `localStorage` could not keep one, yet a reload must lead
  // back into the game.
  await game.page.reload();
  await game.inGame();
});

test('the iOS shell asks for the account once and then remembers it', async () => {
  const game = await openGame({ query: { shell: 'ios' } });
  await signIn(game, 'secret');
  await game.see('startGame');
  // There is no sign-in after this visit: the start window has to come up by itself, with the
  // account of the first visit.
  await game.visit({ shell: 'ios' });
  await startOnOfferedServer(game);
  await game.inGame();
  expect(game.player.received(ProtoId.C2SLogin_ID)).toMatchObject([{ LoginPf: 'ios' }]);

  // Its one script holds the views too.
  await game.page.route(/\/subpackages1\//, (route) => route.abort());
  await game.tap('btnGKa');
  await game.see('GuanKa/btnGo');
});

test.each([
  ['a channel shell', { shell: 'channel' }, 'ios'],
  ['the WeChat mini game', { shell: 'wechat' }, 'xyx_android'],
  ['a WeChat code', { kit: 0, code: 'code-wx' }, 'h5'],
])('%s brings its own account', async (name, query, LoginPf) => {
  // Only the last case, whose name contains "code", needs the player called "wx"; the others leave
  // the choice of a player to `openGame`.
  const game = await openGame({ query, player: name.includes('code') ? 'wx' : undefined });
  await startOnOfferedServer(game);
  await game.inGame();
  expect(game.player.received(ProtoId.C2SLogin_ID)).toMatchObject([{ LoginPf }]);
  if (LoginPf !== 'xyx_android') return;
  // A mini-game may run no script that it has downloaded itself.
  await game.page.route(/\/subpackages1\//, (route) => route.abort());
  // With the packs cut off, the window can open only if the shell already holds its code.
  await game.tap('btnGKa');
  await game.see('GuanKa/btnGo');
});
