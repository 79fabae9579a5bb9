import { existsSync, readFileSync } from 'node:fs';
import { writeAtomically } from '#tools/lib/files';
import { inTurn, PORTS } from '#tools/lib/turns';
import { RECIPE_FILE } from './recipe';

export interface Stamp {
  fingerprint: string;
  files: string[];
}

/**
 * What was last drawn from one recipe file: a line for each recipe, in a `.stamps` file beside it.
 *
 * The file is read afresh for every change, by one run at a time, so that several runs at once keep each other's lines.
 */
export class Stamps {
  private readonly file: string;

  constructor(recipeFile: string) {
    this.file = recipeFile.replace(RECIPE_FILE, '.stamps');
  }

  read(): Map<string, Stamp> {
    const lines = existsSync(this.file) ? readFileSync(this.file, 'utf8').split('\n').filter(Boolean) : [];
    const rows = lines.map((line) => line.split(' '));
    return new Map(rows.map(([name, fingerprint, ...files]) => [name, { fingerprint, files }]));
  }

  /** Without a stamp, the recipe's line goes. */
  write(name: string, stamp?: Stamp): Promise<void> {
    return inTurn(PORTS.stamps, () => this.change(name, stamp));
  }

  private change(name: string, stamp?: Stamp): void {
    const stamps = this.read();
    if (stamp) stamps.set(name, stamp);
    else stamps.delete(name);
    const lines = [...stamps].map(([key, { fingerprint, files }]) => `${[key, fingerprint, ...files].join(' ')}\n`);
    writeAtomically(this.file, lines.sort().join(''));
  }
}
