/*
 * Checks the login over real web sockets, against a sandbox that runs with the login feature
 * alone. Each test has a server of its own, closed when the test ends, and its pages connect as
 * the same player, so a second page competes with the first.
 */
import { once } from 'node:events';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import type { Site } from '#tools/build/buildSite';
import { ProtoId } from '#types/proto';
import { readFrame, writeFrame } from '../core/frames';
import { startSandbox } from '../startSandbox';
import login, { account } from './login';

async function open() {
  const sandbox = await startSandbox({ site: () => ({ files: new Map() }) as Site, features: [login] });
  onTestFinished(() => sandbox.close());
  const { protocol } = sandbox.world;
  const { id, sign } = account(sandbox.world.player('li'));
  return {
    async page() {
      const socket = new WebSocket(`${sandbox.address}/as/li/ws`);
      await once(socket, 'open');
      return {
        socket,
        ping: () => socket.send(writeFrame(protocol, 0, ProtoId.C2SPing_ID, {})),
        logIn: () => socket.send(writeFrame(protocol, 0, ProtoId.C2SLogin_ID, { AccountId: id, Token: sign })),
        // Catches only a message that arrives after the call, so it has to be called before the
        // message can come.
        next: async () => readFrame(protocol, (await once(socket, 'message'))[0]),
      };
    },
  };
}

test('nothing is answered before the login', async () => {
  const { ping, logIn, next } = await (await open()).page();
  ping();
  logIn();
  // An answer to the ping would arrive first and fail the match on the name.
  expect(await next()).toMatchObject({ name: 'S2CLogin', message: { Tag: 0 } });
});

test('the page of a role is told when another one takes its place', async () => {
  const { page } = await open();
  const old = await page();
  old.logIn();
  await old.next();
  // Both listeners must be in place before the second page connects: that connection alone,
  // without a login, brings the message and the close.
  const [told, closed] = [old.next(), once(old.socket, 'close')];
  const other = await page();
  expect(await told).toMatchObject({ name: 'S2CLogin', message: { Tag: 1, Msg: '账号已在别处登录' } });
  await closed;
  other.logIn();
  expect(await other.next()).toMatchObject({ name: 'S2CLogin', message: { Tag: 0 } });
});
