/*
 * Sets up a player in a world of the given features, logs them in through a fake socket and
 * returns the means to drive them. Requests go in as encoded frames, and answers are read back
 * from the frames the player has recorded. The protocol is built once and shared by all lines.
 */
import { EventEmitter } from 'node:events';
import { expect, onTestFinished, vi } from 'vitest';
import type { WebSocket } from 'ws';
import type { Feature, Query } from '#sandbox/feature';
import { account } from '#sandbox/features/login';
import { readSchema } from '#tools/schema/readSchema';
import { acceptDescriptor, initProto, type MessageId, ProtoId, type Sent } from '#types/proto';
import { writeFrame } from './frames';
import { World } from './World';

const { descriptor } = readSchema();
acceptDescriptor(descriptor);
const protocol = initProto(descriptor);

/** A logged-in player on a line without a client, with a clock that is turned by hand. For the rules of the services. */
export function openLine(features: Feature[], query: Query = {}) {
  // The timers are faked before the world exists, so nothing it starts runs on the real clock.
  vi.useFakeTimers();
  const player = new World(protocol, features).visit({ now: '2025-06-04T12:00', ...query });
  let socket = new EventEmitter();

  function send<Message>(id: MessageId<Message>, request?: NoInfer<Sent<Message>>): void {
    socket.emit('message', writeFrame(protocol, 0, id, request ?? {}));
    player.settle();
  }

  function logIn(): void {
    // Each login replaces the socket, and send uses the newest one.
    socket = Object.assign(new EventEmitter(), { send() {}, terminate() {} });
    player.connect(socket as WebSocket, undefined);
    send(ProtoId.C2SLogin_ID, { AccountId: account(player).id, Token: account(player).sign });
    send(ProtoId.C2SLoginStart_ID);
  }

  function heard<Message>(id: MessageId<Message>): Message[] {
    return player.frames.filter((frame) => frame.id === id).map(({ message }) => message as Message);
  }

  // The problems are checked last, so a failure there still leaves the player dropped and the real
  // timers back.
  onTestFinished(() => {
    player.drop();
    vi.useRealTimers();
    expect(player.problems).toEqual([]);
  });
  logIn();
  return {
    player,
    send,
    logIn,
    heard,
    last: <Message>(id: MessageId<Message>) => heard(id).at(-1),
    pass: (seconds: number) => void vi.advanceTimersByTime(seconds * 1000),
  };
}
