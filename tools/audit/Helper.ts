import { type ChildProcess, fork } from 'node:child_process';
import { join } from 'node:path';
import { Bundler } from '../build/Bundler';
import { listModules, ROOT, writeAtomically } from '../lib/files';
import { GAME_FLAGS } from '../lib/gameFlags';
import type { Jobs } from './worker';

const FOLDERS = ['assets/script', 'assets/prefab', 'assets/table', 'sandbox/features', 'sandbox/page'];
/** Asked for by path. Everything else comes with these, and the page's boot would bring the renderer. */
const LOADED = /\/(feature|samples)\.ts$|\/v\/|^assets\/(prefab|table)\/|^sandbox\//;
/** Only against hanging: a sample takes seconds, but the machine may be busy. */
const LONGEST_JOB_MS = 900_000;
/** The bundler's helper that keeps a name. Only classes need theirs, and naming every closure anew is slow. */
const NAMING = /^var __name = \(target, value\) =>/m;
/** A game needs about 200 MB, and all the layouts and code that a long audit loads 500 more. Without a limit garbage is left lying. */
const HEAP_MB = 1200;
const NODE_FLAGS = ['--enable-source-maps', `--max-old-space-size=${HEAP_MB}`, ...GAME_FLAGS];

/** A process that does the audit's jobs, one at a time. */
export class Helper {
  private process?: ChildProcess;

  constructor(
    private readonly bundle: string,
    private readonly isFirst: boolean,
  ) {}

  /** Writes the script that all helpers run. A file that does not compile is left out, and named in `problems`. */
  static async bundle(): Promise<{ file: string; problems: string[] }> {
    const paths = FOLDERS.flatMap((folder) => listModules(folder)).filter((path) => LOADED.test(path));
    const loaders = paths.map((path) => `'${path}': () => import('./${path}')`);
    // Two folders deep, like `tools/lib/files.ts`, which finds the project's folder from where it lies.
    const file = join(ROOT, `.cache/audit/${process.pid}.mjs`);
    const bundler = new Bundler();
    const { code } = await bundler.bundle(`import { serve } from './tools/audit/worker.ts'; serve({${loaders}});`, {
      format: 'esm',
      platform: 'node',
      packages: 'external',
      keepNames: true,
      sourcemap: 'inline',
      sourcesContent: false,
      outfile: file,
    });
    writeAtomically(file, code.replace(NAMING, '$& /^[A-Z]/.test(value) === false ? target :'));
    return { file, problems: bundler.problems };
  }

  start(): ChildProcess {
    this.process ??= fork(this.bundle, this.isFirst ? ['--first'] : [], { execArgv: NODE_FLAGS });
    return this.process;
  }

  /** A job that hangs or ends the process fails alone: the next one gets a new process. */
  ask<Job extends keyof Jobs>(job: Job, ...[input]: Parameters<Jobs[Job]>): Promise<Awaited<ReturnType<Jobs[Job]>>> {
    const child = this.start();
    return new Promise((resolve, reject) => {
      const deadline = setTimeout(() => child.kill('SIGKILL'), LONGEST_JOB_MS);
      const onExit = () => {
        clearTimeout(deadline);
        this.process = undefined;
        reject(new Error('the game hung, or ended its process'));
      };
      child.once('exit', onExit);
      child.once('message', ({ result, error }: { result: never; error?: string }) => {
        clearTimeout(deadline);
        child.off('exit', onExit);
        if (error) reject(new Error(error));
        else resolve(result);
      });
      child.send({ job, input });
    });
  }

  stop(): void {
    this.process?.kill();
  }
}
