/*
 * Picks one of three ways to load the extra scripts, by platform, and hands callers one shared
 * promise. In the mini game and in the browser the scripts load one after another, and one that
 * fails is asked for again, so a failed load leaves the promise pending rather than rejected.
 */
import { GmCfg } from '#m/cfg/GmCfg';
import { Report, ReportEnum } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { host, isWeChatGame } from '#m/sdk/host';
import { retry } from '#m/uts/retry';

let loading: Promise<void> | undefined;

/** Loads and runs the scripts of the game's own modules: once per page, however often the login view comes. */
export function loadGamePackages(): Promise<void> {
  // Keeps the promise and not its result, so a call during the loading joins the same run.
  loading ??= isWeChatGame() ? loadInMiniGame() : GmCfg.I.os_IOS_Native ? loadInShell() : loadInBrowser();
  return loading;
}

function insist(load: (done: () => void, again: () => void) => void): Promise<void> {
  return new Promise((resolve) => retry(0, (again) => load(() => resolve(), again)));
}

async function loadInMiniGame(): Promise<void> {
  for (const name of ['sub1', 'sub2']) {
    await insist((done, again) =>
      host.MiniGame?.loadSubPackage(name, done, () => {
        Report.I.SendDelay(ReportEnum.SubPackageLoadFailed);
        again();
      }),
    );
  }
  Report.I.SendDelay(ReportEnum.SubPackageLoaded);
}

function loadInShell(): Promise<void> {
  return new Promise((resolve) => Game.I.getSubJSScript(`${GmCfg.I.projectResURL}/src/`, 'subpackage.js', resolve));
}

async function loadInBrowser(): Promise<void> {
  for (const name of ['aaa', 'bbb']) {
    await insist((done, again) => Game.I.getScript(`${GmCfg.I.projectResURL}/subpackages1/${name}.js`, done, again));
  }
}
