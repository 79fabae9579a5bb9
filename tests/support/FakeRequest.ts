/** Takes the place of `XMLHttpRequest` in a unit test: `vi.stubGlobal('XMLHttpRequest', FakeRequest)`. */
export class FakeRequest {
  /** Oldest first. Empty it before each test. */
  static sent: FakeRequest[] = [];

  /**
   * Undefined as long as nothing has been sent, whatever the type says.
   */
  static get last(): FakeRequest {
    return FakeRequest.sent[FakeRequest.sent.length - 1];
  }

  address = '';
  status = 0;
  readyState = 0;
  responseText = '';
  onreadystatechange?: (() => void) | null;
  ontimeout?: (() => void) | null;

  get fields(): Record<string, string> {
    // The base address only lets relative addresses be parsed. Of a field given twice, the last
    // value stays.
    return Object.fromEntries(new URL(this.address, 'http://localhost').searchParams);
  }

  open(_method: string, address: string): void {
    this.address = address;
  }

  setRequestHeader(): void {}

  send(): void {
    // Nothing goes out; the request waits here until the test calls `answer`.
    FakeRequest.sent.push(this);
  }

  answer(body: string | object, status = 200): void {
    this.status = status;
    this.responseText = typeof body === 'string' ? body : JSON.stringify(body);
    // The loop counts in the field itself, so the handler sees 2, 3 and 4 in turn. Status and text
    // are set before, ready at each call.
    for (this.readyState of [2, 3, 4]) this.onreadystatechange?.();
  }
}
