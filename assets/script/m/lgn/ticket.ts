import { PreLoginData } from '#m/lgn/PreLoginData';
import { NetMgr } from '#m/net/NetMgr';
import { Game } from '#m/sdk/Game';
import { lasting } from '#m/uts/single';
import { storage } from '#m/uts/storage';

/** All that it takes to log a role in to its game server. Every way into the game ends in one. */
export interface Ticket {
  userId: number | string;
  accountId: number | string;
  token: string;
  ws: string;
  wss: string;
  areaId: number | string;
}

/** "acc_token": the web service's login reply as the page stored it, or the short form `account_id` and `token`. */
export interface StoredAccount {
  account_id?: number | string;
  token?: string;
  /** Only in a reply, and only when the account has a role on that server. */
  user_id?: number | string;
  sign?: string;
  ip?: string;
}

export function storedAccount(): StoredAccount | null {
  return storage.getJson<StoredAccount>('acc_token');
}

export function storedAddresses(): { ws: string; wss: string } {
  const stored = storage.getJson<{ ws?: string; wss?: string }>('wsInfo');
  return { ws: stored?.ws ?? '', wss: stored?.wss ?? '' };
}

export function splitAddresses(pair: string | undefined): { ws: string; wss: string } {
  const [ws = '', wss = ''] = String(pair ?? '').split('|');
  return { ws, wss };
}

/** The area of the chosen server. After a restart the connection no longer knows it. */
export function chosenArea(): number | string {
  return NetMgr.I.server.areaId || storage.get('area_id') || 0;
}

/** Who plays in this tab. Storage cannot say: all tabs share it. */
class RunningLogin {
  ticket?: Ticket;
  comesBack = false;
}

/** Readies the game-server login, and stores what the way back after a lost connection needs. */
export function useTicket(ticket: Ticket): void {
  const { userId, accountId, token, ws, wss, areaId } = ticket;
  storage.set('userid', userId);
  storage.setJson('acc_token', { account_id: String(accountId), token: String(token) });
  storage.setJson('wsInfo', { ws, wss });
  storage.set('area_id', areaId);
  readyLogin(ticket);
}

function readyLogin(ticket: Ticket): void {
  const { userId, accountId, token, ws, wss, areaId } = ticket;
  lasting(RunningLogin).ticket = ticket;
  Game.I.SetUserId(userId);
  NetMgr.I.server.userId = userId;
  NetMgr.I.server.areaId = areaId;
  NetMgr.I.server.ws = ws;
  NetMgr.I.server.wss = wss;
  PreLoginData.I.C2SLogin({ AreaId: Number(areaId) || 0, AccountId: accountId, Token: token });
}

/** After a lost connection, readies the login of whoever played in this tab. Answers true at most once. */
export function resumeRunningTicket(): boolean {
  const running = lasting(RunningLogin);
  const ticket = running.comesBack && running.ticket;
  running.comesBack = false;
  if (!ticket) return false;
  storage.remove('reconnection');
  readyLogin(ticket);
  return true;
}

/** The ticket that was used last, if it is still readable. */
export function storedTicket(): Ticket | undefined {
  const userId = storage.get('userid');
  const account = storedAccount();
  if (!userId || !account?.account_id || !account.token) return undefined;
  return { userId, accountId: account.account_id, token: account.token, areaId: chosenArea(), ...storedAddresses() };
}

/** Lets the next start of the login view go straight back into the game. */
export function markReconnection(): void {
  const running = lasting(RunningLogin);
  running.comesBack = true;
  storage.set('reconnection', running.ticket?.userId ?? storage.get('userid') ?? '');
}

/** Whether this start follows a lost connection of the last user. Answers true at most once. */
export function takeReconnection(): boolean {
  const user = storage.get('reconnection');
  storage.remove('reconnection');
  return !!user && user === storage.get('userid');
}
