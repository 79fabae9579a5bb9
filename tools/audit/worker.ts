/** One process of the audit. It runs from a bundle, because importing the client module by module takes many seconds. */
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import type { Sample, Samples, Unopened } from '#m/ui/samples';
import { leaveOut } from '#tests/support/leftOut';
import { HeadlessGame, QUIET } from '../headless/HeadlessGame';
import { gameParts } from '../headless/parts';
import { listModules, messageOf } from '../lib/files';
import { modules } from '../lib/modules';
import { Bot } from './Bot';
import { Inspector, type Outcomes } from './Inspector';
import { LobbyTaps } from './LobbyTaps';
import { Monkey } from './Monkey';
import { changeAccount } from './NextAccount';
import { Rough } from './Rough';
import { Stale } from './Stale';
import type { FunctionRow } from './sources';

/**
 * Lives on between messages, so the days of one bot must go to the same process, beginning with
 * day 1; before that it is undefined.
 */
let bot: Bot;
/** What taps have led to in the samples so far. */
const outcomes: Outcomes = new Map();

/**
 * `seed`, `tells` and `query` count only on day 1, when the bot is created; `day` and `taps` are
 * read on each call.
 */
interface Life {
  day: number;
  seed: number;
  taps: number;
  tells: boolean;
  /** Whom to play; a new role when empty. */
  query: string;
}

/**
 * The keys are the job names that `serve` looks up in a message. Samples are named by file and
 * key, and the process loads them itself.
 */
const jobs = {
  async list(files: string[]) {
    const samples: { file: string; key: string; query: Sample['query'] }[] = [];
    const unopened: Unopened = {};
    await gameParts();
    for (const file of files) {
      const exported = await exportsOf(file);
      for (const [key, { query, needs }] of Object.entries((exported.default ?? {}) as Samples)) {
        // A sample that needs a login is listed without a query, even if it has one. Any other
        // gets at least an empty object, so the two can be told apart.
        samples.push({ file, key, query: needs === 'login' ? undefined : (query ?? {}) });
      }
      // When two files excuse the same layout, the later one's entry stays.
      Object.assign(unopened, exported.unopened);
    }
    return { samples, unopened };
  },

  async inspect({ file, key }: { file: string; key: string }) {
    await gameParts();
    // If the file could not be loaded, there is no default export to index, so this throws and the
    // job answers with an error. `outcomes` carries over from one inspected sample to the next.
    return Inspector.inspect(key, ((await exportsOf(file)).default as Samples)[key], outcomes);
  },

  async tapLobby({ query, known, menus }: { query: Sample['query']; known: string[]; menus: string[] }) {
    await gameParts();
    return LobbyTaps.tap(query, known, menus);
  },

  async age({ file, key }: { file: string; key: string }) {
    await gameParts();
    return Stale.inspect(key, ((await exportsOf(file)).default as Samples)[key]);
  },

  async roughen({ file, key }: { file: string; key: string }) {
    await gameParts();
    return Rough.inspect(key, ((await exportsOf(file)).default as Samples)[key]);
  },

  async tapAtRandom({ seed, taps }: { seed: number; taps: number }) {
    await gameParts();
    return Monkey.play(seed, taps);
  },

  async changeAccount() {
    await gameParts();
    return changeAccount();
  },

  async time({ file, key }: { file: string; key: string }) {
    await gameParts();
    return Inspector.time(key, ((await exportsOf(file)).default as Samples)[key]);
  },

  /** The next day of the process's one bot, who begins anew on the first. */
  async live({ day, seed, taps, tells, query }: Life) {
    await gameParts();
    if (day === 1) bot = await Bot.create(seed, tells, query);
    return bot.playDay(day, taps);
  },

  /** The function rows that name a jump which no feature answers. */
  async unrouted(): Promise<FunctionRow[]> {
    const game = await HeadlessGame.create();
    const rows: FunctionRow[] = [];
    try {
      await game.open(QUIET);
      await game.inGame();
      for (const file of listModules('assets/table')) {
        // The modules tell which file an Id stands in, while the row itself is taken from
        // `Config`. A file without this export adds nothing.
        for (const { Id } of ((await exportsOf(file)).Cfg_Client_Func ?? []) as { Id: number }[]) {
          const row = Config.I.Cfg_Client_Func_Data[Id];
          // A row with `UI: 0` asks for no route and is passed over.
          if (row?.UI && !Link.I.serves(Id)) rows.push({ file, id: Id, name: row.Name });
        }
      }
    } finally {
      // Closes the game even when opening it or reading a table has failed.
      await game.close();
    }
    return rows;
  },
};

export type Jobs = typeof jobs;

/**
 * A file that fails to load is reported and counts as one without exports, so `list` and
 * `unrouted` go on with the others.
 */
function exportsOf(file: string): Promise<Record<string, unknown>> {
  return modules.load(file).catch((error) => {
    leaveOut(`${file}: ${messageOf(error)}`);
    return {};
  });
}

export function serve(bundled: Record<string, () => Promise<Record<string, unknown>>>): void {
  // Being async, this turns the call of a path that the bundle lacks into a rejection, which the
  // catch in `exportsOf` can handle.
  modules.load = async (path) => bundled[path]();
  // Every process loads the same files, and one voice is enough.
  const warn = console.warn;
  console.warn = (...values) => (process.argv.includes('--first') ? warn(...values) : undefined);
  console.log = () => {};
  process.on('unhandledRejection', (error) => console.error('unhandled:', error));
  // Ends the process when its parent is gone, whatever timers are still running.
  process.on('disconnect', () => process.exit());
  // An answer does not name its job, and jobs are not queued here. Two sent at once would run
  // interleaved and answer in the order in which they finish.
  process.on('message', ({ job, input }: { job: keyof Jobs; input: never }) => {
    jobs[job](input).then(
      (result) => process.send?.({ result }),
      (error) => process.send?.({ error: error instanceof Error ? error.stack : String(error) }),
    );
  });
}
