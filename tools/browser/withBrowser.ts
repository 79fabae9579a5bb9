import { type Browser, chromium, type LaunchOptions } from 'playwright-core';
import { browserTurn, launchOptions } from './chromium';

/** Waits for its turn, and holds a browser open for as long as `work` runs. */
export async function withBrowser<T>(
  run: 'short' | 'long',
  work: (browser: Browser) => Promise<T>,
  options?: LaunchOptions,
): Promise<T> {
  const giveBack = await browserTurn(run);
  let browser: Browser | undefined;
  try {
    browser = await chromium.launch({ ...launchOptions(), ...options });
    return await work(browser);
  } finally {
    await Promise.resolve(browser?.close()).finally(giveBack);
  }
}
