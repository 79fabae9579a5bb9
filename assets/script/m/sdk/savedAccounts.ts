import { host } from '#m/sdk/host';
import { storage } from '#m/uts/storage';

const KEY = 'accList';
const MAX_ACCOUNTS = 5;

export enum AccountKind {
  password = 1,
  /** A phone or mini-game login, which is repeated with its token. */
  token = 2,
}

export interface SavedAccount {
  acc: string;
  /** Absent on a device without protected storage. */
  pwd?: string;
  user_id: string;
  user_token: string;
  type: AccountKind;
  time: number;
  /** How often this account has logged in. */
  times: number;
}

function parse(text: string | null | undefined): SavedAccount[] {
  if (!text || text === '(null)') return [];
  try {
    const list: unknown = JSON.parse(text);
    if (Array.isArray(list)) return list.filter((entry) => typeof entry?.acc === 'string');
  } catch {
    // Said below, without the error: it would quote the text, passwords and all.
  }
  console.warn('the saved accounts are unreadable');
  return [];
}

/** Passwords go into the device's protected storage or nowhere. Answers the text that was stored. */
function write(accounts: SavedAccount[]): string {
  const vault = host.NativeShell?.vault;
  const text = JSON.stringify(vault ? accounts : accounts.map(({ pwd: _, ...rest }) => rest));
  if (vault) {
    vault.set(KEY, text);
    storage.remove(KEY);
  } else {
    storage.set(KEY, text);
  }
  return text;
}

/** The accounts used on this device, oldest first. A list that lies readable in local storage is made safe. */
export function readAccounts(): SavedAccount[] {
  const readable = parse(storage.get(KEY));
  const guarded = parse(host.NativeShell?.vault?.get(KEY));
  const accounts = guarded.length > 0 ? guarded : readable;
  if (readable.length > 0) write(accounts);
  return accounts;
}

/** Makes the account the most recent one. Answers the stored text. */
export function saveAccount(account: Omit<SavedAccount, 'time' | 'times'>): string {
  const accounts = readAccounts();
  const earlier = accounts.find(({ acc }) => acc === account.acc);
  const entry = { ...account, time: Date.now(), times: earlier ? (earlier.times || 1) + 1 : 1 };
  return write([...accounts.filter((other) => other !== earlier), entry].slice(-MAX_ACCOUNTS));
}
