import { onTestFinished, vi } from 'vitest';
import type { Settings } from './settings';

const REPORT_HOST = { plain: 'http://reports', secure: 'https://reports' };
const PAGE_VALUES = [
  'KQSDK',
  'SDK',
  'MPQDB',
  'resFileData',
  'resHashMap',
  'resHashMap_local',
  '__urlHashMap',
  'ownLogin',
];

/**
 * A page of this test's own at `address`, with fresh modules, a clock to turn, and a network that `answer` plays:
 * a number is a status without a body.
 */
export async function openPage(
  address: string,
  answer: (url: URL) => string | Uint8Array | number = () => '',
  settings: Partial<Settings> = {},
) {
  const requests: URL[] = [];
  vi.resetModules();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  for (const name of PAGE_VALUES) vi.stubGlobal(name, undefined);
  vi.stubGlobal('location', { href: address });
  vi.stubGlobal('ClientSettings', { reportHost: REPORT_HOST, ...settings });
  vi.stubGlobal('fetch', async (request: Request | string) => {
    const url = new URL(typeof request === 'string' ? request : request.url);
    requests.push(url);
    const reply = answer(url);
    return typeof reply === 'number' ? new Response(null, { status: reply }) : new Response(reply as BodyInit);
  });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });

  const { GlobalConfig, initGlobalConfig } = await import('#m/cfg/GlobalConfig');
  const { IndexGlobal, initIndexGlobal } = await import('./IndexGlobal');
  initGlobalConfig();
  initIndexGlobal();
  const reports = () =>
    requests
      .filter(({ pathname }) => pathname === '/r/button_new')
      .map((url) => JSON.parse(atob(url.search.slice('?data='.length))));
  return { GlobalConfig, IndexGlobal, requests, reports };
}
