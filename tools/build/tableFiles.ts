import { readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { listModules, ROOT } from '../lib/files';

const FOLDER = 'assets/script/m/cfg/tables';

/** The text of `#m/cfg/tables/all`. That file is kept in the repository, since the game needs it to run. */
export function tableIndex(): string {
  const exported = listModules(FOLDER)
    .sort()
    .flatMap((path) => {
      const [, name] = /^export const (\w+Tables) = /m.exec(readFileSync(join(ROOT, path), 'utf8')) ?? [];
      return name ? [{ name, from: basename(path, '.ts') }] : [];
    });
  const imports = exported.map(({ name, from }) => `import { ${name} } from './${from}';\n`);
  const spread = exported.map(({ name }) => `  ...${name},\n`);
  return `// Written by \`npm run gen\` from the files beside it.\n${imports.join('')}\n/** Every getter of \`Config\`. */\nexport const tables = {\n${spread.join('')}};\n`;
}
