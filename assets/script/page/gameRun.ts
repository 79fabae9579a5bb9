import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { retry } from '#m/uts/retry';
import { BlobPipe } from './BlobPipe';
import { fetchAhead } from './fetchAhead';
import { ENGINE_SCRIPTS, PAGE_BACKGROUND } from './hashedNames';
import { IndexGlobal, sendButton } from './IndexGlobal';
import { page } from './page';
import { ResMD5 } from './ResMD5';

/** Runs the scripts that hold the engine and the framework, and boots it. */
export async function gameRun(): Promise<void> {
  page.startDebugConsole?.();
  showSplash();
  fetchAhead();
  const isThere = sayWhenSlow();
  const scripts = ENGINE_SCRIPTS.map((script) => ResMD5.rename(GlobalConfig.projectResURL + script));
  for (const address of scripts)
    await new Promise<void>((ran) => retry(0, (again) => BlobPipe.loadScriptFromUrl(address, ran, again)));
  isThere();
  IndexGlobal.loadEngineEnd = true;
  sendButton(IndexGlobal.buttonId.b6);
  try {
    if (!page.boot) throw new Error('the engine script did not run');
    await page.boot();
  } catch (error) {
    console.error(error);
    tellPlayer('游戏启动失败，请刷新页面或更换浏览器');
  }
}

/** Through the kit where it can show a message, else on the page itself: never an empty page without a word. */
export function tellPlayer(text: string): void {
  if (page.KQSDK?.showMsg) {
    page.KQSDK.showMsg(text);
    return;
  }
  showSplash();
  document.getElementById('splash-text')?.replaceChildren(text);
}

const SLOW_AFTER_MS = 10_000;

/** While the page waits: says so after a while, and offers to load anew. Gives its end. */
export function sayWhenSlow(text = '网络较慢，仍在连接服务器…'): () => void {
  const trouble = globalThis.document?.getElementById('trouble');
  const timer = setTimeout(() => {
    if (!trouble) return;
    trouble.querySelector('p')?.replaceChildren(text);
    trouble.hidden = false;
  }, SLOW_AFTER_MS);
  return () => {
    clearTimeout(timer);
    trouble?.setAttribute('hidden', '');
  };
}

export function showSplash(): void {
  const splash = globalThis.document?.getElementById('splash');
  if (!splash) return;
  const picture = ResMD5.rename(`${ResMD5.turnSSL(GlobalConfig.ResPath)}/${PAGE_BACKGROUND}.webp`);
  document.body.style.setProperty('--landscape', `url(${JSON.stringify(picture)})`);
  splash.hidden = false;
}
