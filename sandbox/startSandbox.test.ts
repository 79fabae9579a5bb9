/*
 * Runs one real sandbox on a loopback port and talks to it as outside clients do, with fetch and
 * WebSocket. The tests set faults on a player directly through the sandbox's world, then check
 * what reaches the other end of the line. The sandbox is shared, and a player's clock, faults and
 * problems stay with the name, so each test uses names of its own.
 */
import { once } from 'node:events';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Site } from '#tools/build/buildSite';
import { ProtoId } from '#types/proto';
import { readFrame, writeFrame } from './core/frames';
import { feature } from './feature';
import payments from './features/payments';
import { type Sandbox, startSandbox } from './startSandbox';

/**
 * Filled by the feature below and read by the payment test: the name of a player for each delivery
 * of jade.
 */
const delivered: string[] = [];
const clock = feature({
  answers: { C2SPing: (player) => player.send(ProtoId.S2CPing_ID, { ServerTime: player.now() }) },
  // The push stands behind the comparison, so other goods answer false and leave no trace. For
  // jade it returns the new length, which is at least 1, hence true.
  delivers: (player, { goods }) => goods === 'jade' && delivered.push(player.name) > 0,
  web: { '/echo': (player, { fields }) => ({ who: player.name, ...fields }) },
});
const files = new Map([['/index.html', { source: { bytes: Buffer.from('page') } }]]);
const site: Site = { files, scripts: {} as Site['scripts'], problems: [] };
/** Only against hanging: the machine may be busy. */
const PATIENCE = 60_000;

let sandbox: Sandbox;
beforeAll(async () => {
  // Without a port the system picks a free one, and with features given none are loaded from disk.
  sandbox = await startSandbox({ site: () => site, features: [clock, payments] });
});
afterAll(() => sandbox.close());

/**
 * Resolves once the line is open. An error before that rejects, because `once` rejects on "error";
 * the test of the refusing server relies on it.
 */
async function connect(name: string) {
  const { protocol } = sandbox.world;
  const socket = new WebSocket(`${sandbox.address}/as/${name}/ws`);
  const frames: ReturnType<typeof readFrame>[] = [];
  // Listens before the wait for "open", so that no early frame is missed. The array returned keeps
  // growing.
  socket.on('message', (bytes: Buffer) => frames.push(readFrame(protocol, bytes)));
  await once(socket, 'open');
  const send = (id: number) => socket.send(writeFrame(protocol, 0, id, {}));
  /** The socket's own ping comes back behind everything that was sent before it. */
  const drained = () => {
    socket.ping();
    return once(socket, 'pong');
  };
  return { socket, frames, send, drained, player: sandbox.world.player(name) };
}

test("one player's clock and faults leave the next player alone", async () => {
  await fetch(`${sandbox.address}/?player=early&now=2020-01-01T08:00`);
  const [early, mute] = await Promise.all([connect('early'), connect('mute')]);
  mute.player.faults.silent = true;
  for (const line of [early, mute]) line.send(ProtoId.C2SPing_ID);
  await vi.waitFor(() => expect(early.frames).toHaveLength(1), PATIENCE);
  await mute.drained();

  // 08:00 in Beijing is midnight UTC. The precision of -5 allows 50 seconds either way, for a
  // clock that goes on running.
  expect(early.frames[0]).toMatchObject({
    index: 1,
    message: { ServerTime: expect.closeTo(Date.UTC(2020, 0, 1), -5) },
  });
  expect([mute.frames, mute.socket.readyState]).toEqual([[], WebSocket.OPEN]);
  expect(mute.player.now()).toBeCloseTo(Date.now(), -5);
});

test('a frame cut halfway never arrives and ends the line; a refusing server takes no new one', async () => {
  const { socket, frames, send, player } = await connect('cut');
  // Set only after connecting, since `refuse` would have kept this line from opening too.
  player.faults = { cutNextFrame: true, refuse: true };
  send(ProtoId.C2SPing_ID);
  const [code] = await once(socket, 'close');

  // 1006 is what a socket reports when the connection ended without a closing frame.
  expect([code, frames]).toEqual([1006, []]);
  await expect(connect('cut')).rejects.toThrow('socket hang up');
});

test('delayed frames keep their order, also when the delay ends between them', async () => {
  const { frames, player } = await connect('slow');
  player.faults.delayMs = 50;
  player.send(ProtoId.S2CLogin_ID);
  // The delay ends while the first frame may still be waiting, so the second could overtake it if
  // it were sent at once.
  player.faults = {};
  player.send(ProtoId.S2CLoginDone_ID);
  await vi.waitFor(() => expect(frames.map(({ name }) => name)).toEqual(['S2CLogin', 'S2CLoginDone']), PATIENCE);
});

test('a request that nothing answers is noted, and the line goes on', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { socket, frames, send, player } = await connect('odd');
  send(ProtoId.C2SWelcome_ID);
  socket.send(Uint8Array.of(1));
  // Its answer shows that the line outlived both the unanswered request and the single byte that
  // is no frame.
  send(ProtoId.C2SPing_ID);
  await vi.waitFor(() => expect(frames).toHaveLength(1), PATIENCE);
  expect(player.problems).toEqual([
    expect.stringContaining('no feature answers C2SWelcome'),
    expect.stringContaining('1 bytes'),
  ]);
});

test('an endpoint gets query and body as one record, unless a fault answers in its place', async () => {
  const ask = async () => (await fetch(`${sandbox.address}/as/web/echo?a=1`, { method: 'POST', body: 'b=%26' })).text();
  expect(JSON.parse(await ask())).toEqual({ who: 'web', a: '1', b: '&' });
  sandbox.world.player('web').faults.web = { '/echo': { body: '<html>' } };
  expect(await ask()).toBe('<html>');
  sandbox.world.player('web').faults.web = { '/echo': 'drop' };
  await expect(ask()).rejects.toThrow();
});

test('a payment succeeds only when a feature has delivered its goods', async () => {
  const pay = (goods: string) =>
    fetch(`${sandbox.address}/as/li/kit/paid`, { method: 'POST', body: JSON.stringify({ goods }) });
  // The calls run one after the other, and the list shows that "air" was delivered to nobody.
  expect([(await pay('jade')).ok, (await pay('air')).ok, delivered]).toEqual([true, false, ['li']]);
});
