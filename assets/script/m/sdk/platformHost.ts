import { GmCfg } from '#m/cfg/GmCfg';
import { HtpReq } from '#m/net/HtpReq';
import { encoded, parseAnswer, type QueryValues } from '#m/net/webText';

/** How the platform host wraps every answer. */
export interface HostAnswer<Data> {
  status?: number;
  msg?: string;
  data?: Data;
}

export const HOST_OK = 200;

/** Asks a web service. `done` always runs: with an empty record when the answer is lost or unreadable. */
export function askService<Answer extends object>(
  address: string,
  fields: QueryValues,
  done: (answer: Partial<Answer>) => void,
): void {
  const giveUp = (reason: unknown) => {
    // The address without its query, which may hold a token.
    console.warn(`${address}: ${typeof reason === 'string' ? reason : 'no answer'}`);
    done({});
  };
  const read = (text: string) => {
    const answer = parseAnswer<Answer>(text);
    if (answer) done(answer);
    else giveUp('the answer is no JSON');
  };
  HtpReq.I.post(address, encoded(fields), read, giveUp);
}

export function askHost<Data, More = unknown>(
  path: string,
  fields: QueryValues,
  done: (answer: HostAnswer<Data> & Partial<More>) => void,
): void {
  askService<HostAnswer<Data> & More>(GmCfg.I.pingTaiUrl + path, fields, done as (answer: object) => void);
}
