import { versionedName, versionKey } from '#page/hashedNames';
import { contentHash } from '../lib/files';
import type { SiteFile, VersionedFile } from './buildSite';

/** Gives the files under their deployed names, and the hash list by which the page finds those names. */
export function deploy(byPath: Map<string, VersionedFile>) {
  const members = new Map<string, string>();
  for (const [path, { hash }] of byPath) {
    const key = versionKey(path);
    members.set(key, `${members.get(key) ?? ''}${path} ${hash}\n`);
  }
  const hashes = Object.fromEntries([...members].map(([key, list]) => [key, contentHash(list)]));
  const files = new Map<string, SiteFile>();
  for (const [path, { source }] of byPath) {
    const hash = hashes[versionKey(path)];
    files.set(versionedName(path, hash), { source, hash });
  }
  return { files, hashes };
}
