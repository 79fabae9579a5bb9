import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import type { SiteFile } from './buildSite';
import { recall, remember } from './cached';

/** The texts that every visit downloads. */
const START =
  /^\/(src\/(engine|main|page|hashes)|subpackages1\/(aaa|bbb)|msg1|client_json1\/.*|Res2\/import\/catalogRest)_\w+\.\w+$/;

/** Compresses them as tightly as Brotli can: a tenth less than a host's own setting gives, but too slow to do on request. */
export async function precompress(files: Map<string, SiteFile>): Promise<void> {
  // By deployed name, which holds the version.
  const known = recall<Map<string, Uint8Array>>('brotli');
  const made = new Map<string, Uint8Array>();
  const all = [...files].map(async ([path, file]) => {
    if (!START.test(path) || !('bytes' in file.source)) return;
    file.brotli = known?.get(path) ?? (await promisify(brotliCompress)(file.source.bytes));
    made.set(path, file.brotli);
  });
  await Promise.all(all);
  remember('brotli', made);
}
