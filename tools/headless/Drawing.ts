import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { drawingNow } from '#tests/support/drawings';
import type { Swaps } from './Swaps';

/**
 * Drawing a view changes nothing, so that it may run at any time: this tells of each request that is sent, and of each
 * client event that is raised, by a view's `draw…`, `redraw…` or `render…`.
 */
export function watchDrawing(swaps: Swaps, report: (finding: string) => void): void {
  const { onE } = E.prototype;
  const { sendMessage } = NetMgr.prototype;
  const look = (act: () => string) => {
    const where = drawingNow();
    if (where)
      report(
        `${where} ${act()}: what is named draw…, redraw… or render… only draws. That belongs to the event behind it`,
      );
  };
  swaps.set(E.prototype, {
    onE(this: E, ...event: Parameters<E['onE']>) {
      look(() => `raises ${event[0]}`);
      onE.apply(this, event);
    },
  });
  swaps.set(NetMgr.prototype, {
    sendMessage(this: NetMgr, ...request: Parameters<NetMgr['sendMessage']>) {
      look(() => `sends ${Config.I.msgIds[request[0]]}`);
      sendMessage.apply(this, request);
    },
  });
}
