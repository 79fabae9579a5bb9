import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { storedTicket } from '#m/lgn/ticket';
import { Game } from '#m/sdk/Game';
import { GameVersion_Type, iOSSDK, PayKind } from '#m/sdk/iOSSDK';
import { PlayServerStatus, type ServerInfo } from '#m/sdk/servers';
import { MsgToast } from '#m/ui/MsgToast';
import { storage } from '#m/uts/storage';
import { FakeRequest } from '#tests/support/FakeRequest';

const SERVER: ServerInfo = { server_id: 3, area_id: 4, login_server_id: '0', login_area_id: '9', server_status: 1 };
let toasts: unknown[];

beforeEach(() => {
  FakeRequest.sent = [];
  toasts = [];
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
  vi.useFakeTimers();
  vi.spyOn(MsgToast, 'ShowWithColor').mockImplementation((text) => void toasts.push(text));
  storage.remove('accList');
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('moves a readable account list into the vault and keeps the five most recent', () => {
  const vault = new Map<string, string>();
  vi.stubGlobal('NativeShell', { vault });
  storage.setJson('accList', [{ acc: 'old', pwd: 'secret', type: 1 }]);
  for (const name of ['a', 'b', 'c', 'd', 'old', 'e']) iOSSDK.I.saveAcc(name, 'secret', '1');
  expect(storage.get('accList')).toBeNull();
  expect(iOSSDK.I.getAccList().map(({ acc, times, pwd }) => `${acc} ${times} ${pwd}`)).toEqual([
    'b 1 secret',
    'c 1 secret',
    'd 1 secret',
    'old 2 secret',
    'e 1 secret',
  ]);
});

it('stores no password on a device without a vault, and tells the page those of this visit', () => {
  const saveAcc = vi.fn();
  vi.stubGlobal('KQSDK', { saveAcc });
  storage.setJson('accList', [{ acc: 'old', pwd: 'secret', type: 1 }]);
  iOSSDK.I.getAccList();
  expect(storage.get('accList')).not.toContain('secret');
  iOSSDK.I.saveAcc('new', 'secret', '1');
  expect(storage.get('accList')).toMatch(/^(?!.*secret).*old.*new/);
  const told: { pwd: string }[] = JSON.parse(saveAcc.mock.lastCall?.[0]);
  expect(told.map(({ pwd }) => pwd)).toEqual(['secret', 'secret']);
});

it.each([
  [{ code: 403, msg: '账号已封禁' }, '账号已封禁'],
  [{ code: 500 }, '登录或者注册失败'],
])('a server login refused with %o goes out 50 times, tells why, and works again afterwards', (refusal, reason) => {
  const entered = vi.fn();
  iOSSDK.I.LoginServer(SERVER, entered);
  for (let answered = 0; answered < FakeRequest.sent.length; answered++) FakeRequest.last.answer(refusal);
  expect([FakeRequest.sent.length, toasts]).toEqual([50, [reason]]);

  iOSSDK.I.LoginServer(SERVER, entered);
  FakeRequest.last.answer({ code: 200, user_id: 7, account_id: 8, sign: 'a"b\\', ip: 'ws://a|wss://b' });
  expect(entered).toHaveBeenCalledWith(expect.anything(), 3, 9);
  expect(storedTicket()).toEqual({
    userId: '7',
    accountId: '8',
    token: 'a"b\\',
    areaId: 9,
    ws: 'ws://a',
    wss: 'wss://b',
  });
});

it.each([
  [PlayServerStatus.hot, 0, false],
  [PlayServerStatus.hot, 1, true],
  [PlayServerStatus.maintain, 1, false],
  [undefined, 1, false],
])('server state %s with role %i may be entered: %s', (status, roleId, allowed) => {
  expect(iOSSDK.I.chargeServerStatus(status, roleId).b).toBe(allowed);
});

it('asks for an order once, until the host has answered or has failed to, and for others meanwhile', () => {
  const pay = (order_id: string) => () => iOSSDK.I.pay2(PayKind.wechat, JSON.stringify({ order_id }));
  const tries = [
    pay('a'),
    pay('a'),
    () => FakeRequest.last.answer({ status: 500 }),
    pay('a'),
    pay('b'),
    () => FakeRequest.sent[1].ontimeout?.(),
    pay('a'),
  ];
  const sent = tries.map((act) => {
    act();
    return FakeRequest.sent.length;
  });
  FakeRequest.last.answer({ status: 500 });
  expect([sent, toasts]).toEqual([[1, 1, 1, 2, 3, 3, 4], []]);
});

it("orders through a channel's own service, with the order's known fields intact", () => {
  const pay = vi.fn();
  vi.stubGlobal('Channel_SDK', { pay });
  Game.I.ios_ver_Type = GameVersion_Type.Native_QuDao;
  Game.I.channel_type = 'ch';
  Game.I.Q_Pid = '7';
  Game.I.clientInfo = 'c';
  iOSSDK.I.pay2(PayKind.alipay, JSON.stringify({ notify_url: 'http://x/?a=1&b=2', sign: 'a+b=', unknown: 1 }));
  const { fields } = FakeRequest.last;
  expect(fields).toMatchObject({ sdk: 'ch', ext: '7|c', notify_url: 'http://x/?a=1&b=2', sign: 'a+b=', buy_num: '1' });
  expect(fields).not.toHaveProperty('unknown');
  FakeRequest.last.answer({ status: 200, data: { pay_param: { id: 1 } } });
  expect(pay).toHaveBeenCalledWith('{"id":1}', PayKind.alipay);
});
