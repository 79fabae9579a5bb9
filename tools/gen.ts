/** `npm run gen`: writes the message types and the descriptor from the `.proto` files. */
import { join } from 'node:path';
import { ROOT, writeIfChanged } from './lib/files';
import { printTypes } from './schema/printTypes';
import { readSchema } from './schema/readSchema';

const folder = join(ROOT, 'assets/script/types/generated');
const schema = readSchema();
writeIfChanged(join(folder, 'messages.ts'), printTypes(schema));
writeIfChanged(join(folder, 'msg1.json'), JSON.stringify(schema.descriptor));

for (const problem of schema.problems) console.error(problem);
if (schema.problems.length > 0) process.exitCode = 1;
