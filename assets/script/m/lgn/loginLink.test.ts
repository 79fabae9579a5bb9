/*
 * Checks how a login link in the page's address becomes a ticket, which socket hosts it may name
 * and how its token survives a reload; the last table covers the address of another game version.
 * The tests replace the page's globals, and these are restored after each test so that no address
 * or storage reaches the next.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { ticketOfLink } from '#m/lgn/loginLink';
import { addressOfVersion } from '#m/login/newRole';

const LINK = 'http://page.test/?orrin=1&user_id=1&account_id=2&token=secret&ws=ws://page.test/#top';

afterEach(() => void vi.unstubAllGlobals());

it.each([
  ['ws=ws://game.test:1/&token=a+b%3D', ['game.test'], 'a+b='],
  ['ws=ws://s1.game.test/&token=t', ['*.game.test'], 't'],
  ['ws=ws://elsewhere.test/&token=t', undefined, 't'],
  ['ws=ws://elsewhere.test/&token=t', ['game.test', '*.game.test'], undefined],
  ['ws=ws://evilgame.test/&token=t', ['*.game.test'], undefined],
  ['ws=ws://game.test/&wss=wss://game.test@elsewhere.test/&token=t', ['game.test'], undefined],
  ['ws=http://game.test/&token=t', undefined, undefined],
  ['token=t', undefined, undefined],
])('a login link with %s, where the deployment lists %s, gives the token %s', (query, allowedGameHosts, token) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // An undefined list is a deployment that names no hosts: there a ws: or wss: address passes
  // whatever its host.
  vi.stubGlobal('ClientSettings', { allowedGameHosts });
  vi.stubGlobal('location', { href: `http://page.test/?user_id=1&account_id=2&${query}` });
  expect(ticketOfLink()?.token).toBe(token);
});

it.each([
  ['a tab that stores', {}, 'http://page.test/?orrin=1&user_id=1&account_id=2&ws=ws://page.test/#top'],
  // Or the tab could not load the page anew.
  ['a tab that stores nothing', { setItem: undefined }, LINK],
])('a link logs in again after a reload, and in %s its token leaves the address', (_, broken, shown) => {
  const stored = new Map<string, string>();
  const getItem = (key: string) => stored.get(key) ?? null;
  vi.stubGlobal('sessionStorage', {
    getItem,
    setItem: (key: string, text: string) => stored.set(key, text),
    ...broken,
  });
  vi.stubGlobal('location', { href: LINK });
  // Puts the new address into the stubbed location, so that the next ticketOfLink() starts as it
  // would after a reload.
  vi.stubGlobal('history', {
    replaceState: (_: unknown, __: string, { href }: URL) => Object.assign(location, { href }),
  });
  expect(ticketOfLink()?.token).toBe('secret');
  expect(location.href).toBe(shown);
  // In the first case the address has lost its token, so this one comes from storage; in the
  // second, calling setItem throws and the address still has it.
  expect(ticketOfLink()?.token).toBe('secret');

  // A forged link to another server does not carry the kept token there.
  const { href } = location;
  location.href = href.replace('ws://page.test', 'ws://elsewhere.test').replace('token=secret&', '');
  expect(ticketOfLink()).toBeUndefined();
  location.href = href;

  // A friend has the address, but not this tab.
  stored.clear();
  // Where nothing could be stored, the link keeps its token and would still log in.
  if (shown !== LINK) expect(ticketOfLink()).toBeUndefined();
});

it.each([
  ['http://host.test/game/v12/index.html?a=1', 'http://host.test/game/v13/index.html?a=1'],
  ['http://vip.test/v12/?ws=ws://game.test/', 'http://vip.test/v13/?ws=ws://game.test/'],
  ['http://vip.test/index.html', 'http://vip.test/index.html'],
])('the jump to version 13 takes %s to %s', (from, to) => {
  expect(addressOfVersion(from, 13)).toBe(to);
});
