import type { Server } from 'node:http';
import { unescape as decode } from 'node:querystring';
import { WebSocketServer } from 'ws';
import type { World } from './World';

const SOCKET_PATH = /^\/as\/([^/]+)\/ws$/;

/** Takes the game's sockets on the web server's port, each for the player that its path names. */
export function serveGame(server: Server, world: World): void {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, wire, head) => {
    const name = SOCKET_PATH.exec(request.url ?? '')?.[1];
    const player = name === undefined ? undefined : world.player(decode(name));
    if (!player || player.faults.refuse) wire.destroy();
    else sockets.handleUpgrade(request, wire, head, (socket) => player.connect(socket, wire));
  });
}
