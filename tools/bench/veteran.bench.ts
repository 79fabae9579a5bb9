/** What all features together cost a player who has them all: at the login, and with every change of the bag. */
import { grant } from '#sandbox/services';
import { ITEM } from '#table/items';
import { type Client, GamePage } from '../browser/GamePage';
import { withPlayground } from '../browser/withPlayground';
import { type Figure, median } from './measure';
import { framesOf, LONGEST_FRAME_MS, spareRasteriser, stampUploads, type TraceEvent, totalMs, trace } from './trace';

/** The first check of the badges comes five seconds after the start. */
const UNTIL_BADGES_MS = 6000;
/** The badges are checked at most once a second. */
const BETWEEN_CHANGES_MS = 1200;
const CHANGES = 9;
const BAG_CHANGE_MS = 2;

/** The tasks in which a message of the game server was handled. */
function messageTasks(events: TraceEvent[]): TraceEvent[] {
  const arrivals = events.filter(({ name }) => name === 'WebSocketReceive');
  if (arrivals.length === 0) throw new Error('no message has come');
  const holds = ({ ts, dur = 0 }: TraceEvent) => arrivals.some((arrival) => arrival.ts >= ts && arrival.ts <= ts + dur);
  return events.filter((event) => event.name === 'RunTask' && holds(event));
}

export default function veteran(): Promise<Figure[]> {
  return withPlayground(true, async (playground) => {
    const game = await GamePage.open(playground, {
      query: { veteran: 1, map: 101, crowd: 0 },
      before: async (_player, page) => {
        await page.addInitScript(stampUploads);
        await page.addInitScript(spareRasteriser);
      },
    });
    const { page, player } = game;
    await game.inGame();
    const start = await trace(page, async () => {
      await game.visit({ map: 101, crowd: 0 });
      // Else all that a second has brought would go to the card at once.
      await game.run('__probe.savesDrawing = false');
      await game.inGame();
      await page.waitForTimeout(UNTIL_BADGES_MS);
    });
    const login = start.slice(start.findIndex(({ name }) => name === 'WebSocketCreate'));

    const changes: number[] = [];
    while (changes.length < CHANGES) {
      const events = await trace(page, () => {
        grant(player, `${ITEM.pouch}:1`);
        player.runHooks('afterChange');
        return page.waitForTimeout(BETWEEN_CHANGES_MS);
      });
      changes.push(totalMs(messageTasks(events)));
    }
    const badges = await game.evaluate(({ RDM }: Client<typeof import('#s/m/redDot/RDM')>) => RDM.I.getDataMap().size);
    const frames = framesOf(login);
    return [
      {
        what: "a veteran's login and first check of badges: most script in a frame",
        value: Math.max(...frames.map(({ whole, card }) => whole - card)),
        unit: 'ms',
        limit: LONGEST_FRAME_MS,
        note: `${messageTasks(login).length} messages; ${Math.round(Math.max(...frames.map(({ card }) => card)))} ms of emulated card`,
      },
      {
        what: `one change of the bag, with ${badges} badges`,
        value: median(changes),
        unit: 'ms',
        limit: BAG_CHANGE_MS,
        note: changes.map((ms) => ms.toFixed(1)).join(' '),
      },
    ];
  });
}
