/*
 * Turns a command line into one record: what to show, the window, the page's query and the steps
 * in order. `readOptions` throws on a slip; `optionsOrUsage` calls it and turns that into the
 * message, the usage and exit code 1. `STEPS` feeds both the flags that the parser accepts and the
 * filter that picks steps out of its tokens, so the two cannot drift apart.
 */
import { parseArgs } from 'node:util';
import { messageOf } from '../lib/files';

export const USAGE = `npm run shot -- <what>... [options] [steps]
  what     a key of a samples.ts | a feature's folder name, for all its keys (bag) | a prefab path (p/...)
           | game (after the login) | page (as it opens). Several share one page and one contact sheet.
  options  --list [word...]   print the keys by feature, and the visits; starts no browser
           --args <value>     for the sample's open(), once for each; JSON where it parses
           --at 720x1280      the window's size; 390x844@2 for a tall phone
           --query a=1&b=2    for the page: new=1, kit=0 (no login), now=2025-06-01T20:00, log=1 ...
           --visit <title>    the query of a visit that the sandbox declares; a piece of its title will do
           --game             log in first, also for a prefab
           --name <name>      shots/<name>.png is the picture or, of several, the sheet; they lie in shots/<name>/
           --tree             print the shown nodes;  --log  print the console
  steps    run in their order, before each picture. A node is a path ("root/LobUI/bag") or a text ("=开始游戏").
           --see <node>   --tap <node>   --type <node>:<text>   --wait <ms>
           --shot <name>  a picture on the way; they all go on a contact sheet
           --eval <code>  sees every export of the client by name: "UIMgr.I", "stage"`;

const STEPS = ['see', 'tap', 'type', 'wait', 'shot', 'eval'] as const;

export interface Step {
  kind: (typeof STEPS)[number];
  value: string;
}

export type Options = ReturnType<typeof readOptions>;

/**
 * `5` gives a number and `[1,2]` an array, while `bag` is no JSON and stays text.
 */
function readArgument(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** As `readOptions`; a slip, and `--help`, end with the usage. */
export function optionsOrUsage(): Options {
  let problem = '';
  try {
    // Looked for before parsing, since `--help` is no declared option and the strict parser would
    // throw on it.
    if (!process.argv.includes('--help')) return readOptions();
  } catch (error) {
    problem = `${messageOf(error)}\n`;
  }
  console.log(problem + USAGE);
  process.exit(problem ? 1 : 0);
}

export function readOptions(args = process.argv.slice(2)) {
  const many = { type: 'string', multiple: true } as const;
  const { values, positionals, tokens } = parseArgs({
    args,
    allowPositionals: true,
    tokens: true,
    options: {
      list: { type: 'boolean' },
      args: many,
      at: { type: 'string', default: '720x1280' },
      query: { type: 'string', default: '' },
      visit: { type: 'string' },
      game: { type: 'boolean' },
      name: { type: 'string' },
      tree: { type: 'boolean' },
      log: { type: 'boolean' },
      ...Object.fromEntries(STEPS.map((kind) => [kind, many])),
    },
  });
  // `390x844@2` gives 390, 844 and 2; `720x1280` has no third part and leaves `density` undefined.
  const [width, height, density] = values.at.split(/[x@]/).map(Number);
  // `values` groups by flag: `--tap a --wait 500 --tap b` gives tap [a, b] and wait [500]. Only
  // the tokens keep the order across flags.
  const steps = tokens.flatMap((token): Step[] => {
    const kind = token.kind === 'option' && STEPS.find((one: string) => one === token.name);
    return kind ? [{ kind, value: token.value ?? '' }] : [];
  });
  // The spread comes first, so that the parsed `args` and `query` replace the raw strings of the
  // same names.
  return {
    ...values,
    words: positionals,
    args: (values.args ?? []).map(readArgument),
    query: Object.fromEntries(new URLSearchParams(values.query)),
    size: { width, height },
    density,
    steps,
  };
}
