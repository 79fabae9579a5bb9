import { join, relative, sep } from 'node:path';
import * as esbuild from 'esbuild';
import { ROOT } from '../lib/files';

const UNRESOLVED = /^Could not resolve "(.+)"/;

/** The name that esbuild's metafile gives to the entry text. */
const ENTRY = '<stdin>';

/** Esbuild's process keeps a gigabyte after a build of the whole client, and its caller may go on for minutes. */
const IDLE_MS = 500;
let building = 0;
let idle: NodeJS.Timeout | undefined;

async function build(options: esbuild.BuildOptions) {
  building++;
  try {
    return await esbuild.build({ ...options, write: false, metafile: true });
  } finally {
    building--;
    clearTimeout(idle);
    idle = setTimeout(() => building === 0 && esbuild.stop(), IDLE_MS).unref();
  }
}

/**
 * Bundles an entry text. An import that leads nowhere and a file that does not compile are noted in `problems` and
 * replaced by empty modules, so that one unfinished file does not take the whole game away from everyone.
 */
export class Bundler {
  readonly problems: string[] = [];
  /** "importer import" of every import that is left out. */
  private readonly leftOut = new Set<string>();
  private readonly brokenFiles = new Set<string>();

  constructor(private readonly root = ROOT) {}

  /** A file's path from the root, as esbuild's metafile has it. */
  pathOf(file: string): string {
    return file.endsWith(ENTRY) ? ENTRY : relative(this.root, file).replaceAll(sep, '/');
  }

  async bundle(entry: string, options: esbuild.BuildOptions): Promise<{ code: string; graph: esbuild.Metafile }> {
    for (;;) {
      try {
        const { outputFiles, metafile } = await build({
          ...options,
          stdin: { contents: entry, resolveDir: this.root },
          absWorkingDir: this.root,
          bundle: true,
          charset: 'utf8',
          logLevel: 'silent',
          plugins: [...(options.plugins ?? []), ...(this.problems.length > 0 ? [this.emptyModules()] : [])],
        });
        return { code: outputFiles[0].text, graph: metafile };
      } catch (failure) {
        const known = this.problems.length;
        for (const error of (failure as Partial<esbuild.BuildFailure>).errors ?? []) this.leaveOut(error);
        if (this.problems.length === known) throw failure;
      }
    }
  }

  private leaveOut({ text, location }: esbuild.Message): void {
    if (!location) return;
    const unresolved = UNRESOLVED.exec(text)?.[1];
    const [set, member] = unresolved
      ? [this.leftOut, `${location.file} ${unresolved}`]
      : [this.brokenFiles, join(this.root, location.file)];
    if (set.has(member)) return;
    set.add(member);
    this.problems.push(`${location.file}:${location.line}: ${text}`);
  }

  private emptyModules(): esbuild.Plugin {
    // Any name may be imported from a CommonJS module, so the importers still compile.
    const empty = 'empty:module';
    // Narrow filters, because every file that passes one costs a round trip from the bundler's process.
    const oneOf = (names: string[]) =>
      new RegExp(`^(${names.map((name) => name.replace(/[^\w/#@:-]/g, '\\$&')).join('|')})$`);
    const imports = [...this.leftOut].map((pair) => pair.slice(pair.indexOf(' ') + 1));
    return {
      name: 'empty modules',
      setup: (build) => {
        build.onResolve({ filter: oneOf([empty, ...imports]) }, ({ path, importer }) =>
          path === empty || this.leftOut.has(`${this.pathOf(importer)} ${path}`)
            ? { path: 'module', namespace: 'empty' }
            : undefined,
        );
        build.onLoad({ filter: /./, namespace: 'empty' }, () => ({ contents: 'module.exports = {};' }));
        build.onLoad({ filter: oneOf([...this.brokenFiles]), namespace: 'file' }, ({ path }) =>
          /\.tsx?$/.test(path) ? { contents: `export * from '${empty}'; export default undefined;` } : undefined,
        );
      },
    };
  }
}
