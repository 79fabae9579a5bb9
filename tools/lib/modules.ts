import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from './files';

/** How a module is had by its path from the root. The audit runs as one bundle, and puts its own way here. */
export const modules = {
  load: (path: string): Promise<Record<string, unknown>> => import(pathToFileURL(join(ROOT, path)).href),
};
