/** `npm run shot`: a picture of one window, one prefab or the running game, and the reasons why it may be empty. */
import { parseArgs } from 'node:util';
import { GamePage, type Playground } from './browser/GamePage';
import type { Target } from './browser/probe';
import { withPlayground } from './browser/withPlayground';
import { layoutFiles } from './build/layouts';
import { messageOf } from './lib/files';

const USAGE = `npm run shot -- <what> [options] [steps]
  what     a key of a samples.ts | a prefab path (p/...) | game (after the login) | page (as it opens)
  options  --args <value>...  for the sample's open(); JSON where it parses
           --at 720x1280      the window's size; 720x1280@2 for a dense screen
           --query a=1&b=2    for the page: new=1, kit=0, now=2025-06-01T20:00, log=1 ...
           --game             log in first, also for a prefab or a sample that does not ask for it
           --name <name>      shots/<name>.png
           --tree             print the shown nodes;  --log  print the console
  steps    run in their order, before the picture. A node is a path ("root/LobUI/bag") or a text ("=开始游戏").
           --see <node>   --tap <node>   --type <node>:<text>   --wait <ms>   --shot <name>
           --eval <code>  sees every export of the client by name: "UIMgr.I", "stage"`;

const STEP_PATIENCE_MS = 15_000;
/** Long enough for a window's opening motion. */
const SETTLE_MS = 600;

const step = { type: 'string', multiple: true } as const;
const { values, positionals, tokens } = parseArgs({
  allowPositionals: true,
  tokens: true,
  options: {
    args: step,
    at: { type: 'string', default: '720x1280' },
    query: { type: 'string', default: '' },
    game: { type: 'boolean' },
    name: { type: 'string' },
    tree: { type: 'boolean' },
    log: { type: 'boolean' },
    see: step,
    tap: step,
    type: step,
    wait: step,
    shot: step,
    eval: step,
  },
});
const [what, ...moreArgs] = positionals;
const [width, height, density] = values.at.split(/[x@]/).map(Number);
if (!what || !width || !height) {
  console.log(USAGE);
  process.exit(1);
}
const isPrefab = what.includes('/');
const query = Object.fromEntries(new URLSearchParams(values.query));

function readArgument(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function targetOf(text: string): Target {
  return text.startsWith('=') ? { text: text.slice(1) } : text;
}

async function present(game: GamePage, { site }: Playground): Promise<void> {
  if (what === 'page') return game.see('root', STEP_PATIENCE_MS);
  if (what === 'game') return game.inGame();
  if (isPrefab && !layoutFiles().has(what)) throw new Error(`No file of assets/prefab gives the prefab "${what}".`);

  const call = (name: string, ...args: unknown[]) => game.run(`__probe.client.${name}(...${JSON.stringify(args)})`);
  const loadScripts = async () => {
    await game.see('Canvas', STEP_PATIENCE_MS);
    await game.run(site.scripts.aaa + site.scripts.bbb + site.scripts.samples);
  };
  await loadScripts();
  if (!values.game && !isPrefab && (await call('sampleNeedsGame', what))) {
    values.game = true;
    await game.visit(query);
    await loadScripts();
  }
  if (values.game) {
    await game.inGame();
  } else {
    await game.see('root', 3000).catch(() => console.log('note: the root prefab did not come'));
    await call('standInForLogin');
  }
  if (isPrefab) await call('showPrefab', what);
  else await call('openSample', what, [...(values.args ?? []), ...moreArgs].map(readArgument));
}

async function takeStep(game: GamePage, name: string, value: string): Promise<void> {
  if (name === 'see') await game.see(targetOf(value), STEP_PATIENCE_MS);
  if (name === 'tap') await game.tap(targetOf(value), STEP_PATIENCE_MS);
  if (name === 'type') await game.type(targetOf(value.split(':')[0]), value.slice(value.indexOf(':') + 1));
  if (name === 'wait') await game.page.waitForTimeout(Number(value));
  if (name === 'shot') console.log(await game.shot(value));
  if (name === 'eval') {
    const result = await game.run(`{ with (__probe.client) eval(${JSON.stringify(value)}) }`);
    if (result !== undefined) console.dir(result, { depth: 2 });
  }
}

async function explain(game: GamePage): Promise<void> {
  if (values.log) console.log(game.log.join('\n'));
  for (const error of new Set([...game.errors, ...game.player.problems])) console.log(`error: ${error}`);
  if (!(await game.page.evaluate('!!globalThis.__probe'))) return;
  const subject = isPrefab ? 'shot' : 'Canvas';
  for (const doubt of await game.ask('doubts', subject)) console.log(doubt);
  if (values.tree) console.log(await game.ask('outline', subject));
}

await withPlayground(false, async (playground) => {
  // Without a kit the client stays at its login screen, which is all that most windows need below them.
  const logsIn = values.game || what === 'game' || what === 'page';
  const visit = { player: 'guest', size: { width, height }, density, query: logsIn ? query : { kit: 0, ...query } };
  const game = await GamePage.open(playground, visit);
  try {
    await present(game, playground);
    for (const token of tokens) if (token.kind === 'option') await takeStep(game, token.name, token.value ?? '');
    await game.page.waitForTimeout(SETTLE_MS);
  } catch (error) {
    console.log(`stopped: ${messageOf(error)}`);
    process.exitCode = 1;
  }
  const moment = new Date().toTimeString().slice(0, 8).replaceAll(':', '');
  const picture = await game.shot(values.name ?? `${what.split('/').at(-1)}-${moment}-${process.pid}`);
  await explain(game);
  console.log(picture);
});
