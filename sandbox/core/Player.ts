import type { WebSocket } from 'ws';
import { type MessageId, ProtoId, type Sent } from '#types/proto';
import type { Hook } from '../feature';
import { type Frame, HEADER_BYTES, readFrame, writeFrame } from './frames';
import type { World } from './World';

/** What can go wrong for one player. Set a member to switch the fault on, delete it to switch it off. */
export interface Faults {
  /** The game server turns new sockets away. */
  refuse?: boolean;
  /** Every frame to the player and every web reply comes this late. */
  delayMs?: number;
  /** The line stays open, but nothing passes in either direction. */
  silent?: boolean;
  /** Requests arrive and are logged, but none is answered. */
  deaf?: boolean;
  /** The server has much to do: it answers pings at once, and everything else this late. */
  busyMs?: number;
  /** The next frame stops halfway and the line drops. Switches itself off. */
  cutNextFrame?: boolean;
  /** By path, a reply in place of the endpoint's own; "drop" ends the connection without one, "hang" keeps it open. */
  web?: Record<string, { status?: number; body: string } | 'drop' | 'hang'>;
}

/** One line of a player's session. */
export interface LoggedFrame extends Frame {
  from: 'client' | 'server';
}

const MOST_LOGGED = 5000;

/** One visitor of the sandbox, with a clock, faults and a line to the game server that are all their own. */
export class Player {
  faults: Faults = {};
  /** The latest frames of both directions, oldest first. */
  readonly frames: LoggedFrame[] = [];
  /** The report points that the client has sent. */
  readonly reportPoints: number[] = [];
  /** The paths of the web requests that the client has sent, with their fields. */
  readonly webRequests: { path: string; fields: Record<string, string> }[] = [];
  /** Requests without an answer, unreadable frames and answers that threw. They fail a journey. */
  readonly problems: string[] = [];
  /** The features' shares of the player's state: see `slice`. */
  readonly slices = new Map<object, unknown>();
  /** All that tells the player's time. It can be put back, as the slices can. */
  readonly hands = {
    /** So much it is ahead of the process's clock. */
    offset: 0,
    /** The end of his day or of a phase. He gets beyond it when what ends there is settled: see `features/clock`. */
    end: Infinity,
  };

  private socket: WebSocket | undefined;
  /** The connection under the socket, for what no well-behaved socket would write. */
  private wire: { end(bytes: Uint8Array): unknown } | undefined;
  private frameIndex = 0;
  private isQuiet = false;
  /** What waits until the answer that runs is through. */
  private held: { reply: MessageId; replies: (() => void)[]; followers?: (() => void)[] } | undefined;
  /** Requests have been answered since `afterChange` last ran. */
  isUnsettled = false;
  private outbox = Promise.resolve();
  private readonly timers = new Set<NodeJS.Timeout>();
  /** When a busy server will have answered what has come so far: no request overtakes another. */
  private busyUntil = 0;

  constructor(
    readonly world: World,
    readonly name: string,
    /** Counts up from 1 in the order of arrival. */
    readonly id: number,
  ) {}

  get isOnline(): boolean {
    return this.socket !== undefined;
  }

  /** The server's time as this player sees it, in milliseconds. Every rule goes by it. */
  now(): number {
    return Math.min(Date.now() + this.hands.offset, this.hands.end - 1);
  }

  get isAtEnd(): boolean {
    return Date.now() + this.hands.offset >= this.hands.end;
  }

  /** Sets the clock, which runs on from there. */
  setNow(time: number): void {
    this.hands.offset = time - Date.now();
  }

  send<Message>(id: MessageId<Message>, message?: NoInfer<Sent<Message>>): void {
    if (this.isQuiet) return;
    const waiting = id === this.held?.reply ? this.held.replies : this.held?.followers;
    if (waiting) {
      waiting.push(() => this.send(id, message));
      return;
    }
    const bytes = writeFrame(this.world.protocol, ++this.frameIndex, id, message ?? {});
    this.log('server', readFrame(this.world.protocol, bytes));
    this.sendRaw(bytes);
  }

  /** Runs the answer to a request that has a reply, which goes out behind what the answer changes. */
  answerInOrder(reply: MessageId | undefined, answer: () => void): void {
    this.held = reply && { reply, replies: [] };
    try {
      answer();
    } finally {
      this.release();
    }
  }

  /** What an answer sends from here on follows on its reply: a change of map, a fight, and what is told of the new scene. */
  followReply(): void {
    if (this.held) this.held.followers ??= [];
  }

  private release(): void {
    const { replies = [], followers = [] } = this.held ?? {};
    this.held = undefined;
    for (const send of [...replies, ...followers]) send();
  }

  /** Runs `action` and sends none of its messages. */
  quietly(action: () => void): void {
    const wasQuiet = this.isQuiet;
    this.isQuiet = true;
    try {
      action();
    } finally {
      this.isQuiet = wasQuiet;
    }
  }

  /** Sends one socket message of exactly these bytes. */
  sendRaw(bytes: Uint8Array): void {
    const { socket, wire } = this;
    const { silent, cutNextFrame, delayMs = 0 } = this.faults;
    if (!socket || silent) return;
    delete this.faults.cutNextFrame;
    const due = Date.now() + delayMs;
    this.inTurn(async () => {
      if (due > Date.now()) await new Promise((resolve) => setTimeout(resolve, due - Date.now()));
      if (cutNextFrame) wire?.end(unfinishedMessage(bytes));
      else socket.send(bytes);
    });
  }

  /** The requests of one kind that the player has sent so far. */
  received<Message>(id: MessageId<Message>): Message[] {
    return this.frames.filter((frame) => frame.from === 'client' && frame.id === id).map((f) => f.message as Message);
  }

  /** Runs `action` later, unless the player has left by then. */
  after(ms: number, action: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      this.guarded('a timer', action);
    }, ms);
    this.timers.add(timer);
  }

  /** Runs one hook of every feature. */
  runHooks(hook: Hook): void {
    for (const feature of this.world.features) {
      if (feature[hook]) this.guarded(hook, () => feature[hook]?.(this));
    }
  }

  /** Brings up to date what follows from the last requests. Those that came together share it: a login sends dozens. */
  settle(): void {
    if (!this.isUnsettled) return;
    this.isUnsettled = false;
    this.runHooks('afterChange');
  }

  /** Closes the socket in good order, behind what was sent. */
  close(): void {
    this.release();
    const { socket } = this;
    this.inTurn(() => socket?.close());
  }

  /** Drops the line without a word. */
  drop(): void {
    this.socket?.terminate();
    this.leave();
  }

  /** Takes a new socket in place of the one before. Another page of this role is told, or the two would go on ousting each other. */
  connect(socket: WebSocket, wire: Player['wire']): void {
    if (this.socket) this.send(ProtoId.S2CLogin_ID, { Tag: 1, Msg: '账号已在别处登录', ServerTime: this.now() });
    this.close();
    this.leave();
    this.socket = socket;
    this.wire = wire;
    this.frameIndex = 0;
    this.outbox = Promise.resolve();
    socket.on('message', (bytes: Buffer) => this.socket === socket && !this.faults.silent && this.receive(bytes));
    socket.on('close', () => this.socket === socket && this.leave());
    socket.on('error', () => socket.terminate());
  }

  private leave(): void {
    if (!this.socket) return;
    this.socket = undefined;
    this.runHooks('onLeave');
    // Also those that have just been set: the next fight of a row would begin without the player, and keep him busy.
    for (const timer of this.timers) clearTimeout(timer);
    this.timers.clear();
    this.busyUntil = 0;
  }

  private receive(bytes: Uint8Array): void {
    this.guarded('a request', () => {
      const frame = readFrame(this.world.protocol, bytes);
      this.log('client', frame);
      const isPing = frame.name === 'C2SPing';
      if (this.faults.deaf && !isPing) return;
      const waitMs = isPing ? 0 : Math.max(this.faults.busyMs ?? 0, this.busyUntil - Date.now());
      if (waitMs > 0) {
        this.busyUntil = Date.now() + waitMs;
        this.after(waitMs, () => this.answer(frame));
      } else this.answer(frame);
    });
  }

  private answer(frame: Frame): void {
    this.guarded(frame.name, () => {
      if (this.world.features.some((feature) => feature.admits?.(this, frame.name) === false)) return;
      const answer = this.world.answers.get(frame.name);
      if (!answer) throw new Error(`no feature answers ${frame.name}`);
      this.runHooks('beforeRequest');
      answer(this, frame.message);
      if (!this.isUnsettled) setImmediate(() => this.settle());
      this.isUnsettled = true;
    });
  }

  private inTurn(step: () => unknown): void {
    this.outbox = this.outbox.then(async () => void (await step()));
  }

  private log(from: LoggedFrame['from'], frame: Frame): void {
    if (this.frames.push(Object.assign(frame, { from })) > MOST_LOGGED) this.frames.shift();
  }

  private guarded(what: string, action: () => void): void {
    try {
      action();
    } catch (error) {
      this.problems.push(`sandbox, in ${what}: ${error}`);
      console.error(`sandbox, in ${what} of ${this.name}:`, error);
    }
  }
}

/** The start of a binary socket message that announces more bytes than follow. */
function unfinishedMessage(frame: Uint8Array): Uint8Array {
  const finalBinary = 0x82;
  const start = frame.subarray(0, HEADER_BYTES - 1);
  return Uint8Array.of(finalBinary, start.length + 1, ...start);
}
