import { replyTo } from '#types/descriptor';

type Sources = Record<string, string>;
/** What lacks an end, with the words that say which. */
export type OneSided = Map<string, string>;

/** The bus itself, and what only plays a part in a sample. */
const ASIDE = /\/m\/net\/E\.ts$|\/samples\.ts$/;

function clientOf(sources: Sources): [file: string, text: string][] {
  return Object.entries(sources).filter(([file]) => file.startsWith('assets/script/') && !ASIDE.test(file));
}

/** By the bus itself, or by a network module that hands a message on. */
const RAISED = /\b(?:onE\(|(?:hear|hearDone|relay)\(\s*[\w.]+,)\s*EId\.(\w+)/g;

/**
 * The client events that are only raised, or named only once. It misses one that several places hear and none raises, as
 * `On_SYMap_UpdateNotification`.
 */
export function oneSidedEvents(sources: Sources): OneSided {
  const text = clientOf(sources)
    .map(([, code]) => withoutComments(code))
    .join('\n');
  // Where an event is declared, its name is followed by what it brings.
  const mentions = countsOf(text, /\b(\w+)\b(?!: \[)/g);
  const raises = countsOf(text, RAISED);
  const found: OneSided = new Map();
  for (const name of countsOf(text, /\bEId\.(\w+)/g).keys()) {
    if (mentions.get(name) === raises.get(name)) found.set(name, 'is raised, and nothing hears it');
    else if (mentions.get(name) === 1) found.set(name, 'is named in one place, which is not to raise it');
  }
  return found;
}

function countsOf(text: string, pattern: RegExp): Map<string, number> {
  const counts = new Map<string, number>();
  for (const [, name] of text.matchAll(pattern)) counts.set(name, (counts.get(name) ?? 0) + 1);
  return counts;
}

/** What is only sent waits for no reply. */
const SENT = /\bsend(Message)?\(\s*\w+\.\w+/g;

/** The messages that only the client or only the sandbox knows. A name counts, wherever it stands, and brings its reply. */
export function oneSidedMessages(messages: Iterable<string>, sources: Sources): OneSided {
  const client = clientOf(sources).filter(([file]) => !file.startsWith('assets/script/types/'));
  const asked = client.map(([file, text]): [string, string] => [file, text.replace(SENT, '')]);
  const inClient = new Set([...wordsOf(client), ...[...wordsOf(asked)].map(replyTo)]);
  const sandbox = wordsOf(Object.entries(sources).filter(([file]) => file.startsWith('sandbox/')));
  const inSandbox = new Set([...sandbox, ...[...sandbox].map((request) => replyTo(`${request}_ID`))]);
  const found: OneSided = new Map();
  for (const name of messages) {
    if (!/^(C2S|S2C)/.test(name)) continue;
    const isRequest = name.startsWith('C2S');
    const isKnown = inClient.has(`${name}_ID`);
    const isServed = inSandbox.has(`${name}_ID`) || (isRequest && inSandbox.has(name));
    if (isKnown && !isServed)
      found.set(name, isRequest ? 'is not answered by the sandbox' : 'is never sent by the sandbox');
    else if (!isKnown) found.set(name, isRequest ? 'is never sent by the client' : 'is not heard by the client');
  }
  return found;
}

function wordsOf(files: [file: string, text: string][]): Set<string> {
  return new Set(files.flatMap(([, text]) => withoutComments(text).match(/\b(C2S|S2C)\w+/g) ?? []));
}

function withoutComments(text: string): string {
  return text.replace(/^\s*(\/\/|\/?\*).*$/gm, '');
}

/** Those that no list excuses, and what the list holds although it has both ends now. */
export function checkEnds(found: OneSided, excused: Record<string, string[]>): string[] {
  const listed = new Set(Object.values(excused).flat());
  return [
    ...[...found].filter(([name]) => !listed.has(name)).map(([name, lack]) => `${name} ${lack}`),
    ...[...listed].filter((name) => !found.has(name)).map((name) => `${name} has both ends: take it off the list`),
  ];
}
