/** `npm run wires`: checks how the features are joined. With `--list` it also prints the circles. */
import { readSchema } from './schema/readSchema';
import { checkCircles, readSources } from './wires/circles';
import { checkEnds, oneSidedEvents, oneSidedMessages } from './wires/ends';
import { checkIds } from './wires/ids';
import { ONE_END } from './wires/oneEnd';

const sources = readSources();
const { circles, problems: whileLoading } = checkCircles(sources);
const schema = readSchema();
const oneSided = new Map([
  ...oneSidedEvents(sources),
  ...oneSidedMessages(Object.keys(schema.descriptor.nested.msg.nested), sources),
]);
const problems = [...schema.problems, ...(await checkIds()), ...whileLoading, ...checkEnds(oneSided, ONE_END)];

if (process.argv.includes('--list')) {
  for (const circle of circles) console.log(`circle: ${circle.join(' ')}`);
}
for (const problem of problems) console.error(problem);
console.log(`${circles.length} circles, ${problems.length} problems`);
if (problems.length > 0) process.exitCode = 1;
