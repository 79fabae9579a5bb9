import { readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { listModules, ROOT } from '../lib/files';

const GAME = 'assets/script/s/';
/** Its files have nothing to do with each other, so each travels alone. */
const SHARED = `${GAME}com/v`;

/** The pack in which a module travels: its folder, at or below a `v`. Nothing for a module that loads at the start. */
export function packOf(path: string): string | undefined {
  if (!path.startsWith(GAME) || !path.includes('/v/')) return undefined;
  const place = dirname(path) === SHARED ? path.replace(/\.ts$/, '') : dirname(path);
  return place.slice(GAME.length).replace(/^m\//, '').replace(/\W/g, '_');
}

/** The files that `Views` knows, by the class that each is named after. */
export function viewFiles(): Map<string, string> {
  const named = listModules(GAME.slice(0, -1))
    .filter(packOf)
    .map((path) => [basename(path, '.ts'), path] as const);
  const declares = (name: string, path: string) =>
    new RegExp(`^export (abstract )?class ${name}\\b`, 'm').test(readFileSync(join(ROOT, path), 'utf8'));
  return new Map(named.filter(([name, path]) => declares(name, path)));
}

/** The text of `#types/generated/views`. */
export function viewTypes(): string {
  const lines = [...viewFiles()].map(
    ([name, path]) => `  ${name}: typeof import('#s/${path.slice(GAME.length, -'.ts'.length)}').${name};\n`,
  );
  return `// Written by \`npm run gen\` from the classes in the \`v\` folders.\nexport interface ViewClasses {\n${lines.join('')}}\n`;
}
