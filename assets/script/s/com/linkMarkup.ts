/** A rich text whose links have been taken out of its tags. */
export interface LinkedText {
  /** Its tags name only the handlers `click0` to `click9` and `openReceivePan`. */
  markup: string;
  /** By the number of the handler. */
  payloads: string[];
  /** The item record that travels with every link, or "". */
  item: string;
}

export const MOST_LINKS = 10;
const DIRECT_HANDLER = 'openReceivePan';

/** The braces must touch the bars: what lies between two links can hold anything that a player has typed. */
const ITEM_RECORD = /\|(\{[^|]*IId[^|]*\})\|/g;
const TAG = /<[a-z\s][^<>]*>/gi;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:'([^']*)'?|"([^"]*)"?|([^\s'"]+))/gi;
const PAYLOAD = /^\|([^|]*)\|$/;

/** Reads links of the form `click='|function id,parameters|'`. Values from players must have been escaped before. */
export function readLinks(text: string): LinkedText {
  const payloads: string[] = [];
  let item = '';

  const handlerFor = (value: string) => {
    const payload = PAYLOAD.exec(value)?.[1];
    if (payload === undefined) return value === DIRECT_HANDLER ? value : '';
    return payloads.length < MOST_LINKS ? `click${payloads.push(payload) - 1}` : '';
  };
  const rewrite = (whole: string, name: string, single?: string, double?: string, bare?: string) =>
    name.toLowerCase() === 'click' ? `click='${handlerFor(single ?? double ?? bare ?? '')}'` : whole;

  const markup = text
    .replace(ITEM_RECORD, (_, record: string) => {
      item = record;
      return '';
    })
    .replace(TAG, (tag) => `${tag.slice(0, -1).replace(ATTRIBUTE, rewrite)}>`);
  return { markup, payloads, item };
}
