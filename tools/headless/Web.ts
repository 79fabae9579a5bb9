/*
 * Answers a page's web requests within the process. Both `fetch` and the `XMLHttpRequest` class go
 * through one function into Fastify's `inject`, so no socket is opened. The server is ready before
 * an instance exists, because only `open` can construct one. Requests without a route and errors
 * on the way are told to `onUnanswered`, while the page still gets a reply. `pending` covers only
 * requests handed to the server.
 */
import Fastify, { type FastifyInstance } from 'fastify';
import type { World } from '#sandbox/core/World';
import { serveWeb } from '#sandbox/core/webService';

type Reply = { status: number; text: string };

/** The sandbox's web service without a port, behind the client's `fetch` and `XMLHttpRequest`. */
export class Web {
  /** Requests under way. */
  pending = 0;

  private constructor(
    private readonly app: FastifyInstance,
    private readonly world: World,
  ) {}

  static async open(world: World, onUnanswered: (problem: string) => void): Promise<Web> {
    const app = Fastify();
    serveWeb(app, world);
    // The page's host never has another build.
    app.get('/version.js', () => '');
    app.setNotFoundHandler(({ url }, reply) => {
      onUnanswered(`no feature answers ${url.split('?')[0]}`);
      reply.code(404).send();
    });
    app.addHook('onError', async ({ url }, _reply, error) => onUnanswered(`${url.split('?')[0]}: ${error}`));
    await app.ready();
    return new Web(app, world);
  }

  /** What a page has of the web. Once `isOpen` says no, its replies go nowhere. */
  globals(isOpen: () => boolean) {
    // Openness is looked at when the answer comes, not when the request leaves. After closing, the
    // promise stays unsettled, so no code of the old page runs on.
    const ask = (method: string, address: string, body?: string | null) =>
      new Promise<Reply>((resolve, reject) => {
        this.ask(method, address, body).then(
          (reply) => isOpen() && resolve(reply),
          (error) => isOpen() && reject(new TypeError(`the request failed: ${error}`)),
        );
      });
    const fetch = async (input: Request | string, options?: RequestInit) => {
      const request = typeof input === 'string' ? new Request(new URL(input, location.href), options) : input;
      const { status, text } = await ask(request.method, request.url, await request.text());
      // A `Response` with a status such as 204 throws on any body, even an empty string, hence the
      // null.
      return new Response(text || null, { status });
    };
    return { fetch, XMLHttpRequest: requestClass(ask) };
  }

  private async ask(method: string, address: string, body?: string | null): Promise<Reply> {
    const { pathname, search } = new URL(address, location.href);
    // `/as/p1/pay?x=1` gives player `p1` and path `/pay`; the query is no part of the key under
    // which a fault is looked up. Other addresses leave both undefined.
    const [, player, path] = pathname.match(/^\/as\/([^/]+)(.*)/) ?? [];
    // Nobody plays on until an answer comes that never will.
    if (player && this.world.player(player).faults.web?.[path] === 'hang') return new Promise(() => {});
    this.pending++;
    try {
      const headers = body ? { 'content-type': 'text/plain' } : {};
      const url = pathname + search;
      const reply = await this.app.inject({ method: method as 'GET', url, headers, payload: body || undefined });
      return { status: reply.statusCode, text: reply.body };
    } finally {
      // In `finally`, so that a failing `inject` cannot leave the count raised.
      this.pending--;
    }
  }
}

function requestClass(ask: (method: string, address: string, body?: string | null) => Promise<Reply>) {
  return class {
    status = 0;
    readyState = 0;
    responseText = '';
    timeout = 0;
    onreadystatechange?: (() => void) | null;
    onerror?: ((error: unknown) => void) | null;
    ontimeout?: (() => void) | null;
    private target: [method: string, address: string] = ['GET', ''];

    open(method: string, address: string): void {
      this.target = [method, address];
    }

    setRequestHeader(): void {}

    send(body?: string | null): void {
      // A hanging request never settles, so this timer is the only thing that ends the wait, and
      // only if the client has set `timeout`.
      const deadline = this.timeout > 0 ? setTimeout(() => this.ontimeout?.(), this.timeout) : undefined;
      ask(...this.target, body)
        .finally(() => clearTimeout(deadline))
        .then(
          ({ status, text }) => {
            // All fields are set before the handler runs, since it reads them from this object. It
            // is called once, with state 4, and error statuses such as 404 come this way too.
            this.status = status;
            this.responseText = text;
            this.readyState = 4;
            this.onreadystatechange?.();
          },
          (error) => this.onerror?.(error),
        );
    }
  };
}
