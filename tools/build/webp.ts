import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { WebpOptions } from 'sharp';
import { PAGE_BACKGROUND } from '#page/hashedNames';
import { contentHash, writeAtomically } from '../lib/files';
import { CACHE } from './cached';
import { RESOURCES, type Resources } from './resources';

const LOSSLESS: WebpOptions = { lossless: true };
const PAINTING: WebpOptions = { quality: 74, effort: 6, smartSubsample: true };
/** The first rule that fits a file's name holds. Only what a first visit shows: all the art would take many minutes. */
const RULES: [names: RegExp, how: WebpOptions][] = [
  [new RegExp(`^${PAGE_BACKGROUND}\\.jpg$`), PAINTING],
  [/^i\/com\/kit\/lacquer-(bar|field)\.jpg$/, PAINTING],
  [/^map\/(1001\/\w+|map_1001)\.jpg$/, { ...PAINTING, quality: 65 }],
  [/^i\/com\/kit\/frame-window-paper\.png$/, { ...PAINTING, quality: 85 }],
  [/^i\/(com\/(kit|medal|fn|attr)|m\/(main|player|login|actIcn|funOpn))\/.*\.png$/, LOSSLESS],
  [/^i\/(com\/(g\/(bg_yun|paiming\d|role_moren)|b\/zbbg_bai)|m\/roleHead\/(\w+-1|3112001))\.png$/, LOSSLESS],
  [/^(f\/num|e\/(main\/bottom|player|plymsg|prefab\/zhandoupiaozi))\/\w+\.png$/, LOSSLESS],
  // The two new roles, whom they meet first, and their weapon; the monsters and bosses of their first map, standing.
  [/^texture\/action\/\w+\/action_(100[12]|1061|4001)\/\w+_[rs]\.png$/, LOSSLESS],
  [/^texture\/action\/pet\/action_(200[148]|210[146]|7007)\/\w+_s\.png$/, LOSSLESS],
];

export interface WebpCopy {
  /** Below the resource folder. */
  name: string;
  file: string;
  hash: string;
}

/**
 * Encodes the pictures of the first visit as WebP, each once, and points the catalog at the copies that are smaller.
 * The stored files are still served, for whoever fetches one by its address.
 */
export async function useWebpCopies({ files, catalog }: Resources): Promise<WebpCopy[]> {
  const copies = Object.entries(files).map(async ([name, storedHash]) => {
    const how = RULES.find(([names]) => names.test(name))?.[1];
    if (!how) return [];
    const stored = join(RESOURCES, name);
    const hash = contentHash(JSON.stringify([storedHash, how]));
    const file = join(CACHE, 'webp', `${hash}.webp`);
    if (!existsSync(file)) {
      const { default: sharp } = await import('sharp');
      writeAtomically(file, await sharp(readFileSync(stored)).webp(how).toBuffer());
    }
    const path = name.slice(0, name.lastIndexOf('.'));
    // The page shows its background before there is a catalog, and so counts on the copy.
    if (path !== PAGE_BACKGROUND && statSync(file).size >= statSync(stored).size) return [];
    catalog.pictures[path].ext = 'webp';
    return [{ name: `${path}.webp`, file, hash }];
  });
  return (await Promise.all(copies)).flat();
}
