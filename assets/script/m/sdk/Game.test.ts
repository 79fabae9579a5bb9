/*
 * Checks which route paying, leaving and sharing take on different platforms, by stubbing the
 * globals that tell the platforms apart. Stubs and spies append to the shared `reached` list,
 * which each test compares with the expected steps, so order counts as well as presence. `runOn`
 * must come before the calls under test, since it empties the list and sets up the platform.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { PayType } from '#m/com/PayType';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { iOSSDK } from '#m/sdk/iOSSDK';
import { MsgToast } from '#m/ui/MsgToast';
import { FakeRequest } from '#tests/support/FakeRequest';

let reached: string[] = [];
const note = (what: string) => () => void reached.push(what);

const kit = { SDK: { pay: note('kit pays') }, KQSDK: { exitLogin: note('kit leaves') } };
const shell = (inAppPurchase: boolean) => ({
  RunM: { inAppPurchase },
  NativeShell: { restart: note('shell restarts') },
});
const wechat = { MiniGame: { platform: 'wechat' }, Wx_PingTai_Sdk: { pay: note('WeChat pays') } };

function runOn(globals: object): void {
  reached = [];
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  E.I.clrE(EId.On_exitGame_close);
});

/**
 * With a kit in the browser, `pay` needs a zero `Tag` and data that parses; a `Tag` of 1 brings
 * the toast instead.
 */
const ORDER = { Tag: 0, data: '{}' };

// Rows that add `kit` to a shell or to WeChat prove precedence: the kit's own steps must not
// appear.
it.each([
  ['a page with a kit', kit, ORDER, ['kit pays', 'kit leaves']],
  ['a refused order', kit, { Tag: 1, data: '{}' }, ['订单信息异常!', 'kit leaves']],
  ['a kit that cannot leave', { KQSDK: {} }, ORDER, ['page reloads']],
  ['the iOS shell', { ...kit, ...shell(false) }, ORDER, ['chooser', 'shell restarts']],
  ['the iOS shell with in-app purchase', shell(true), ORDER, ['pay2 3', 'shell restarts']],
  ['the WeChat mini game', { ...kit, ...wechat }, ORDER, ['WeChat pays', 'soft restart']],
  ['a page without a kit, where nobody takes a refused order', {}, { Tag: 1, data: '' }, ['page reloads']],
  ['another mini game', { MiniGame: { platform: 'oppo' } }, ORDER, ['soft restart']],
])('pays and leaves on %s', (_, globals, order, expected) => {
  runOn({ location: { href: 'http://localhost/', reload: note('page reloads') }, ...globals });
  vi.spyOn(MsgToast, 'Show').mockImplementation((text) => void reached.push(String(text)));
  vi.spyOn(PayType, 'Show').mockImplementation(note('chooser'));
  vi.spyOn(iOSSDK.I, 'pay2').mockImplementation((kind) => void reached.push(`pay2 ${kind}`));
  // In a mini game `exitGame` only raises this event, so a listener has to record it.
  E.I.addE(EId.On_exitGame_close, note('soft restart'));
  Game.I.pay(order);
  Game.I.exitGame();
  expect(reached).toEqual(expected);
});

// The second answer does not parse and so carries no message, which leaves the default refusal
// text.
it.each([
  [{ tag: 1, share_id: 5 }, ['from_user_id=7&share_id=5', 'raised']],
  ['<html>', ['转发失败']],
])('shares after the answer %o', (answer, expected) => {
  runOn({ XMLHttpRequest: FakeRequest, MiniGame: { share: ({ query }: { query: string }) => reached.push(query) } });
  vi.spyOn(MsgToast, 'ShowWithColor').mockImplementation((text) => void reached.push(String(text)));
  E.I.addE(EId.On_Share_Success, note('raised'));
  Game.I.SetUserId(7);
  Game.I.share();
  FakeRequest.last.answer(answer);
  // The shared cleanup clears only the exit event. Removing this listener before the expectation
  // keeps a failed comparison from leaving it behind.
  E.I.clrE(EId.On_Share_Success);
  expect(reached).toEqual(expected);
});
