import { afterEach, expect, it, vi } from 'vitest';
import { ticketOfLink } from '#m/lgn/loginLink';
import { addressOfVersion } from '#m/login/newRole';

afterEach(() => void vi.unstubAllGlobals());

it.each([
  ['ws=ws://game.test:1/&token=a+b%3D', 'a+b='],
  ['ws=ws://elsewhere.test/&token=t', undefined],
  ['ws=ws://game.test/&wss=wss://game.test@elsewhere.test/&token=t', undefined],
  ['ws=http://game.test/&token=t', undefined],
  ['token=t', undefined],
])('a login link with %s gives the token %s', (query, token) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('ClientSettings', { allowedGameHosts: ['game.test'] });
  vi.stubGlobal('location', { href: `http://page.test/?user_id=1&account_id=2&${query}` });
  expect(ticketOfLink()?.token).toBe(token);
});

it.each([
  ['http://host.test/game/v12/index.html?a=1', 'http://host.test/game/v13/index.html?a=1'],
  ['http://vip.test/v12/?ws=ws://game.test/', 'http://vip.test/v13/?ws=ws://game.test/'],
  ['http://vip.test/index.html', 'http://vip.test/index.html'],
])('the jump to version 13 takes %s to %s', (from, to) => {
  expect(addressOfVersion(from, 13)).toBe(to);
});
