import { fileURLToPath } from 'node:url';
import type { Browser } from 'playwright-core';

/** A page module as seen from Node.js: the same functions, answered later. */
export type Remote<Module> = {
  [Name in keyof Module]: Module[Name] extends (...args: infer Args) => infer Result
    ? (...args: Args) => Promise<Awaited<Result>>
    : never;
};

const SOFTWARE_GL = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--disable-gpu-watchdog',
];

/**
 * Runs a module in Chromium, for drawing that needs WebGL. Arguments and results are plain data and typed arrays.
 *
 *     withPage<typeof import('./page'), Pixels>(new URL('./page.ts', import.meta.url), (page) => page.render(720))
 *
 * Name the module in just this way: that is how the fingerprint finds it.
 */
export async function withPage<Module, Result>(entry: URL, work: (page: Remote<Module>) => Promise<Result>) {
  const [{ build }, { withBrowser }] = await Promise.all([import('esbuild'), import('#tools/browser/withBrowser')]);
  const bundle = await build({
    entryPoints: [fileURLToPath(entry)],
    bundle: true,
    write: false,
    globalName: 'drawing',
  });
  const draw = async (browser: Browser) => {
    const tab = await browser.newPage();
    tab.on('console', (message) => console.log(`[page] ${message.text()}`));
    tab.on('pageerror', (error) => console.error(`[page] ${error.stack}`));
    await tab.addScriptTag({ content: bundle.outputFiles[0].text });
    const call = (name: string, args: unknown[]) =>
      tab.evaluate(([name, args]) => Reflect.get(window, 'drawing')[name](...args), [name, args] as const);
    const names = await tab.evaluate<string[]>('Object.keys(drawing)');
    const remote = Object.fromEntries(names.map((name) => [name, (...args: unknown[]) => call(name, args)]));
    return work(remote as Remote<Module>);
  };
  return withBrowser('long', draw, { args: SOFTWARE_GL });
}
