import { resolveInProject } from './circles';
import { ValueFlow } from './valueFlow';

type Sources = Record<string, string>;
/** What lacks an end, with the words that say which. */
export type OneSided = Map<string, string>;

const RAISED = 'raised';
const HEARD = 'heard';
const SINKS = new Map([
  ['onE', RAISED],
  ['addE', HEARD],
  ['addEach', HEARD],
]);
/** The bus itself, and what only plays a part in a sample. */
const ASIDE = /\/m\/net\/E\.ts$|\/samples\.ts$/;

function clientOf(sources: Sources): [file: string, text: string][] {
  return Object.entries(sources).filter(([file]) => file.startsWith('assets/script/') && !ASIDE.test(file));
}

/** The client events that are raised and never heard, or heard and never raised. */
export function oneSidedEvents(sources: Sources): OneSided {
  const flow = new ValueFlow(resolveInProject, (method) => SINKS.get(method), 'keyed');
  const names = new Set<string>();
  for (const [file, text] of clientOf(sources)) {
    flow.read(file, text);
    for (const [, name] of withoutComments(text).matchAll(/\bEId\.(\w+)/g)) names.add(name);
  }

  const found: OneSided = new Map();
  for (const name of names) {
    const ends = flow.reach(`.${name}`, [RAISED, HEARD]);
    if (ends.length === 0) found.set(name, 'is neither raised nor heard');
    else if (ends.length === 1)
      found.set(name, ends[0] === RAISED ? 'is raised, and nothing hears it' : 'is never raised');
  }
  return found;
}

/** The messages that only the client or only the sandbox knows. A name counts, wherever it stands. */
export function oneSidedMessages(messages: Iterable<string>, sources: Sources): OneSided {
  const inClient = wordsOf(clientOf(sources).filter(([file]) => !file.startsWith('assets/script/types/')));
  const inSandbox = wordsOf(Object.entries(sources).filter(([file]) => file.startsWith('sandbox/')));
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
