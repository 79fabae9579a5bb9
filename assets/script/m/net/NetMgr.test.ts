/*
 * Runs the connection manager over fake sockets, from the opening and the login to the loss of the
 * line. Tests push raw frames in through `deliver` and read what was sent from `sent`, while
 * `listener` collects the events and messages raised on the shared bus. The last tests follow a
 * request and its reply through `AskedIds`, which fills in the ids that the reply leaves out.
 * Timers are faked, so retries, frames and expiry pass only when a test advances them.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetUtils } from '#m/net/NetUtils';
import { dropAll } from '#m/uts/single';
import { loadSchema } from '#tests/support/schema';
import type * as msg from '#types/proto';
import { ProtoId, ProtoJSON } from '#types/proto';

class FakeSocket {
  static made: FakeSocket[] = [];
  sent: number[][] = [];
  onopen?: (() => void) | null;
  onclose?: ((event: { code: number }) => void) | null;
  onmessage?: ((event: { data: ArrayBuffer }) => void) | null;

  constructor() {
    FakeSocket.made.push(this);
  }
  send(bytes: Uint8Array) {
    // Copied, so a recorded frame keeps its bytes even if the sender writes to its buffer again.
    this.sent.push([...bytes]);
  }
  /**
   * Raises no `onclose`: a test that needs the closing calls the handler itself.
   */
  close() {}
  deliver(...bytes: number[]) {
    this.onmessage?.({ data: Uint8Array.from(bytes).buffer });
  }
}

/**
 * The common target of the listeners here. The bus outlives each test, and by this object
 * `afterEach` finds what to take off.
 */
const listener = {};
/**
 * A frame begins with two bytes of index and two of message id, high byte first: 1 and 44 make id
 * 300.
 */
const idOf = (frame: number[]) => frame[2] * 256 + frame[3];
let errors: ReturnType<typeof vi.spyOn>;

/**
 * Takes the first socket made, so `made` must be empty beforehand. The login goes out on opening
 * and is cleared from `sent`, which leaves only what the test itself sends.
 */
function openLine(): FakeSocket {
  NetMgr.I.connect({}, 1);
  const socket = FakeSocket.made[0];
  socket.onopen?.();
  socket.sent = [];
  return socket;
}

beforeEach(() => {
  loadSchema();
  Config.I.initProto(ProtoJSON!);
  FakeSocket.made = [];
  // These are static and would otherwise carry over from the test before.
  NetUtils.idx = NetUtils.offset = 0;
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  dropAll();
  E.I.remAll(listener);
  E.I.remAllNE(listener);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('holds requests through failed openings, then sends each once, behind the login', () => {
  const reused = { Key: 'a' };
  NetMgr.I.sendMessage(ProtoId.C2SClinetSet_ID, reused);
  // Changed after the request was handed over but before any socket exists. The frame must still
  // hold 'a', so the content has to be fixed at the call.
  reused.Key = 'b';
  NetMgr.I.connect({}, 3);
  NetMgr.I.sendMessage(ProtoId.C2SLoginStart_ID);
  FakeSocket.made[0].onclose?.({ code: 1006 });
  vi.advanceTimersByTime(500);
  FakeSocket.made[1].onopen?.();

  const [first, second] = FakeSocket.made;
  expect(first.sent).toEqual([]);
  expect(second.sent.map(idOf)).toEqual([ProtoId.C2SLogin_ID, ProtoId.C2SClinetSet_ID, ProtoId.C2SLoginStart_ID]);
  expect(String.fromCharCode(second.sent[1].at(-1)!)).toBe('a');
});

it('reports a loss once, refuses what follows and hears nothing more of the old socket', () => {
  const heard: string[] = [];
  E.I.addE(EId.On_Net_Lost, () => heard.push('lost'), listener);
  E.I.addE(EId.On_Net_Refused, () => heard.push('refused'), listener);
  E.I.addNE(ProtoId.S2CPing_ID, () => heard.push('late frame'), listener);
  const socket = openLine();
  NetMgr.I.lose('silent');
  // The line is already given up: neither this frame nor the closing after it may reach a
  // listener.
  socket.deliver(0, 1, ...bytesOf(ProtoId.S2CPing_ID));
  socket.onclose?.({ code: 1006 });
  NetMgr.I.sendMessage(ProtoId.C2SWelcome_ID);
  expect(heard).toEqual(['lost', 'refused']);
  expect(socket.sent).toEqual([]);
});

it('spreads a burst over frames: all of it in order, then the closing, and nothing once the line is given up', () => {
  const FRAME_MS = 33;
  const heard: unknown[] = [];
  E.I.addE(EId.On_Net_Lost, () => heard.push('lost'), listener);
  // Each takes so long that a second one would still fit into the frame, but no third.
  const handle = ({ ServerTime }: { ServerTime: number }) => {
    heard.push(ServerTime);
    now += 12;
  };
  let now = 0;
  // Running code does not move the faked timers, so the handler adds its own cost of 12 ms to this
  // clock.
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  const pass = () => {
    now += FRAME_MS;
    vi.advanceTimersByTime(FRAME_MS);
  };
  E.I.addNE(ProtoId.S2CPing_ID, handle, listener);
  const burst = (socket: FakeSocket) => {
    // 0x08 announces field 1 as a varint, and a time below 128 fits into the single byte that
    // follows.
    for (const time of [1, 2, 3, 4, 5]) socket.deliver(0, time, ...bytesOf(ProtoId.S2CPing_ID), 0x08, time);
    socket.onclose?.({ code: 1006 });
  };
  burst(openLine());
  // Two messages are handled at once and three wait, yet the index is already that of the fifth
  // frame: it is taken on arrival, not on handling.
  expect([heard, NetUtils.idx]).toEqual([[1, 2], 5]);
  pass();
  expect(heard).toEqual([1, 2, 3, 4]);
  pass();
  expect(heard).toEqual([1, 2, 3, 4, 5, 'lost']);

  dropAll();
  // Emptied in place, because the handlers registered above are still on the bus and push into
  // this same array.
  heard.length = 0;
  FakeSocket.made = [];
  pass();
  burst(openLine());
  // Messages 3 to 5 and the closing are still waiting here, and must be dropped with the line.
  NetMgr.I.Close(false);
  pass();
  expect(heard).toEqual([1, 2]);
});

const bytesOf = (id: number) => [id >> 8, id & 0xff];

it('carries back the last index, except that of a route', () => {
  const route = ProtoId.S2CRoutePath_ID;
  const socket = openLine();
  socket.deliver(0x12, 0x34, ...bytesOf(ProtoId.S2CPing_ID));
  // The id is not masked here: `Uint8Array.from` keeps only the low eight bits of each number.
  socket.deliver(0x56, 0x78, route >> 8, route);
  NetMgr.I.sendMessage(ProtoId.C2SPing_ID);
  expect(socket.sent).toEqual([[0x12, 0x34, ...bytesOf(ProtoId.C2SPing_ID)]]);
});

// In the third row 0x0f is field 1 with wire type 7, which protobuf does not define. In the
// fourth, 0x12 announces nine bytes of field 2 and only one follows. The good frame sent
// afterwards must still be heard.
it.each([
  ['too short', () => [0, 1, 0]],
  ['of an unknown id', () => [0, 1, 0xff, 0xfe]],
  ['of no wire type', () => [0, 1, ...bytesOf(ProtoId.S2CPing_ID), 0x0f, 1]],
  ['cut inside a field', () => [0, 1, ...bytesOf(ProtoId.S2CLogin_ID), 0x12, 9, 65]],
])('logs a frame that is %s, raises nothing and goes on', (_, frame) => {
  const heard = vi.fn();
  E.I.addNE(ProtoId.S2CPing_ID, heard, listener);
  E.I.addNE(ProtoId.S2CLogin_ID, heard, listener);
  const socket = openLine();
  socket.deliver(...frame());
  socket.deliver(0, 2, ...bytesOf(ProtoId.S2CPing_ID), 0x08, 7);
  expect(errors).toHaveBeenCalledOnce();
  expect(heard.mock.calls).toEqual([[expect.objectContaining({ ServerTime: 7 })]]);
});

it('sends a payload of 20,476 bytes whole, after wrapping the ring, and logs one of 20,477', () => {
  const socket = openLine();
  // One byte of tag and three of length, since a length above 16,383 needs a third varint byte.
  // With the four bytes of index and id, a payload of 20,476 makes a frame of 20,480.
  const FIELD_HEADER = 4;
  for (const bytes of [20476, 20477]) {
    NetMgr.I.sendMessage(ProtoId.C2SClinetSet_ID, { Value: 'x'.repeat(bytes - FIELD_HEADER) });
  }
  expect(socket.sent.map((frame) => [frame.length, idOf(frame)])).toEqual([[20480, ProtoId.C2SClinetSet_ID]]);
  expect(errors).toHaveBeenCalledWith(expect.stringContaining('20477 bytes'));
});

const answer = (socket: FakeSocket, id: number, message: object) =>
  socket.deliver(0, 1, ...bytesOf(id), ...Config.I.protocol!.types.get(id)!.encode(message).finish());

it('a reply without its id is about the oldest open request of its kind', () => {
  const socket = openLine();
  const heard: number[] = [];
  E.I.addNE(ProtoId.S2COtherTotemInfo_ID, ({ UserId }) => heard.push(UserId), listener);
  const ask = (TargetPlayerId: number) => NetMgr.I.sendMessage(ProtoId.C2SOtherTotemInfo_ID, { TargetPlayerId });
  const reply = (message: object = {}) => answer(socket, ProtoId.S2COtherTotemInfo_ID, message);
  for (const id of [7, 8, 3_000_000_007]) ask(id);
  reply({ UserId: 8 });
  reply();
  reply();
  reply();
  // The reply naming 8 takes that request out of turn; the empty ones then take 7 and
  // 3,000,000,007, which does not fit a signed 32-bit number. For the last nothing is open, and a
  // user id is not filled from an earlier request, so it stays 0.
  expect(heard).toEqual([8, 7, 3_000_000_007, 0]);

  ask(7);
  // A request counts as open for less than 12,000 ms, so at exactly that age 7 has expired and the
  // reply belongs to 8.
  vi.advanceTimersByTime(12_000);
  ask(8);
  reply();
  expect(heard.at(-1)).toBe(8);
});

it('a page of a search is about what was sought, whether or not it says so', () => {
  const socket = openLine();
  const heard: object[] = [];
  E.I.addNE(ProtoId.S2CWeddingSeeking_ID, ({ Page, Name }) => heard.push({ Page, Name }), listener);
  const asked = [
    { Page: 1, Name: '' },
    { Page: 0, Name: '清岚' },
  ];
  for (const request of asked) NetMgr.I.sendMessage(ProtoId.C2SWeddingSeeking_ID, request);
  for (const _ of asked) answer(socket, ProtoId.S2CWeddingSeeking_ID, {});
  // Only values that say something are copied: the first reply gains its page and the second its
  // name, while an empty name or page 0 stays the default it already was.
  expect(heard).toEqual(asked);
});

it('a reply that nobody asked for is about the activity that was asked for last; a refusal stays as it is', () => {
  const socket = openLine();
  const heard: object[] = [];
  const take = ({ Tag, ActId, IsSelf }: msg.S2CGetTurntabDrawLog) => heard.push({ Tag, ActId, IsSelf });
  E.I.addNE(ProtoId.S2CGetTurntabDrawLog_ID, take, listener);
  NetMgr.I.sendMessage(ProtoId.C2SGeTurntabDrawLog_ID, { ActId: 5, IsSelf: 1 });
  NetMgr.I.sendMessage(ProtoId.C2SGeTurntabDrawLog_ID, { ActId: 6, IsSelf: 1 });
  // The refusal uses up the request for 5 without being filled in. The next reply takes the one
  // for 6 along with its `IsSelf`. The third finds none open and gets only the activity id from
  // the latest request.
  for (const message of [{ Tag: 9 }, {}, {}]) answer(socket, ProtoId.S2CGetTurntabDrawLog_ID, message);
  expect(heard).toEqual([
    { Tag: 9, ActId: 0, IsSelf: 0 },
    { Tag: 0, ActId: 6, IsSelf: 1 },
    { Tag: 0, ActId: 6, IsSelf: 0 },
  ]);
});
