/** `npm run shot`: pictures of windows, prefabs or the running game, and the reasons why they may be empty. */
import { join } from 'node:path';
import { visitsOf } from '#sandbox/services/visits';
import { startSandbox } from '#sandbox/startSandbox';
import type { Playground } from './browser/GamePage';
import { withPlayground } from './browser/withPlayground';
import { buildSite } from './build/buildSite';
import { recall, remember } from './build/cached';
import { evaluate } from './build/evaluate';
import { listModules, messageOf, ROOT } from './lib/files';
import { optionsOrUsage, USAGE } from './shot/options';
import { Sitting, type Start } from './shot/Sitting';
import { isPrefab, isScreen, listOf, queryOfVisit, subjectsOf } from './shot/subjects';

// The bundler lives for seconds here: collecting its garbage would cost more than its work.
process.env.GOGC = 'off';
process.env.GOMEMLIMIT = '1GiB';
process.env.GOMAXPROCS = '3';

const STARTS = 'shot-starts';

const options = optionsOrUsage();
const { words } = options;
const fileName = (subject: string) => subject.replace(/\/$/, '').split('/').at(-1);

async function list(): Promise<void> {
  const files = listModules('assets/script').filter((file) => file.endsWith('/samples.ts'));
  const { value, problems } = await evaluate(files);
  for (const problem of problems) console.warn(`left out: ${problem}`);
  const keys = [...value].map(([file, exported]) => [file, Object.keys(exported.default ?? {})]);
  const sandbox = await startSandbox({ site: () => buildSite({ release: false }) });
  const visits = visitsOf(sandbox.world.features);
  await sandbox.close();
  const lines = [...listOf(Object.fromEntries(keys)), ...visits.map(({ title }) => `--visit '${title}'`)];
  console.log(lines.filter((line) => words.length === 0 || words.some((word) => line.includes(word))).join('\n'));
}

/** Only the page knows what a sample asks for, and a wrong guess costs a second login. Most ask for the veteran. */
function likelyStart(): Start {
  // A named player would keep what the guess has made of it.
  if (options.query.player || words.some((word) => isScreen(word) || isPrefab(word))) return [{}, false];
  return recall<Record<string, Start>>(STARTS)?.[words[0]] ?? [{ veteran: 1 }, false];
}

/** Keeps for the next time what the first word has asked for. */
async function noteStart(sitting: Sitting): Promise<void> {
  const [first] = await sitting.inOrderOfLogins(subjectsOf(words.slice(0, 1), await sitting.keysByFile()));
  remember(STARTS, { ...recall<object>(STARTS), [words[0]]: await sitting.startOf(first) });
}

async function shoot(playground: Playground): Promise<void> {
  // Without a kit the client stays at its login screen, which is all that a prefab needs below it.
  if (!options.game && words.every(isPrefab)) options.query.kit ??= '0';
  if (options.visit)
    options.query = { ...queryOfVisit(playground.sandbox.world.features, options.visit), ...options.query };
  const sitting = new Sitting(playground, options);
  const moment = new Date().toTimeString().slice(0, 8).replaceAll(':', '');
  const name = options.name ?? `${fileName(words[0])}-${moment}-${process.pid}`;
  try {
    await sitting.begin(...likelyStart());
  } catch (error) {
    await sitting.record('page', name);
    console.log(sitting.pictures[0]);
    throw error;
  }

  const areScreens = words.every(isScreen);
  const subjects = areScreens ? words : subjectsOf(words, await sitting.keysByFile());
  if (!areScreens) await noteStart(sitting);
  const taken = new Map<string, string[]>();
  for (const subject of areScreens ? subjects : await sitting.inOrderOfLogins(subjects)) {
    const own = `${name}/${fileName(subject)}`;
    if (subjects.length === 1) await sitting.take(subject, name, (step) => `${name}/${step}`);
    else await sitting.take(subject, own, (step) => `${own}-${step}`);
    taken.set(subject, sitting.pictures.splice(0));
  }
  const pictures = subjects.flatMap((subject) => taken.get(subject) ?? []);
  if (sitting.hasFailed) process.exitCode = 1;
  console.log(pictures.join('\n'));
  if (pictures.length === 1) return;
  const stem = subjects.length === 1 ? `${name}-sheet` : name;
  const { writeContactSheets } = await import('./shot/contactSheet');
  for (const sheet of await writeContactSheets(pictures, join(ROOT, 'shots', stem))) {
    console.log(`sheet: ${sheet}`);
  }
}

try {
  if (options.list) await list();
  else if (words.length === 0 || !options.size.width || !options.size.height) throw new Error(USAGE);
  else if (words.length > 1 && words.includes('page'))
    throw new Error('"page" stands alone: it does not wait for the login.');
  else await withPlayground(false, shoot);
} catch (error) {
  console.log(messageOf(error));
  process.exitCode = 1;
}
