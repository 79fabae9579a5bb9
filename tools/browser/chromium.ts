import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type LaunchOptions } from 'playwright-core';
import { type GiveBack, PORTS, takeTurn } from '../lib/turns';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
/** Where macOS and Windows keep them, off the PATH. */
const ON_MAC = ['Google Chrome', 'Chromium', 'Microsoft Edge'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);
const ON_WINDOWS = ['ProgramFiles', 'ProgramFiles(x86)', 'LocalAppData'].flatMap((folder) =>
  ['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'].map((program) =>
    join(process.env[folder] ?? '', program),
  ),
);

const set = process.env.CHROMIUM;

export const NO_CHROMIUM = set
  ? `CHROMIUM names a program that does not exist: ${set}`
  : 'No Chromium found: install it, or set CHROMIUM to the path of its program.';

/** The program that the setting CHROMIUM names, or else an installed one, or else the one that Playwright has fetched. */
export function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  const places = set ? [set] : [...onPath, ...ON_MAC, ...ON_WINDOWS, chromium.executablePath()];
  return places.find((place) => existsSync(place));
}

/** For a headless Chromium that draws WebGL without a graphics card and asks nothing of the internet. */
export function launchOptions(): LaunchOptions {
  const executablePath = findChromium();
  if (!executablePath) throw new Error(NO_CHROMIUM);
  return {
    executablePath,
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      // Without these two, 2D canvases and the page itself would go through the emulated graphics card as well.
      '--disable-accelerated-2d-canvas',
      '--disable-gpu-compositing',
      // The address bar's pop-up is a page of its own, also in a headless browser. This list replaces the driver's.
      '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,WebUIOmniboxFullPopup,PaintHolding,HttpsUpgrades,MediaRouter,OptimizationHints,Translate,NetworkTimeServiceQuerying,DestroyProfileOnBrowserClose',
      '--disable-quic',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--mute-audio',
    ],
  };
}

/**
 * At most three browsers run on a machine, however many ask: whoever launches one waits here first. Long runs share two
 * of the turns, so that a picture never waits for minutes.
 */
export function browserTurn(run: 'short' | 'long'): Promise<GiveBack> {
  return takeTurn(PORTS.browsers.slice(run === 'long' ? 1 : 0), () => console.log('waiting for a free browser ...'));
}
