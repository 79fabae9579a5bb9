import type { Feature } from '#sandbox/feature';
import { visitsOf } from '#sandbox/services/visits';

/** The keys of the samples, by the path of their file. */
export type KeysByFile = Record<string, string[]>;

export const isPrefab = (word: string) => /^(p|e\/prefab)\//.test(word);
export const isScreen = (word: string) => word === 'game' || word === 'page';

const folderOf = (file: string) => file.replace(/^assets\/script\/|\/samples\.ts$/g, '');

/** Spells out the folders among the words. A key wins over a folder of the same name, unless a "/" ends the word. */
export function subjectsOf(words: string[], keysByFile: KeysByFile): string[] {
  const keys = Object.values(keysByFile).flat();
  const subjects = words.flatMap((word) => {
    if (isPrefab(word) || isScreen(word) || keys.includes(word)) return word;
    const folder = `/${word.replace(/\/$/, '')}/`;
    const below = Object.entries(keysByFile).flatMap(([file, own]) => (`/${file}`.includes(folder) ? own : []));
    if (below.length === 0) throw new Error(`"${word}" is no key and no folder with samples: see --list.`);
    return below;
  });
  return [...new Set(subjects)];
}

/** One line for each folder. */
export function listOf(keysByFile: KeysByFile): string[] {
  const files = Object.entries(keysByFile).filter(([, keys]) => keys.length > 0);
  return files.map(([file, keys]) => `${folderOf(file).padEnd(20)} ${keys.join(' ')}`);
}

/** The query of the visit with this title, or of the only one whose title contains it. */
export function queryOfVisit(features: readonly Feature[], title: string): Record<string, string> {
  const near = visitsOf(features).filter((visit) => visit.title.includes(title));
  const visit = near.length === 1 ? near[0] : near.find((one) => one.title === title);
  if (!visit) throw new Error(`"${title}" fits ${near.length} visits: see --list.`);
  return Object.fromEntries(Object.entries(visit.query).map(([key, value]) => [key, String(value)]));
}
