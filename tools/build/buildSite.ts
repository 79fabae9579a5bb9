import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { REST_NAME } from '#engine/assets/formats';
import { packCatalog, partCatalog } from '#engine/assets/packedCatalog';
import { ENGINE_SCRIPTS, packFile, RESOURCE_FOLDER, versionedName, versionKey } from '#page/hashedNames';
import type { VersionRecord } from '#page/page';
import { contentHash, ROOT } from '../lib/files';
import { readSchema } from '../schema/readSchema';
import { DEV_LAYOUTS, isFirstPicture, isFirstScreen, packContainers } from './containers';
import { deploy } from './deploy';
import { gatherFirstPictures } from './firstSheets';
import { buildLayouts } from './layouts';
import { fillPacks } from './packs';
import { precompress } from './precompress';
import { actorSheetIndex, documentOf, fontMap, RESOURCES, readResources } from './resources';
import { buildScripts, type Scripts } from './scripts';
import { buildTables } from './tables';
import { useWebpCopies } from './webp';
import { perContent } from './whileUnchanged';

export interface SiteFile {
  /** Stored art stays on the disk until someone asks for it. */
  source: { bytes: Uint8Array } | { file: string };
  /** Present when it stands in the file's name, so that the file never changes. */
  hash?: string;
  /** Its compressed form, where the build has made one. */
  brotli?: Uint8Array;
}

export type VersionedFile = SiteFile & { hash: string };

/** Everything a host serves, in memory. */
export interface Site {
  /** By address below the project root. */
  files: Map<string, SiteFile>;
  /** Also those that are no part of `files`, because only the sandbox serves them. */
  scripts: Scripts;
  /** What the build had to leave out. A release must have none. */
  problems: string[];
}

export interface SiteOptions {
  release: boolean;
  /** False leaves out the layouts that only pictures and journeys open. */
  samples?: boolean;
}

export function bytesOf({ source }: SiteFile): Uint8Array {
  return 'bytes' in source ? source.bytes : readFileSync(source.file);
}

function inMemory(content: string | Uint8Array): VersionedFile {
  return { source: { bytes: Buffer.from(content) }, hash: contentHash(content) };
}
/** Most of the sixty megabytes is the same at the next build of `npm start`. */
const versionedFile = perContent(inMemory);

/**
 * The start needs most functions of the game's scripts. Browsers that know this line compile them beside the main thread,
 * while the script arrives; else it stops ten thousand times to compile one.
 */
const COMPILE_WHOLE = '//# allFunctionsCalledOnLoad\n';

/** Builds the client, using again whatever has not changed since the last time. */
export async function buildSite({ release, samples = true }: SiteOptions): Promise<Site> {
  const schema = readSchema();
  const [code, layouts, tables, resources] = await Promise.all([
    buildScripts(release),
    buildLayouts(),
    buildTables(),
    readResources(),
  ]);
  const versioned = new Map<string, VersionedFile>();
  const add = (path: string, content: string | Uint8Array) => versioned.set(path, versionedFile(path, content));

  /** Few ask for such a file, so it is put together only then. */
  const addJoined = (path: string, parts: string[]) => {
    const files = parts.map((part) => versioned.get(part)!);
    const source = {
      get bytes() {
        return Buffer.concat(files.map(bytesOf));
      },
    };
    versioned.set(path, { source, hash: contentHash(files.map(({ hash }) => hash).join()) });
  };

  const gathered = await gatherFirstPictures(resources);
  for (const { name, file, hash } of [...gathered, ...(await useWebpCopies(resources))]) {
    versioned.set(`${RESOURCE_FOLDER}/${name}`, { source: { file }, hash });
  }

  const [shipped, forSamples] = [false, true].map((isDev) =>
    Object.entries(layouts.value).filter(([path]) => path.startsWith(DEV_LAYOUTS) === isDev),
  );
  const packed = fillPacks(code.value.packs, code.value.classes, Object.fromEntries(shipped), isFirstScreen);
  const allPacks = Object.values(packed.packs).join('');
  const bare = code.value.scripts;
  const scripts = { ...bare, bbb: bare.bbb + packed.index, samples: allPacks + bare.samples };
  const { page, engine, main, aaa, bbb } = scripts;
  const [enginePath, mainPath] = ENGINE_SCRIPTS;
  add(enginePath, COMPILE_WHOLE + engine);
  add(mainPath, COMPILE_WHOLE + main);
  add('/subpackages1/aaa.js', COMPILE_WHOLE + aaa);
  add('/subpackages1/bbb.js', COMPILE_WHOLE + bbb);
  for (const [name, script] of Object.entries(packed.packs)) add(packFile(name), script);
  // The iOS shell takes the whole game as one script; the mini-game takes "aaa" and then all the rest.
  const packs = Object.keys(packed.packs).map(packFile);
  addJoined('/src/subpackage.js', ['/subpackages1/aaa.js', '/subpackages1/bbb.js', ...packs]);
  addJoined('/subpackages1/sub2.js', ['/subpackages1/bbb.js', ...packs]);
  add('/msg1.json', JSON.stringify(schema.descriptor));

  const listed = samples ? [...shipped, ...forSamples] : shipped;
  const prefabs = listed
    .filter(([path]) => !packed.layouts.has(path))
    .map(([path, text]) => documentOf('prefab', path, text));
  const documents = [...prefabs, ...resources.documents];
  resources.catalog.documents.prefab = listed.map(([path]) => path);
  const inSheets = new Set(resources.catalog.gathered?.flatMap(({ at }) => Object.keys(at)));
  const isFirst = (path: string) => isFirstPicture(path) || inSheets.has(path);
  const [firstCatalog, restOfCatalog] = partCatalog(resources.catalog, isFirst);
  for (const [path, bytes] of Object.entries(packContainers(firstCatalog, documents, tables.value))) add(path, bytes);
  add(`${RESOURCE_FOLDER}/import/${REST_NAME}`, JSON.stringify(packCatalog(restOfCatalog)));

  for (const { name, text } of documents) add(`${RESOURCE_FOLDER}/import/${name}`, text);
  for (const [name, hash] of Object.entries(resources.files)) {
    versioned.set(`${RESOURCE_FOLDER}/${name}`, { source: { file: join(RESOURCES, name) }, hash });
  }
  add(`${RESOURCE_FOLDER}/0c89c921b.json`, actorSheetIndex(resources));
  add(`${RESOURCE_FOLDER}/f/font.txt`, fontMap(resources));

  const { files, hashes } = deploy(versioned);
  const addPlain = (path: string, content: string) => files.set(path, { source: inMemory(content).source });
  const addPageFile = (path: string, content: string) => {
    const file = inMemory(content);
    files.set(versionedName(path, file.hash), file);
    return versionedName(path, file.hash);
  };
  const pageScripts = [
    addPageFile('/src/hashes.js', `resHashMap=${JSON.stringify(hashes)};`),
    addPageFile('/src/page.js', page),
  ];
  const preload = (path: string, more = '') => `<link rel="preload" as="script"${more} href=".${path}">`;
  const engineScripts = ENGINE_SCRIPTS.map((path) => versionedName(path, hashes[versionKey(path)]));
  const template = (name: string) => readFileSync(join(ROOT, 'assets/site', name), 'utf8');
  const version = versionRecord();
  const parts = {
    built: `<meta name="built" content="${version.createTime}">`,
    'page scripts': pageScripts.map((path) => preload(path)).join('\n    '),
    // Browsers compile them while they arrive and the player is being logged in.
    'engine scripts': engineScripts.map((path) => preload(path, ' class="engine" fetchpriority="low"')).join('\n    '),
    style: '<link rel="stylesheet" href="./page.css">',
    loader: '<script src="./load.js"></script>',
  };
  // Without a version: a spoiled copy in the browser's cache goes with the next visit. For all others `load.js` sees to that.
  for (const name of ['page.css', 'load.js']) addPlain(`/${name}`, template(name));
  const index = template('index.html').replace(/<!-- (.*?) -->/g, (_, part: keyof typeof parts) => parts[part]);
  addPlain('/index.html', index);
  addPlain('/settings.js', template('settings.js'));
  addPlain('/version.js', `ClientVer=${JSON.stringify(version)};\n`);
  if (release) await precompress(files);

  const problems = [schema, code, layouts, tables, resources].flatMap((step) => step.problems);
  return { files, scripts, problems: [...new Set(problems)] };
}

/** The build numbers count the commits that touched the code and the data; 0 outside a checkout. */
function versionRecord(): VersionRecord {
  commits ??= countCommits();
  return { ...commits, createTime: Date.now() };
}

let commits: Omit<VersionRecord, 'createTime'> | undefined;

function countCommits() {
  const commitsIn = (...folders: string[]) => {
    try {
      const args = ['rev-list', '--count', 'HEAD', '--', ...folders];
      return Number(execFileSync('git', args, { cwd: ROOT, encoding: 'utf8', stdio: 'pipe' }));
    } catch {
      return 0;
    }
  };
  return {
    codeVersion: commitsIn('engine', 'assets/script', 'assets/proto'),
    dataVersion: commitsIn('assets/table', 'assets/prefab', 'assets/res'),
  };
}
