import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { AskedIds } from '#m/net/AskedIds';
import { BaseWebSocket } from '#m/net/BaseWebSocket';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HEADER_BYTES, NetUtils } from '#m/net/NetUtils';
import { retry, retryPause } from '#m/uts/retry';
import { single } from '#m/uts/single';
import { type C2SLogin, type MessageId, type Protocol, ProtoId, type Sent } from '#types/proto';

const OPEN_TIMEOUT_MS = 8000;
const FIRST_REOPEN_PAUSE_MS = 500;
const MAX_WAITING = 512;
/** A burst may take this much of each frame; the rest of it waits for the next. Nobody plays yet behind the login layer. */
const BURST = { handledMs: 20, atLoginMs: 80, frameMs: 33 };

/** The game server that the player has chosen. */
export interface ServerRecord {
  accountId: number;
  serverId: number;
  ws: string;
  wss: string;
  userId: number | string;
  areaId: number | string;
}

/** `waiting`: not yet open for the first time. A connection is opened once; after it, the soft restart makes a new one. */
type State = 'waiting' | 'open' | 'lost' | 'closed';

/**
 * The connection to the game server: sends requests in order and raises what arrives on the bus.
 *
 * Requests wait for the first opening and go out behind the login. After a loss they are refused, never replayed:
 * nobody can know which of them the server has already acted on.
 */
export class NetMgr {
  static get I(): NetMgr {
    return single(NetMgr);
  }

  readonly server: ServerRecord = { accountId: 0, serverId: 0, ws: '', wss: '', userId: 0, areaId: 0 };
  /** Read by features that trace their requests. */
  Debug = false;
  /** Counts what arrives, readable or not: any frame shows that the line is alive. */
  framesReceived = 0;

  private state: State = 'waiting';
  private socket?: BaseWebSocket;
  private types?: Protocol['types'];
  private waiting: { id: number; payload: Uint8Array }[] = [];
  private readonly asked = new AskedIds();
  private openTimer?: ReturnType<typeof setTimeout>;
  /** What has come and not been handled yet, in order: frames, and at last the news that the line is closed. */
  private inbox: (() => void)[] = [];
  private inboxTimer?: ReturnType<typeof setTimeout>;
  private frameBegan = 0;
  private handledMs = 0;
  private stopOpening?: () => void;

  get isOpen(): boolean {
    return this.state === 'open';
  }

  /** A secure page may not open a plain socket. */
  getWSType(): 'ws' | 'wss' {
    return globalThis.location?.protocol === 'https:' ? 'wss' : 'ws';
  }

  /** Opens the socket and logs in. Up to `attempts` openings are tried, which is safe because nothing has been sent. */
  connect(login: Sent<C2SLogin>, attempts: number): void {
    if (this.state !== 'waiting' || this.stopOpening) return;
    const payload = this.encode(ProtoId.C2SLogin_ID, login);
    if (payload) this.waiting.unshift({ id: ProtoId.C2SLogin_ID, payload });
    this.stopOpening = retry(
      (failures) => retryPause(failures, FIRST_REOPEN_PAUSE_MS),
      (again, failures) => {
        this.open(() => {
          if (failures + 1 >= attempts) {
            this.lose('the game server does not answer');
            return;
          }
          again();
          E.I.onE(EId.On_Net_Retry);
        });
      },
    );
  }

  sendMessage<M>(id: MessageId<M>, message?: Sent<NoInfer<M>> | null): void {
    if (this.state === 'closed') return;
    if (this.state === 'lost') {
      E.I.onE(EId.On_Net_Refused, id);
      return;
    }
    // Encoded at once, because callers reuse their message objects.
    const payload = this.encode(id, message);
    if (!payload) return;
    this.asked.note(nameOf(id), message ?? {});
    if (this.state === 'open') this.write(id, payload);
    else if (this.waiting.length < MAX_WAITING) this.waiting.push({ id, payload });
    else this.lose('too many requests wait for the connection');
  }

  /** The map scene calls this once, when the role stands on its first map. */
  sendLoginEnd(): void {
    this.sendMessage(ProtoId.C2SLoginEnd_ID);
  }

  /** Ends the connection on purpose, so no loss is reported. With `logOut` the server is told first. */
  Close(logOut: boolean): void {
    if (logOut && this.isOpen) this.sendMessage(ProtoId.C2SLogout_ID);
    this.end('closed');
  }

  /** Gives the connection up and says so on the bus, once. */
  lose(reason: string): void {
    if (this.state === 'lost' || this.state === 'closed') return;
    console.warn(`connection lost: ${reason}`);
    this.end('lost');
    E.I.onE(EId.On_Net_Lost);
  }

  onDrop(): void {
    this.Close(false);
  }

  /** Decodes one frame and raises it. Neither a bad frame nor a failing handler ends the session. */
  receive(event: { data: ArrayBuffer }): void {
    let frameId: number | undefined;
    try {
      const { id, data } = NetUtils.parseProtoBufId(event);
      frameId = id;
      const message = this.typeOf(id).decode(data);
      this.asked.complete(nameOf(id), message as unknown as Record<string, unknown>);
      E.I.onNE(id as MessageId, message);
    } catch (error) {
      console.error(`received ${nameOf(frameId)}:`, error);
    }
  }

  private takeIn(handle: () => void): void {
    this.inbox.push(handle);
    if (this.inboxTimer === undefined) this.workOff();
  }

  private workOff(): void {
    this.inboxTimer = undefined;
    let now = performance.now();
    if (now - this.frameBegan >= BURST.frameMs) [this.frameBegan, this.handledMs] = [now, 0];
    const share = GmMgr.current?.loginUI ? BURST.atLoginMs : BURST.handledMs;
    // Nobody watches the frames of a hidden page, and its timers hardly run.
    while (this.inbox.length > 0 && (this.handledMs < share || globalThis.document?.hidden)) {
      this.inbox.shift()?.();
      const before = now;
      now = performance.now();
      this.handledMs += now - before;
    }
    if (this.inbox.length > 0) this.inboxTimer = setTimeout(() => this.workOff(), BURST.frameMs);
  }

  private open(onFailed: () => void): void {
    const fail = () => {
      this.releaseSocket();
      onFailed();
    };
    try {
      this.socket = new BaseWebSocket(this.server[this.getWSType()]);
    } catch {
      // Later, as for any other failure, so that the caller has put its listeners in place.
      this.openTimer = setTimeout(() => this.lose('the address of the game server is not valid'));
      return;
    }
    const socket = this.socket;
    this.openTimer = setTimeout(fail, OPEN_TIMEOUT_MS);
    socket.onclose = fail;
    socket.onopen = () => {
      clearTimeout(this.openTimer);
      this.state = 'open';
      socket.onmessage = (event) => {
        this.framesReceived++;
        NetUtils.noteIndex(event.data);
        this.takeIn(() => this.receive(event));
      };
      socket.onclose = (event) => this.takeIn(() => this.lose(`closed with code ${event.code}`));
      for (const { id, payload } of this.waiting.splice(0)) this.write(id, payload);
      E.I.onE(EId.On_Net_Open);
    };
  }

  private typeOf(id: number) {
    this.types ??= Config.I.protocol?.types;
    const type = this.types?.get(id);
    if (!type) throw new Error('unknown message id');
    return type;
  }

  private encode(id: number, message: unknown): Uint8Array | undefined {
    try {
      return this.typeOf(id)
        .encode(message ?? {})
        .finish();
    } catch (error) {
      console.error(`not sent, ${nameOf(id)}:`, error);
      return undefined;
    }
  }

  private write(id: number, payload: Uint8Array): void {
    const frame = NetUtils.protoBufAddtag(id, payload);
    if (!frame) {
      console.error(`not sent, ${nameOf(id)}: ${payload.length} bytes do not fit in a frame`);
      return;
    }
    const [ring, start] = frame;
    this.socket?.send(ring.subarray(start, start + HEADER_BYTES + payload.length));
  }

  private end(state: State): void {
    this.state = state;
    this.waiting = [];
    this.inbox = [];
    clearTimeout(this.inboxTimer);
    this.stopOpening?.();
    this.releaseSocket();
  }

  private releaseSocket(): void {
    clearTimeout(this.openTimer);
    this.socket?.close();
    this.socket = undefined;
  }
}

function nameOf(id: number | undefined): string {
  return id === undefined ? 'frame' : (Config.I.msgIds[id] ?? `message ${id}`);
}
