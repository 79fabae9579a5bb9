/*
 * Plays the way from login into the game against a headless client. A test opens a page with a
 * query, works the screens by node path or shown text, and then reads what reached the player's
 * server side: frames, web requests, account and role attributes. Trouble is staged through
 * `game.player.faults` or the account, and has to be in place before the step that should meet it.
 * Lifting it afterwards lets the same page recover, which is often the point of the test.
 */
import { expect, test, vi } from 'vitest';
import { Views, viewSource } from '#m/ui/Views';
import { account } from '#sandbox/features/login';
import { attrs } from '#sandbox/features/role';
import { openHeadless, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('a refused login is explained, and its button starts over', async () => {
  const game = await openHeadless({}, { before: (player) => Object.assign(account(player), { ban: '账号已被封禁' }) });
  await game.see({ text: '账号已被封禁' });
  // The ban goes before the tap, because the button logs in again at once and would meet the same
  // refusal.
  account(game.player).ban = '';
  await game.tap('LoginMsgBox/BtnOk');
  // The refused login is the first of the two.
  await game.until('the second login', () => game.player.received(ProtoId.C2SLogin_ID).length === 2);
  await game.inGame();
});

test('a link with a token that the web service never gave out is refused', async () => {
  const game = await openHeadless({ kit: 0 });
  // The account id is a real one, so that the token alone can be the reason for the refusal.
  await game.visit({
    kit: 0,
    user_id: 1,
    account_id: account(game.player).id,
    token: 'forged',
    ws: 'ws://localhost/ws',
  });
  await game.see({ text: '登录已过期' });
  // The words on the screen would not show whether role data had been sent all the same.
  expect(game.player.frames.map(({ name }) => name)).not.toContain('S2CRoleInfo');
});

test('a new player makes a role, is welcomed, and comes back to it after a lost line', async () => {
  // Just at the limit: seven signs, but eight UTF-16 units, since the emoji takes two. The percent
  // sign, plus and quote are allowed by the name check, yet need escaping on their way to the
  // server.
  const nick = '剑%a+"b😀';
  const game = await openHeadless({ new: 1, server_id: 3, area_id: 3 });
  await game.tap('CreateRole/agreements/rtclick');
  await game.see('loginXieyi');
  // A point in the corner, outside the window, which has to close it.
  const besideIt = { x: 4, y: 4 };
  await game.tap(besideIt);
  await game.gone('loginXieyi');
  await game.tap('CreateRole/toggle2');
  await game.type('CreateRole/nick', '天尊');
  await game.tap('CreateRole/BtnStart');
  await game.see({ text: '昵称重复!' });
  // The space between the two signs is what the name check objects to.
  await game.type('CreateRole/nick', '剑 心');
  await game.tap('CreateRole/BtnStart');
  await game.see({ text: '角色名称不能含有特殊符号' });
  await game.type('CreateRole/nick', nick);
  await game.tap('CreateRole/BtnStart');
  await game.see('Welcom/BtnGo/effect');
  await game.tap('Welcom/BtnGo');
  // Waits for the server side to hold the mark, or the line could drop before it arrives.
  await game.until('the welcome to be noted', () => attrs(game.player).Welcome === 1);
  expect(attrs(game.player)).toMatchObject({ Nick: nick, Sex: 2 });

  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the second login', () => game.player.received(ProtoId.C2SLogin_ID).length === 2);
  await game.inGame();
  // The login after the lost line has to name the same area as the first.
  expect(game.player.received(ProtoId.C2SLogin_ID).map(({ AreaId }) => AreaId)).toEqual([3, 3]);
});

test('a role is made for the account and the server of this tab, whoever logs in in another', async () => {
  const game = await openHeadless({ new: 1, server_id: 3, area_id: 3 });
  await game.type('CreateRole/nick', '云游');
  // What a login in another tab would leave in the storage that both tabs share.
  const other = {
    server_id: '7',
    area_id: '7',
    userid: '999',
    acc_token: '{"account_id":"999","token":"t","sign":"t"}',
  };
  // Written after this page has opened and before the role is sent, so a page that read the
  // storage again would send 7 and 999.
  for (const [key, value] of Object.entries(other)) game.stored.set(key, value);
  await game.tap('CreateRole/BtnStart');
  await game.inGame();
  const { fields } = game.player.webRequests.findLast(({ path }) => path === '/api/createRole')!;
  // Form fields arrive as text, hence '3' and the `String` around the id.
  expect(fields).toMatchObject({ server_id: '3', area_id: '3', account_id: String(account(game.player).id) });
});

test.each(['new=1', 'new=1&kit=0'])(
  'whose role was made although the answer was lost enters with it: ?%s',
  async (query) => {
    const game = await openHeadless(query);
    // Only the second query holds 'kit'; that page passes the account and start screens before it
    // can make a role.
    if (query.includes('kit')) {
      for (const field of ['account', 'password']) await game.type(field, 'secret');
      await game.tap('accountLogin/BtnSubmit');
      await game.tap('LogInNotice/btn_close');
      await game.tap('startGame/BtnStart');
    }
    await game.type('CreateRole/nick', '云游');
    game.player.faults.web = { '/api/createRole': { status: 504, body: '' } };
    await game.tap('CreateRole/BtnStart');
    await game.see({ text: '网络异常，请稍后再试' });
    game.player.faults.web = {};
    const { fields } = game.player.webRequests.findLast(({ path }) => path === '/api/createRole')!;
    // Notes by hand that the role exists on the server of the failed request, as if only the
    // answer had been lost.
    account(game.player).roleServer = Number(fields.server_id);
    // The same button now has to lead into the game although the role is already there.
    await game.tap('CreateRole/BtnStart');
    await game.inGame();
  },
);

test('a server that was closed for maintenance lets players in when it is open again', async () => {
  const listed = (server_status: number) => ({
    status: 200,
    data: { server_list: [{ server_id: 3, area_id: 3, server_name: '青云之巅', server_status }] },
  });
  const closed = { '/api/server/list': { body: JSON.stringify(listed(4)) } };
  // Set before the page starts, so that even the first server list shows the closed one.
  const game = await openHeadless({ kit: 0, new: 1 }, { before: (player) => (player.faults.web = closed) });
  for (const field of ['account', 'password']) await game.type(field, 'secret');
  await game.tap('accountLogin/BtnSubmit');
  await game.tap('LogInNotice/Close2');
  await game.tap('startGame/BtnStart');
  await game.see({ text: '服务器维护中，请选择其他区服' });
  game.player.faults.web = {};
  // A second tap on the same page: it gets past the refusal only if the earlier status is not held
  // on to.
  await game.tap('startGame/BtnStart');
  await game.see('CreateRole');
});

test('a login that gets no answer shows that it is under way, and can be tried again', async () => {
  const game = await openHeadless({ kit: 0 });
  for (const field of ['account', 'password']) await game.type(field, 'secret');
  // Staged once the form is filled in, so that the login request is the one left hanging.
  game.player.faults.web = { '/sdk/login': 'hang' };
  await game.tap('accountLogin/BtnSubmit');
  await game.see({ text: '加载中' });
  // The longer wait leaves time for the hanging request to be given up.
  await game.see({ text: '登录或者注册失败' }, 70);
  game.player.faults.web = {};
  expect(game.shows({ text: '加载中' })).toBe(false);
});

test('a refused WeChat code leads to the account screen', async () => {
  const game = await openHeadless({ kit: 0, code: 'used-up' });
  await game.see({ text: '授权已失效' });
  await game.see('accountLogin/BtnSubmit');
});

test('a WeChat player whose login has expired is signed in anew by the platform, never asked for a password', async () => {
  const refused = { '/api/user/info': { body: '{"status":401,"msg":"登录已过期"}' } };
  const game = await openHeadless(
    { kit: 0, shell: 'wechat' },
    {
      before: ({ faults }) => {
        faults.web = refused;
      },
    },
  );
  // Without this wait the check for the account screen could pass before the refusal had come in.
  await game.until('the refusal', () => game.player.webRequests.some(({ path }) => path === '/api/user/info'));
  await game.pass(3);
  expect(game.shows('accountLogin')).toBe(false);
  // Nothing is tapped from here on: the page has to get in by itself.
  game.player.faults = {};
  await game.inGame();
});

test('whoever was cut off in play comes back without a tap, however long the server was away', async () => {
  const game = await playHeadless();
  // Refusal comes before the drop, or the first attempt to reconnect would succeed.
  game.player.faults.refuse = true;
  game.player.drop();
  await game.see({ text: '无法连接服务器,点击确定重新登录' }, 120);
  await game.see({ text: '网络异常，正在重试' }, 60);
  // Still there a moment later, so the notice stays up while the retries go on.
  await game.pass(1);
  expect(game.shows({ text: '网络异常，正在重试' })).toBe(true);
  game.player.faults.refuse = false;
  await game.until('the second login', () => game.player.received(ProtoId.C2SLogin_ID).length === 2, 90);
  await game.inGame();
});

test('the Android shell hears of the new role and of the login', async () => {
  const game = await openHeadless({ shell: 'android', new: 1 });
  await game.type('CreateRole/nick', '云游');
  await game.tap('CreateRole/BtnStart');
  await game.inGame();
  const { UserId } = attrs(game.player);
  // Order and types both count: the registration comes first with the id as a number, then the
  // login with the same id as text.
  expect(shellCalls).toEqual([
    ['callHandler', 'submitFromWeb', { type: 'actionRegister', param: UserId }],
    ['callHandler', 'submitFromWeb', { type: 'actionLogin', param: String(UserId) }],
  ]);
});

test('a window whose files went with a new release leads into that release, not to a word about the network', async () => {
  const game = await playHeadless();
  vi.stubGlobal('ClientVer', { codeVersion: 1, dataVersion: 1, createTime: 1 });
  // Builds a new response for each call, as a body can be read only once. It announces code
  // version 2 to a page that runs version 1.
  const reply = () => Promise.resolve(new Response('ClientVer={"codeVersion":2,"dataVersion":1,"createTime":2};'));
  vi.stubGlobal('fetch', reply);
  vi.spyOn(viewSource, 'load').mockRejectedValue(new Error('status 404'));
  (Views as unknown as Record<string, { Show(): void }>).NotYetOpened.Show();
  await game.see({ text: '游戏已更新，点击确定进入新版本' });
  // The stubs go before the tap, since the new page needs the real `fetch` and view loading.
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  await game.tap('LoginMsgBox/BtnOk');
  await game.until('the new page', () => game.player.received(ProtoId.C2SLogin_ID).length === 2);
  await game.inGame();
});
