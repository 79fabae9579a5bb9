import { once } from 'node:events';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import type { Site } from '#tools/build/buildSite';
import { ProtoId } from '#types/proto';
import { readFrame, writeFrame } from '../core/frames';
import { startSandbox } from '../startSandbox';
import login, { account } from './login';

test('nothing is answered before the login', async () => {
  const sandbox = await startSandbox({ site: () => ({ files: new Map() }) as Site, features: [login] });
  onTestFinished(() => sandbox.close());
  const { protocol } = sandbox.world;
  const { id, sign } = account(sandbox.world.player('li'));
  const socket = new WebSocket(`${sandbox.address}/as/li/ws`);
  await once(socket, 'open');

  socket.send(writeFrame(protocol, 0, ProtoId.C2SPing_ID, {}));
  socket.send(writeFrame(protocol, 0, ProtoId.C2SLogin_ID, { AccountId: id, Token: sign }));
  const [first] = await once(socket, 'message');
  expect(readFrame(protocol, first)).toMatchObject({ name: 'S2CLogin', message: { Tag: 0 } });
});
