import { page } from '#page/page';

declare module '#page/page' {
  interface PageGlobals {
    /** What this page has stored about its own login. */
    ownLogin?: Record<string, string | null>;
  }
}

/** Who logs in, and where to. Other tabs store logins of their own under the same keys. */
const LOGIN_KEYS = new Set(
  'acc_token area_id cps_id loginParam maxInfo reconnection server_id serverInfo userid wsInfo'.split(' '),
);

/** What the browser refused to keep (private mode, a full disk). `null` stands for a removal. */
const unsaved = new Map<string, string | null>();

function write(key: string, text: string | null): void {
  if (LOGIN_KEYS.has(key)) {
    page.ownLogin ??= {};
    page.ownLogin[key] = text;
  }
  try {
    if (text === null) localStorage.removeItem(key);
    else localStorage.setItem(key, text);
    unsaved.delete(key);
  } catch {
    // Only the key is named: values may be tokens.
    if (!unsaved.has(key) && 'document' in globalThis) console.warn(`local storage refuses to write "${key}"`);
    unsaved.set(key, text);
  }
}

/**
 * Local storage that never throws. A value that cannot be saved still reads back until the page is closed, and so does
 * what the page has stored about its login, whatever other tabs do.
 */
export const storage = {
  get(key: string): string | null {
    const own = page.ownLogin?.[key];
    if (own !== undefined) return own;
    if (unsaved.has(key)) return unsaved.get(key) ?? null;
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },

  set(key: string, value: string | number | boolean): void {
    write(key, String(value));
  },

  remove(key: string): void {
    write(key, null);
  },

  /** A text that does not parse counts as absent. */
  getJson<T>(key: string): T | null {
    const text = storage.get(key);
    if (!text) return null;
    try {
      return JSON.parse(text);
    } catch {
      console.warn(`local storage "${key}" is unreadable`);
      return null;
    }
  },

  setJson(key: string, value: unknown): void {
    write(key, JSON.stringify(value));
  },
};
