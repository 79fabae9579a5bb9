/** `npm run names`: writes docs/NAMES.md from the first sentence of every exported class's comment. */
import { readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { listModules, ROOT, writeIfChanged } from './lib/files';

const SECTIONS = {
  'The 2D layer': 'engine',
  'The page': 'assets/script/page',
  'The framework': 'assets/script/m',
  'The game': 'assets/script/s',
};

/** A class, or a record that is used like one, with the comment right above it. */
const NAMED =
  /(?:^\/\*\*((?:(?!\*\/)[\s\S])*)\*\/\n(?:\/\/.*\n)*)?^export (?:(?:abstract )?class (\w+)|const ([A-Z]\w*[a-z]\w*) = \{)/gm;

function firstSentence(comment: string): string {
  const paragraph = comment
    .replace(/^ *\* ?/gm, '')
    .trim()
    .split('\n\n')[0];
  return paragraph
    .replace(/\s+/g, ' ')
    .split(/(?<=\.) (?=[A-Z`"])/)[0]
    .replaceAll('|', '\\|');
}

function rowsOf(file: string): string[] {
  return [...readFileSync(join(ROOT, file), 'utf8').matchAll(NAMED)].flatMap(([, comment, className, recordName]) => {
    if (comment)
      return `| \`${className ?? recordName}\` | ${firstSentence(comment)} | [${basename(file)}](../${file}) |`;
    if (className) console.warn(`${file}: ${className} does not say what it is`);
    return [];
  });
}

function sectionOf(title: string, top: string): string {
  const files = listModules(top);
  const tables = [...new Set(files.map((file) => dirname(file)))].sort().flatMap((folder) => {
    const rows = files.filter((file) => dirname(file) === folder).flatMap(rowsOf);
    rows.sort((a, b) => a.localeCompare(b, 'en'));
    return rows.length > 0 ? `### ${folder}\n\n| name | what it is | file |\n|---|---|---|\n${rows.join('\n')}\n` : [];
  });
  return [`## ${title}\n`, ...tables].join('\n');
}

const sections = Object.entries(SECTIONS).map(([title, top]) => sectionOf(title, top));
const head = '# Names\n\nWhat the short names mean. Made by `npm run names` from the comments of the classes.\n';
writeIfChanged(join(ROOT, 'docs/NAMES.md'), [head, ...sections].join('\n'));
