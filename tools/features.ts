/** The second page of `npm run names`: docs/FEATURES.md leads from a feature's plain name to its folder, sandbox and visits. */
import { existsSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Row } from '#m/cfg/Config';
import type { Feature as ServerFeature } from '#sandbox/feature';
import { addressOf, visitsOf } from '#sandbox/services/visits';
import { evaluate } from './build/evaluate';
import { buildTables } from './build/tables';
import { listModules, messageOf, ROOT, writeIfChanged } from './lib/files';

const SITE = 'http://127.0.0.1:8720';
const HEAD = `# Features

Where a feature lives: its folder, the sandbox file that answers it, and the visits that reach its states once \`npm start\` runs.
Made by \`npm run names\`. The names on the screen come from the function rows that lead into the folder.

| feature | on the screen | folder | sandbox | visits |
|---|---|---|---|---|
`;

interface ServerFile {
  file: string;
  feature: ServerFeature;
}

async function serverFiles(): Promise<ServerFile[]> {
  const found: ServerFile[] = [];
  for (const file of listModules('sandbox/features')) {
    try {
      const { default: feature }: { default?: ServerFeature } = await import(pathToFileURL(join(ROOT, file)).href);
      if (feature) found.push({ file, feature });
    } catch (error) {
      console.warn(`left out: ${file}: ${messageOf(error)}`);
    }
  }
  return found;
}

/** The innermost folder that holds a file; the deepest folders come first. */
const folderOf = (file: string, folders: string[]) => folders.find((folder) => file.startsWith(`${folder}/`));

/** The names of the functions that each `feature.ts` has a route for. */
async function screenNames(files: string[]): Promise<Map<string, string[]>> {
  const [{ value: modules, problems }, { value: tables }] = await Promise.all([evaluate(files), buildTables()]);
  for (const problem of problems) console.warn(`left out: ${problem}`);
  const rows: Partial<Row<'Cfg_Client_Func_Data'>>[] = JSON.parse(tables.Cfg_Client_Func);
  return new Map(
    [...modules].map(([file, exported]) => {
      const routes = (exported.default as { routes?: object } | undefined)?.routes ?? {};
      return [file, [...new Set(rows.flatMap(({ UI, Name }) => (UI && Name && UI in routes ? Name : [])))]];
    }),
  );
}

/** The title of the folder's README, or else the comment above the definition in its `feature.ts`. */
function plainName(folder: string): string {
  const readme = join(ROOT, folder, 'README.md');
  const title = existsSync(readme) && /^# (.+)/.exec(readFileSync(readme, 'utf8'))?.[1];
  const said = /\/\*\* (.+?)\.? \*\/\nexport default/.exec(readFileSync(join(ROOT, folder, 'feature.ts'), 'utf8'))?.[1];
  if (!title && !said) console.warn(`${folder}/feature.ts does not say what the feature is`);
  return title || said || basename(folder);
}

/** How many of each sandbox file's answers the folder asks for. */
function answersByFile(own: string[], servers: ServerFile[]): number[] {
  const asked = new Set(
    own.flatMap((file) => readFileSync(join(ROOT, file), 'utf8').match(/\bC2S\w+(?=_ID\b)/g) ?? []),
  );
  return servers.map(({ feature }) => Object.keys(feature.answers ?? {}).filter((name) => asked.has(name)).length);
}

/** The client folders that a sandbox file imports from. */
function importedFolders({ file }: ServerFile, folders: string[]): string[] {
  const text = readFileSync(join(ROOT, file), 'utf8');
  const paths = [...text.matchAll(/ from '#(s\/[^']+)'/g)].map(([, path]) => `assets/script/${path}`);
  return folders.filter((folder) => paths.some((path) => folderOf(path, folders) === folder));
}

/**
 * By folder, the sandbox files that are its own. Each file goes to the folder of its name, else to the one that asks it
 * most, and one that answers nothing to the folder that hardly another file imports from. A folder without any gets the
 * file that answers it most.
 */
function assign(counts: Map<string, number[]>, servers: ServerFile[]): Map<string, ServerFile[]> {
  const folders = [...counts.keys()];
  const imports = servers.map((server) => importedFolders(server, folders));
  const importersOf = (folder: string) => imports.filter((imported) => imported.includes(folder)).length;
  const homes = servers.map(({ file }, index) => {
    const asked = (folder: string) => counts.get(folder)?.[index] ?? 0;
    const [most] = folders.toSorted((a, b) => asked(b) - asked(a));
    const name = basename(file, '.ts');
    const named = folders.find((folder) => basename(folder) === name);
    if (named && (named === `assets/script/s/m/${name}` || asked(named) > 0 || asked(most) === 0)) return named;
    if (asked(most) > 0) return most;
    return imports[index].toSorted((a, b) => importersOf(a) - importersOf(b))[0];
  });
  return new Map(
    [...counts].map(([folder, count]) => {
      const own = servers.filter((_, index) => homes[index] === folder);
      const most = Math.max(...count);
      return [folder, own.length > 0 || most === 0 ? own : [servers[count.indexOf(most)]]];
    }),
  );
}

const linked = (files: string[]) => files.map((file) => `[${basename(file, '.ts')}](../${file})`).join(', ');

/** The visits of a kind stand together: "Demon gate: one, two". */
function linkedVisits(servers: ServerFile[]): string {
  const kinds = new Map<string, string[]>();
  for (const { title, query } of visitsOf(servers.map(({ feature }) => feature))) {
    const [, kind = '', state] = /^(?:(.+?)[:：] ?)?(.+)$/.exec(title) ?? [];
    kinds.set(kind, [...(kinds.get(kind) ?? []), `[${state}](${SITE}${addressOf(query)})`]);
  }
  return [...kinds].map(([kind, states]) => (kind ? `${kind}: ` : '') + states.join(', ')).join('; ');
}

export async function writeFeatures(): Promise<void> {
  const modules = listModules('assets/script/s');
  const files = modules.filter((file) => basename(file) === 'feature.ts');
  const folders = files.map(dirname).sort((a, b) => b.length - a.length);
  const [servers, names] = await Promise.all([serverFiles(), screenNames(files)]);
  const ownOf = (folder: string) => modules.filter((module) => folderOf(module, folders) === folder);
  const answering = assign(new Map(folders.map((folder) => [folder, answersByFile(ownOf(folder), servers)])), servers);
  const rows = files.map((file) => {
    const folder = dirname(file);
    const answers = answering.get(folder) ?? [];
    return [
      plainName(folder),
      names.get(file)?.join(' ') ?? '',
      `[${folder.replace('assets/script/', '')}](../${folder})`,
      linked(answers.map((server) => server.file)),
      linkedVisits(answers),
    ];
  });
  const listed = new Set([...answering.values()].flat());
  const rest = servers.filter((server) => !listed.has(server));
  rows.push(['The rest of the sandbox', '', '', linked(rest.map(({ file }) => file)), linkedVisits(rest)]);
  rows.sort(([a], [b]) => a.localeCompare(b, 'en'));
  writeIfChanged(join(ROOT, 'docs/FEATURES.md'), `${HEAD}${rows.map((row) => `| ${row.join(' | ')} |\n`).join('')}`);
}

await writeFeatures();
