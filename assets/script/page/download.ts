import { fetchFresh } from '#engine/assets/freshness';

const TIME_OUT_MS = 60_000;

/** Sends a request and reads its whole reply. Fails on a status outside 200 to 299 and when the time is up. */
export async function download<T>(
  request: Request | string,
  read: (reply: Response) => Promise<T>,
  timeOutMs = TIME_OUT_MS,
): Promise<T> {
  const deadline = new AbortController();
  const timer = setTimeout(() => deadline.abort(), timeOutMs);
  const address = typeof request === 'string' ? request : request.url;
  try {
    return await fetchFresh(address, request, { signal: deadline.signal }, read);
  } finally {
    clearTimeout(timer);
  }
}

export interface AjaxRequest {
  type?: string;
  url?: string;
  /** Form-encoded in its own order: into the query of a GET, into the body of anything else. */
  data?: Record<string, string | number | boolean | undefined>;
  /** The reply is handed over as text whatever this says. */
  dataType?: string;
  contentType?: string;
  /** The browser decides this from the address. */
  crossDomain?: boolean;
  beforeSend?(request: Request): void;
  callSuccess?(reply: string): void;
  callFail?(request: Request): void;
}

export function ajax(options: AjaxRequest): void {
  const { type = 'GET', url = '', data = {}, contentType = 'application/x-www-form-urlencoded' } = options;
  const form = Object.entries(data)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(value ?? '')}`)
    .join('&');
  const isGet = type.toUpperCase() === 'GET';
  const address = isGet && form ? `${url}${url.includes('?') ? '&' : '?'}${form}` : url;
  const request = new Request(address, {
    method: type,
    headers: { 'Content-Type': contentType },
    body: isGet ? undefined : form,
  });
  options.beforeSend?.(request);
  download(request, (reply) => reply.text()).then(options.callSuccess, () => options.callFail?.(request));
}
