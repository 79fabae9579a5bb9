import { componentClass } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import type { Swaps } from './Swaps';

const DRAWS = /^(draw|redraw|render)(?![a-z])/;
/** These draw prizes. */
const LOTS = ['FdXBtn.draw', 'ChosenWheel.draw', 'ChosenWheel.drawEnd'];
/** Deeper than any drawing within a drawing. */
const MOST_CALLS = 100;

/**
 * Drawing a view changes nothing, so that it may run at any time: this tells of each request that is sent, and of each
 * client event that is raised, by a view's `draw…`, `redraw…` or `render…`.
 */
export function watchDrawing(swaps: Swaps, report: (finding: string) => void): void {
  const { onE } = E.prototype;
  const { sendMessage } = NetMgr.prototype;
  const look = (act: string) => {
    const where = drawingNow();
    if (where) report(`${where} ${act}: that belongs to the event behind it`);
  };
  swaps.set(E.prototype, {
    onE(this: E, ...event: Parameters<E['onE']>) {
      look(`raises ${event[0]}`);
      onE.apply(this, event);
    },
  });
  swaps.set(NetMgr.prototype, {
    sendMessage(this: NetMgr, ...request: Parameters<NetMgr['sendMessage']>) {
      look(`sends ${Config.I.msgIds[request[0]]}`);
      sendMessage.apply(this, request);
    },
  });
}

/** The innermost drawing among the calls that are under way: "Bag.draw". */
function drawingNow(): string | undefined {
  const { prepareStackTrace, stackTraceLimit } = Error;
  let where: string | undefined;
  Error.stackTraceLimit = MOST_CALLS;
  Error.prepareStackTrace = (_, calls) => {
    const drawings = calls.flatMap((call) => {
      const method = call.getFunctionName() ?? '';
      if (!DRAWS.test(method)) return [];
      // A bundler underlines the name of a class that names itself.
      const view = (call.getTypeName() ?? '').replace(/^_/, '');
      return componentClass(view) ? `${view}.${method}` : [];
    });
    where = drawings.find((name) => !LOTS.includes(name));
  };
  // Reading it is what has it prepared.
  void new Error().stack;
  Object.assign(Error, { prepareStackTrace, stackTraceLimit });
  return where;
}
