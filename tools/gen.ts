/** `npm run gen`: writes the message types and the descriptor from the `.proto` files. */
import { join } from 'node:path';
import { viewTypes } from './build/viewFiles';
import { ROOT, writeIfChanged } from './lib/files';
import { printTypes } from './schema/printTypes';
import { readSchema } from './schema/readSchema';

const folder = join(ROOT, 'assets/script/types/generated');
const schema = readSchema();
writeIfChanged(join(folder, 'messages.ts'), printTypes(schema));
writeIfChanged(join(folder, 'msg1.json'), JSON.stringify(schema.descriptor));
writeIfChanged(join(folder, 'views.ts'), viewTypes());

// These fail the build. Here they only warn, so that one feature's slip does not stop the type check of all others.
for (const problem of schema.problems) console.warn(problem);
