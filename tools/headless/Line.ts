import { EventEmitter } from 'node:events';
import type { Player } from '#sandbox/feature';
import type { Arrivals } from './Arrivals';

const CLOSED = { inGoodOrder: 1000, withoutAWord: 1006 };

/** The client's `WebSocket`, whose far end is a sandbox player. As on a real line, nothing arrives inside a call. */
export class Line {
  onopen: (() => void) | null = null;
  onclose: ((event: { code: number }) => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null = null;
  readyState = 0;

  private isCut = false;
  private readonly far = Object.assign(new EventEmitter(), {
    send: (bytes: Uint8Array) => {
      if (this.isCut) return;
      const data = Uint8Array.from(bytes).buffer;
      this.arrivals.take(() => this.onmessage?.({ data }));
    },
    close: () => this.end(CLOSED.inGoodOrder),
    terminate: () => this.end(CLOSED.withoutAWord),
  });

  constructor(
    player: Player,
    private readonly arrivals: Arrivals,
    /** Has a request answered, and says whether the line is lost with the answer. */
    private readonly loses: (answer: () => void) => boolean,
  ) {
    queueMicrotask(() => {
      if (player.faults.refuse) return this.far.terminate();
      player.connect(this.far as never, { end: this.far.terminate });
      this.readyState = 1;
      this.onopen?.();
    });
  }

  send(bytes: Uint8Array): void {
    // A copy, because the client writes its next frame into the same ring.
    const copy = Buffer.from(bytes);
    queueMicrotask(() => {
      this.isCut = this.loses(() => this.far.emit('message', copy));
      if (this.isCut) this.far.terminate();
    });
  }

  close(): void {
    this.far.close();
  }

  private end(code: number): void {
    queueMicrotask(() => {
      if (this.readyState === 3) return;
      this.readyState = 3;
      this.far.emit('close');
      this.arrivals.take(() => this.onclose?.({ code }));
    });
  }
}
