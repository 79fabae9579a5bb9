export const PLUGS_FILE = 'assets/script/s/uts/plugs.ts';

export interface OpenPlug {
  name: string;
  /** The folder that will answer it. */
  by: string | undefined;
}

/** The entries of `Plugs`, from the text of its file. */
export function readPlugs(text: string): OpenPlug[] {
  const body = /^export interface Plugs \{\n(.*?)^\}/ms.exec(text)?.[1] ?? '';
  return [...body.matchAll(/^(?: {2}\/\*\*((?:(?!\*\/).)*)\*\/\n)? {2}(\w+)[:(]/gms)].map(([, comment = '', name]) => ({
    name,
    by: /@by ([\w/]+)/.exec(comment)?.[1],
  }));
}

/** Nothing fills a plug, so one that is left when its class stands would keep that feature shut without a sign. */
export function checkPlugs(sources: Record<string, string>): string[] {
  const problems: string[] = [];
  const fileOfClass = new Map<string, string>();
  for (const [file, text] of Object.entries(sources)) {
    if (!file.startsWith('assets/script/')) continue;
    for (const [, name] of text.matchAll(/^export class (\w+)/gm)) fileOfClass.set(name, file);
    if (/^declare module '#s\/uts\/plugs'/m.test(text)) problems.push(`${file}: declare plugs in ${PLUGS_FILE}`);
  }
  for (const { name, by } of readPlugs(sources[PLUGS_FILE])) {
    const file = fileOfClass.get(name);
    if (file) problems.push(`${PLUGS_FILE}: ${name} stands in ${file}: call it directly and delete the plug`);
    else if (!by) problems.push(`${PLUGS_FILE}: ${name} does not say who will answer it (@by)`);
  }
  return problems;
}
