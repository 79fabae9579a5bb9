/*
 * Builds a page of names out of the source text itself. Each section walks its folder's modules,
 * matches exported classes and records with their comments, and makes one table per folder.
 * Nothing is imported or run, so the page depends on how declarations are laid out in the text.
 */
import { readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { escaped, plainPage } from '#sandbox/services/visits';
import { listModules, ROOT } from './lib/files';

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
  // The stars go first, so that an empty comment line becomes a real blank line and ends the
  // paragraph.
  const paragraph = comment
    .replace(/^ *\* ?/gm, '')
    .trim()
    .split('\n\n')[0];
  // A full stop ends the sentence only before a capital, a backtick or a quote: "Runs, e.g. at
  // night. It stops." gives "Runs, e.g. at night."
  return paragraph.replace(/\s+/g, ' ').split(/(?<=\.) (?=[A-Z`"])/)[0];
}

function rowsOf(file: string): string[] {
  return [...readFileSync(join(ROOT, file), 'utf8').matchAll(NAMED)].flatMap(([, comment, className, recordName]) => {
    if (comment)
      return `<tr><td><code>${className ?? recordName}</code><td>${escaped(firstSentence(comment))}<td>${basename(file)}`;
    // A record without a comment is passed over silently, as it may be plain data.
    if (className) console.warn(`${file}: ${className} does not say what it is`);
    return [];
  });
}

function sectionOf(title: string, top: string): string {
  const files = listModules(top);
  const tables = [...new Set(files.map((file) => dirname(file)))].sort().flatMap((folder) => {
    const rows = files.filter((file) => dirname(file) === folder).flatMap(rowsOf);
    // The rows begin with the same tags, so sorting the markup sorts by name.
    rows.sort((a, b) => a.localeCompare(b, 'en'));
    return rows.length > 0 ? `<h3>${folder}</h3>\n<table>\n${rows.join('\n')}\n</table>` : [];
  });
  return [`<h2>${title}</h2>`, ...tables].join('\n');
}

/** The page `/names` tells what the short names mean: the first sentence of every exported class's comment. */
export function namesPage(): string {
  return plainPage(
    'Names',
    Object.entries(SECTIONS)
      .map(([title, top]) => sectionOf(title, top))
      .join('\n'),
  );
}
