/** One socket whose binary data arrive as raw byte buffers. */
export class BaseWebSocket {
  readonly sock: WebSocket;

  constructor(address: string) {
    this.sock = new WebSocket(address);
    this.sock.binaryType = 'arraybuffer';
  }

  set onopen(handler: WebSocket['onopen']) {
    this.sock.onopen = handler;
  }

  set onclose(handler: WebSocket['onclose']) {
    this.sock.onclose = handler;
  }

  set onmessage(handler: WebSocket['onmessage']) {
    this.sock.onmessage = handler;
  }

  set onerror(handler: WebSocket['onerror']) {
    this.sock.onerror = handler;
  }

  get readyState(): number {
    return this.sock.readyState;
  }

  send(data: Uint8Array<ArrayBuffer>): void {
    this.sock.send(data);
  }

  /** Nothing is heard of the socket afterwards: not its closing, and no frame that was still on its way. */
  close(): void {
    this.onopen = this.onclose = this.onmessage = this.onerror = null;
    this.sock.close();
  }
}
