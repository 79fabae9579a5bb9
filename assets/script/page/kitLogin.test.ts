import { expect, test, vi } from 'vitest';
import type { KitLogin } from './kit';
import { page } from './page';
import { openPage } from './page.fixture';

vi.mock('./gameRun', async (original) => ({ ...(await original()), gameRun: vi.fn() }));

const ACCEPTED = '{ "code": 200, "sign": "s", "ip": "ws://a|wss://a" }';
const WEB = { webService: { plain: 'http://web:8185', secure: '' } };

async function logIn(query: string, login: KitLogin, reply: string | number = ACCEPTED) {
  const answers: Record<string, string | number> = { '/kq/login': reply, '/cpu_name.txt': 'MT1|MT22' };
  const opened = await openPage(`http://h/${query}`, ({ pathname }) => answers[pathname] ?? '', WEB);
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const gameRun = vi.mocked((await import('./gameRun')).gameRun).mockClear();
  const kit = { login: (done: (login: KitLogin) => void) => done(login), pay: vi.fn(), showMsg: vi.fn() };
  page.KQSDK = kit;
  (await import('./kitLogin')).loginThroughKit(kit);
  await vi.runAllTimersAsync();
  return {
    ...opened,
    kit,
    log,
    gameRun,
    storage: (await import('#m/uts/storage')).storage,
    logins: opened.requests.filter(({ pathname }) => pathname === '/kq/login').map(String),
    points: opened.reports().map(({ data }) => data[0].id),
  };
}

test('an accepted login is stored as it came, and starts the engine', async () => {
  const login = {
    channel_id: '9',
    token: 'a&b',
    user_id: 7,
    cpu_name: 'MT2',
    ext: { channel_name: 'vesk' },
    pfgame_conf: { open_spine_loading: 1 },
  };
  const { logins, points, storage, IndexGlobal, gameRun } = await logIn('?server_id=5&login_server_id=12', login);

  expect(logins).toEqual([
    'http://web:9185/kq/login?channel_id=9&token=a%26b&server_id=12&area_id=0&user_id=7&uuid=&sys_ver=&phone_model=&role_id=0&auto_create=0',
  ]);
  expect(points).toEqual([60010, 60020]);
  const keys = [
    'acc_token',
    'loginParam',
    'server_id',
    'user_id',
    'sdk_channel_name',
    'open_spine_loading',
    'open_pata_guide',
    'check_word_url',
  ];
  expect(keys.map(storage.get)).toEqual([ACCEPTED, ACCEPTED, '12', '0', 'vesk', '1', '0', null]);
  expect(IndexGlobal).toMatchObject({ lowCpuModel: false, Params: { sign: 's', loading_img: '8_3' } });
  expect((await import('#m/cfg/GmCfg')).GmCfg.I.httpUri).toBe('http://web:9185');
  expect(gameRun).toHaveBeenCalledOnce();
});

test.each([
  ['a refusal', '{"code":403,"msg":"账号已封禁"}', 1, 1, '账号已封禁'],
  ['a refusal without a message', '{"code":500}', 1, 0, '登录失败'],
  ['a server that is down', 502, 62, 62, '无法连接服务器'],
  ['a reply that is HTML', '<html>', 62, 62, '无法连接服务器'],
])('%s ends with a word to the player', async (_case, reply, tries, failures, message) => {
  const { logins, points, kit, storage, gameRun } = await logIn('?server_id=5', { channel_id: 1 }, reply);

  expect(logins).toEqual(Array(tries).fill(expect.stringMatching(/^http:\/\/web:8185\/.*server_id=5&/)));
  expect(points.filter((id) => id === 60021)).toHaveLength(failures);
  expect(kit.showMsg.mock.calls).toEqual([[expect.stringContaining(message)]]);
  expect([storage.get('acc_token'), storage.get('open_pata_guide')]).toEqual([null, null]);
  expect(gameRun).not.toHaveBeenCalled();
});

test('a payment reaches the kit whole and the console without its signature', async () => {
  const { kit, log } = await logIn('', {});
  const done = vi.fn();
  page.SDK?.pay('{"order_id":"A1","sign":"secret"}', done);
  const [order, answer] = kit.pay.mock.calls[0];
  answer({ tag: 1 });

  expect(order).toEqual({ order_id: 'A1', sign: 'secret' });
  expect(log.mock.calls).toEqual([['支付参数', 'A1']]);
  expect(done).toHaveBeenCalledOnce();
});

test.each([
  ['iSwitch', 0, ['hide']],
  ['iSwitch', 1, ['show']],
  ['musicStart', '1', ['resume']],
  ['musicStart', 0, []],
  ['veskNews', 3, ['news 3']],
])('the kit says %s %s', async (type, params, expected) => {
  await logIn('', {});
  const heard: string[] = [];
  vi.stubGlobal('SDK_On_Game_Hide', () => heard.push('hide'));
  vi.stubGlobal('SDK_On_Game_Show', () => heard.push('show'));
  vi.stubGlobal('SDK_On_Game_veskNews', () => heard.push(`news ${page.SDK_On_Game_veskNews_state}`));
  vi.stubGlobal('getAudioContext', () => ({ state: 'interrupted', resume: () => heard.push('resume') }));
  page.KQSDK?.jmSwitchCall?.({ type, params });
  expect(heard).toEqual(expected);
});
