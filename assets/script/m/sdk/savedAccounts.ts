import { host } from '#m/sdk/host';
import { lasting } from '#m/uts/single';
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
  /** Empty where it isn't known any more: on a device without protected storage, after this visit. */
  pwd: string;
  user_id: string;
  user_token: string;
  type: AccountKind;
  time: number;
  /** How often this account has logged in. */
  times: number;
}

/** The passwords of this visit, by account. */
class TypedPasswords extends Map<string, string> {}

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

/** Passwords are stored in the device's protected storage or nowhere. Answers the whole list as text. */
function write(accounts: SavedAccount[]): string {
  const vault = host.NativeShell?.vault;
  const text = JSON.stringify(accounts);
  if (vault) {
    vault.set(KEY, text);
    storage.remove(KEY);
  } else {
    for (const { acc, pwd } of accounts) lasting(TypedPasswords).set(acc, pwd);
    storage.setJson(
      KEY,
      accounts.map(({ pwd: _, ...rest }) => rest),
    );
  }
  return text;
}

/** The accounts used on this device, oldest first. A list that lies readable in local storage is made safe. */
export function readAccounts(): SavedAccount[] {
  const readable = parse(storage.get(KEY));
  const guarded = parse(host.NativeShell?.vault?.get(KEY));
  const stored = guarded.length > 0 ? guarded : readable;
  const accounts = stored.map((entry) => ({
    ...entry,
    pwd: entry.pwd ?? lasting(TypedPasswords).get(entry.acc) ?? '',
  }));
  if (readable.length > 0) write(accounts);
  return accounts;
}

/** Makes the account the most recent one. Answers the whole list as text. */
export function saveAccount(account: Omit<SavedAccount, 'time' | 'times'>): string {
  const accounts = readAccounts();
  const earlier = accounts.find(({ acc }) => acc === account.acc);
  const entry = { ...account, time: Date.now(), times: earlier ? (earlier.times || 1) + 1 : 1 };
  return write([...accounts.filter((other) => other !== earlier), entry].slice(-MAX_ACCOUNTS));
}
