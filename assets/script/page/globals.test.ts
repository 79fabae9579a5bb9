import { expect, test, vi } from 'vitest';
import { page } from './page';
import { openPage } from './page.fixture';
import { getAllUrlParams, getQueryVariable } from './query';

const edition = (name: string) => ({
  webService: { plain: `http://${name}`, secure: `https://${name}` },
  reportHost: { plain: `http://r.${name}`, secure: `https://r.${name}` },
});
const SETTINGS = { ...edition('web'), resourceHost: 'http://cdn', shenYu: edition('sy'), orrin: edition('or') };

test.each([
  ['http://h/v1/index.html?res=3', 'http://cdn/Res3', 'http://web', 'http://r.web'],
  ['http://h/v1/?res=7', 'http://cdn/Res2', 'http://web', 'http://r.web'],
  ['http://h/v1/?res=test&shenYu=1', 'http://cdn/Res4', 'http://sy', 'http://r.sy'],
  ['https://h/v1/?resMd5=1&res=test', 'http://cdn/VRLN_ResMD5', 'https://web', 'https://r.web'],
  ['https://h/v1/?orrin=1&shenYu=1&res=md5&u=/a/b', 'http://cdn/Resmd5', 'https://or', 'https://r.or'],
])('%s chooses its addresses', async (address, resources, webService, reportHost) => {
  const { GlobalConfig, IndexGlobal } = await openPage(address, undefined, SETTINGS);
  expect(GlobalConfig).toMatchObject({ projectResURL: `${new URL(address).origin}/v1`, ResPath: resources });
  expect(IndexGlobal).toMatchObject({ httpUri: webService, reportUri: `${reportHost}/r/button_new` });
});

test.each([
  ['?a=1&a=2&a=3&b=&b=%41&c#d=1', { a: ['1', '2', '3'], b: '%41', c: true }],
  ['?l[]=x&l[]=y&m[1]=b&m[0]=a', { l: ['x', 'y'], m: ['a', 'b'] }],
  ['?__proto__[0]=x&__proto__=y&constructor[]=z&big[4000000000]=1', { constructor: ['z'] }],
  ['no-query', {}],
])('the pairs of %s', (address, pairs) => {
  expect(Object.entries(getAllUrlParams(address))).toEqual(Object.entries(pairs));
  expect(0 in {}).toBe(false);
});

test('a query key is matched by its whole name, and parameters are changed only where they exist', async () => {
  const { IndexGlobal } = await openPage('http://h/?ab=1&a=2&a=3&bare');
  expect(['a', 'bare', 'none'].map(getQueryVariable)).toEqual(['2', false, false]);

  IndexGlobal.Funs.changeParams(JSON.parse('{"token":"t","other":1,"toString":1,"__proto__":{"x":1}}'));
  expect(IndexGlobal.Params.token).toBe('t');
  expect(['other' in IndexGlobal.Params, 'x' in IndexGlobal.Params, String(IndexGlobal.Params)]).toEqual([
    false,
    false,
    '[object Object]',
  ]);
});

test("the page's points and the client's are numbered in one row, and waiting ones share a request", async () => {
  const { IndexGlobal, reports } = await openPage('http://h/', () => 500);
  const { Report, ReportEnum } = await import('#m/net/Report');
  const time = Date.now();
  IndexGlobal.sendButton(60000);
  IndexGlobal.Params.cps_id = '9';
  Report.I.SendDelay(ReportEnum.RootLoaded);
  Report.I.SendDelay(ReportEnum.LoadMpq);
  await vi.advanceTimersByTimeAsync(5000);

  expect(reports()).toEqual([
    { uuid: '', cps_id: 26, data: [{ id: 60000, time }], index: 1 },
    { uuid: '', cps_id: 9, data: [ReportEnum.RootLoaded, ReportEnum.LoadMpq].map((id) => ({ id, time })), index: 2 },
  ]);
});

test('a deployment without a report host is sent no reports', async () => {
  const { IndexGlobal, requests } = await openPage('http://h/', undefined, { reportHost: undefined });
  IndexGlobal.sendButton(60000);
  expect(requests).toEqual([]);
});

test('an address is renamed once, under either root and protocol, and can be had back', async () => {
  await openPage('https://h/v1/?res=3', undefined, SETTINGS);
  const { ResMD5 } = await import('./ResMD5');
  const { GmCfg } = await import('#m/cfg/GmCfg');
  page.resHashMap = { '/Res2/f/': '0123456789', '/msg1.json': 'abcdefabcd' };
  const font = GmCfg.I.getResURL2('/f/font.txt');

  expect(font).toBe('https://cdn/Res3/f/font_0123456789.txt');
  expect(ResMD5.rename(font)).toBe(font);
  expect(GmCfg.I.getOrgResURL(font)).toBe('https://cdn/Res3/f/font.txt');
  expect(ResMD5.rename('https://h/v1/msg1.json?v=1')).toBe('https://h/v1/msg1_abcdefabcd.json?v=1');
  expect(ResMD5.rename('https://other/msg1.json')).toBe('https://other/msg1.json');
});
