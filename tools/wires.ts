/** `npm run wires`: checks how the features are joined. With `--list` it also prints the circles. */
import { readSchema } from './schema/readSchema';
import { checkCircles, readSources } from './wires/circles';
import { checkIds } from './wires/ids';

const sources = readSources();
const { circles, problems: whileLoading } = checkCircles(sources);
const problems = [...readSchema().problems, ...(await checkIds()), ...whileLoading];

if (process.argv.includes('--list')) {
  for (const circle of circles) console.log(`circle: ${circle.join(' ')}`);
}
for (const problem of problems) console.error(problem);
console.log(`${circles.length} circles, ${problems.length} problems`);
if (problems.length > 0) process.exitCode = 1;
