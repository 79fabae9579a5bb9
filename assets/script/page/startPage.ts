import { GlobalConfig, initGlobalConfig } from '#m/cfg/GlobalConfig';
import { retry } from '#m/uts/retry';
import { BlobPipe } from './BlobPipe';
import { __getMPQData, __parseMPQ } from './container';
import { gameRun, sayWhenSlow, showSplash } from './gameRun';
import { getReportIndex, getUrlParams, IndexGlobal, initIndexGlobal, sendButton } from './IndexGlobal';
import { handleCpuName, loginThroughKit } from './kitLogin';
import { completeLibrary } from './olderBrowsers';
import { __loadUrl, __loadZipRes, extGetJson, loadjson } from './packedJson';
import { page } from './page';
import { ResMD5 } from './ResMD5';
import { settings } from './settings';

/** The page stage: configuration, page globals, the platform's scripts, and the login that ends in `gameRun`. */
export async function startPage(): Promise<void> {
  completeLibrary();
  initGlobalConfig();
  initIndexGlobal();
  // The client's own modules import these; the scripts of the platforms and shells find them here.
  Object.assign(page, { GlobalConfig, IndexGlobal, ResMD5, BlobPipe, gameRun, handleCpuName });
  Object.assign(page, { getReportIndex, getUrlParams, sendButton });
  Object.assign(page, { __loadUrl, __loadZipRes, __getMPQData, __parseMPQ, extGetJson, loadjson });
  showSplash();
  sendButton(IndexGlobal.buttonId.b1);

  const isThere = sayWhenSlow();
  for (const address of settings().platformScripts) {
    await new Promise<void>((loaded) =>
      retry(0, (again) => {
        const fail = (error: Error) => {
          console.warn(`platformScripts of settings.js: ${error.message}`);
          again();
        };
        BlobPipe.loadScriptFromUrl(address, loaded, fail);
      }),
    );
  }
  isThere();
  if (page.KQSDK) loginThroughKit(page.KQSDK);
  else gameRun();
}
