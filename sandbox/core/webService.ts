/*
 * Registers a route for each web endpoint under a player's path. A request is turned into one flat
 * set of fields, logged on the player, held up or spoilt by the player's faults, and only then
 * answered by the feature.
 */
import type { FastifyInstance } from 'fastify';
import type { Feature } from '../feature';
import { playerPath } from '../page/visit';
import type { World } from './World';

/** The report endpoint. */
const REPORTS: Feature['web'] = {
  '/r/button_new'(player, { fields }) {
    // Standard base64 in a query: its "+" arrives as a space.
    const record = JSON.parse(Buffer.from(fields.data.replaceAll(' ', '+'), 'base64').toString());
    player.reportPoints.push(...record.data.map((point: { id: number }) => point.id));
    return '';
  },
};

/** Serves the features' web endpoints below every player's own path, through that player's faults. */
export function serveWeb(app: FastifyInstance, world: World): void {
  app.removeAllContentTypeParsers();
  // Bodies of whatever content type arrive as plain text, and readBody tells the formats apart.
  app.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) => done(null, body));

  const endpoints = [REPORTS, ...world.features.map((feature) => feature.web)].flatMap((web) =>
    Object.entries(web ?? {}),
  );
  for (const [path, answer] of endpoints) {
    app.route<{ Params: { player: string }; Querystring: Record<string, string>; Body?: string }>({
      method: ['GET', 'POST'],
      url: `/as/:player${path}`,
      async handler(request, reply) {
        const player = world.player(request.params.player);
        // A body field overrides a query field of the same name.
        const fields = { ...request.query, ...readBody(request.body) };
        // Logged before the delay and the faults, so a request that hangs or is dropped is still
        // on record.
        player.webRequests.push({ path, fields });
        if (player.faults.delayMs) await new Promise((resolve) => setTimeout(resolve, player.faults.delayMs));

        const fault = player.faults.web?.[path];
        // After hijack Fastify sends nothing itself, so the client waits on an open connection.
        if (fault === 'hang') return reply.hijack();
        if (fault === 'drop') return reply.hijack().raw.destroy();
        // A fault without a status answers 200 with the body of the fault.
        if (fault) return reply.code(fault.status ?? 200).send(fault.body);

        const socket = `${request.host}${playerPath(player.name)}/ws`;
        reply.header('Cache-Control', 'no-store');
        return answer(player, { fields, socketAddresses: `ws://${socket}|wss://${socket}`, request, reply });
      },
    });
  }
}

function readBody(body = ''): Record<string, string> {
  // A missing body gives no fields, and of a repeated form key the last value stays: "a=1&a=2"
  // gives a = "2".
  return body.startsWith('{') ? JSON.parse(body) : Object.fromEntries(new URLSearchParams(body));
}
