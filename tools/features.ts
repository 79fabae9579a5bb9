/*
 * Builds an HTML table with a row for each folder that has a `feature.ts`. The client's side is
 * read from source text and evaluated modules, the sandbox's side from imported server features;
 * `serversOf` joins the two, by the client folder that a server feature names or else by the
 * messages it answers. Server features tied to no such folder share one extra row. What cannot be
 * loaded is warned about and left out, so the page still comes.
 */
import { existsSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Row } from '#m/cfg/Config';
import type { Feature as ServerFeature } from '#sandbox/feature';
import { addressOf, escaped, plainPage, visitsOf } from '#sandbox/services/visits';
import { evaluate } from './build/evaluate';
import { buildTables } from './build/tables';
import { listModules, listServerFeatures, messageOf, ROOT } from './lib/files';

interface ServerFile {
  file: string;
  feature: ServerFeature;
}

async function serverFiles(): Promise<ServerFile[]> {
  const found: ServerFile[] = [];
  for (const file of listServerFeatures()) {
    // The `try` stands inside the loop, so a file that fails to load costs only its own entry.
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
      // `Name` counts when its row's `UI` is a key of the routes. Several rows may carry the same
      // name, hence the set.
      return [file, [...new Set(rows.flatMap(({ UI, Name }) => (UI && Name && UI in routes ? Name : [])))]];
    }),
  );
}

/** The title of the folder's README, or else the comment above the definition in its `feature.ts`. */
function plainName(folder: string): string {
  const readme = join(ROOT, folder, 'README.md');
  // Without the `m` flag the title counts only on the README's very first line.
  const title = existsSync(readme) && /^# (.+)/.exec(readFileSync(readme, 'utf8'))?.[1];
  const said = /\/\*\* (.+?)\.? \*\/\nexport default/.exec(readFileSync(join(ROOT, folder, 'feature.ts'), 'utf8'))?.[1];
  if (!title && !said) console.warn(`${folder}/feature.ts does not say what the feature is`);
  return title || said || basename(folder);
}

/** The messages that the folder's own modules ask with. */
function asksOf(modules: string[]): Set<string> {
  // The lookahead leaves the ending off: `C2SBuy_ID` gives `C2SBuy`, the form in which `answers`
  // has its keys.
  return new Set(modules.flatMap((file) => readFileSync(join(ROOT, file), 'utf8').match(/\bC2S\w+(?=_ID\b)/g) ?? []));
}

/** Its own sandbox files; where it has none, the one that answers it most. */
function serversOf(folder: string, own: string[], servers: ServerFile[]): ServerFile[] {
  const named = servers.filter(({ feature }) => feature.client && `assets/script/${feature.client}` === folder);
  if (named.length > 0) return named;
  const asked = asksOf(own);
  const answers = ({ feature }: ServerFile) =>
    Object.keys(feature.answers ?? {}).filter((name) => asked.has(name)).length;
  // The sort is stable, so among equals the one listed first wins. Even the best is dropped below
  // when it answers none of the messages.
  const [most] = servers.toSorted((a, b) => answers(b) - answers(a));
  return answers(most) > 0 ? [most] : [];
}

/** The visits of a kind stand together: "Demon gate: one, two". */
function linkedVisits(servers: ServerFile[]): string {
  const kinds = new Map<string, string[]>();
  for (const { title, query } of visitsOf(servers.map(({ feature }) => feature))) {
    // "Demon gate: one" splits into "Demon gate" and "one". A title without a colon is all state,
    // and its kind stays empty.
    const [, kind = '', state] = /^(?:(.+?)[:：] ?)?(.+)$/.exec(title) ?? [];
    kinds.set(kind, [...(kinds.get(kind) ?? []), `<a href="${escaped(addressOf(query))}">${escaped(state)}</a>`]);
  }
  return [...kinds].map(([kind, states]) => (kind ? `${escaped(kind)}: ` : '') + states.join(', ')).join('<br>');
}

const listed = (files: string[]) => files.map((file) => `<code>${escaped(file)}</code>`).join('<br>');

/** The page `/features` leads from a feature's plain name to its folder, sandbox and visits. */
export async function featuresPage(): Promise<string> {
  const modules = listModules('assets/script/s');
  const files = modules.filter((file) => basename(file) === 'feature.ts');
  // A nested folder has a longer path than the one around it, so `folderOf` meets it first and its
  // modules do not count for the outer feature too.
  const folders = files.map(dirname).sort((a, b) => b.length - a.length);
  const [servers, names] = await Promise.all([serverFiles(), screenNames(files)]);
  const rows = files.map((file) => {
    const folder = dirname(file);
    const own = modules.filter((module) => folderOf(module, folders) === folder);
    const answering = serversOf(folder, own, servers);
    return [
      escaped(plainName(folder)),
      escaped(names.get(file)?.join(' ') ?? ''),
      listed([folder, ...answering.map((server) => server.file)]),
      linkedVisits(answering),
    ];
  });
  // A server feature without `client` lands here as well, since no folder matches. It may still
  // stand in a feature's row too, as the one that answers it most.
  const shared = servers.filter(({ feature }) => !folders.includes(`assets/script/${feature.client}`));
  rows.push(['What many features share', '', listed(shared.map(({ file }) => file)), linkedVisits(shared)]);
  // Sorted after the shared row is added, so that row takes its alphabetical place among the
  // features.
  rows.sort(([a], [b]) => a.localeCompare(b, 'en'));
  const head = ['feature', 'on the screen', 'client and sandbox', 'visits'].map((title) => `<th>${title}`).join('');
  // HTML lets the end tags of cells and rows be left out. The cells are markup already, so each
  // must have been escaped where it was made.
  const body = rows.map((row) => `<tr>${row.map((cell) => `<td>${cell}`).join('')}`).join('\n');
  return plainPage('Features', `<table>\n<tr>${head}\n${body}\n</table>`);
}
