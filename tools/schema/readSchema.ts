import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { listFiles, ROOT } from '../lib/files';
import { mergeSchema, type Schema } from './mergeSchema';

const FOLDER = 'assets/proto';

/** The schema as the project's `.proto` files give it now. */
export function readSchema(): Schema {
  const files = listFiles(join(ROOT, FOLDER), /\.proto$/).map((name) => `${FOLDER}/${name}`);
  return mergeSchema(Object.fromEntries(files.map((file) => [file, readFileSync(join(ROOT, file), 'utf8')])));
}
