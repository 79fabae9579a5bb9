/** `npm run wires`: checks how the features are joined. With `--list` it also prints the circles and the open plugs. */
import { readSchema } from './schema/readSchema';
import { checkCircles, readSources } from './wires/circles';
import { checkIds } from './wires/ids';
import { checkPlugs, PLUGS_FILE, readPlugs } from './wires/plugs';

const sources = readSources();
const { circles, problems: whileLoading } = checkCircles(sources);
const plugs = readPlugs(sources[PLUGS_FILE]);
const problems = [...readSchema().problems, ...(await checkIds()), ...whileLoading, ...checkPlugs(sources)];

if (process.argv.includes('--list')) {
  for (const circle of circles) console.log(`circle: ${circle.join(' ')}`);
  for (const { name, by } of plugs) console.log(`plug: ${name}, by ${by}`);
}
for (const problem of problems) console.error(problem);
console.log(`${circles.length} circles, ${plugs.length} open plugs, ${problems.length} problems`);
if (problems.length > 0) process.exitCode = 1;
