import { loader } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import type { QueryValues } from '#m/net/webText';
import { isMiniGame } from '#m/sdk/host';
import { lasting } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import { ResMD5 } from '#page/ResMD5';

type OnSuccess = ((text: string) => void) | null;
type OnFailure = ((reason: unknown) => void) | null;

interface Request {
  address: string;
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
}

const RETRY_MS = 1000;
const DONE = 4;
const FORM = { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' };
const AJAX = { 'X-Requested-With': 'XMLHttpRequest' };

/**
 * The HTTP client for the web services. Answers are handed over as text. With `retry`, a failed request is repeated
 * every second until it succeeds, and the failure callback is never called.
 */
export class HtpReq {
  static get I(): HtpReq {
    return lasting(HtpReq);
  }

  timeoutNum = 60000;

  get(address: string, onSuccess?: OnSuccess, onFailure?: OnFailure, retry = false): void {
    this.send({ address: deployedAddress(address) }, onSuccess, onFailure, retry);
  }

  /** Despite its name a GET, with the values in the query just as they are: see `encoded` for typed text. */
  post(
    address: string,
    values?: QueryValues | null,
    onSuccess?: OnSuccess,
    onFailure?: OnFailure,
    retry = false,
    ajaxHeader = false,
  ): void {
    const query = Object.entries(values ?? {}).map(([name, value]) => `${name}=${value}`);
    const headers = ajaxHeader ? { ...FORM, ...AJAX } : FORM;
    this.send({ address: `${deployedAddress(address)}?${query.join('&')}`, headers }, onSuccess, onFailure, retry);
  }

  postjson(address: string, record: unknown, onSuccess?: OnSuccess, onFailure?: () => void, retry = false): void {
    const json = JSON.stringify(record ?? null);
    const request: Request = isMiniGame()
      ? { address, method: 'POST', body: record == null ? undefined : json }
      : { address: `${address}?data=${base64(json)}` };
    this.send(request, onSuccess, () => onFailure?.(), retry);
  }

  /** Loads a packed file. Its bytes are not kept in the loader's cache. */
  getMpq(address: string, onSuccess?: (bytes: ArrayBuffer) => void, onFailure?: () => void): void {
    loader.source.bytes({ url: address, type: 'bin' }).then(onSuccess, () => onFailure?.());
  }

  /** A request object that calls exactly one of the callbacks, once. */
  setXMLHttpRequest(onSuccess?: OnSuccess, onFailure?: OnFailure): XMLHttpRequest {
    const xhr = new XMLHttpRequest();
    const settle = (callback: () => void) => {
      xhr.onreadystatechange = xhr.onerror = xhr.ontimeout = null;
      callback();
    };
    xhr.onreadystatechange = () => {
      const { status } = xhr;
      const done = xhr.readyState === DONE;
      // A redirect that nobody followed is a failure too, or the caller would wait for ever.
      if (status >= 400 || (done && status >= 300)) settle(() => onFailure?.('状态码异常'));
      else if (done && status >= 200) settle(() => onSuccess?.(xhr.responseText));
    };
    xhr.onerror = (event) => settle(() => onFailure?.(event ?? 'xhr.onerror'));
    xhr.ontimeout = () => settle(() => onFailure?.('超时'));
    return xhr;
  }

  /** The services take no error reports, so this does nothing. */
  sedErr(): void {}

  private send(request: Request, onSuccess: OnSuccess | undefined, onFailure: OnFailure | undefined, retry: boolean) {
    const again = () => TaskQueue.I.setTimeout(() => this.send(request, onSuccess, onFailure, true), RETRY_MS);
    const xhr = this.setXMLHttpRequest(onSuccess, retry ? again : onFailure);
    xhr.open(request.method ?? 'GET', request.address);
    xhr.timeout = this.timeoutNum;
    for (const [name, value] of Object.entries(request.headers ?? {})) xhr.setRequestHeader(name, value);
    xhr.send(request.body);
  }
}

function deployedAddress(address: string): string {
  const { ResPath, projectResURL } = GmCfg.I;
  const isOurs = GmCfg.I.getOrgResURL(address).includes(ResPath) || address.includes(projectResURL);
  return isOurs ? ResMD5.rename(address) : address;
}

function base64(text: string): string {
  return btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''));
}
