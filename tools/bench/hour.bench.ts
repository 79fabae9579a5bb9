/** What an hour of play leaves in memory. A bot plays all of it at speed, which takes a few minutes. */
import type { CDPSession } from 'playwright-core';
import { attrs } from '#sandbox/features/role';
import { LAST_STAGE } from '#sandbox/features/stage/stages';
import { type Client, GamePage, type Playground } from '../browser/GamePage';
import { StageBot } from '../browser/StageBot';
import { withPlayground } from '../browser/withPlayground';
import type { Figure } from './measure';

const HOUR_SECONDS = 3600;
const LOOKS = 6;

/** Resources are released by the wall clock, which an hour at speed outruns. */
function countAlive({ census, E, ResMgr }: Client<typeof import('#m/net/E') & typeof import('#m/mgr/ResMgr')>) {
  ResMgr.I.sweep.purge();
  return { nodes: census.nodes, textures: census.textures, listeners: census.listeners + E.I.listenerCount };
}

async function weigh(game: GamePage, session: CDPSession) {
  const alive = await game.evaluate(countAlive);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return { 'heap in kB': Math.round(usedSize / 1000), ...alive };
}

async function wholeHour(playground: Playground): Promise<Figure[]> {
  const game = await GamePage.open(playground);
  await game.inGame();
  const session = await game.page.context().newCDPSession(game.page);
  const bot = new StageBot(game);
  const role = attrs(game.player);
  const looks: Awaited<ReturnType<typeof weigh>>[] = [];
  for (let stage = 1; stage <= LAST_STAGE; stage++) {
    await bot.clearStage();
    await bot.strollUntil((stage * HOUR_SECONDS) / LAST_STAGE);
    if (stage % (LAST_STAGE / LOOKS) === 0) looks.push(await weigh(game, session));
  }
  const trouble = [...game.errors, ...game.player.problems];
  await game.close();
  if (trouble.length > 0) throw new Error(trouble.slice(0, 10).join('\n'));

  // By half time every ground has been seen once, and the second half walks the same three again.
  const growth = (kind: keyof (typeof looks)[number], limit: number): Figure => ({
    what: `an hour of play, ${kind}: the end against half time`,
    value: looks[LOOKS - 1][kind] / looks[LOOKS / 2 - 1][kind],
    unit: 'x',
    limit,
    note: `every ten minutes: ${looks.map((look) => look[kind]).join(', ')}`,
  });
  return [
    growth('heap in kB', 1.1),
    // These also follow who happens to be in sight.
    ...(['nodes', 'textures', 'listeners'] as const).map((kind) => growth(kind, 1.3)),
    {
      what: 'an hour of play: fights lost',
      value: bot.losses,
      note: `${role.CurrStage} stages in ${Math.round(bot.seconds / 60)} minutes, to level ${role.Level}`,
    },
  ];
}

export default function hour(): Promise<Figure[]> {
  return withPlayground(false, wholeHour);
}
