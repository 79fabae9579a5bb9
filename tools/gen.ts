/** `npm run gen`: writes what the code finds by folder: message types, views and tables. */
import { join } from 'node:path';
import { tableIndex } from './build/tableFiles';
import { viewTypes } from './build/viewFiles';
import { ROOT, writeIfChanged } from './lib/files';
import { printTypes } from './schema/printTypes';
import { readSchema } from './schema/readSchema';

const folder = join(ROOT, 'assets/script/types/generated');
const schema = readSchema();
writeIfChanged(join(folder, 'messages.ts'), printTypes(schema));
writeIfChanged(join(folder, 'msg1.json'), JSON.stringify(schema.descriptor));
writeIfChanged(join(folder, 'views.ts'), viewTypes());
writeIfChanged(join(ROOT, 'assets/script/m/cfg/tables/all.ts'), tableIndex());

// These fail the build. Here they only warn, so that one feature's slip does not stop the type check of all others.
for (const problem of schema.problems) console.warn(problem);
