import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Metafile } from 'esbuild';
import { listModules, ROOT } from '../lib/files';
import { hashOf } from './cached';
import { type Evaluated, type Exports, evaluate } from './evaluate';

/** Whatever a layout may import. */
const FOLDERS = ['engine', 'assets/kit', 'assets/prefab', 'assets/table', 'assets/script'];
const NEVER_IMPORTED = /\/(samples|feature)\.ts$|^assets\/script\/(dev|page)\/|^engine\/(render|bench)\//;
/** With more than these to run again, a whole run is as quick. */
const FEW = 200;
/** A file with values of its own. From any other a layout takes only classes, by their names. */
const HOLDS_VALUES = /^(export (const|enum|default)\b| {2}static (readonly )?\w+(: [^=]+)? = )/m;

/** One run of all layouts, which can run those again that a change has reached. */
export class LayoutRun {
  private readonly hashes = new Map<string, string>();
  private readonly importers = new Map<string, string[]>();

  /** The project's files that it has read. */
  get inputs(): string[] {
    return [...this.hashes.keys()];
  }

  private constructor(
    private readonly ran: Map<string, () => Exports>,
    graph: Metafile,
  ) {
    this.note(graph);
  }

  static async whole(layouts: readonly string[]): Promise<Evaluated & { run: LayoutRun }> {
    const others = FOLDERS.flatMap((folder) => listModules(folder)).filter((file) => !NEVER_IMPORTED.test(file));
    const evaluated = await evaluate(layouts, { others });
    return { ...evaluated, run: new LayoutRun(evaluated.modules, evaluated.graph) };
  }

  exportsOf(file: string): Exports {
    return this.ran.get(file)!();
  }

  /** Runs what has changed since, and what that reaches; nothing when it is too much. */
  async again(): Promise<Evaluated | undefined> {
    const changed = [...this.hashes].filter(([file, hash]) => hashOf(file) !== hash).map(([file]) => file);
    const reached = new Set(changed);
    for (const file of reached) {
      if (changed.includes(file) || holdsValues(file)) {
        for (const importer of this.importers.get(file) ?? []) reached.add(importer);
      }
    }
    const files = [...reached].filter((file) => hashOf(file) && (changed.includes(file) || holdsValues(file)));
    if (files.length > FEW) return undefined;
    const evaluated = await evaluate(files, { ran: this.ran });
    this.note(evaluated.graph);
    for (const [file, load] of evaluated.modules) this.ran.set(file, load);
    return evaluated;
  }

  private note({ inputs }: Metafile): void {
    for (const [importer, { imports }] of Object.entries(inputs)) {
      if (importer.includes('node_modules/') || importer.startsWith('<')) continue;
      this.hashes.set(importer, hashOf(importer));
      for (const { path } of imports) {
        const known = this.importers.get(path) ?? [];
        if (!known.includes(importer)) this.importers.set(path, [...known, importer]);
      }
    }
  }
}

function holdsValues(file: string): boolean {
  return file.endsWith('.tsx') || HOLDS_VALUES.test(readFileSync(join(ROOT, file), 'utf8'));
}
