import type { AssetSource, LoadItem } from './AssetSource';
import { decodeAhead } from './decodedAhead';
import { distrust, fetchFresh } from './freshness';
import { LineQueue } from './LineQueue';
import { resourceOutage } from './Outage';

type Done = (error: unknown, document?: unknown) => void;

export interface WebSourceOptions {
  /** The address under which the resource files lie. */
  root: string;
  /** Gives the deployed address of a file under the root. */
  rename?(address: string): string;
  /** Serves a document from a container, or hands the item to `download`. */
  getJson?(item: LoadItem, done: Done, download: (item: LoadItem, done: Done) => void): void;
}

/** A half-open connection never fails by itself. */
const TIMEOUT_MS = 60_000;
/** A request of which not even the head has come by now is better made again. */
const HEAD_TIMEOUT_MS = 15_000;

function show(image: HTMLImageElement, address: string, { url }: LoadItem): Promise<void> {
  return new Promise((resolve, reject) => {
    const fail = () => reject(new Error(`no picture at ${url}`));
    const timer = setTimeout(fail, TIMEOUT_MS);
    image.onerror = fail;
    image.onload = () => {
      clearTimeout(timer);
      resolve();
    };
    image.src = address;
  });
}

/** Fetches and decodes assets in a browser. */
export function webSource({ root, rename, getJson }: WebSourceOptions): AssetSource {
  const base = root.replace(/\/$/, '');
  const line = new LineQueue();
  const deployed = ({ url, foreign }: LoadItem) => (rename && !foreign ? rename(url) : url);

  async function request<T>(item: LoadItem, read: (response: Response) => Promise<T>): Promise<T> {
    const deadline = new AbortController();
    const [head, whole] = [HEAD_TIMEOUT_MS, TIMEOUT_MS].map((ms) => setTimeout(() => deadline.abort(), ms));
    const address = deployed(item);
    const readSoon = (response: Response) => {
      clearTimeout(head);
      return read(response);
    };
    try {
      return await resourceOutage.run(address, () =>
        fetchFresh(address, address, { signal: deadline.signal }, readSoon),
      );
    } finally {
      clearTimeout(head);
      clearTimeout(whole);
    }
  }

  /** For what is large. Documents are small, and others wait for them. */
  const requestInTurn: typeof request = (item, read) =>
    line.run(item.wait ?? (() => 0), deployed(item), () => request(item, read));

  const bytes = (item: LoadItem) => requestInTurn(item, (response) => response.arrayBuffer());

  /** For what has come, but is not what it should be. */
  const unreadable = (item: LoadItem) => (error: unknown) => {
    distrust(deployed(item));
    throw error;
  };

  function download(item: LoadItem, done: Done): void {
    request(item, (response) => response.json()).then((document) => done(null, document), done);
  }

  return {
    address: (file) => `${base}/${file}`,
    bytes,
    text: (item) => request(item, (response) => response.text()),

    json: (item) =>
      new Promise((resolve, reject) => {
        const done: Done = (error, document) => (error ? reject(error) : resolve(document));
        if (getJson && !item.foreign) getJson(item, done, download);
        else download(item, done);
      }),

    async image(item) {
      const image = Object.assign(new Image(), { crossOrigin: 'anonymous' });
      if (item.foreign) await show(image, item.url, item);
      else {
        const file = await requestInTurn(item, (response) => response.blob());
        const address = URL.createObjectURL(file);
        await Promise.all([show(image, address, item), decodeAhead(image, file)])
          .catch(unreadable(item))
          .finally(() => URL.revokeObjectURL(address));
      }
      return { width: image.naturalWidth, height: image.naturalHeight, pixels: image };
    },

    async typeface(item, family, characters) {
      const unicodeRange = characters && [...characters].map((one) => `U+${one.codePointAt(0)?.toString(16)}`).join();
      const face = new FontFace(family, await bytes(item), { unicodeRange });
      document.fonts.add(await face.load().catch(unreadable(item)));
    },
  };
}
