import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { type Catalog, type DocumentKind, documentName } from '#engine/assets/formats';
import { DYED } from '#look/figures/dyed';
import { contentHash, listFiles, messageOf, ROOT } from '../lib/files';
import { recall, remember } from './cached';

export const RESOURCES = join(ROOT, 'assets/res');

export interface Document {
  kind: DocumentKind;
  path: string;
  /** Its name in a container and under "import/". */
  name: string;
  text: string;
}

export interface Resources {
  /** Without the prefabs, which are not stored art. */
  catalog: Catalog;
  documents: Document[];
  /** The version hash of every file that is served as it is, by its path below `assets/res`. */
  files: Record<string, string>;
  problems: string[];
}

/** What is worth keeping of a file from build to build: opening thousands of pictures takes seconds. */
interface Facts {
  stamp: string;
  hash: string;
  px?: [number, number];
}

const DOCUMENT = /^(.*?)(?:\.(sheet|font|skeleton))?\.json$/;
const SERVED = /^([^.]*)\.(png|jpg|mp3|txt|tmx|atlas|woff2)$/;

export function documentOf(kind: DocumentKind, path: string, text: string): Document {
  return { kind, path, name: documentName(kind, path), text };
}

/** Looks through the stored art. `lazily` reads a document only when its text is wanted, and so finds no fault in it. */
export async function readResources({ lazily = false } = {}): Promise<Resources> {
  const documents = { prefab: [], sheet: [], font: [], skeleton: [], json: [] };
  const catalog: Catalog = { pictures: {}, sounds: {}, texts: {}, documents, typefaces: [] };
  const found: Resources = { catalog, documents: [], files: {}, problems: [] };
  const names = new Set(listFiles(RESOURCES, /^(?!\.)(?!.*\.tmp$)/));
  const known = recall<Record<string, Facts>>('resources') ?? {};
  const facts: Record<string, Facts> = {};
  const readJson = (name: string) => JSON.parse(readFileSync(join(RESOURCES, name), 'utf8'));

  for (const name of names) {
    try {
      if (name.endsWith('.meta.json')) continue;
      // Beside an atlas it is the data of a skeleton that is fetched by its address, and so served as it is.
      if (name.endsWith('.json') && names.has(name.replace(/\.json$/, '.atlas'))) {
        facts[name] = await factsOf(name, known[name]);
        found.files[name] = facts[name].hash;
        continue;
      }
      const document = DOCUMENT.exec(name);
      if (document) {
        const [, path, kind = 'json'] = document;
        const read = () => JSON.stringify(readJson(name));
        const entry = documentOf(kind as DocumentKind, path, lazily ? '' : read());
        found.documents.push(lazily ? Object.defineProperty(entry, 'text', { get: read }) : entry);
        catalog.documents[kind as DocumentKind].push(path);
        continue;
      }
      const [, path, ext] = SERVED.exec(name) ?? [];
      if (!path) continue;
      facts[name] = await factsOf(name, known[name]);
      const { hash, px } = facts[name];
      const meta = names.has(`${path}.meta.json`) ? readJson(`${path}.meta.json`) : {};
      found.files[name] = hash;
      if (px) catalog.pictures[path] = { ext, px, ...meta };
      else if (ext === 'mp3') catalog.sounds[path] = meta;
      else if (ext === 'woff2' && meta.family) catalog.supplements = { ...catalog.supplements, [path]: meta };
      else if (ext === 'woff2') catalog.typefaces.push(path);
      else catalog.texts[path] = ext;
    } catch (error) {
      found.problems.push(`assets/res/${name}: ${messageOf(error)}`);
    }
  }
  listDyed(found);
  if (Object.keys(facts).some((name) => facts[name] !== known[name])) remember('resources', facts);
  return found;
}

const HEADS = ['i/m/pHdIcn/', 'i/m/fayIcn/', 'i/m/hero/yx_'];
/** The second are the weapons of the spirit companions. */
const FIGURE = /^(?:texture\/action\/\w+\/action_|e\/role\/ghost\/)(\d+)(?:\/|$)/;

/** A figure in other colours has the sheets and the head of the plain one, under its own id. */
function listDyed({ catalog, documents }: Resources): void {
  const plain = new Map<string, { path: string; document: Document }[]>();
  for (const document of documents) {
    const id = document.kind === 'sheet' && FIGURE.exec(document.path)?.[1];
    if (id) plain.set(id, [...(plain.get(id) ?? []), { path: document.path, document }]);
  }
  for (const { id, of, dye } of DYED) {
    const dyed = { ...dye, id: `${id}`, of: `${of}` };
    for (const heads of HEADS) {
      const head = catalog.pictures[heads + of];
      if (head) catalog.pictures[heads + id] = { ...head, dyed };
    }
    for (const { path, document } of plain.get(`${of}`) ?? []) {
      const own = path.replaceAll(`${of}`, `${id}`);
      const entry = documentOf('sheet', own, '');
      documents.push(Object.defineProperty(entry, 'text', { get: () => document.text }));
      catalog.documents.sheet.push(own);
      catalog.pictures[own] = { ...catalog.pictures[path], dyed };
    }
  }
}

async function factsOf(name: string, known?: Facts): Promise<Facts> {
  const file = join(RESOURCES, name);
  const { size, mtimeMs } = statSync(file);
  const stamp = `${size} ${mtimeMs}`;
  if (known?.stamp === stamp) return known;
  const content = readFileSync(file);
  const facts: Facts = { stamp, hash: contentHash(content) };
  if (/\.(png|jpg)$/.test(name)) {
    const { default: sharp } = await import('sharp');
    const { width, height } = await sharp(content).metadata();
    facts.px = [width, height];
  }
  return facts;
}

/** The content of "/0c89c921b.json": one key for each actor sheet. Keys need no shortening on a compressing host. */
export function actorSheetIndex({ catalog }: Resources): string {
  const folder = 'texture/action/';
  const sheets = catalog.documents.sheet.filter((path) => path.startsWith(folder));
  return JSON.stringify(Object.fromEntries(sheets.map((path) => [path.slice(folder.length), 1])));
}

/** The content of "/f/font.txt": every bitmap font's configuration, by the path of its picture. */
export function fontMap({ documents }: Resources): string {
  const fonts = documents.filter(({ kind, path }) => kind === 'font' && path.startsWith('f/'));
  return JSON.stringify(Object.fromEntries(fonts.map(({ path, text }) => [path, JSON.parse(text)])));
}
