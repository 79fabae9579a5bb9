import type { Ticket } from '#m/lgn/ticket';
import { NetMgr } from '#m/net/NetMgr';
import { IndexGlobal } from '#page/IndexGlobal';
import { pageAddress } from '#page/page';
import { settings } from '#page/settings';

/** A query text as a record. Values are percent-decoded, but a "+" stays: tokens are often Base64. */
export function parseURLParam(query: string): Record<string, string | undefined> {
  return Object.fromEntries(new URLSearchParams(query.replaceAll('+', '%2B')));
}

/** A link leads to any socket, unless the deployment lists the hosts: "*.example.com" stands for all below that name. */
function isAllowed(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address);
    const isListed = (host: string) => (host.startsWith('*.') ? hostname.endsWith(host.slice(1)) : hostname === host);
    return ['ws:', 'wss:'].includes(protocol) && (settings().allowedGameHosts?.some(isListed) ?? true);
  } catch {
    return false;
  }
}

/**
 * The token of the page's own address, which is taken out of it: a player who sends his address to a friend must not hand over
 * his account. This tab keeps it, for when the page is loaded anew, and gives it to the same game servers only: a forged link would
 * else carry it away. Until here the page's referrer policy keeps it out of the host's log.
 */
function keepToken(login: string, token: string | undefined): string | undefined {
  const key = `link-token:${login}`;
  try {
    if (!token) return sessionStorage.getItem(key) ?? undefined;
    sessionStorage.setItem(key, token);
    const address = pageAddress();
    const others = address.search.slice(1).split('&');
    address.search = others.filter((pair) => !pair.startsWith('token=')).join('&');
    history.replaceState(history.state, '', address);
  } catch {
    // In a browser that stores nothing only the address can bring the player back.
  }
  return token;
}

/** The login that the page's address carries, if it does. */
export function ticketOfLink(): Ticket | undefined {
  const own = parseURLParam(pageAddress().search.split('?')[1] ?? '');
  const link = own.user_id ? own : parseURLParam(IndexGlobal.getUrlParams());
  const { user_id: userId, account_id: accountId = '', ws = '', wss = '' } = link;
  const token = link === own ? keepToken([accountId, ws, wss].join(' '), own.token) : link.token;
  if (!userId || !token) return undefined;
  const addresses = [ws, wss].filter(Boolean);
  if (addresses.length === 0 || !addresses.every(isAllowed)) {
    console.warn('the login link names no game server that is allowed');
    return undefined;
  }
  return { userId, accountId, token, ws, wss, areaId: link.area_id ?? (NetMgr.I.server.areaId || 0) };
}
